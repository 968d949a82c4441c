import { AppConfig } from '@/config/AppConfig';
import { HudUtil } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import { navigateByRoot } from '@/core/navigation/navigation';
import type { AnyRoute } from '@/core/navigation/params';
import type { Asker } from '@/store/hooks';
import { checkDeviceIsVirtual, parseDeviceType } from '../model/deviceTypes';
import { parseDeviceConfigInfo } from '../model/gateways';
import type { DeviceId, DeviceListItem } from '../model/records';
import { toDeviceBrand, toDeviceModel } from '../products/transforms';
import { checkDeviceCanConfig, type DeviceCanConfig } from './checks';
import type { SetUpDevice } from './model';

type InHouse = { houseId: DeviceId; houseName: string | null };

/** Parameters of the set-up screen for a gateway that is already in a house. */
export function toWifiSetUp(
  device: Partial<DeviceListItem>,
  configInfo: DeviceCanConfig,
  house: InHouse,
  /** Screen to return to if people postpone the set-up. */
  backTo: AnyRoute = 'Device',
) {
  const { deviceId, deviceSn, deviceType } = parseDeviceConfigInfo(device);
  const known = configInfo.autoDiscoveryInfo;
  const branded = AppConfig.IS_SUPPORT_DEVICE_BRAND && known?.brandId ? known : null;
  const ownBrand = device.brand ? { type: device.brand } : null;
  return {
    configInfo,
    deviceInfo: {
      ...house,
      deviceId,
      deviceSn: deviceSn ?? '',
      subDeviceSn: device.deviceSn,
      devicePassword: '',
      deviceName: device.deviceName,
      deviceModel: known?.model ? toDeviceModel(known) : null,
      deviceBrand: branded ? toDeviceBrand(branded) : ownBrand,
      deviceType: branded?.childDeviceType || deviceType || parseDeviceType(configInfo.deviceType).key,
      isFromAdd: false,
    },
    backTo,
  };
}

/** Opens the Wi-Fi set-up of a gateway, or tells the user why the app cannot connect it. */
export async function openWifiSetUp(ask: Asker, device: SetUpDevice, backTo: AnyRoute): Promise<void> {
  const answer = await checkDeviceCanConfig(ask, { deviceSn: device.deviceSn });
  if (!answer?.isSuccess || !answer.data.isCanConfig || !answer.data.isSupportInArea) return;
  const deviceType = device.deviceType || parseDeviceType(answer.data.deviceType).key;
  const deviceInfo = { ...device, deviceType, isFromAdd: false };
  navigateByRoot('DeviceConfigWifiPage', { deviceInfo, configInfo: answer.data, backTo });
}

/**
 * The same for a device of a list. If its gateway has never reported, it asks first: the gateway may only need more
 * time.
 */
export async function setUpWifi(
  ask: Asker,
  device: Partial<DeviceListItem>,
  house: InHouse,
  backTo?: AnyRoute,
): Promise<void> {
  // Some devices are known only by their gateway.
  const deviceSn = device.deviceSn || parseDeviceConfigInfo(device).deviceSn;
  if (!deviceSn) return;
  const answer = await checkDeviceCanConfig(ask, { deviceSn });
  if (!answer?.isSuccess) return;
  const isVirtual = checkDeviceIsVirtual(device);
  if (answer.data.isCanConfig && answer.data.isSupportInArea) {
    const question = {
      message: i18nt('device_virtual_config_tips_1'),
      cancelText: i18nt('back'),
      confirmText: i18nt('device_new_added_action_2'),
    };
    if (!isVirtual || (await HudUtil.ask(question)))
      navigateByRoot('DeviceConfigWifiPage', toWifiSetUp(device, answer.data, house, backTo));
  } else if (isVirtual) {
    await HudUtil.tell({
      message: i18nt('device_virtual_config_tips_2'),
      confirmText: i18nt('member_i_know'),
    });
  }
}
