import { useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { EffectActions } from '@/config/EffectActions';
import { HudUtil } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import { isSame } from '@/core/values/json';
import { handleDeviceHomePage } from '@/domain/device/home/routing';
import type { DeviceId } from '@/domain/device/model/records';
import type { HouseId } from '@/domain/house/model/records';
import type { SystemLayoutCell, SystemLayoutPanel } from '@/domain/panel-layout/model';
import { useAppSelector } from '@/store/hooks';
import { useAnswer } from '@/store/useAnswer';
import { createPopupInfo, findPlacedDevice } from './devicePopup';

interface Shown {
  houseId: HouseId;
  panelList: SystemLayoutPanel[];
  /** Includes the values of the selected time. */
  findCell(deviceId: DeviceId): SystemLayoutCell | undefined;
  /** True if the selected time is now, so that live values fit. */
  isNewest: boolean;
  /** Whether the plan shows powers or yields. */
  isPower: boolean;
}

/** Card of the tapped device. Its values follow the selected time. */
export function useDevicePopup({ houseId, panelList, findCell, isNewest, isPower }: Shown) {
  const navigation = useNavigation();
  const isDeviceListVisible = useAppSelector(({ house }) => house.permission?.isDeviceListVisible);
  const deviceList = useAppSelector(({ device }) => device.deviceList);
  const [deviceId, setDeviceId] = useState<DeviceId | null>(null);
  const asked = isNewest && deviceId !== null ? { deviceId, stationId: houseId } : null;
  const { data: live = null } = useAnswer(
    asked && `${houseId} ${deviceId}`,
    async (ask) => asked && ask(EffectActions.REQUEST_SYSTEM_LAYOUT_DEVICE_DETAIL, asked),
  );

  const close = useCallback(() => setDeviceId(null), []);
  const open = useCallback((cell: SystemLayoutCell) => setDeviceId(cell.deviceId), []);

  // Only the physical plan has a module's angles and inverter.
  const placed = deviceId === null ? null : findPlacedDevice(panelList, deviceId);
  const shown = deviceId === null ? undefined : findCell(deviceId);
  const cell = placed && { ...placed.cell, value: shown?.value, unit: shown?.unit };
  const deviceInfo = cell && createPopupInfo(placed.panel, cell, live, isPower);
  const device = deviceInfo && {
    ...deviceInfo,
    deviceType: deviceInfo.deviceType.key,
    ...deviceList.find((each) => isSame(each.deviceId, deviceId)),
  };
  return {
    deviceInfo,
    open,
    close,
    openDetails: device?.deviceId
      ? () => {
          if (isDeviceListVisible) handleDeviceHomePage({ navigation, device });
          else HudUtil.showToast(i18nt('errorutils_4'));
        }
      : undefined,
  };
}
