import { AppConfig } from '../../config/AppConfig';
import { StorageKeys } from '../../config/StorageKeys';
import { checkCurrentLanguageIsChinese } from '../../core/i18n';
import { readStored } from '../../core/storage';
import { getDateComponent, getTodayComponent, normalizeDateTime4Millisecond } from '../../core/values/dates';
import { traitsOf } from '../../domain/house/model/kinds';
import type { HouseDetailInfo, HouseId } from '../../domain/house/model/records';
import { transformHouseBasicInfo } from '../../domain/house/transforms/houses';
import type { AppDispatch, RootState } from '../../store/state';
import { getAllChartParameters, readSavedParameters } from './chart/parameterSets';
import type { ReportHouse } from './model';
import { updateStoreAllParameters, updateStoreReportHouse } from './slice';

const { ZH } = AppConfig.CURRENCY;

function toReportHouse(houseId: HouseId, detail: HouseDetailInfo): ReportHouse {
  const currency = detail.priceInfo.currency ?? '';
  return {
    houseId,
    timezone: detail.timezone,
    ...traitsOf(detail),
    connection: transformHouseBasicInfo(detail.originData['station']).gridType?.key,
    currency: checkCurrentLanguageIsChinese() && currency === ZH.code ? ZH.displayName : currency,
  };
}

const isSameKind = (a: ReportHouse, b: ReportHouse) =>
  Object.entries(a).every(
    ([field, value]) => field === 'timezone' || b[field as keyof ReportHouse] === value,
  );

interface Opening {
  houseId: HouseId;
  detail: HouseDetailInfo;
  /** When the house last reported, in seconds since 1970. */
  lastUpdateTime?: number;
  isPull: boolean;
}

/** Makes the loaded house the one that the report shows; a house of another kind offers other values. */
export const openReportHouse =
  ({ houseId, detail, lastUpdateTime, isPull }: Opening) =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<void> => {
    const house = toReportHouse(houseId, detail);
    const newestDay = lastUpdateTime
      ? getDateComponent(normalizeDateTime4Millisecond(lastUpdateTime), house.timezone)
      : getTodayComponent(house.timezone);
    const { cachedParameterData } = getState().report;
    const saved =
      cachedParameterData === undefined
        ? await readStored(StorageKeys.REPORT_CHART_PARAMETER, readSavedParameters)
        : cachedParameterData;
    if (getState().house.houseId !== houseId) return;
    const known = getState().report.house;
    if (!known || !isSameKind(known, house))
      dispatch(updateStoreAllParameters(getAllChartParameters(house, saved)));
    // A pull leads to the newest data, as far as it is known when they came.
    const isWayBack = isPull && Boolean(lastUpdateTime);
    dispatch(updateStoreReportHouse({ house, newestDay, isPull: isWayBack }));
  };
