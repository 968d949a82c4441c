import { useCallback, useMemo } from 'react';
import type { EventNameType } from '../../config/EventNameType';
import { PeriodType } from '../../config/enums';
import { addFirebaseLogEvent } from '../../core/analytics';
import { i18nt } from '../../core/i18n';
import { useToday } from '../../core/useToday';
import { checkDateMoreEnable } from '../../core/values/dates';
import { HouseBarChartParameterType } from '../../domain/charts/houseParameters';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import type { ChartParameter } from '../../ui/charts';
import type { ChartState } from '../../ui/charts/ChartArea';
import { choosePeriodDate, getPeriodDate, type PeriodDate } from '../../ui/dates/periodDates';
import type { PeriodKey, ReportParameterEntry, ReportParameterSets } from './model';
import {
  askStoreChartAgain,
  toggleStoreParameter,
  updateStoreDates,
  updateStoreParameterListInPeriod,
  updateStorePeriod,
} from './slice';

const REPORT_PERIODS = [PeriodType.Day, PeriodType.Month, PeriodType.Year, PeriodType.Total];
const FIRST_YEAR = 2020;
/** How many parts of a date tell a period from others. */
const DATE_PARTS: Record<PeriodKey, number> = { DAY: 3, MONTH: 2, YEAR: 1, TOTAL: 0 };

const PERIOD_EVENTS: Partial<Record<PeriodType['key'], EventNameType>> = {
  DAY: 'statistics_day1_btn',
  MONTH: 'statistics_month1_btn',
  YEAR: 'statistics_year1_btn',
};

/** What the report and its full-screen chart show and change alike. */
export function useReport() {
  const dispatch = useAppDispatch();
  const report = useAppSelector((state) => state.report);
  const { house, period, dates, newestDay, parameterData, hiddenKeys, failedQuestion } = report;
  const periodKey = period.key as PeriodKey;
  const timezone = house?.timezone;
  const today = useToday(timezone);
  const date = useMemo(
    () => newestDay && getPeriodDate(dates, period, newestDay),
    [dates, period, newestDay],
  );

  // Names what is shown, so that no answer to another question is drawn.
  const question =
    house && date
      ? [house.houseId, periodKey, ...[date.year, date.month, date.day].slice(0, DATE_PARTS[periodKey])].join(
          ' ',
        )
      : '';
  const chart = report.chartData?.question === question ? report.chartData : null;
  const isFailed = failedQuestion === question;
  const state: ChartState = chart ? (isFailed ? 'stale' : 'ready') : isFailed ? 'failed' : 'loading';

  const { cloudHasDataParameterKeyInfo: offered } = report;
  const offeredKeys = offered?.periodKey === periodKey ? offered.parameterKeyList : null;
  const offeredParameters = useMemo(
    () =>
      offeredKeys
        ? parameterData[periodKey].filter(
            ({ key }) => key === HouseBarChartParameterType.REVENUE.key || offeredKeys.includes(key),
          )
        : [],
    [offeredKeys, parameterData, periodKey],
  );
  const selectedParameters = useMemo(
    () => (offeredKeys ? offeredParameters : parameterData[periodKey]).filter(({ isSelected }) => isSelected),
    [offeredKeys, offeredParameters, parameterData, periodKey],
  );
  const shownParameters = useMemo(
    () =>
      selectedParameters.map(
        ({ key, title, color, unit = {} }): ChartParameter => ({
          key,
          title: i18nt(title),
          color,
          unit,
          isHidden: hiddenKeys.includes(key),
        }),
      ),
    [selectedParameters, hiddenKeys],
  );

  const dateBar = useMemo(() => {
    const years = periodKey === 'TOTAL' ? (Object.values(chart?.chartData ?? {})[0]?.datas ?? []) : [];
    const [first = { x: FIRST_YEAR }, last = { x: today.year }] = [years[0], years.at(-1)];
    return {
      periodList: REPORT_PERIODS,
      selectedPeriod: period,
      date,
      timezone,
      totalDateText: years.length === 1 ? String(first.x) : `${first.x} - ${last.x}`,
      leftArrowEnable: date !== null,
      rightArrowEnable: date !== null && checkDateMoreEnable(date, period, timezone),
      onPeriodChange(next: PeriodType) {
        const event = PERIOD_EVENTS[next.key];
        if (event) addFirebaseLogEvent(event);
        if (next.key !== periodKey) dispatch(updateStorePeriod(next));
      },
      /** A day that the house has not reached is left alone. */
      onDateChange(next: PeriodDate) {
        if (newestDay)
          dispatch(updateStoreDates(choosePeriodDate(dates, period, next, { newestDay, today })));
      },
    };
  }, [period, periodKey, date, dates, newestDay, today, timezone, chart, dispatch]);

  const toggleParameter = useCallback((key: string) => dispatch(toggleStoreParameter(key)), [dispatch]);
  const askAgain = useCallback(() => dispatch(askStoreChartAgain()), [dispatch]);
  /** Takes the offered entries with their new marks; the others keep theirs. */
  const selectParameters = (picked: ReportParameterEntry[]): ReportParameterSets => {
    const marks = new Map(picked.map(({ key, isSelected }) => [key, isSelected]));
    const parameterList = parameterData[periodKey].map((entry) =>
      marks.has(entry.key) ? { ...entry, isSelected: marks.get(entry.key) } : entry,
    );
    dispatch(updateStoreParameterListInPeriod({ periodKey, parameterList }));
    return { ...parameterData, [periodKey]: parameterList };
  };

  return {
    house,
    period,
    date,
    question,
    offeredParameters,
    selectedParameters,
    statistics: chart?.statisticsData,
    /** For the `PeriodChart`, on the page and on the whole screen. */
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
    selectParameters,
  };
}
export type Report = ReturnType<typeof useReport>;
