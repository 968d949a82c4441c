import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { EffectActions } from '../../../config/EffectActions';
import { StorageKeys } from '../../../config/StorageKeys';
import { StorageUtil } from '../../../core/storage';
import { useAppDispatch, useAppSelector, useAsk } from '../../../store/hooks';
import type { HouseChartAnswer } from '../../charts/houseChartTransforms';
import { HouseBarChartParameterType, HouseDayChartParameterType } from '../../charts/houseParameters';
import type { HousePowerAnalysisRecord } from '../../charts/powerAnalysis';
import type { HouseRealtimeInfo } from '../../house/model/live';
import type { HouseDetailInfo, HouseId } from '../../house/model/records';
import type { PeriodKey, ReportParameterEntry } from '../model';
import { openReportHouse } from '../openHouse';
import { toSavedParameters } from '../parameterSets';
import { getPowerCards, withoutValues } from '../powerCards';
import { updateStoreChartData } from '../slice';
import { getAccumulateShowInfo } from '../totals';
import { useReport } from '../useReport';

/** What was loaded of one house. */
interface Loaded {
  houseId: HouseId | null;
  houseInfo?: HouseDetailInfo;
  realData?: HouseRealtimeInfo;
  incomeInfoData?: { incomeTotal?: unknown };
  isFailed?: boolean;
}

const DAY_PARAMETERS = Object.values(HouseDayChartParameterType);
const BAR_PARAMETERS = Object.values(HouseBarChartParameterType);

/** Loads the house and, for whatever period shows here or full screen, its chart and where the power went. */
export function useReportPage() {
  const dispatch = useAppDispatch();
  const report = useReport();
  const { house, period, date, question, chart } = report;
  const { houseId, isDeleted, isNoDevice, permission } = useAppSelector((state) => state.house);
  const loads = useAppSelector((state) => state.report.loads);
  const [isRefreshing, setRefreshing] = useState(false);

  const [loaded, setLoaded] = useState<Loaded>({ houseId });
  const ours: Loaded = loaded.houseId === houseId ? loaded : { houseId };
  const askHouse = useAsk(houseId);
  const run = useRef(0);

  const loadHouse = useCallback(
    async (isPull: boolean) => {
      run.current += 1;
      const mine = run.current;
      if (houseId === null) return;
      const asked = { houseId };
      const keep = (part: Partial<Loaded>) =>
        setLoaded((known) => ({ ...(known.houseId === houseId ? known : { houseId }), ...part }));
      const savings = askHouse(EffectActions.REQUEST_HOUSE_ENERGY_SAVING_INFO, asked);
      void savings.then((answer) => answer?.isSuccess && keep({ incomeInfoData: answer.data }));

      const [detail, live] = await Promise.all([
        askHouse(EffectActions.REQUEST_HOUSE_DETAIL_INFO, asked),
        askHouse(EffectActions.REQUEST_HOUSE_MERGED_REALTIME_DATE, asked),
      ]);
      if (!detail || !live || mine !== run.current) return;
      if (!detail.isSuccess) {
        keep({ isFailed: true });
        setRefreshing(false);
        return;
      }
      keep({ isFailed: false, houseInfo: detail.data, ...(live.isSuccess && { realData: live.data }) });
      const lastUpdateTime = live.isSuccess ? live.data.lastUpdateTime : undefined;
      await dispatch(openReportHouse({ houseId, detail: detail.data, lastUpdateTime, isPull }));
    },
    [houseId, askHouse, dispatch],
  );
  useFocusEffect(
    useCallback(() => {
      void loadHouse(false);
    }, [loadHouse]),
  );

  const [analysis, setAnalysis] = useState<{ question: string; record: HousePowerAnalysisRecord } | null>(
    null,
  );
  const askPeriod = useAsk(`${question} ${loads}`);
  const load = () => {
    if (!house || !date) return;
    const periodKey = period.key as PeriodKey;
    const asked = { houseId: house.houseId, periodKey, ...date };
    const parameterList = periodKey === 'DAY' ? DAY_PARAMETERS : BAR_PARAMETERS;
    void askPeriod(EffectActions.REQUEST_HOUSE_CHART, {
      ...asked,
      timezone: house.timezone,
      parameterList,
    }).then((answer) => {
      if (!answer) return;
      setRefreshing(false);
      const answered: HouseChartAnswer & { parameterKeyList?: string[] } = answer.isSuccess
        ? answer.data
        : {};
      const { parameterKeyList, ...data } = answered;
      // The store freezes what it is given, and would visit each of thousands of points.
      const shown = Object.freeze({ question, ...data, isFailed: !data.chartData });
      dispatch(updateStoreChartData({ chart: shown, periodKey, parameterKeyList }));
    });
    void askPeriod(EffectActions.REQUEST_POWER_ANALYSIS_DATA, asked).then((answer) => {
      if (answer?.isSuccess) setAnalysis({ question, record: answer.data });
    });
  };
  const latestLoad = useRef(load);
  latestLoad.current = load;
  // biome-ignore lint/correctness/useExhaustiveDependencies: asks when the question changes, and after each load of the house
  useEffect(() => latestLoad.current(), [question, loads]);

  const { houseInfo = null, realData = null, incomeInfoData = null } = ours;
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

  const isLoaded = house !== null;
  const { askAgain } = report;
  const retry = useCallback(() => {
    if (isLoaded) {
      askAgain();
      return;
    }
    setLoaded({ houseId });
    void loadHouse(false);
  }, [isLoaded, askAgain, houseId, loadHouse]);

  return {
    report,
    houseId,
    isDeleted,
    isNoDevice,
    isAddDeviceEnable: Boolean(permission?.isAddDeviceEnable),
    isFailed: house ? Boolean(chart?.isFailed) : Boolean(ours.isFailed),
    isRefreshing,
    powerCards,
    accumulateList,
    retry,
    refresh() {
      setRefreshing(true);
      void loadHouse(true);
    },
    /** A choice made here is there again at the next start. */
    selectParameters(picked: ReportParameterEntry[]) {
      const sets = report.selectParameters(picked);
      if (house)
        void StorageUtil.saveDataAsync(StorageKeys.REPORT_CHART_PARAMETER, toSavedParameters(house, sets));
    },
  };
}
