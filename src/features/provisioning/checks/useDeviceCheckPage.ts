import { useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { AppConfig } from '@/config/AppConfig';
import { EffectActions } from '@/config/EffectActions';
import { HudUtil } from '@/core/hud';
import { i18nt, interpolate } from '@/core/i18n';
import { getRootStateByRoot, navigateByRoot, returnTo } from '@/core/navigation/navigation';
import { useParams } from '@/core/navigation/params';
import { checkDevicePasswordIsValidWithNull } from '@/domain/device/nearby/password';
import { addDeviceToHouse } from '@/domain/device/setup/addDevice';
import { checkDeviceCanConfig } from '@/domain/device/setup/checks';
import type { SetUpDevice } from '@/domain/device/setup/model';
import { failure } from '@/store/effects';
import { useAsk } from '@/store/hooks';
import type { SetUpConfig } from '../setUpDevice';

declare module '@/core/navigation/params' {
  interface RouteParams {
    DeviceCheckPage: {
      /** Next operation after the check, a `DEVICE_OPERATION_ACTION`. */
      operateType?: number;
      deviceInfo: SetUpDevice;
      configInfo?: SetUpConfig;
      backTo?: AnyRoute;
      /** Screen that people came from. */
      sourcePage?: AnyRoute;
    };
  }
}

export const DeviceCheckStatus = { INIT: 0, CHECKING: 1, SUCCESS: 2, FAILED: 3 } as const;
type Status = (typeof DeviceCheckStatus)[keyof typeof DeviceCheckStatus];
const { INIT, CHECKING, SUCCESS, FAILED } = DeviceCheckStatus;

/** The service requires a product id for the check and accepts this one for all devices. */
const PRODUCT_ID = '28_F00A4_18';

export function useDeviceCheckPage() {
  const { operateType, deviceInfo, backTo, sourcePage } = useParams('DeviceCheckPage');
  const { deviceSn, devicePassword = '', houseId, houseName } = deviceInfo;
  const navigation = useNavigation();
  const ask = useAsk(deviceSn);
  const [status, setStatus] = useState<Status>(INIT);

  const check = useCallback(async () => {
    setStatus(CHECKING);
    const asked = { deviceSn, devicePassword, productId: PRODUCT_ID, isShowLoading: false };
    const answer = await ask(EffectActions.REQUEST_CHECK_DEVICE_PASSWORD, asked);
    if (answer) setStatus(answer.isSuccess ? SUCCESS : FAILED);
  }, [ask, deviceSn, devicePassword]);
  useEffect(() => {
    if (deviceSn && checkDevicePasswordIsValidWithNull(devicePassword)) void check();
  }, [check, deviceSn, devicePassword]);

  const leave = () => navigation.goBack();
  function leaveTo(name = sourcePage): void {
    const isOpen = getRootStateByRoot()?.routes.some((route) => route.name === name);
    if (name && isOpen) returnTo(name);
    else leave();
  }

  async function addDevice(): Promise<void> {
    if (!houseId) return;
    const added = await addDeviceToHouse(ask, { ...deviceInfo, houseId });
    if (!added) return;
    if (!added.isSuccess) {
      leaveTo(sourcePage ?? 'AddLoggerGuidePage');
      return;
    }
    const device = { ...deviceInfo, ...added.data, isFromAdd: true };
    const config = await checkDeviceCanConfig(ask, {
      deviceSn: device.deviceSn,
      whenStopped: failure(),
    });
    if (!config) return;
    returnTo('Device');
    if (config.isSuccess && config.data.isCanConfig) {
      const next = { configInfo: config.data, deviceInfo: device, backTo, sourcePage };
      navigateByRoot('DeviceConfigWifiPage', next);
    } else {
      HudUtil.showToast(interpolate(i18nt('add_device_net_config_1'), houseName));
    }
  }

  const isAdding = operateType === AppConfig.DEVICE_OPERATION_ACTION.ADD;
  return { status, check, leave, confirm: () => (isAdding ? void addDevice() : leaveTo()) };
}
