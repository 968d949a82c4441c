import { createSlice, type Draft, type PayloadAction } from '@reduxjs/toolkit';
import { PeriodType } from '../../config/enums';
import { compareYearMonthDay } from '../../core/values/dates';
import type { HouseChartAnswer } from '../../domain/charts/houseChartTransforms';
import { resetStoreHouse } from '../../domain/house/slice';
import type {
  PeriodDate,
  PeriodKey,
  ReportHouse,
  ReportParameterEntry,
  ReportParameterSets,
  SavedReportParameters,
} from './model';

/** An answer, or that there was none, and the question that it belongs to. */
export interface ReportChart extends HouseChartAnswer {
  question: string;
  isFailed?: boolean;
}

/** What the report and its full-screen chart share. */
export interface ReportState {
  /** The house that all else belongs to; none until it has been loaded. */
  house: ReportHouse | null;
  period: PeriodType;
  /** Each period keeps its own date. */
  dates: Record<PeriodKey, PeriodDate> | null;
  /** What the user chose before this session; null once it has been applied or there is none. */
  cachedParameterData?: SavedReportParameters | null;
  parameterData: ReportParameterSets;
  /** The fields that the service has data for, in the period shown last. */
  cloudHasDataParameterKeyInfo: { periodKey: PeriodKey; parameterKeyList: string[] } | null;
  /** Series that are switched off until the next chart comes. */
  hiddenKeys: string[];
  chartData: ReportChart | null;
  /** The chart is asked for again whenever this rises, as it does with each load of the house. */
  loads: number;
}
declare module '../../store/state' {
  interface RootState {
    report: ReportState;
  }
}

const initialState: ReportState = {
  house: null,
  period: PeriodType.Day,
  dates: null,
  parameterData: { DAY: [], MONTH: [], YEAR: [], TOTAL: [] },
  cloudHasDataParameterKeyInfo: null,
  hiddenKeys: [],
  chartData: null,
  loads: 0,
};

const allFrom = (date: PeriodDate): ReportState['dates'] => ({
  DAY: date,
  MONTH: date,
  YEAR: date,
  TOTAL: date,
});
/** Whether the shown period does not hold the day of the newest data. */
const isElsewhere = ({ period, dates }: ReportState, newest: PeriodDate) =>
  period.key !== PeriodType.Total.key &&
  dates !== null &&
  compareYearMonthDay(dates[period.key as PeriodKey], newest) !== 0;

export const reportPageSlice = createSlice({
  name: 'reportPage',
  initialState,
  reducers: {
    /** A house was loaded, or loaded again: another one opens on the day of its newest data, as a pull does. */
    updateStoreReportHouse(
      state,
      { payload }: PayloadAction<{ house: ReportHouse; newestDate: PeriodDate; isPull: boolean }>,
    ) {
      const { house, newestDate, isPull } = payload;
      const isKnown = state.house?.houseId === house.houseId && state.house.timezone === house.timezone;
      if (!isKnown || (isPull && isElsewhere(state, newestDate))) {
        state.dates = allFrom(newestDate);
        // While the house was being loaded, the user may have chosen a period already.
        if (state.house) state.period = PeriodType.Day;
      }
      state.house = house;
      state.loads += 1;
    },
    /** After a failure: the chart counts as not asked for yet. */
    askStoreChartAgain(state) {
      if (state.chartData?.isFailed) state.chartData = null;
      state.loads += 1;
    },
    updateStorePeriod(state, { payload }: PayloadAction<PeriodType>) {
      state.period = payload;
      state.hiddenKeys = [];
    },
    updateStoreDate(state, { payload }: PayloadAction<{ periodKey: PeriodKey; date: PeriodDate }>) {
      if (state.dates) state.dates[payload.periodKey] = payload.date;
      state.hiddenKeys = [];
    },
    /** What was chosen before counts once; from then on the choice lies here. */
    updateStoreAllParameters(state, { payload }: PayloadAction<ReportParameterSets>) {
      state.parameterData = payload as Draft<ReportParameterSets>;
      state.cachedParameterData = null;
    },
    updateStoreParameterListInPeriod(
      state,
      { payload }: PayloadAction<{ periodKey: PeriodKey; parameterList: ReportParameterEntry[] }>,
    ) {
      state.parameterData[payload.periodKey] = payload.parameterList as Draft<ReportParameterEntry>[];
      state.hiddenKeys = [];
    },
    toggleStoreParameter(state, { payload }: PayloadAction<string>) {
      const isHidden = state.hiddenKeys.includes(payload);
      state.hiddenKeys = isHidden
        ? state.hiddenKeys.filter((key) => key !== payload)
        : [...state.hiddenKeys, payload];
    },
    updateStoreChartData(
      state,
      { payload }: PayloadAction<{ chart: ReportChart; periodKey: PeriodKey; parameterKeyList?: string[] }>,
    ) {
      const { chart, periodKey, parameterKeyList } = payload;
      const isKept = chart.isFailed && state.chartData?.question === chart.question;
      if (!isKept) state.chartData = chart;
      if (state.hiddenKeys.length) state.hiddenKeys = [];
      if (!parameterKeyList) return;
      // The same list stays the same record, so that nothing is drawn again for it.
      const known = state.cloudHasDataParameterKeyInfo;
      const isKnown =
        known?.periodKey === periodKey && known.parameterKeyList.join() === parameterKeyList.join();
      if (!isKnown) state.cloudHasDataParameterKeyInfo = { periodKey, parameterKeyList };
    },
  },
  extraReducers: (builder) =>
    // Nothing of another house stays; a new name is no new house.
    builder.addCase(resetStoreHouse, (state, { payload }) =>
      payload && payload.houseId === state.house?.houseId
        ? state
        : { ...initialState, cachedParameterData: state.cachedParameterData },
    ),
});
export const {
  updateStoreReportHouse,
  askStoreChartAgain,
  updateStorePeriod,
  updateStoreDate,
  updateStoreAllParameters,
  updateStoreParameterListInPeriod,
  toggleStoreParameter,
  updateStoreChartData,
} = reportPageSlice.actions;
