import { useRef, useState } from 'react';
import { EffectActions } from '../../../config/EffectActions';
import { HudUtil } from '../../../core/hud';
import { i18nt } from '../../../core/i18n';
import type { SystemLayoutLine, SystemLayoutPanel } from '../../../domain/device/layout/model';
import { readUnfinishedSave, type SaveProgress, type SaveStep } from '../../../domain/device/layout/saving';
import type { HouseId } from '../../../domain/house/model/records';
import { useAsk } from '../../../store/hooks';
import type { PlanToEdit } from './usePlanToEdit';

/** A plan that was made elsewhere takes the place of a stored one only when people want that. */
const askToReplace = () =>
  HudUtil.ask({ message: i18nt('system_layout_exist_and_cover'), confirmText: i18nt('sure') });

/** Saves a plan in steps; until another one is loaded, each save goes on where the last one stopped. */
export function usePlanSaving(
  plantId: HouseId,
  plan: Pick<PlanToEdit, 'id' | 'lastModifiedDate' | 'isNew'> | null,
) {
  const ask = useAsk(plantId);
  const last = useRef<{ plan: typeof plan; progress?: SaveProgress }>({ plan });
  if (last.current.plan !== plan) last.current = { plan };
  const [isSaving, setSaving] = useState(false);
  const [failedStep, setFailedStep] = useState<SaveStep | null>(null);

  /** True when all of it is stored. */
  async function save(physicalList: SystemLayoutPanel[], electricalList: SystemLayoutLine[]) {
    if (!plan) return false;
    if (plan.isNew && plan.id > 0 && !last.current.progress && !(await askToReplace())) return false;
    setFailedStep(null);
    setSaving(true);
    const answer = await ask(EffectActions.REQUEST_SYSTEM_LAYOUT_DATA_SAVE, {
      plantId,
      sysLayoutId: plan.id,
      sysLayoutLastModifiedDate: plan.lastModifiedDate,
      physicalList,
      electricalList,
      progress: last.current.progress,
    });
    setSaving(false);
    if (!answer) return false;
    const unfinished = readUnfinishedSave(answer);
    last.current.progress = answer.isSuccess ? answer.data : unfinished;
    if (!answer.isSuccess) setFailedStep(unfinished?.failedStep ?? 'PLAN');
    return answer.isSuccess;
  }
  return { save, isSaving, failedStep };
}
