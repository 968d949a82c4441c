import { useRef } from 'react';
import { navigateByRoot } from '@/core/navigation/navigation';
import { StrategyMode } from '@/domain/device/orders/model';
import { MicroStorageWorkMode } from '@/domain/micro-storage/model';
import { type CdPlan, getCurrentDayPlanInfo } from '@/domain/micro-storage/plans/week';
import type { ScheduledUnit, ScheduleMode } from '@/domain/micro-storage/strategies/scheduleMode';
import {
  type Unpublished,
  useMicroStorageChangeMode,
} from '@/domain/micro-storage/strategies/useMicroStorageChangeMode';

const { ELEC_COST, MIXED_OPTIMIZATION } = MicroStorageWorkMode;
export const isSchedule = (mode?: string | null): boolean =>
  mode === ELEC_COST.key || mode === MIXED_OPTIMIZATION.key;

type ShowPlan = (today: CdPlan) => void;

/** Starts the schedule mode. People see today's plan first, or create one if there is none. */
export function useScheduleStart(unit: ScheduledUnit & { houseName?: string | null }) {
  const { houseId, deviceId, houseName, timeZone } = unit;
  const modes = useMicroStorageChangeMode(unit);
  /** Plan that people are asked to confirm. */
  const offered = useRef<{ type: string; mode: ScheduleMode; show: ShowPlan }>(undefined);

  /** Saving the plan also starts it, unless `isSaveOnly` is set. */
  const openEditor = (isSaveOnly = false) =>
    navigateByRoot('MicroStorageCDSetPage', {
      deviceId,
      houseId,
      houseName,
      isFromAdd: false,
      workMode: ELEC_COST,
      isSaveOnly,
      sourcePage: 'DeviceHomeMicroStoragePage',
    });

  function present(type: string, mode: ScheduleMode | Unpublished, show: ShowPlan): void {
    if (mode === 'failed') return;
    if (mode === 'notConfigured' || !mode.planList.length) openEditor();
    else {
      offered.current = { type, mode, show };
      show(getCurrentDayPlanInfo(mode.planList, timeZone));
    }
  }

  return {
    publishWorkMode: modes.publishWorkMode,
    openEditor,
    offer: async (type: string, show: ShowPlan): Promise<void> =>
      present(type, await modes.getElecCostModeInfo(type), show),

    /** Starts the confirmed plan. If another phone has changed it, the new one is shown first. */
    async publishOffered(): Promise<boolean> {
      if (!offered.current) return false;
      const { type, mode, show } = offered.current;
      // The service starts the user's own plan as currently stored. A plan made by the service is sent along.
      if (mode.strategyMode.key === StrategyMode.CUSTOM.key) {
        const stored = await modes.getElecCostModeInfo(type);
        if (JSON.stringify(stored) !== JSON.stringify(mode)) {
          present(type, stored, show);
          return false;
        }
      }
      return modes.publishEleCostPlanList(type, mode);
    },
  };
}
