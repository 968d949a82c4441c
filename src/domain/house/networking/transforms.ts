import { isYes, type JsonRecord, toId, toList, toNumber, toRecord, toText } from '@/core/values/json';
import type { HouseId } from '../model/records';

/** Network state of a house's loggers and optimizers. */
export interface CollectorNetworkingInfo {
  /** `networkingJoin` is a key of `GatewayNetworkingMode`. */
  collectorDeviceInfoDtoList: (JsonRecord & { networkingJoin: number | null })[];
  hasUnNetworkedCollector: boolean;
  pvModuleCount: number;
  stationLayoutUseScene: number;
  showReplaceOptimizerMenu: boolean;
}

export function readNetworkingInfo(answer: unknown): CollectorNetworkingInfo {
  const info = toRecord(answer);
  return {
    collectorDeviceInfoDtoList: toList(info['collectorDeviceInfoDtoList']).map((each) => {
      const logger = toRecord(each);
      return { ...logger, networkingJoin: toNumber(logger['networkingJoin']) };
    }),
    hasUnNetworkedCollector: isYes(info['hasUnNetworkedCollector']),
    pvModuleCount: toNumber(info['pvModuleCount']) ?? 0,
    stationLayoutUseScene: toNumber(info['stationLayoutUseScene']) ?? 0,
    showReplaceOptimizerMenu: isYes(info['showReplaceOptimizerMenu']),
  };
}

/** A device with the devices that it connects to the cloud. */
export interface DeviceTopologyNode {
  deviceId: HouseId | null;
  deviceSn: string | null;
  deviceType: HouseId | null;
  deviceState: HouseId | null;
  productId: string | null;
  subDeviceList: DeviceTopologyNode[];
}

export const readTopology = (answer: unknown): DeviceTopologyNode[] =>
  toList(answer).map((each) => {
    const { deviceId, deviceSn, deviceType, deviceState, productId, subDeviceList } = toRecord(each);
    return {
      deviceId: toId(deviceId),
      deviceSn: toText(deviceSn),
      deviceType: toId(deviceType),
      deviceState: toId(deviceState),
      productId: toText(productId),
      subDeviceList: readTopology(subDeviceList),
    };
  });
