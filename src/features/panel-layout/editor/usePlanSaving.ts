import { useRef, useState } from 'react';
import { EffectActions } from '../../../config/EffectActions';
import type { HouseId } from '../../../domain/house/model/records';
import type { ServerPhysicalLayout } from '../../../domain/panel-layout/answers';
import type { SystemLayoutLine, SystemLayoutPanel } from '../../../domain/panel-layout/model';
import {
  readUnfinishedSave,
  type SaveProgress,
  type SaveStep,
  type UnfinishedSave,
} from '../../../domain/panel-layout/saving';
import type { Result } from '../../../store/effects';
import { useAsk } from '../../../store/hooks';
import { saveOrAsk } from '../../../store/saveOrAsk';

/** The version of a stored plan; the id is 0 when there is none. */
export type StoredPlan = Pick<ServerPhysicalLayout, 'id' | 'lastModifiedDate'>;

function findReplacedPlan(answer: Result<unknown>): UnfinishedSave | undefined {
  const unfinished = readUnfinishedSave(answer);
  return unfinished?.failedStep === 'REPLACE' ? unfinished : undefined;
}

/**
 * Saves a plan. After a failure the next save continues where this one stopped, until another plan is loaded.
 * `edited` is the stored version that the plan was loaded from, or null for a generated plan. Any other stored
 * version is only overwritten if people agree.
 */
export function usePlanSaving(plantId: HouseId, edited: StoredPlan | null = null) {
  const ask = useAsk(plantId);
  const last = useRef<{ edited: StoredPlan | null; progress?: SaveProgress }>({ edited });
  if (last.current.edited !== edited) last.current = { edited };
  const [isSaving, setSaving] = useState(false);
  const [failedStep, setFailedStep] = useState<SaveStep | null>(null);

  async function store(
    physicalList: SystemLayoutPanel[],
    electricalList: SystemLayoutLine[],
  ): Promise<boolean> {
    const answer = await saveOrAsk<SaveProgress, UnfinishedSave>(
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
    if (!answer) return false;
    const unfinished = readUnfinishedSave(answer);
    last.current.progress = answer.isSuccess ? answer.data : unfinished;
    const failedStep = unfinished?.failedStep ?? 'PLAN';
    if (!answer.isSuccess && failedStep !== 'REPLACE') setFailedStep(failedStep);
    return answer.isSuccess;
  }

  return {
    /** Resolves to true if everything was stored. */
    async save(physicalList: SystemLayoutPanel[], electricalList: SystemLayoutLine[]): Promise<boolean> {
      setFailedStep(null);
      setSaving(true);
      const isStored = await store(physicalList, electricalList);
      setSaving(false);
      return isStored;
    },
    isSaving,
    failedStep,
  };
}
