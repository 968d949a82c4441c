import { ApiConfig } from '@/config/ApiConfig';
import { fromList } from '@/core/values/json';
import { get } from '@/net/client';
import { path } from '@/net/path';
import type { ReadHooks } from '@/store/effects';
import type { HouseId } from '../model/records';
import { readNetworkingInfo, readTopology } from './transforms';

const { MAINTAIN } = ApiConfig.NGINX;

export const getPlantLoggerNetworkingInfo = ({
  plantId,
  systemId,
  ...hooks
}: { plantId: HouseId; systemId?: HouseId | null } & ReadHooks) =>
  get({
    url: MAINTAIN + path`/fast/${plantId}/collector/networkingInfo`,
    params: { systemId },
    dataTransformer: readNetworkingInfo,
    ...hooks,
  });

/** Connection of the house's devices to the cloud, as a tree that starts with the devices of one type. */
export const fetchPlantCommunication = ({
  stationId,
  deviceType,
  ...hooks
}: { stationId: HouseId; deviceType: string } & ReadHooks) =>
  get({
    url: MAINTAIN + path`/fast/${stationId}/device-communication/topology`,
    params: { deviceType },
    dataTransformer: fromList(readTopology),
    ...hooks,
  });
