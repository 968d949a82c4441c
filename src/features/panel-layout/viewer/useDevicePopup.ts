import { useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { EffectActions } from '../../../config/EffectActions';
import { HudUtil } from '../../../core/hud';
import { i18nt } from '../../../core/i18n';
import { handleDeviceHomePage } from '../../../domain/device/routing';
import type { HouseId } from '../../../domain/house/model/records';
import type { SystemLayoutCell, SystemLayoutPanel } from '../../../domain/panel-layout/model';
import { useAppSelector, useAsk } from '../../../store/hooks';
import { createPopupInfo, findPlacedDevice, type LayoutDevicePopupInfo } from './devicePopup';

/** The card of the tapped device. It shows live values, so it closes when another time is chosen. */
export function useDevicePopup(houseId: HouseId, panelList: SystemLayoutPanel[], isNewest: boolean) {
  const navigation = useNavigation();
  const ask = useAsk(houseId);
  const isDeviceListVisible = useAppSelector(({ house }) => house.permission?.isDeviceListVisible);
  const [deviceInfo, setDeviceInfo] = useState<LayoutDevicePopupInfo | null>(null);
  const latest = useRef({ panelList, isNewest });
  latest.current = { panelList, isNewest };

  // biome-ignore lint/correctness/useExhaustiveDependencies: any change closes it
  useEffect(() => setDeviceInfo(null), [isNewest]);

  const close = useCallback(() => setDeviceInfo(null), []);
  const open = useCallback(
    async ({ deviceId, value, unit }: SystemLayoutCell) => {
      if (deviceId === null) return;
      // Only the physical plan has a module's angles and inverter.
      const placed = findPlacedDevice(latest.current.panelList, deviceId);
      if (!placed) return;
      const { panel } = placed;
      const cell = { ...placed.cell, value, unit };
      if (!latest.current.isNewest) {
        setDeviceInfo(createPopupInfo(panel, cell, null));
        return;
      }
      const asked = { deviceId, stationId: houseId };
      const answer = await ask(EffectActions.REQUEST_SYSTEM_LAYOUT_DEVICE_DETAIL, asked);
      // Without live values the card still shows the one on the plan.
      if (answer && latest.current.isNewest)
        setDeviceInfo(createPopupInfo(panel, cell, answer.isSuccess ? answer.data : null));
    },
    [ask, houseId],
  );

  const device = deviceInfo && { ...deviceInfo, deviceType: deviceInfo.deviceType.key };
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
