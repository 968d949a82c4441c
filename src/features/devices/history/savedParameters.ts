import { getHistoryChoiceKey } from '@/config/StorageKeys';
import { readStored, StorageUtil } from '@/core/storage';
import { parseJson, toList, toRecord, toText } from '@/core/values/json';
import type { DeviceId } from '@/domain/device/model/records';

/** The chosen parameters, by period key. */
export type SavedParameters = Record<string, string[]>;

/** Each user has one choice for all devices of a product. Without both ids it could not be found again. */
export const parseLocalDefaultParamKey = (userId?: DeviceId | null, productId?: string | null) =>
  userId && productId ? getHistoryChoiceKey(userId, productId) : null;

/** The stored value is JSON inside a JSON string. */
export const loadSavedParameters = async (key: string | null): Promise<SavedParameters> =>
  key
    ? readStored(key, (stored) =>
        Object.fromEntries(
          Object.entries(toRecord(parseJson(stored))).map(([period, names]) => [
            period,
            toList(names).flatMap((name) => toText(name) ?? []),
          ]),
        ),
      )
    : {};

export async function saveParameters(key: string | null, period: string, names: string[]): Promise<void> {
  if (!key) return;
  const saved = await loadSavedParameters(key);
  await StorageUtil.saveDataAsync(key, JSON.stringify({ ...saved, [period]: names }));
}
