import { PeriodType } from '@/config/enums';
import { i18nt } from '@/core/i18n';
import { navigateByRoot } from '@/core/navigation/navigation';
import { useParams } from '@/core/navigation/params';
import { isSame } from '@/core/values/json';
import { UnitType, unitConvert } from '@/core/values/units';
import { useDeviceFirmwareCheck } from '@/domain/device/firmware/useDeviceFirmwareCheck';
import { useHasNoNetwork } from '@/domain/device/list/useHasNoNetwork';
import { checkMayNeedSetUp, findGateway } from '@/domain/device/model/gateways';
import { DeviceStatus } from '@/domain/device/model/statuses';
import { StrategyType } from '@/domain/device/orders/model';
import { useMayOrder, useWays } from '@/domain/house/current/rights';
import type { FlowPowers } from '@/domain/micro-storage/home/flow';
import { getDailyValues } from '@/domain/micro-storage/home/values';
import { MicroStorageNetworkType, MicroStorageWorkMode } from '@/domain/micro-storage/model';
import { generateTodayPlanList } from '@/domain/micro-storage/plans/week';
import { useDeviceHomeMicroStorageWebSocket } from '@/domain/micro-storage/useDeviceHomeMicroStorageWebSocket';
import { useMicroStorageShadow } from '@/domain/micro-storage/useMicroStorageShadow';
import { useHouseTariff } from '@/domain/tariffs/useHouseTariff';
import { useAppSelector } from '@/store/hooks';
import { useUnitData } from './useUnitData';
import { useUnitGateway } from './useUnitGateway';

const { QUICK_REFRESH, ELEC_COST, PERSONAL_USE } = StrategyType;
const NO_DEVICE = {};
const MODES: (string | null)[] = [PERSONAL_USE.key, ELEC_COST.key];

export function useDeviceHomeMicroStorage() {
  const { device, deviceId } = useParams('DeviceHomeMicroStoragePage');
  const houseName = useAppSelector(({ house }) => house.houseName);
  const { info, commonInfo, lastUpdateTimeInfo } = useAppSelector(({ microStorage }) => microStorage);
  const unit = useUnitData(deviceId, device.productId);
  const { houseId, detail, live, sockets, meters, linkedPowers } = unit;
  const shadow = useMicroStorageShadow();
  const { handleOpenQuickRefreshControlAction: startQuickRefresh } = useDeviceHomeMicroStorageWebSocket({
    unit: { ...device, deviceId },
    linkedDeviceIds: unit.linkedDeviceIds,
    onPush: unit.onPush,
  });
  const { protocolList, agreeAllProtocol, checkIsCanWifiConfig } = useUnitGateway(device);
  // Offer firmware only after the agreements have been accepted.
  useDeviceFirmwareCheck(unit.detail && protocolList?.length === 0 ? device : NO_DEVICE);
  const { buyTariff } = useHouseTariff();

  const mayNeedSetUp = checkMayNeedSetUp({
    ...device,
    deviceStatus: detail?.state?.key ?? device.deviceStatus,
  });
  const hasNoNetwork = useHasNoNetwork(device);
  const status = mayNeedSetUp && hasNoNetwork ? DeviceStatus.NO_NETWORK : detail?.state;
  const isOnline = status === DeviceStatus.NORMAL;
  // The battery keeps its level while the unit is offline, but nobody knows what flows.
  const flowing = isOnline ? live : null;
  const powers: FlowPowers = {
    solar: flowing?.solarPower ?? null,
    acInput: flowing?.acInputPower ?? null,
    acOutput: flowing?.outputPower ?? null,
    socket: linkedPowers.socketTotalPower,
    grid: linkedPowers.meterTotalPower,
  };
  const { workMode, todayBatteryChargePlan: periods } = shadow;
  const [todayPlan] = generateTodayPlanList(periods ?? []);
  const newestName = isSame(info.deviceId, deviceId) ? info.name : null;
  const deviceName = newestName || device.deviceName || i18nt('device_type_38');
  const { gatewayId, gatewaySn } = findGateway(device);
  const house = houseId === null ? undefined : { houseId, houseName, deviceId };
  const wayTo = useWays();
  const mayOrder = useMayOrder();
  const openChart = (period?: PeriodType) =>
    navigateByRoot('MicroStorageChartPage', { deviceId, isPartsConfigOn: unit.isPartsConfigOn, period });

  return {
    device,
    deviceId,
    mayNeedSetUp,
    sn: device.deviceSn,
    deviceName,
    status,
    timezone: unit.timezone,
    answer: unit.answer,
    reportTime: lastUpdateTimeInfo.time,
    showTime: lastUpdateTimeInfo.showTime,
    sockets,
    flow: {
      powers,
      socketCount: sockets.length,
      meterCount: meters.length,
      areLinksKnown: unit.areLinksKnown,
      phaseType: commonInfo.phaseType,
      phaseTotalPower: linkedPowers.phaseTotalPower,
      updateTime: live?.updateTimestamp ?? undefined,
      isLive: isOnline,
    },
    battery: {
      soc: live?.batterySoc ?? null,
      workState: flowing?.batteryStatus,
      isHeating: flowing?.isHeating === true,
      refreshIsOpen: isOnline && shadow.isOpenQuickRefresh,
      refreshIsLoading: isOnline && shadow.desireFuncCode === QUICK_REFRESH.key,
      refreshSwitchPress:
        isOnline && startQuickRefresh
          ? () => {
              // The unit ends the quick mode by itself.
              if (!shadow.isOpenQuickRefresh) void startQuickRefresh();
            }
          : undefined,
    },
    getHeatingTitle() {
      const { value, unit: name } = unitConvert({ value: live?.heatingPower, type: UnitType.POWER });
      return `${i18nt('device_micro_storage_38')} · ${value} ${name}`;
    },
    workMode,
    periods,
    todayPlan,
    isChangingMode: MODES.includes(shadow.desireFuncCode),
    dailyValues: getDailyValues(workMode?.key, live),
    setUpWifi:
      mayOrder && live?.networkType === MicroStorageNetworkType.GPRS
        ? () => void checkIsCanWifiConfig()
        : undefined,
    consent: {
      // Units without a network get the agreements during their set-up.
      protocolList: (mayOrder && !mayNeedSetUp && protocolList) || [],
      onAgreePress: () => void agreeAllProtocol(),
    },
    priceList: buyTariff?.priceList,
    gotoChart: () => openChart(),
    /** Sums are shown together with those of other days. */
    gotoWeekChart: () => openChart(PeriodType.Week),
    gotoSetting:
      house && wayTo('MicroStorageSettingPage', { ...device, ...house, deviceName, gatewayId, gatewaySn }),
    gotoChangeWorkMode:
      house &&
      wayTo('MicroStorageChangeModePage', { mode: workMode, houseId: house.houseId, deviceId, gatewayId }),
    editPlan:
      house &&
      wayTo('MicroStorageCDSetPage', {
        ...house,
        isFromAdd: false,
        isSaveOnly: false,
        sourcePage: 'DeviceHomeMicroStoragePage',
        workMode: MicroStorageWorkMode.ELEC_COST,
      }),
  };
}
