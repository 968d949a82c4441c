import { useState } from 'react';
import { HudUtil } from '../../../core/hud';
import { i18nt } from '../../../core/i18n';
import { navigateByRoot } from '../../../core/navigation/navigation';
import { useParams } from '../../../core/navigation/params';
import type { DeviceId } from '../../../domain/device/model/records';
import type { HouseId } from '../../../domain/house/model/records';
import { MicroStorageWorkMode, type MicroStorageWorkModeRow } from '../../../domain/micro-storage/model';
import { type CdPlan, generateTodayPlanList } from '../../../domain/micro-storage/plans/week';
import { findChargingNowPeriod, findEleDemandNowPeriod } from '../../../domain/micro-storage/transforms';
import { useAnswer } from '../../../store/useAnswer';
import { goBack } from '../../../ui/page/NavigationBack';
import { useUnit } from '../useUnit';
import { findSmartModeConflict } from './smartModeConflict';
import { isSchedule, useScheduleStart } from './useScheduleStart';

declare module '../../../core/navigation/params' {
  interface RouteParams {
    MicroStorageChangeModePage: {
      houseId: HouseId;
      deviceId: DeviceId;
      houseName?: string | null;
      gatewayId?: DeviceId | null;
      /** Current mode of the unit. */
      mode?: MicroStorageWorkModeRow | null;
    };
  }
}

const { PERSONAL_USE, PORTABLE_OUTDOOR } = MicroStorageWorkMode;

export function useMicroStorageChangeModePage(showPlan: (today: CdPlan, isToPublish: boolean) => void) {
  const { houseId, deviceId, houseName, gatewayId } = useParams('MicroStorageChangeModePage');
  const unit = { houseId, deviceId };
  const { timezone, strategyInfo, commonInfo } = useUnit(unit);
  const schedule = useScheduleStart({ ...unit, houseName, timeZone: timezone });
  const smart = useAnswer(`${houseId} ${deviceId}`, (load) => findSmartModeConflict(load, unit));
  const present = strategyInfo?.workMode?.key;
  const [targetMode, setTargetMode] = useState(present);

  const today = strategyInfo?.todayBatteryChargePlan ?? [];
  const isPlanned = isSchedule(present) && findChargingNowPeriod(today, timezone) !== null;
  const [todayPlan] = isPlanned ? generateTodayPlanList(today) : [];
  const loads: Record<string, number | null> = {
    BASE_METER: commonInfo.meterTotalPower,
    BASE_SOCKET: commonInfo.socketTotalPower,
    MANUAL: findEleDemandNowPeriod(strategyInfo?.eleDemandHourDetails, timezone),
  };

  return {
    timezone,
    targetMode,
    choose: setTargetMode,
    hasConflict: smart.data === true,
    // People can still save if this check fails.
    canSave: smart.state !== 'loading' && targetMode !== undefined,
    load: loads[strategyInfo?.outputSourcePolicyMode?.key ?? ''] ?? null,
    isOutputPending: strategyInfo?.desireFuncCode === 'OUTPUT_SOURCE',
    openOutput: () => navigateByRoot('MicroStorageACOutputPowerPage', { ...unit, gatewayId }),
    /** If another mode is selected, an edited plan is only saved and not started. */
    edit: () => schedule.openEditor(!isSchedule(targetMode)),
    showToday: todayPlan && (() => showPlan(todayPlan, false)),

    async save(): Promise<void> {
      if (!targetMode) return;
      if (smart.data) {
        const message = i18nt('smart_mode_energy_mode_tip');
        return HudUtil.tell({ message, confirmText: i18nt('close') });
      }
      // Only the knob on the unit can switch the portable mode on or off.
      if ([present, targetMode].includes(PORTABLE_OUTDOOR.key))
        return navigateByRoot('PortableModePage', { ...unit, targetMode });
      if (isSchedule(targetMode)) return schedule.offer(targetMode, (plan) => showPlan(plan, true));
      if ((await schedule.publishWorkMode(PERSONAL_USE)) === 'published') goBack();
    },
    async publishPlan(): Promise<void> {
      if (await schedule.publishOffered()) goBack();
    },
  };
}
