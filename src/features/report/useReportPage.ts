import { useCallback, useEffect, useMemo, useState } from 'react';
import { StorageKeys } from '../../config/StorageKeys';
import { readStored } from '../../core/storage';
import { compareYearMonthDay } from '../../core/values/dates';
import type { HouseId } from '../../domain/house/model/records';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { comparePeriods } from '../../ui/dates/periodDates';
import { readSavedParameters } from './chart/parameterSets';
import { getEmptyPowerCards, getPowerCards } from './figures/powerCards';
import { getAccumulateShowInfo } from './figures/totals';
import { restoreStoreChoice, showStoreNewestDay } from './slice';
import { useHouseLoader } from './useHouseLoader';
import { usePeriodLoader } from './usePeriodLoader';
import { useReport } from './useReport';

export function useReportPage() {
  const dispatch = useAppDispatch();
  const report = useReport();
  const { house, today, newestDay, period, date, question, chart } = report;
  const { houseId, isDeleted, isNoDevice, permission, info } = useAppSelector((state) => state.house);
  const { loaded, load, retry } = useHouseLoader(
    house !== null && Boolean(info.lastUpdateTime) && compareYearMonthDay(newestDay, today) === 0,
  );
  const analysis = usePeriodLoader(report);

  const { realData = null, incomeInfoData = null } = loaded;
  const accumulateList = useMemo(
    () => getAccumulateShowInfo({ house, detail: info.detail, realData, incomeInfoData }),
    [house, info.detail, realData, incomeInfoData],
  );

  const connection = house?.gridKey;
  const { record = null } = analysis ?? {};
  const isCurrent = analysis?.question === question;
  const statistics = isCurrent ? report.statistics : null;
  const powerCards = useMemo(
    () =>
      isCurrent
        ? getPowerCards(record, statistics, connection)
        : getEmptyPowerCards(record, connection, period.key),
    [record, isCurrent, statistics, connection, period],
  );

  useEffect(() => {
    void readStored(StorageKeys.REPORT_CHART_PARAMETER, readSavedParameters).then((choice) =>
      dispatch(restoreStoreChoice(choice)),
    );
  }, [dispatch]);

  const [pulledHouse, setPulledHouse] = useState<HouseId | null>(null);
  const refresh = useCallback(async () => {
    // Refreshing returns to the newest day, unless the shown period already contains it.
    if (date && comparePeriods(period, date, newestDay) !== 0) dispatch(showStoreNewestDay());
    setPulledHouse(houseId);
    await load();
    setPulledHouse(null);
  }, [houseId, period, date, newestDay, load, dispatch]);

  return {
    report,
    houseId,
    isDeleted,
    isNoDevice,
    isAddDeviceEnable: Boolean(permission?.isAddDeviceEnable),
    /** The chart can only be loaded once the house is known. */
    chart: house
      ? chart
      : { ...chart, state: loaded.failedAt ? ('failed' as const) : ('loading' as const), onRetry: retry },
    isRefreshing: pulledHouse !== null && pulledHouse === houseId,
    powerCards,
    accumulateList,
    refresh,
  };
}
