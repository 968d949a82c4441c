import { useRef, useState } from 'react';
import { EffectActions } from '../../../config/EffectActions';
import type { HouseId } from '../../../domain/house/model/records';
import type { ServerPhysicalLayout } from '../../../domain/panel-layout/answers';
import type { SystemLayoutLine, SystemLayoutPanel } from '../../../domain/panel-layout/model';
import {
  type FinishedSave,
  readUnfinishedSave,
  type SaveProgress,
  type SaveStep,
  type UnfinishedSave,
} from '../../../domain/panel-layout/saving';
import type { Result } from '../../../store/effects';
import { useAsk } from '../../../store/hooks';
import { saveOrAsk } from '../../../store/saveOrAsk';

function findReplacedPlan(answer: Result<unknown>): UnfinishedSave | undefined {
  const unfinished = readUnfinishedSave(answer);
  return unfinished?.failedStep === 'REPLACE' ? unfinished : undefined;
}

/**
 * Saves a plan. After a failure the next save continues where this one stopped, until another plan is loaded.
 * `edited` is the stored version that the plan was loaded from; a generated plan has none. Any other stored version
 * is only overwritten if people agree.
 */
export function usePlanSaving(plantId: HouseId, edited?: ServerPhysicalLayout) {
  const ask = useAsk(plantId);
  const last = useRef<{ edited?: ServerPhysicalLayout; progress?: SaveProgress }>({ edited });
  if (last.current.edited !== edited) last.current = { edited };
  const [isSaving, setSaving] = useState(false);
  const [failedStep, setFailedStep] = useState<SaveStep | null>(null);

  async function store(
    physicalList: SystemLayoutPanel[],
    electricalList: SystemLayoutLine[],
  ): Promise<FinishedSave | null> {
    const answer = await saveOrAsk<FinishedSave, UnfinishedSave>(
      (progress = last.current.progress) =>
        ask(EffectActions.REQUEST_SYSTEM_LAYOUT_DATA_SAVE, {
          plantId,
          sysLayoutId: edited?.id ?? null,
          sysLayoutLastModifiedDate: edited?.lastModifiedDate ?? null,
          physicalList,
          electricalList,
          progress,
        }),
      findReplacedPlan,
      edited ? 'own_layout_changed_meanwhile' : 'system_layout_exist_and_cover',
    );
    if (!answer) return null;
    const unfinished = readUnfinishedSave(answer);
    last.current.progress = answer.isSuccess ? answer.data : unfinished;
    const failedStep = unfinished?.failedStep ?? 'UNKNOWN';
    if (!answer.isSuccess && failedStep !== 'REPLACE') setFailedStep(failedStep);
    return answer.isSuccess ? answer.data : null;
  }

  return {
    /** Resolves to null unless everything was stored. */
    async save(physicalList: SystemLayoutPanel[], electricalList: SystemLayoutLine[]) {
      setFailedStep(null);
      setSaving(true);
      const saved = await store(physicalList, electricalList);
      setSaving(false);
      return saved;
    },
    isSaving,
    failedStep,
  };
}
