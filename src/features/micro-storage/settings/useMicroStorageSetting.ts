import { navigateByRoot, wayTo } from '@/core/navigation/navigation';
import { useParams } from '@/core/navigation/params';
import { DeviceBrandType } from '@/domain/device/model/brands';
import type { DeviceId, DeviceListItem } from '@/domain/device/model/records';
import { StrategyType } from '@/domain/device/orders/model';
import type { HouseId } from '@/domain/house/model/records';
import { requestUnitLinks } from '@/domain/micro-storage/home/links';
import { requestMicroStorageDeviceInfo } from '@/domain/micro-storage/unitData';
import { useDeviceLinkedModal } from '@/domain/micro-storage/useDeviceLinkedModal';
import { useMicroStorageShadow } from '@/domain/micro-storage/useMicroStorageShadow';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { useAnswer } from '@/store/useAnswer';

declare module '@/core/navigation/params' {
  interface RouteParams {
    MicroStorageSettingPage: Partial<DeviceListItem> & {
      deviceId: DeviceId;
      houseId: HouseId;
      houseName?: string | null;
    };
    /** `ratio`: current reserve in percent. */
    EmergencyPowerSettingPage: { houseId: HouseId; deviceId: DeviceId; ratio: number };
  }
}

const { EMERGENCY_POWER, OUTPUT_SOURCE } = StrategyType;

export function useMicroStorageSetting() {
  const device = useParams('MicroStorageSettingPage');
  const { houseId, houseName, deviceId, deviceSn, gatewayId = null, gatewaySn = null, brand } = device;
  const dispatch = useAppDispatch();
  const timezone = useAppSelector(({ house }) => house.info.timezone);
  const { linkedDevice, commonInfo, lastUpdateTimeInfo } = useAppSelector(({ microStorage }) => microStorage);
  const shadow = useMicroStorageShadow();
  useDeviceLinkedModal();

  const question = `${houseId} ${deviceId} ${timezone}`;
  const unit = useAnswer(question, (ask) =>
    requestMicroStorageDeviceInfo(ask, dispatch, { houseId, deviceId, timezone }),
  );
  const links = useAnswer(question, (ask) => requestUnitLinks(ask, dispatch, deviceId));

  const ratio = shadow.emergencyPowerRatio ?? null;
  return {
    isRefreshing: unit.isRefreshing,
    refresh() {
      unit.refresh();
      links.retry();
    },
    state: unit.state,
    linkState: links.state,
    time: lastUpdateTimeInfo.time,
    timezone,
    ratio,
    isReserveChanging: shadow.desireFuncCode === EMERGENCY_POWER.key,
    isOutputChanging: shadow.desireFuncCode === OUTPUT_SOURCE.key,
    outputMode: shadow.outputSourcePolicyMode,
    phaseType: commonInfo.phaseType,
    linkedDeviceList: [...linkedDevice.socketList, ...linkedDevice.meterList],
    gotoEmergencyElectricityTips: () => navigateByRoot('EmergencyElectricityPage'),
    /** The reserve can only be changed once it is known. */
    gotoEmergencyPowerSetting:
      ratio === null
        ? undefined
        : () => navigateByRoot('EmergencyPowerSettingPage', { houseId, deviceId, ratio }),
    gotoOutputSourceSettingPage: wayTo('MicroStorageACOutputPowerPage', { houseId, deviceId, gatewayId }),
    gotoSetLinkedDevice: wayTo('DeviceLinkPreparePage', {
      houseId,
      houseName,
      parentDeviceInfo: {
        deviceId,
        deviceSn: deviceSn ?? '',
        deviceType: 'MICRO_STORAGE_IN_ONE',
        productId: device.productId,
        deviceName: device.deviceName,
        gatewayId,
        gatewaySn,
        deviceBrand: DeviceBrandType.BRIMWICK,
        devicePassword: '',
      },
    }),
    gotoNetworkSettingsPage: wayTo('DeviceNetworkSettingsPage', {
      deviceInfo: { ...device, deviceBrand: { type: brand } },
    }),
    gotoProtocolManagement: wayTo('MicroStorageProtocolPage', { gatewaySn }),
  };
}
