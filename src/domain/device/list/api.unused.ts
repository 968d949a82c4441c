import { ApiConfig } from '@/config/ApiConfig';
import { fromList, toList } from '@/core/values/json';
import { get } from '@/net/client';
import { path } from '@/net/path';
import type { ReadHooks } from '@/store/effects';
import type { DeviceId } from '../model/records';
import type { InHouse } from './api';

const { MAINTAIN, STATION } = ApiConfig.NGINX;

/** Returns the type numbers of the devices in a house. */
export const getPlantDeviceTypeList = ({
  houseId,
  systemId = '',
  ...hooks
}: InHouse & { systemId?: DeviceId } & ReadHooks) =>
  get({
    url: MAINTAIN + path`/fast/device/${houseId}/device-types`,
    params: { systemId },
    dataTransformer: fromList(toList),
    ...hooks,
  });

/** The same for all houses of the user. */
export const getMonitorDeviceTypeList = (hooks: ReadHooks = {}) =>
  get({ url: `${STATION}/station/device-types`, dataTransformer: fromList(toList), ...hooks });
