import { useState } from 'react';
import type { TextKey } from '@/core/i18n';
import { wayTo } from '@/core/navigation/navigation';
import { type AnyRoute, useParams } from '@/core/navigation/params';
import { DeviceBrandType } from '@/domain/device/model/brands';
import type { DeviceId, DeviceListItem } from '@/domain/device/model/records';
import type { HouseId } from '@/domain/house/model/records';
import { readRelation } from '@/domain/micro-storage/linking';
import { useDeviceLinkedModal } from '@/domain/micro-storage/useDeviceLinkedModal';
import { success } from '@/store/effects';
import { useAnswer } from '@/store/useAnswer';
import { getMeterEntries, getSocketEntries, type SettingEntry } from './entries';

interface SettingParams {
  houseId: HouseId;
  houseName?: string | null;
  device: Partial<DeviceListItem> & { deviceId: DeviceId };
  backTo?: AnyRoute;
}
declare module '@/core/navigation/params' {
  interface RouteParams {
    SmartMeterSettingPage: SettingParams & {
      /** Otherwise the linked units only load on pull-to-refresh. */
      isNeedReloadDevice?: boolean;
    };
    SmartSocketSettingPage: SettingParams;
  }
}

interface Row {
  title: TextKey;
  onPress?(): void;
  /** Lists the linked units below it. */
  hasUnits?: boolean;
}

function useSetting(
  { houseId, houseName, device }: SettingParams,
  deviceType: 'METER' | 'SOCKET',
  entries: SettingEntry[],
  isReadOnShow = true,
) {
  useDeviceLinkedModal();
  const [isRead, setRead] = useState(isReadOnShow);
  const { deviceId, productId, deviceName, gatewaySn, brand } = device;
  const deviceSn = device.deviceSn ?? '';
  const units = useAnswer(isRead ? `${houseId} ${deviceId}` : null, async () => {
    const answer = await readRelation({ ...device, deviceSn, deviceType });
    if (!answer.isSuccess) return answer;
    const { linkedParentDeviceInfo: unit } = answer.data;
    return success(unit ? [unit] : []);
  });

  const rows: Record<SettingEntry, Row> = {
    NETWORK_SETTINGS: {
      title: 'device_network_settings_0',
      onPress: wayTo('DeviceNetworkSettingsPage', {
        deviceInfo: { ...device, houseId, houseName, deviceBrand: { type: brand } },
      }),
    },
    DEVICE_LINK: {
      title: 'device_link',
      hasUnits: true,
      onPress: wayTo('DeviceLinkPreparePage', {
        houseId,
        houseName,
        childDeviceInfo: {
          deviceId,
          deviceSn,
          deviceType,
          productId,
          deviceName,
          deviceBrand: DeviceBrandType.BRIMWICK,
          devicePassword: '',
        },
      }),
    },
    METER_CONFIG: {
      title: 'smart_meter_config',
      onPress: wayTo('MeterConfigPage', {
        houseId,
        deviceId,
        deviceSn,
        deviceName,
        deviceBrand: DeviceBrandType.BRIMWICK,
      }),
    },
    PROTOCOL_MANAGER: {
      title: 'device_micro_storage_72',
      onPress: wayTo('MicroStorageProtocolPage', { gatewaySn: gatewaySn ?? null }),
    },
  };
  const refresh = isRead ? units.refresh : () => setRead(true);
  return { rows: entries.map((entry) => rows[entry]), units: { ...units, refresh } };
}

export function useSmartMeterSetting() {
  const params = useParams('SmartMeterSettingPage');
  return useSetting(params, 'METER', getMeterEntries(params.device), params.isNeedReloadDevice === true);
}
export function useSmartSocketSetting() {
  const params = useParams('SmartSocketSettingPage');
  return useSetting(params, 'SOCKET', getSocketEntries(params.device));
}
