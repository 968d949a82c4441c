import { DataCenterType } from '../../../config/ApiConfig';
import { StorageKeys } from '../../../config/StorageKeys';
import { getCurrentDataCenterKey, getDataCenterByKey, type UserArea } from '../../../core/dataCenter';
import { getCurrentApiEnvironment, saveCurrentApi } from '../../../core/environment';
import { StorageUtil } from '../../../core/storage';
import { isRegionInChinaByCode } from '../../../core/values/regions';
import { updateDataCenter } from '../../../store/dataCenterSlice';
import type { AppDispatch } from '../../../store/state';

/** People choose a country; where their data lies follows from it. */
export const findDataCenterKey = (area?: UserArea | null): string =>
  (!area || isRegionInChinaByCode(area.code) ? DataCenterType.CHINA : DataCenterType.OVERSEA).key;

interface Choice {
  dcKey?: string | null;
  dcUserArea?: UserArea | null;
}
/** Without a store the choice holds until the app ends. */
const remember = (key: string, value: unknown) => StorageUtil.saveDataAsync(key, value).catch(() => {});

/** Puts the remembered data centre in force. */
export async function applyDataCenter(dispatch: AppDispatch, { dcKey, dcUserArea }: Choice): Promise<void> {
  const domain = dcKey && (getDataCenterByKey(dcKey) ?? DataCenterType.CHINA).domainType;
  if (domain) await saveCurrentApi(await getCurrentApiEnvironment(), domain);
  dispatch(updateDataCenter({ key: dcKey ?? undefined, userArea: dcUserArea }));
}

/**
 * The one way to change the data centre. Wait for it: only then do storage, addresses and store agree, and
 * the next request goes to the right place.
 */
export async function updateDCConfig(dispatch: AppDispatch, choice: Choice): Promise<void> {
  if (choice.dcKey) await remember(StorageKeys.DATA_CENTER_KEY, choice.dcKey);
  if (choice.dcUserArea) await remember(StorageKeys.DATA_CENTER_USER_AREA, choice.dcUserArea);
  await applyDataCenter(dispatch, choice);
}

/** An account may lie in another data centre than the one that it was asked for in. */
export async function checkAndUpdateDCKey(dispatch: AppDispatch, mdc?: string | null): Promise<void> {
  if (mdc && mdc !== getCurrentDataCenterKey() && getDataCenterByKey(mdc))
    await updateDCConfig(dispatch, { dcKey: mdc });
}
