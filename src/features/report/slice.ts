import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { PeriodType } from '@/config/enums';
import type { PeriodKey } from '@/domain/charts/api';
import type { HouseChartAnswer } from '@/domain/charts/houseChartTransforms';
import { resetStoreHouse } from '@/domain/house/current/slice';
import type { HouseId } from '@/domain/house/model/records';
import type { ChosenDates } from '@/ui/dates/periodDates';
import type { ReportPeriod, SavedReportParameters } from './model';

/** An answer with the question it belongs to. */
interface ReportChart extends HouseChartAnswer {
  question: string;
}
interface LoadedChart {
  question: string;
  periodKey: PeriodKey;
  answer: HouseChartAnswer & { parameterKeyList?: string[] };
}

/** State that the report and its full-screen chart share. */
export interface ReportState {
  houseId: HouseId | null;
  period: ReportPeriod;
  /** Date of each period. Without a date the newest data are shown. */
  dates: ChosenDates;
  /** The user's selection. Undefined until the stored one has been read. */
  choice?: SavedReportParameters | null;
  /** True if the selection is from an earlier session. */
  isLastChoice: boolean;
  /** Series that are hidden until the user loads or chooses another chart. */
  hiddenKeys: string[];
  /** Fields with data in the last shown period. */
  cloudHasDataParameterKeyInfo: { periodKey: PeriodKey; parameterKeyList: string[] } | null;
  chartData: ReportChart | null;
  /** Question whose last request failed. */
  failedQuestion: string | null;
  /** Value of `loads` at that time. */
  failedLoad: number;
  /** Increased to load the chart again. 0 until enough is known for a request. */
  loads: number;
}
declare module '@/store/state' {
  interface RootState {
    report: ReportState;
  }
}

const initialState: ReportState = {
  houseId: null,
  period: PeriodType.Day,
  dates: {},
  isLastChoice: false,
  hiddenKeys: [],
  cloudHasDataParameterKeyInfo: null,
  chartData: null,
  failedQuestion: null,
  failedLoad: 0,
  loads: 0,
};

export const reportPageSlice = createSlice({
  name: 'reportPage',
  initialState,
  reducers: {
    /**
     * Reloads the chart. An outdated chart stays marked as such until a newer one arrives. Without a chart the
     * loading state shows, unless the reload is automatic (`byItself`). Only the user's own reloads show hidden
     * series again.
     */
    askStoreChartAgain(state, { payload: byItself }: PayloadAction<boolean | undefined>) {
      if (!byItself) {
        if (state.chartData?.question !== state.failedQuestion) state.failedQuestion = null;
        state.hiddenKeys = [];
      }
      state.loads += 1;
    },
    /** Returns to the day of the house's last report. */
    showStoreNewestDay(state) {
      state.period = PeriodType.Day;
      state.dates = {};
    },
    updateStorePeriod(state, { payload }: PayloadAction<ReportPeriod>) {
      state.period = payload;
      state.hiddenKeys = [];
    },
    updateStoreDates(state, { payload }: PayloadAction<ChosenDates>) {
      state.dates = payload;
      state.hiddenKeys = [];
    },
    /** Ignored if the user has already made a selection. */
    restoreStoreChoice(state, { payload }: PayloadAction<SavedReportParameters | null>) {
      if (state.choice !== undefined) return;
      state.choice = payload;
      state.isLastChoice = true;
    },
    updateStoreChoice(state, { payload }: PayloadAction<SavedReportParameters>) {
      state.choice = payload;
      state.isLastChoice = false;
      state.hiddenKeys = [];
    },
    toggleStoreParameter(state, { payload }: PayloadAction<string>) {
      const isHidden = state.hiddenKeys.includes(payload);
      state.hiddenKeys = isHidden
        ? state.hiddenKeys.filter((key) => key !== payload)
        : [...state.hiddenKeys, payload];
    },
    /** If no chart arrives, the previous one stays, provided it answers the same question. */
    updateStoreChartData(state, { payload }: PayloadAction<LoadedChart>) {
      const { question, periodKey, answer } = payload;
      const { parameterKeyList, ...chart } = answer;
      // Freeze it here: otherwise the store visits each of thousands of points to do it.
      if (chart.chartData) state.chartData = Object.freeze({ question, ...chart });
      state.failedQuestion = chart.chartData ? null : question;
      state.failedLoad = state.loads;
      if (!parameterKeyList) return;
      // Keep the same object for equal lists, to avoid re-rendering.
      const known = state.cloudHasDataParameterKeyInfo;
      const isKnown =
        known?.periodKey === periodKey && known.parameterKeyList.join() === parameterKeyList.join();
      if (!isKnown) state.cloudHasDataParameterKeyInfo = { periodKey, parameterKeyList };
    },
  },
  extraReducers: (builder) =>
    // Resets everything except the user's selection when the house changes. Renaming does not count.
    builder.addCase(resetStoreHouse, (state, { payload }) => {
      const houseId = payload?.houseId ?? null;
      if (houseId === state.houseId) return state;
      const { choice, isLastChoice } = state;
      return { ...initialState, houseId, choice, isLastChoice };
    }),
});
export const {
  askStoreChartAgain,
  showStoreNewestDay,
  updateStorePeriod,
  updateStoreDates,
  restoreStoreChoice,
  updateStoreChoice,
  toggleStoreParameter,
  updateStoreChartData,
} = reportPageSlice.actions;
