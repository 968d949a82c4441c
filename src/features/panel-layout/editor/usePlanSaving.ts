import { useState } from 'react';
import { EffectActions } from '@/config/EffectActions';
import { HudUtil } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import type { HouseId } from '@/domain/house/model/records';
import type { Plan } from '@/domain/panel-layout/model';
import { type PlanToEdit, readFailedSave, recallPlan, type SaveStep } from '@/domain/panel-layout/saving';
import type { StoredPlan } from '@/domain/panel-layout/storedPlan';
import type { Result } from '@/store/effects';
import { useAsk } from '@/store/hooks';

interface SaveOptions {
  /** The plan that people have edited. */
  loaded?: PlanToEdit;
  /** Called even if people have stopped waiting. */
  onStored?(): void;
}

/**
 * Saves a plan. After a failure the next save continues where this one stopped. Any stored plan other than the loaded
 * one is only overwritten if people agree.
 */
export function usePlanSaving(plantId: HouseId) {
  const ask = useAsk(plantId);
  const [isSaving, setSaving] = useState(false);
  const [failedStep, setFailedStep] = useState<SaveStep | null>(null);

  return {
    async save(
      drawn: Plan,
      { loaded = drawn, onStored }: SaveOptions = {},
    ): Promise<Result<StoredPlan | null> | null> {
      setFailedStep(null);
      setSaving(true);
      const send = () =>
        ask(EffectActions.REQUEST_SYSTEM_LAYOUT_DATA_SAVE, {
          plantId,
          physicalList: drawn.panelList,
          electricalList: drawn.lineList,
          loaded,
          onStored,
        });
      let answer = await send();
      while (answer && readFailedSave(answer).foreign) {
        const message = i18nt(
          loaded.layout ? 'own_layout_changed_meanwhile' : 'system_layout_exist_and_cover',
        );
        const isWanted = await HudUtil.ask({ message, confirmText: i18nt('sure') });
        const { foreign } = readFailedSave(answer);
        if (isWanted) Object.assign(recallPlan(loaded), { known: foreign, sent: [] });
        answer = isWanted ? await send() : null;
      }
      setSaving(false);
      if (answer && !answer.isSuccess) setFailedStep(readFailedSave(answer).failedStep ?? 'UNKNOWN');
      return answer;
    },
    isSaving,
    failedStep,
  };
}
