import { useCallback, useMemo } from 'react';
import type { EventNameType } from '../../config/EventNameType';
import { PeriodType } from '../../config/enums';
import { addFirebaseLogEvent } from '../../core/analytics';
import { useUserInterfaceStyle } from '../../core/theme';
import {
  checkDateMoreEnable,
  compareYearMonthDay,
  type DateComponent,
  getTodayComponent,
} from '../../core/values/dates';
import { getDisplayChartData } from '../../domain/charts/houseChartTransforms';
import { HouseBarChartParameterType } from '../../domain/charts/houseParameters';
import { getTimeAxis } from '../../domain/charts/timeAxis';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import type { PeriodDate as BarDate } from '../../ui/dates/DateBar';
import type { PeriodDate, PeriodKey, ReportParameterEntry, ReportParameterSets } from './model';
import {
  askStoreChartAgain,
  toggleStoreParameter,
  updateStoreDate,
  updateStoreParameterListInPeriod,
  updateStorePeriod,
} from './slice';

const REPORT_PERIODS = [PeriodType.Day, PeriodType.Month, PeriodType.Year, PeriodType.Total];
const FIRST_YEAR = 2020;

const PERIOD_EVENTS: Partial<Record<PeriodType['key'], EventNameType>> = {
  DAY: 'statistics_day1_btn',
  MONTH: 'statistics_month1_btn',
  YEAR: 'statistics_year1_btn',
};

/** The parts of a date that a period has. */
function toPeriodDate({ year = 0, month, day }: BarDate, periodKey: PeriodKey): PeriodDate {
  if (periodKey === 'YEAR') return { year };
  return periodKey === 'MONTH' ? { year, month: month ?? 1 } : { year, month: month ?? 1, day: day ?? 1 };
}

/** What the report and its full-screen chart show and change alike. */
export function useReport() {
  const dispatch = useAppDispatch();
  const { appColor } = useUserInterfaceStyle();
  const report = useAppSelector((state) => state.report);
  const { house, period, dates, parameterData, cloudHasDataParameterKeyInfo, hiddenKeys, chartData } = report;
  const periodKey = period.key as PeriodKey;
  const timezone = house?.timezone;
  const date = useMemo(() => dates && toPeriodDate(dates[periodKey], periodKey), [dates, periodKey]);

  // Names what is shown, so that no answer to another question is drawn.
  const isTotal = periodKey === 'TOTAL';
  const question =
    house && date ? [house.houseId, periodKey, ...(isTotal ? [] : Object.values(date))].join(' ') : '';
  const chart = chartData?.question === question ? chartData : null;

  const known =
    cloudHasDataParameterKeyInfo?.periodKey === periodKey
      ? cloudHasDataParameterKeyInfo.parameterKeyList
      : null;
  const offeredParameters = useMemo(
    () =>
      known
        ? parameterData[periodKey].filter(
            ({ key }) => key === HouseBarChartParameterType.REVENUE.key || known.includes(key),
          )
        : [],
    [known, parameterData, periodKey],
  );
  const shownParameters = useMemo(
    () =>
      (known ? offeredParameters : parameterData[periodKey])
        .filter(({ isSelected }) => isSelected)
        .map((entry) => ({ ...entry, isHidden: hiddenKeys.includes(entry.key) })),
    [known, offeredParameters, parameterData, periodKey, hiddenKeys],
  );

  const displayChartData = useMemo(() => {
    const timeAxis = getTimeAxis(period, date as DateComponent | null, timezone);
    return getDisplayChartData(chart?.chartData, shownParameters, period, appColor, timeAxis);
  }, [chart, shownParameters, period, date, timezone, appColor]);

  const years = isTotal ? Object.keys(chart?.xValueData ?? {}).sort() : [];
  const lastYear = years.at(-1) ?? getTodayComponent(timezone).year;
  const totalYears = years.length === 1 ? years[0] : `${years[0] ?? FIRST_YEAR} - ${lastYear}`;

  const dateBar = useMemo(
    () => ({
      periodList: REPORT_PERIODS,
      selectedPeriod: period,
      date,
      totalDateText: totalYears,
      leftArrowEnable: date !== null,
      rightArrowEnable: date !== null && checkDateMoreEnable(date, period, timezone),
      onPeriodChange(next: PeriodType) {
        const event = PERIOD_EVENTS[next.key];
        if (event) addFirebaseLogEvent(event);
        if (next.key !== periodKey) dispatch(updateStorePeriod(next));
      },
      /** A day that the house has not reached is left alone. */
      onDateChange(next: BarDate) {
        const chosen = toPeriodDate(next, periodKey);
        if (compareYearMonthDay(chosen, getTodayComponent(timezone)) <= 0) {
          dispatch(updateStoreDate({ periodKey, date: chosen }));
        }
      },
    }),
    [period, periodKey, date, totalYears, timezone, dispatch],
  );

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
    /** None while it is being loaded. */
    chart,
    offeredParameters,
    shownParameters,
    displayChartData,
    dateBar,
    toggleParameter,
    askAgain,
    selectParameters,
  };
}
export type Report = ReturnType<typeof useReport>;
