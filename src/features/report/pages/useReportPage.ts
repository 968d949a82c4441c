import { useCallback, useMemo, useState } from 'react';
import { StorageKeys } from '../../../config/StorageKeys';
import { StorageUtil } from '../../../core/storage';
import { useAppSelector } from '../../../store/hooks';
import type { ReportParameterEntry } from '../model';
import { toSavedParameters } from '../parameterSets';
import { getPowerCards, withoutValues } from '../powerCards';
import { getAccumulateShowInfo } from '../totals';
import { useHouseLoader } from '../useHouseLoader';
import { usePeriodLoader } from '../usePeriodLoader';
import { useReport } from '../useReport';

export function useReportPage() {
  const report = useReport();
  const { house, period, question, chart, askAgain } = report;
  const { houseId, isDeleted, isNoDevice, permission } = useAppSelector((state) => state.house);
  const [isRefreshing, setRefreshing] = useState(false);
  const { loaded, load, retry: retryHouse } = useHouseLoader();
  const analysis = usePeriodLoader(report, () => setRefreshing(false));

  const { houseInfo = null, realData = null, incomeInfoData = null } = loaded;
  const accumulateList = useMemo(
    () => getAccumulateShowInfo({ houseInfo, realData, incomeInfoData }),
    [houseInfo, realData, incomeInfoData],
  );

  const gridKey = house?.gridKey;
  const record = analysis?.record ?? null;
  const isCurrent = analysis?.question === question;
  const isSamePeriod = record?.periodKey === period.key;
  const statistics = isCurrent ? chart?.statisticsData : null;
  const powerCards = useMemo(() => {
    const cards = isSamePeriod ? getPowerCards(record, statistics, gridKey) : [];
    return isCurrent ? cards : withoutValues(cards);
  }, [record, isSamePeriod, isCurrent, statistics, gridKey]);

  const isOpened = house !== null;
  const retry = useCallback(() => (isOpened ? askAgain() : retryHouse()), [isOpened, askAgain, retryHouse]);

  return {
    report,
    houseId,
    isDeleted,
    isNoDevice,
    isAddDeviceEnable: Boolean(permission?.isAddDeviceEnable),
    isFailed: Boolean(isOpened ? chart?.isFailed : loaded.isFailed),
    isRefreshing,
    powerCards,
    accumulateList,
    retry,
    async refresh() {
      setRefreshing(true);
      if ((await load(true)) === false) setRefreshing(false);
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
