import { silent } from '@/net/client';
import type { ReadHooks, Result } from '@/store/effects';
import { failure, success } from '@/store/effects';
import { fetchDeviceInfoBySnList4HL, getGatewayConfigInfoByOpen } from './api';
import type { AutoDiscoveryInfo, DeviceModelBrandInfo, GatewayConfigInfo } from './model';
import { transDeviceModelBrand } from './transforms';

// ---- Details of a serial number ----

export async function getDeviceInfoBySnList4HL({
  deviceSn,
  deviceSnList = [],
  signal,
}: { deviceSn: string; deviceSnList?: string[] } & ReadHooks): Promise<Result<AutoDiscoveryInfo[]>> {
  if (!deviceSn) return failure(null);
  const asked = deviceSnList.length ? deviceSnList : [deviceSn];
  return fetchDeviceInfoBySnList4HL({ deviceSnList: asked, signal, ...silent });
}

/** Loads how to set up a gateway, with the details of the gateway and of the device behind it. */
export async function requestGatewayConfigInfo4C({
  deviceSn,
  childDeviceSn,
  ...hooks
}: { deviceSn: string; childDeviceSn?: string | null } & ReadHooks): Promise<Result<GatewayConfigInfo>> {
  const child = childDeviceSn || deviceSn;
  const [config, known] = await Promise.all([
    getGatewayConfigInfoByOpen({ gatewaySn: deviceSn, ...silent, ...hooks }),
    fetchDeviceInfoBySnList4HL({ deviceSnList: [...new Set([deviceSn, child])], ...hooks, ...silent }),
  ]);
  if (!config.isSuccess) return failure(null);
  const find = (sn: string) =>
    known.isSuccess ? known.data.find((each) => each.deviceSn === sn) : undefined;
  return success({
    ...config.data,
    autoDiscoveryInfo: find(deviceSn),
    childAutoDiscoveryInfo: find(child),
  });
}

export async function requestDeviceModelBrand({
  deviceSn,
  ...hooks
}: { deviceSn: string } & ReadHooks): Promise<Result<DeviceModelBrandInfo>> {
  const answer = await getGatewayConfigInfoByOpen({ gatewaySn: deviceSn, ...hooks });
  return answer.isSuccess ? success(transDeviceModelBrand(answer.data)) : failure(null);
}
