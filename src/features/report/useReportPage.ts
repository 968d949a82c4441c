import { useEffect, useMemo, useState } from 'react';
import { StorageKeys } from '@/config/StorageKeys';
import { readStored } from '@/core/storage';
import { compareYearMonthDay } from '@/core/values/dates';
import type { HouseId } from '@/domain/house/model/records';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import type { AnswerState } from '@/store/useAnswer';
import { isNewest } from '@/ui/dates/periodDates';
import { readSavedParameters } from './chart/parameterSets';
import { getEmptyPowerCards, getPowerCards } from './figures/powerCards';
import { getAccumulateShowInfo } from './figures/totals';
import { restoreStoreChoice, showStoreNewestDay } from './slice';
import { useHouseLoader } from './useHouseLoader';
import { usePeriodLoader } from './usePeriodLoader';
import { useReport } from './useReport';

const isOld = ({ state }: { state: AnswerState }) => state === 'failed' || state === 'stale';

export function useReportPage() {
  const dispatch = useAppDispatch();
  const report = useReport();
  const { house, today, newestDay, period, date, chart } = report;
  const { houseId, isDeleted, isNoDevice, permission, info } = useAppSelector((state) => state.house);
  const loader = useHouseLoader(
    house !== null && Boolean(info.lastUpdateTime) && compareYearMonthDay(newestDay, today) === 0,
  );
  const analysis = usePeriodLoader(report);

  const { totals, savings, retry } = loader;
  const outdated = [totals, savings].filter(isOld);
  const [realData, incomeInfoData] = [totals.data, savings.data];
  const accumulateList = useMemo(
    () => getAccumulateShowInfo({ house, detail: info.detail, realData, incomeInfoData }),
    [house, info.detail, realData, incomeInfoData],
  );

  const connection = house?.gridKey;
  const { data: record } = analysis;
  const [last, setLast] = useState({ houseId, record });
  if (houseId !== last.houseId || (record && record !== last.record)) setLast({ houseId, record });
  const { statistics } = report;
  const powerCards = useMemo(
    () =>
      record
        ? getPowerCards(record, statistics, connection)
        : getEmptyPowerCards(last.record, connection, period.key),
    [record, last.record, statistics, connection, period],
  );

  useEffect(() => {
    void readStored(StorageKeys.REPORT_CHART_PARAMETER, readSavedParameters).then((choice) =>
      dispatch(restoreStoreChoice(choice)),
    );
  }, [dispatch]);

  const [pulledHouse, setPulledHouse] = useState<HouseId | null>(null);
  const refresh = async () => {
    // Refreshing returns to the newest day, unless the shown period already contains it.
    if (date && !isNewest(period, date, newestDay)) dispatch(showStoreNewestDay());
    setPulledHouse(houseId);
    await loader.refresh();
    setPulledHouse(null);
  };

  return {
    report,
    houseId,
    isDeleted,
    isNoDevice,
    isAddDeviceEnable: Boolean(permission?.isAddDeviceEnable),
    /** The chart can only be loaded once the house is known. */
    chart: house
      ? chart
      : { ...chart, state: loader.isFailed ? ('failed' as const) : ('loading' as const), onRetry: retry },
    isRefreshing: pulledHouse !== null && pulledHouse === houseId,
    powerCards,
    /** Set if only the cards lack newer values. The chart says so itself. */
    retryCards: isOld(analysis) && chart.state === 'ready' ? analysis.retry : undefined,
    accumulateList,
    retryTotals: outdated.length ? () => outdated.map(({ retry: repeat }) => repeat()) : undefined,
    refresh,
  };
}
