import { useState } from 'react';
import { HudUtil } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import { navigateByRoot } from '@/core/navigation/navigation';
import { useParams } from '@/core/navigation/params';
import { useResult } from '@/core/navigation/results';
import type { DeviceId } from '@/domain/device/model/records';
import type { HouseId } from '@/domain/house/model/records';
import { MicroStorageWorkMode, type MicroStorageWorkModeRow } from '@/domain/micro-storage/model';
import { type CdPlan, generateTodayPlanList } from '@/domain/micro-storage/plans/week';
import { findChargingNowPeriod, findEleDemandNowPeriod } from '@/domain/micro-storage/transforms';
import { useAnswer } from '@/store/useAnswer';
import { goBack } from '@/ui/page/NavigationBack';
import { useUnit } from '../useUnit';
import { findSmartModeConflict } from './smartModeConflict';
import { isSchedule, useScheduleStart } from './useScheduleStart';

declare module '@/core/navigation/params' {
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

const { PERSONAL_USE, ELEC_COST, PORTABLE_OUTDOOR } = MicroStorageWorkMode;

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

  async function start(mode = targetMode): Promise<void> {
    if (!mode) return;
    if (smart.data) {
      const message = i18nt('smart_mode_energy_mode_tip');
      return HudUtil.tell({ message, confirmText: i18nt('close') });
    }
    // Only the knob on the unit can switch the portable mode on or off.
    if ([present, mode].includes(PORTABLE_OUTDOOR.key))
      return navigateByRoot('PortableModePage', { ...unit, targetMode: mode });
    if (isSchedule(mode)) return schedule.offer(mode, (plan) => showPlan(plan, true));
    if ((await schedule.publishWorkMode(PERSONAL_USE)) === 'published') goBack();
  }
  useResult('savedSchedule', async () => {
    const question = {
      message: i18nt('own_schedule_saved'),
      cancelText: i18nt('device_link_27'),
      confirmText: i18nt('active'),
    };
    if (!(await HudUtil.ask(question))) return;
    setTargetMode(ELEC_COST.key);
    await start(ELEC_COST.key);
  });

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
    /** The editor only saves the plan if another mode is selected, or if the mode cannot simply be changed. */
    edit: () =>
      schedule.openEditor(!isSchedule(targetMode) || present === PORTABLE_OUTDOOR.key || smart.data === true),
    showToday: todayPlan && (() => showPlan(todayPlan, false)),

    save: () => start(),
    async publishPlan(): Promise<void> {
      if (await schedule.publishOffered()) goBack();
    },
  };
}
