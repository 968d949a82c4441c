import { useRef, useState } from 'react';
import { EffectActions } from '../../../config/EffectActions';
import { HudUtil } from '../../../core/hud';
import { i18nt } from '../../../core/i18n';
import type { ServerPhysicalLayout } from '../../../domain/device/layout/answers';
import type { SystemLayoutLine, SystemLayoutPanel } from '../../../domain/device/layout/model';
import { readUnfinishedSave, type SaveProgress, type SaveStep } from '../../../domain/device/layout/saving';
import type { HouseId } from '../../../domain/house/model/records';
import { silent } from '../../../net/client';
import { useAsk } from '../../../store/hooks';

/** Of the plan that the service has: its id is 0 when there is none. */
export type StoredPlan = Pick<ServerPhysicalLayout, 'id' | 'lastModifiedDate'>;

/**
 * Saves a plan in steps; until another one is loaded, each save goes on where the last one stopped. Without
 * `edited` the plan was made elsewhere, and takes the place of a stored one only when people want that.
 */
export function usePlanSaving(plantId: HouseId, edited: StoredPlan | null = null) {
  const ask = useAsk(plantId);
  const last = useRef<{ edited: StoredPlan | null; replaced?: StoredPlan | null; progress?: SaveProgress }>({
    edited,
  });
  if (last.current.edited !== edited) last.current = { edited };
  const [isSaving, setSaving] = useState(false);
  const [failedStep, setFailedStep] = useState<SaveStep | null>(null);

  /** Null if nobody knows what is stored, or if it shall stay. */
  async function findReplaced(): Promise<StoredPlan | null> {
    const asked = { plantId, isShowLoading: true, ...silent };
    const stored = await ask(EffectActions.REQUEST_PLANT_SYSTEM_LAYOUT_PHYSICAL, asked);
    if (!stored?.isSuccess) {
      if (stored) setFailedStep('PLAN');
      return null;
    }
    const question = { message: i18nt('system_layout_exist_and_cover'), confirmText: i18nt('sure') };
    return stored.data.id === 0 || (await HudUtil.ask(question)) ? stored.data : null;
  }

  async function store(physicalList: SystemLayoutPanel[], electricalList: SystemLayoutLine[]) {
    // Once the service has taken the plan, the stored one is this one.
    if (!edited && !last.current.progress?.sentPlan) last.current.replaced = await findReplaced();
    const before = edited ?? last.current.replaced;
    if (!before) return false;
    const answer = await ask(EffectActions.REQUEST_SYSTEM_LAYOUT_DATA_SAVE, {
      plantId,
      sysLayoutId: before.id,
      sysLayoutLastModifiedDate: before.lastModifiedDate,
      physicalList,
      electricalList,
      progress: last.current.progress,
    });
    if (!answer) return false;
    const unfinished = readUnfinishedSave(answer);
    last.current.progress = answer.isSuccess ? answer.data : unfinished;
    if (!answer.isSuccess) setFailedStep(unfinished?.failedStep ?? 'PLAN');
    return answer.isSuccess;
  }

  return {
    /** True when all of it is stored. */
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
