import { useCallback, useMemo } from 'react';
import type { EventNameType } from '@/config/EventNameType';
import { PeriodType } from '@/config/enums';
import { StorageKeys } from '@/config/StorageKeys';
import { addFirebaseLogEvent } from '@/core/analytics';
import { i18nt } from '@/core/i18n';
import { StorageUtil } from '@/core/storage';
import { checkDateMoreEnable } from '@/core/values/dates';
import type { PeriodKey } from '@/domain/charts/api';
import { HouseBarChartParameterType } from '@/domain/charts/houseParameters';
import { useRetry } from '@/net/useRetry';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import type { ChartParameter, ChartState } from '@/ui/charts';
import { getYearsText } from '@/ui/charts/data/timeAxis';
import { choosePeriodDate, getPeriodDate, type PeriodDate } from '@/ui/dates/periodDates';
import { getAllChartParameters, toSavedParameters } from './chart/parameterSets';
import type { ReportParameterEntry, ReportPeriod } from './model';
import {
  askStoreChartAgain,
  toggleStoreParameter,
  updateStoreChoice,
  updateStoreDates,
  updateStorePeriod,
} from './slice';
import { useReportHouse } from './useReportHouse';

const REPORT_PERIODS: ReportPeriod[] = [PeriodType.Day, PeriodType.Month, PeriodType.Year, PeriodType.Total];
/** Number of date parts that identify a period. */
const DATE_PARTS: Record<PeriodKey, number> = { DAY: 3, MONTH: 2, YEAR: 1, TOTAL: 0 };

const PERIOD_EVENTS: Partial<Record<PeriodType['key'], EventNameType>> = {
  DAY: 'statistics_day1_btn',
  MONTH: 'statistics_month1_btn',
  YEAR: 'statistics_year1_btn',
};

/** State and actions that the report and its full-screen chart share. */
export function useReport() {
  const dispatch = useAppDispatch();
  const { house, today, newestDay } = useReportHouse();
  const report = useAppSelector((state) => state.report);
  const { period, dates, choice, hiddenKeys, chartData, failedQuestion } = report;
  const periodKey = period.key;
  const timezone = house?.timezone;
  const isReady = house !== null && report.loads > 0;
  const date = useMemo(
    () => (isReady ? getPeriodDate(dates, period, newestDay) : null),
    [isReady, dates, period, newestDay],
  );

  // Identifies the shown period, so that answers to other questions are never drawn.
  const dateParts = date ? [date.year, date.month, date.day].slice(0, DATE_PARTS[periodKey]) : [];
  const question = house && date ? [house.houseId, periodKey, ...dateParts].join(' ') : '';
  const chart = chartData?.question === question ? chartData : null;
  const isFailed = question !== '' && failedQuestion === question;
  const state: ChartState = chart ? (isFailed ? 'stale' : 'ready') : isFailed ? 'failed' : 'loading';

  const parameterSets = useMemo(
    () => (house && choice !== undefined ? getAllChartParameters(house, choice) : null),
    [house, choice],
  );
  const known = report.cloudHasDataParameterKeyInfo;
  const keysWithData = known?.periodKey === periodKey ? known.parameterKeyList : null;
  const offeredParameters = useMemo(
    () =>
      (keysWithData ? (parameterSets?.[periodKey] ?? []) : []).filter(
        ({ key }) => key === HouseBarChartParameterType.REVENUE.key || keysWithData?.includes(key),
      ),
    [keysWithData, parameterSets, periodKey],
  );
  const selectedParameters = useMemo(
    () =>
      (keysWithData ? offeredParameters : (parameterSets?.[periodKey] ?? [])).filter(
        ({ isSelected }) => isSelected,
      ),
    [keysWithData, offeredParameters, parameterSets, periodKey],
  );
  const shownParameters = useMemo(
    () =>
      selectedParameters.map(
        ({ title, unit = {}, ...parameter }): ChartParameter => ({
          ...parameter,
          title: i18nt(title),
          unit,
          isHidden: hiddenKeys.includes(parameter.key),
        }),
      ),
    [selectedParameters, hiddenKeys],
  );

  const totalDateText = periodKey === 'TOTAL' ? getYearsText(chart?.chartData, today.year) : '';
  const dateBar = useMemo(
    () => ({
      periodList: REPORT_PERIODS,
      selectedPeriod: period,
      date,
      timezone,
      totalDateText,
      leftArrowEnable: date !== null,
      rightArrowEnable: date !== null && checkDateMoreEnable(date, period, timezone),
      onPeriodChange(next: ReportPeriod) {
        const event = PERIOD_EVENTS[next.key];
        if (event) addFirebaseLogEvent(event);
        if (next.key !== periodKey) dispatch(updateStorePeriod(next));
      },
      onDateChange: (next: PeriodDate) =>
        dispatch(updateStoreDates(choosePeriodDate(dates, period, next, { newestDay, today }))),
    }),
    [period, periodKey, date, dates, newestDay, today, timezone, totalDateText, dispatch],
  );

  const toggleParameter = useCallback((key: string) => dispatch(toggleStoreParameter(key)), [dispatch]);
  const askAgain = useCallback(() => dispatch(askStoreChartAgain()), [dispatch]);
  const retry = useCallback((byItself: boolean) => dispatch(askStoreChartAgain(byItself)), [dispatch]);
  useRetry(isFailed ? report.failedLoad : null, retry);

  return {
    house,
    today,
    newestDay,
    period,
    date,
    question,
    offeredParameters,
    selectedParameters,
    statistics: chart?.statisticsData,
    /** Props for `PeriodChart`, on the page and in full screen. */
    chart: {
      period,
      date,
      timezone,
      series: chart?.chartData,
      state,
      parameters: shownParameters,
      onParameterPress: toggleParameter,
      onRetry: askAgain,
      isRound: true,
    },
    dateBar,
    /** Applies a new selection and stores it for the next start. */
    selectParameters(picked: ReportParameterEntry[]) {
      if (!house || !parameterSets) return;
      const marks = new Map(picked.map(({ key, isSelected }) => [key, isSelected]));
      const parameterList = parameterSets[periodKey].map((entry) => ({
        ...entry,
        isSelected: marks.get(entry.key) ?? entry.isSelected,
      }));
      const next = toSavedParameters(house, { ...parameterSets, [periodKey]: parameterList });
      dispatch(updateStoreChoice(next));
      StorageUtil.saveDataAsync(StorageKeys.REPORT_CHART_PARAMETER, next);
    },
  };
}
export type Report = ReturnType<typeof useReport>;
