import {
  checkDeviceIsBrimwickMeter,
  checkDeviceIsBrimwickSocket,
  parseProductIdByModelAndType,
} from '../../domain/device/model/brands';
import type { GatewayConfigInfo, SetUpDevice } from '../../domain/device/setup/model';

/** How the gateway is set up, and what people have agreed to on the way. */
export interface SetUpConfig extends Partial<GatewayConfigInfo> {
  /** They have just agreed: the device then opens itself to the cloud. */
  isNeedChangeAuth?: boolean;
}

/** The model by which products and pictures are told apart. */
export const getModel = ({ deviceModel }: SetUpDevice, configInfo: SetUpConfig) =>
  deviceModel?.productModel ||
  configInfo.childAutoDiscoveryInfo?.model ||
  configInfo.autoDiscoveryInfo?.model;

export const getProductId = (device: SetUpDevice, configInfo: SetUpConfig) =>
  device.productId || parseProductIdByModelAndType(device.deviceType, getModel(device, configInfo));

/** The partner's meters and sockets serve a battery unit, to which they are linked once they are online. */
export const checkIsLinkable = ({ deviceType, deviceBrand }: SetUpDevice): boolean =>
  checkDeviceIsBrimwickSocket(deviceType, deviceBrand) || checkDeviceIsBrimwickMeter(deviceType, deviceBrand);

/** With the Wi-Fi that it is to join. The password travels from page to page and is kept nowhere. */
export interface WifiSetUpDevice extends SetUpDevice {
  wifiSsid?: string;
  wifiPassword?: string;
}
