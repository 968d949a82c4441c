import { useRef } from 'react';
import { navigateByRoot } from '../../../core/navigation/navigation';
import { MicroStorageWorkMode } from '../../../domain/micro-storage/model';
import { type CdPlan, getCurrentDayPlanInfo } from '../../../domain/micro-storage/plans/week';
import type { ScheduledUnit, ScheduleMode } from '../../../domain/micro-storage/strategies/scheduleMode';
import { useMicroStorageChangeMode } from '../../../domain/micro-storage/strategies/useMicroStorageChangeMode';

const { ELEC_COST, MIXED_OPTIMIZATION } = MicroStorageWorkMode;
export const isSchedule = (mode?: string | null): boolean =>
  mode === ELEC_COST.key || mode === MIXED_OPTIMIZATION.key;

/** The way into the schedule mode: people see today's plan first, or make one where there is none. */
export function useScheduleStart(unit: ScheduledUnit & { houseName?: string | null }) {
  const { houseId, deviceId, houseName, timeZone } = unit;
  const modes = useMicroStorageChangeMode(unit);
  /** What people are asked to confirm. */
  const offered = useRef<{ type: string; mode: ScheduleMode }>(undefined);

  /** Saving the plan starts it, unless it is only for later. */
  const openEditor = (isSaveOnly = false) =>
    navigateByRoot('MicroStorageCDSetPage', {
      deviceId,
      houseId,
      houseName,
      isFromAdd: false,
      workMode: ELEC_COST,
      isSaveOnly,
      sourcePage: isSaveOnly ? 'MicroStorageChangeModePage' : 'DeviceHomeMicroStoragePage',
    });

  return {
    publishWorkMode: modes.publishWorkMode,
    openEditor,
    async offer(type: string, show: (today: CdPlan) => void): Promise<void> {
      const mode = await modes.getElecCostModeInfo(type);
      if (mode === 'failed') return;
      if (mode === 'notConfigured' || !mode.planList.length) return openEditor();
      offered.current = { type, mode };
      show(getCurrentDayPlanInfo(mode.planList, timeZone));
    },
    publishOffered: async (): Promise<boolean> =>
      offered.current !== undefined &&
      modes.publishEleCostPlanList(offered.current.type, offered.current.mode),
  };
}
