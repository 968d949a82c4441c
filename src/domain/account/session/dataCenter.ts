import { DataCenterType } from '@/config/ApiConfig';
import { StorageKeys } from '@/config/StorageKeys';
import { getCurrentDataCenterKey, getDataCenterByKey, type UserArea } from '@/core/dataCenter';
import { getCurrentApiEnvironment, saveCurrentApi } from '@/core/environment';
import { StorageUtil } from '@/core/storage';
import { isRegionInChinaByCode } from '@/core/values/regions';
import { updateDataCenter } from '@/store/dataCenterSlice';
import type { AppDispatch } from '@/store/state';

/** Returns the data centre of a country. People choose the country only. */
export const findDataCenterKey = (area?: UserArea | null): string =>
  (!area || isRegionInChinaByCode(area.code) ? DataCenterType.CHINA : DataCenterType.OVERSEA).key;

interface Choice {
  dcKey?: string | null;
  dcUserArea?: UserArea | null;
}

/** Applies a stored choice of data centre. */
export async function applyDataCenter(dispatch: AppDispatch, { dcKey, dcUserArea }: Choice): Promise<void> {
  const domain = dcKey && (getDataCenterByKey(dcKey) ?? DataCenterType.CHINA).domainType;
  if (domain) await saveCurrentApi(await getCurrentApiEnvironment(), domain);
  dispatch(updateDataCenter({ key: dcKey ?? undefined, userArea: dcUserArea }));
}

/**
 * Changes the data centre. Nothing else may do that. Await it before the next request: until then storage,
 * addresses and store may disagree.
 */
export async function updateDCConfig(dispatch: AppDispatch, choice: Choice): Promise<void> {
  if (choice.dcKey) await StorageUtil.saveDataAsync(StorageKeys.DATA_CENTER_KEY, choice.dcKey);
  if (choice.dcUserArea)
    await StorageUtil.saveDataAsync(StorageKeys.DATA_CENTER_USER_AREA, choice.dcUserArea);
  await applyDataCenter(dispatch, choice);
}

/** Switches to the data centre that holds the account, if it is not the current one. */
export async function checkAndUpdateDCKey(dispatch: AppDispatch, mdc?: string | null): Promise<void> {
  if (mdc && mdc !== getCurrentDataCenterKey() && getDataCenterByKey(mdc))
    await updateDCConfig(dispatch, { dcKey: mdc });
}
