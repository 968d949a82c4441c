import { useRef, useState } from 'react';
import { EffectActions } from '@/config/EffectActions';
import { HudUtil } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import type { HouseId } from '@/domain/house/model/records';
import type { SystemLayoutLine, SystemLayoutPanel } from '@/domain/panel-layout/model';
import type { ServerPhysicalLayout } from '@/domain/panel-layout/readPlan';
import { createMemory, readFailedSave, type SaveStep } from '@/domain/panel-layout/saving';
import type { StoredPlan } from '@/domain/panel-layout/storedPlan';
import type { Result } from '@/store/effects';
import { useAsk } from '@/store/hooks';

/**
 * Saves a plan. After a failure the next save continues where this one stopped, until another plan is loaded.
 * `edited` is the stored version that the plan was loaded from; a generated plan has none. Any other stored version
 * is only overwritten if people agree.
 */
export function usePlanSaving(plantId: HouseId, edited?: ServerPhysicalLayout) {
  const ask = useAsk(plantId);
  const last = useRef({ edited, memory: createMemory() });
  if (last.current.edited !== edited) last.current = { edited, memory: createMemory() };
  const [isSaving, setSaving] = useState(false);
  const [failedStep, setFailedStep] = useState<SaveStep | null>(null);

  return {
    /** `onStored` is called even if people have stopped waiting. */
    async save(
      physicalList: SystemLayoutPanel[],
      electricalList: SystemLayoutLine[],
      onStored?: (stored: StoredPlan | null) => void,
    ): Promise<Result<StoredPlan | null> | null> {
      const { memory } = last.current;
      setFailedStep(null);
      setSaving(true);
      const send = () =>
        ask(EffectActions.REQUEST_SYSTEM_LAYOUT_DATA_SAVE, {
          plantId,
          sysLayoutId: edited?.id ?? null,
          sysLayoutLastModifiedDate: edited?.lastModifiedDate ?? null,
          physicalList,
          electricalList,
          memory,
          onStored,
        });
      let answer = await send();
      while (answer && readFailedSave(answer).foreign) {
        const message = i18nt(edited ? 'own_layout_changed_meanwhile' : 'system_layout_exist_and_cover');
        const isWanted = await HudUtil.ask({ message, confirmText: i18nt('sure') });
        if (isWanted) Object.assign(memory, { known: readFailedSave(answer).foreign, sent: undefined });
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
