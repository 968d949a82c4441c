import { DataCenterType } from '@/config/ApiConfig';
import type { DomainType } from '@/config/apiEnvironments';
import { StorageKeys } from '@/config/StorageKeys';
import { readStored, StorageUtil } from './storage';
import { isRecord, toId, toRecord, toText } from './values/json';

export interface UserArea {
  code?: string;
  name?: string;
  /** The name by language. */
  lan?: Record<string, string | null>;
  id?: string | number;
}
export interface DataCenterState {
  key: string;
  userArea: UserArea | null;
}

/** Reads the chosen data centre from the store, which sets this reader when it is created. */
let read = (): DataCenterState => ({ key: DataCenterType.CHINA.key, userArea: null });
export const readDataCenterFrom = (reader: () => DataCenterState): void => {
  read = reader;
};

export const getCurrentDataCenterKey = (): string => read().key;
export const getDataCenterByKey = (key: string) =>
  Object.values(DataCenterType).find((type) => type.key === key);
export const getDataCenterDomain = (): DomainType =>
  getDataCenterByKey(getCurrentDataCenterKey())?.domainType ?? DataCenterType.CHINA.domainType;

/** The code of the chosen country, sent with every request. */
export function getStoreArea(): string {
  const { userArea } = read();
  return userArea ? (userArea.code ?? '') : 'CN';
}

export const getCachedDataCenterKey = (): Promise<string | null> =>
  readStored(StorageKeys.DATA_CENTER_KEY, (stored) => getDataCenterByKey(toText(stored) ?? '')?.key ?? null);

export const getCachedDataCenterArea = (): Promise<UserArea | null> =>
  readStored(StorageKeys.DATA_CENTER_USER_AREA, (stored) => {
    if (!isRecord(stored)) return null;
    const names = Object.entries(toRecord(stored['lan'])).map(([code, name]) => [code, toText(name)]);
    return {
      code: toText(stored['code']) ?? undefined,
      name: toText(stored['name']) ?? undefined,
      id: toId(stored['id']) ?? undefined,
      lan: Object.fromEntries(names),
    };
  });
export const clearCachedDataCenterKey = () => StorageUtil.removeDataAsync(StorageKeys.DATA_CENTER_KEY);
