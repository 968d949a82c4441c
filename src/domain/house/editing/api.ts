import { ApiConfig } from '@/config/ApiConfig';
import type { JsonRecord } from '@/core/values/json';
import { post, remove } from '@/net/client';
import { path } from '@/net/path';
import type { FailureHooks } from '@/store/effects';
import type { OfHouse } from '../model/records';
import { type NewHouse, readCreatedHouse, toNewHouseBody } from './newHouse';

/** Calls that create, change and delete houses. */

const { NGINX, SYSTEM } = ApiConfig;
const STATION = `${NGINX.MAINTAIN}/station`;

export const fetchAddHouse = ({ errorHandler, fetchErrorHandler, ...house }: NewHouse & FailureHooks) =>
  post({
    url: STATION,
    body: toNewHouseBody(house, new Date()),
    dataTransformer: readCreatedHouse,
    errorHandler,
    fetchErrorHandler,
  });

/** `isOpen` hides the house from businesses without a relation to it. */
export const fetchUpdateHouseAuth = ({
  houseId,
  isOpen = true,
  ...hooks
}: OfHouse & { isOpen?: boolean } & FailureHooks) =>
  post({ url: STATION + path`/${houseId}/auth/config`, params: { authOpen: isOpen }, body: {}, ...hooks });

interface AnswerKeys {
  powerMode: string;
  solarMode: string;
  batteryMode?: string | null;
}
export const fetchUpdateHouseAnswer = ({
  houseId,
  powerMode,
  solarMode,
  batteryMode,
  errorHandler,
  fetchErrorHandler,
}: OfHouse & AnswerKeys & FailureHooks) =>
  post({
    url: STATION + path`/saveQuestion/${houseId}`,
    body: {
      powerMode,
      pvSystemGenerationType: solarMode,
      origin: SYSTEM.PLATFORM_CODE,
      hasBattery: batteryMode || null,
    },
    errorHandler,
    fetchErrorHandler,
  });

/** `houseInfo` is the whole `originData` of the house's detail with one part changed. */
export const fetchUpdateHouseInfo = ({
  houseId,
  houseInfo,
  ...hooks
}: OfHouse & { houseInfo: JsonRecord } & FailureHooks) =>
  post({ url: STATION + path`/${houseId}`, body: houseInfo, ...hooks });

export const fetchDeleteHouse = ({ houseId, ...hooks }: OfHouse & FailureHooks) =>
  remove({ url: STATION, body: [houseId], ...hooks });
