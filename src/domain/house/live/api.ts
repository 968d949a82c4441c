import { ApiConfig } from '@/config/ApiConfig';
import { fromList } from '@/core/values/json';
import { get, post, silent } from '@/net/client';
import { path } from '@/net/path';
import type { FailureHooks, ReadHooks } from '@/store/effects';
import type { HouseId, OfHouse } from '../model/records';
import { readQuickRefreshState } from '../quick-refresh/readQuickRefreshState';
import {
  transformHouseFlowItems,
  transformHouseRealtimeInfo,
  transformQuickRefreshResults,
} from './transforms';

const { MAINTAIN } = ApiConfig.NGINX;

/** Current values of a house and the sums of the day. */
export const fetchHouseFastRealtimeInfo = ({ houseId, ...hooks }: OfHouse & ReadHooks) =>
  get({
    url: MAINTAIN + path`/fast/system/${houseId}`,
    dataTransformer: transformHouseRealtimeInfo,
    ...hooks,
  });

/** The same values, slightly later, with the totals since the house was commissioned. */
export const fetchHouseRealtimeInfo = ({ houseId, ...hooks }: OfHouse & ReadHooks) =>
  get({
    url: MAINTAIN + path`/operating/system/${houseId}`,
    dataTransformer: transformHouseRealtimeInfo,
    ...hooks,
  });

export const fetchHouseOtherFlowInfo = ({ houseId, signal }: OfHouse & ReadHooks) =>
  get({
    url: MAINTAIN + path`/fast/system/${houseId}/flow-items`,
    dataTransformer: fromList(transformHouseFlowItems),
    signal,
    ...silent,
  });

export const fetchHouseQuickRefreshState = ({ houseId }: OfHouse) =>
  get({
    url: MAINTAIN + path`/station/${houseId}/refresh/status`,
    dataTransformer: readQuickRefreshState,
    ...silent,
  });

/** Starts the quick mode of one device, or of the whole house without a `deviceId`. */
export const startHouseQuickRefresh = ({
  houseId,
  deviceId,
  ...hooks
}: OfHouse & { deviceId?: HouseId | null } & FailureHooks) =>
  post({
    url: MAINTAIN + path`/station/${houseId}/refresh/publish`,
    params: { deviceId },
    body: {},
    dataTransformer: fromList(transformQuickRefreshResults),
    ...hooks,
  });
