import { parseProductIdByModelAndType } from '@/domain/device/model/brands';
import type { GatewayConfigInfo } from '@/domain/device/products/model';
import type { SetUpDevice } from '@/domain/device/setup/model';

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

/** The device with the Wi-Fi that it will join. The password is only passed between pages and never stored. */
export interface WifiSetUpDevice extends SetUpDevice {
  wifiSsid?: string;
  wifiPassword?: string;
}
