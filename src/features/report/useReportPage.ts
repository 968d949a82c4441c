import { useCallback, useMemo, useState } from 'react';
import { StorageKeys } from '../../config/StorageKeys';
import { StorageUtil } from '../../core/storage';
import type { HouseId } from '../../domain/house/model/records';
import { useAppSelector } from '../../store/hooks';
import { toSavedParameters } from './chart/parameterSets';
import { getPowerCards, withoutValues } from './figures/powerCards';
import { getAccumulateShowInfo } from './figures/totals';
import type { ReportParameterEntry } from './model';
import { useHouseLoader } from './useHouseLoader';
import { usePeriodLoader } from './usePeriodLoader';
import { useReport } from './useReport';

export function useReportPage() {
  const report = useReport();
  const { house, period, question, chart } = report;
  const { houseId, isDeleted, isNoDevice, permission } = useAppSelector((state) => state.house);
  const [pulledHouse, setPulledHouse] = useState<HouseId | null>(null);
  const endPull = useCallback(() => setPulledHouse(null), []);
  const { loaded, load, retry: retryHouse } = useHouseLoader(endPull);
  const analysis = usePeriodLoader(report, endPull);

  const { houseInfo = null, realData = null, incomeInfoData = null } = loaded;
  const accumulateList = useMemo(
    () => getAccumulateShowInfo({ houseInfo, realData, incomeInfoData }),
    [houseInfo, realData, incomeInfoData],
  );

  const connection = house?.connection;
  const record = analysis?.record ?? null;
  const isCurrent = analysis?.question === question;
  const isSamePeriod = record?.periodKey === period.key;
  const statistics = isCurrent ? report.statistics : null;
  const powerCards = useMemo(() => {
    const cards = isSamePeriod ? getPowerCards(record, statistics, connection) : [];
    return isCurrent ? cards : withoutValues(cards);
  }, [record, isSamePeriod, isCurrent, statistics, connection]);

  const isOpened = house !== null;

  return {
    report,
    houseId,
    isDeleted,
    isNoDevice,
    isAddDeviceEnable: Boolean(permission?.isAddDeviceEnable),
    /** As long as the house itself is missing, its chart cannot be asked for. */
    chart: isOpened
      ? chart
      : {
          ...chart,
          state: loaded.isFailed ? ('failed' as const) : ('loading' as const),
          onRetry: retryHouse,
        },
    isRefreshing: pulledHouse !== null && pulledHouse === houseId,
    powerCards,
    accumulateList,
    refresh() {
      setPulledHouse(houseId);
      void load(true);
    },
    /** A choice made here is there again at the next start. */
    selectParameters(picked: ReportParameterEntry[]) {
      const sets = report.selectParameters(picked);
      if (!house) return;
      StorageUtil.saveDataAsync(StorageKeys.REPORT_CHART_PARAMETER, toSavedParameters(house, sets)).catch(
        () => {},
      );
    },
  };
}
