import { readStored, StorageUtil } from '../../../core/storage';
import { parseJson, toList, toRecord, toText } from '../../../core/values/json';
import type { DeviceId } from '../../../domain/device/model/records';

/** The chosen values of each period, by its key. */
export type SavedParameters = Record<string, string[]>;

/** All devices of a product share a choice, for each user; without either there is nothing to find it by. */
export const parseLocalDefaultParamKey = (userId?: DeviceId | null, productId?: string | null) =>
  userId && productId ? `DEVICE_PARAM_${userId}_${productId}` : null;

/** The record is stored as a text that holds its JSON. */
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
