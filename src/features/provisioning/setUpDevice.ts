import {
  checkDeviceIsBrimwickMeter,
  checkDeviceIsBrimwickSocket,
  parseProductIdByModelAndType,
} from '../../domain/device/model/brands';
import type { GatewayConfigInfo, SetUpDevice } from '../../domain/device/setup/model';

/** Set-up options of the gateway, and the user's consent. */
export interface SetUpConfig extends Partial<GatewayConfigInfo> {
  /** True if the user has just agreed: the device then allows access by the cloud. */
  isNeedChangeAuth?: boolean;
}

/** Returns the model that decides about product and pictures. */
export const getModel = ({ deviceModel }: SetUpDevice, configInfo: SetUpConfig) =>
  deviceModel?.productModel ||
  configInfo.childAutoDiscoveryInfo?.model ||
  configInfo.autoDiscoveryInfo?.model;

export const getProductId = (device: SetUpDevice, configInfo: SetUpConfig) =>
  device.productId || parseProductIdByModelAndType(device.deviceType, getModel(device, configInfo));

/** Meters and sockets of the partner brand are linked to a battery unit once they are online. */
export const checkIsLinkable = ({ deviceType, deviceBrand }: SetUpDevice): boolean =>
  checkDeviceIsBrimwickSocket(deviceType, deviceBrand) || checkDeviceIsBrimwickMeter(deviceType, deviceBrand);

/** The device with the Wi-Fi that it will join. The password is only passed between pages and never stored. */
export interface WifiSetUpDevice extends SetUpDevice {
  wifiSsid?: string;
  wifiPassword?: string;
}
