import { EffectActions } from '@/config/EffectActions';
import { HudUtil } from '@/core/hud';
import { i18nt, type TextKey } from '@/core/i18n';
import { withFailureTold } from '@/net/client';
import { failure, type Result, success } from '@/store/effects';
import type { Asker } from '@/store/hooks';
import { whileWaiting } from '@/store/lateWrites';
import { wait } from '@/store/waits';
import {
  checkDeviceIsNeedCheckPassword,
  checkGatewayIsCanConfig,
  checkIsNeedCheckPasswordByDeviceConfig,
} from '../model/gateways';
import type { DeviceId } from '../model/records';
import { navToNativeLocalModeModule } from '../nearby/localMode';
import { checkIsOnDeviceWifi } from '../nearby/phone';
import type { GatewayConfigInfo } from '../products/model';
import { checkDeviceAreaAvailable } from './area';

const tell = (message: TextKey) => HudUtil.tell({ title: i18nt('tips'), message: i18nt(message) });

export interface DeviceCanConfig extends Partial<GatewayConfigInfo> {
  isCanConfig: boolean;
  isSupportInArea: boolean;
}

/**
 * Checks whether the app can connect a gateway to Wi-Fi in this area. If not, it tells the user why. `whenStopped`: see
 * `wait`.
 */
export async function checkDeviceCanConfig(
  ask: Asker,
  {
    deviceSn,
    isShowFailedTips = true,
    whenStopped,
  }: { deviceSn: string; isShowFailedTips?: boolean; whenStopped?: Result<never> },
): Promise<Result<DeviceCanConfig> | null> {
  const config = await wait(
    (waiting) =>
      ask(EffectActions.REQUEST_DEVICE_CONFIG_INFO, {
        deviceSn,
        ...(isShowFailedTips && whileWaiting(waiting, withFailureTold)),
        isShowLoading: false,
      }),
    { whenStopped },
  );
  if (!config?.isSuccess) return config;
  const isCanConfig = checkGatewayIsCanConfig(config.data.communicationMode);
  const area =
    isCanConfig && config.data.isQmtMini
      ? await checkDeviceAreaAvailable(ask, { deviceSn, whenStopped })
      : success({ isSupportInArea: true });
  if (!area?.isSuccess) return area;
  const { isSupportInArea } = area.data;
  if (isShowFailedTips && !isCanConfig) await tell('device_not_support_wifi_config_tips');
  else if (isShowFailedTips && !isSupportInArea) await tell('device_not_support_area_tips');
  return success({ ...config.data, isCanConfig, isSupportInArea });
}

export interface DevicePasswordNeed extends Partial<GatewayConfigInfo> {
  isOneDeviceOnePassword: boolean;
  /** True if the password is checked over Bluetooth before the set-up. */
  isNeedCheckPassword: boolean;
  isCanConfig: boolean;
}
/** If it cannot find out, it tells the user why. */
export async function checkDeviceNeedCheckPassword(
  ask: Asker,
  device: { deviceSn: string; childDeviceSn?: string | null },
): Promise<Result<DevicePasswordNeed> | null> {
  const answer = await ask(EffectActions.REQUEST_DEVICE_CONFIG_INFO, { ...device, ...withFailureTold });
  if (!answer?.isSuccess) return answer;
  const { extend1, networkingConfig, communicationMode } = answer.data;
  const isOneDeviceOnePassword = checkDeviceIsNeedCheckPassword(extend1);
  return success({
    ...answer.data,
    isOneDeviceOnePassword,
    isNeedCheckPassword: isOneDeviceOnePassword && checkIsNeedCheckPasswordByDeviceConfig(networkingConfig),
    isCanConfig: checkGatewayIsCanConfig(communicationMode),
  });
}

/** Starts the local mode, even for a device that the service does not know, or if the service cannot be reached. */
export async function checkDeviceCanLocalMode(
  ask: Asker,
  device: { deviceSn: string; devicePassword: string; userId?: DeviceId | null },
): Promise<Result<Partial<GatewayConfigInfo>> | null> {
  const asked = { deviceSn: device.deviceSn, isShowLoading: false };
  // There is no internet behind a device's own Wi-Fi.
  const answer = (await checkIsOnDeviceWifi(device.deviceSn))
    ? failure()
    : await wait(() => ask(EffectActions.REQUEST_DEVICE_CONFIG_INFO, asked), { whenStopped: failure() });
  if (!answer) return null;
  const config: Partial<GatewayConfigInfo> = answer.isSuccess ? answer.data : {};
  const { deviceType, localCommMode } = config;
  if (config.deviceSn && !localCommMode) {
    HudUtil.showToast(i18nt('local_mode_tips_1'));
    return failure(null);
  }
  void navToNativeLocalModeModule({ ...device, deviceType, localCommMode });
  return success(config);
}
