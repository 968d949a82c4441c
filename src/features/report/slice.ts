import { createSlice, type Draft, type PayloadAction } from '@reduxjs/toolkit';
import { PeriodType } from '../../config/enums';
import type { DateComponent } from '../../core/values/dates';
import type { HouseChartAnswer } from '../../domain/charts/houseChartTransforms';
import { resetStoreHouse } from '../../domain/house/slice';
import { type ChosenDates, comparePeriods } from '../../ui/dates/periodDates';
import type {
  PeriodKey,
  ReportHouse,
  ReportParameterEntry,
  ReportParameterSets,
  SavedReportParameters,
} from './model';

/** An answer, and the question that it belongs to. */
export interface ReportChart extends HouseChartAnswer {
  question: string;
}

type ChartAnswer = HouseChartAnswer & { parameterKeyList?: string[] };

/** What the report and its full-screen chart share. */
export interface ReportState {
  /** The house that all else belongs to; none until it has been loaded. */
  house: ReportHouse | null;
  period: PeriodType;
  /** Each period keeps its own date; one without a date shows the newest data. */
  dates: ChosenDates;
  /** The day on which the house last reported. */
  newestDay: DateComponent | null;
  /** What the user chose before this session; null once it has been applied or there is none. */
  cachedParameterData?: SavedReportParameters | null;
  parameterData: ReportParameterSets;
  /** The fields that the service has data for, in the period shown last. */
  cloudHasDataParameterKeyInfo: { periodKey: PeriodKey; parameterKeyList: string[] } | null;
  /** Series that are switched off until the next chart comes. */
  hiddenKeys: string[];
  chartData: ReportChart | null;
  /** The question that could not be answered when it was asked last. */
  failedQuestion: string | null;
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
  dates: {},
  newestDay: null,
  parameterData: { DAY: [], MONTH: [], YEAR: [], TOTAL: [] },
  cloudHasDataParameterKeyInfo: null,
  hiddenKeys: [],
  chartData: null,
  failedQuestion: null,
  loads: 0,
};

export const reportPageSlice = createSlice({
  name: 'reportPage',
  initialState,
  reducers: {
    /** A house was loaded, or loaded again: another one opens on the day of its newest data, as a pull does. */
    updateStoreReportHouse(
      state,
      { payload }: PayloadAction<{ house: ReportHouse; newestDay: DateComponent; isPull: boolean }>,
    ) {
      const { house, newestDay, isPull } = payload;
      const isKnown = state.house?.houseId === house.houseId && state.house.timezone === house.timezone;
      const shown = state.dates[state.period.key];
      const isElsewhere = shown !== undefined && comparePeriods(state.period, shown, newestDay) !== 0;
      if (!isKnown || (isPull && isElsewhere)) {
        state.dates = {};
        // While the house was being loaded, the user may have chosen a period already.
        if (state.house) state.period = PeriodType.Day;
      }
      state.house = house;
      state.newestDay = newestDay;
      state.loads += 1;
    },
    askStoreChartAgain(state) {
      state.failedQuestion = null;
      state.loads += 1;
    },
    updateStorePeriod(state, { payload }: PayloadAction<PeriodType>) {
      state.period = payload;
      state.hiddenKeys = [];
    },
    updateStoreDates(state, { payload }: PayloadAction<ChosenDates>) {
      state.dates = payload;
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
    /** Without a chart the one before stays, if it answers the same question. */
    updateStoreChartData(
      state,
      { payload }: PayloadAction<{ question: string; periodKey: PeriodKey; answer: ChartAnswer }>,
    ) {
      const { question, periodKey, answer } = payload;
      const { parameterKeyList, ...chart } = answer;
      // The store freezes what it is given, and would visit each of thousands of points.
      if (chart.chartData) state.chartData = Object.freeze({ question, ...chart });
      state.failedQuestion = chart.chartData ? null : question;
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
  updateStoreDates,
  updateStoreAllParameters,
  updateStoreParameterListInPeriod,
  toggleStoreParameter,
  updateStoreChartData,
} = reportPageSlice.actions;
