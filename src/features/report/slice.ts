import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { PeriodType } from '../../config/enums';
import type { HouseChartAnswer } from '../../domain/charts/houseChartTransforms';
import type { HouseId } from '../../domain/house/model/records';
import { resetStoreHouse } from '../../domain/house/slice';
import type { ChosenDates } from '../../ui/dates/periodDates';
import type { PeriodKey, SavedReportParameters } from './model';

/** An answer, and the question that it belongs to. */
interface ReportChart extends HouseChartAnswer {
  question: string;
}
interface LoadedChart {
  question: string;
  periodKey: PeriodKey;
  answer: HouseChartAnswer & { parameterKeyList?: string[] };
}

/** What the report and its full-screen chart share about the current house. */
export interface ReportState {
  houseId: HouseId | null;
  period: PeriodType;
  /** Each period keeps its own date; one without a date shows the newest data. */
  dates: ChosenDates;
  /** The values that the user wants to see; undefined until the phone has been asked for those of last time. */
  choice?: SavedReportParameters | null;
  /** Chosen before this session. */
  isLastChoice: boolean;
  /** Series that are switched off until the next chart comes. */
  hiddenKeys: string[];
  /** The fields that the service has data for, in the period shown last. */
  cloudHasDataParameterKeyInfo: { periodKey: PeriodKey; parameterKeyList: string[] } | null;
  chartData: ReportChart | null;
  /** The question that could not be answered when it was asked last. */
  failedQuestion: string | null;
  /** Which of the loads that was. */
  failedLoad: number;
  /** The chart is asked for again whenever this rises; 0 until enough is known to ask. */
  loads: number;
}
declare module '../../store/state' {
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
     * An old chart counts as old until a newer one comes. Where there is none, people see that it is under way,
     * unless it is asked for `byItself`.
     */
    askStoreChartAgain(state, { payload: byItself }: PayloadAction<boolean | undefined>) {
      if (!byItself && state.chartData?.question !== state.failedQuestion) state.failedQuestion = null;
      state.loads += 1;
    },
    /** Back to the day on which the house last reported. */
    showStoreNewestDay(state) {
      state.period = PeriodType.Day;
      state.dates = {};
    },
    updateStorePeriod(state, { payload }: PayloadAction<PeriodType>) {
      state.period = payload;
      state.hiddenKeys = [];
    },
    updateStoreDates(state, { payload }: PayloadAction<ChosenDates>) {
      state.dates = payload;
      state.hiddenKeys = [];
    },
    /** What the phone remembers counts only as long as nothing was chosen. */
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
    /** Without a chart the one before stays, if it answers the same question. */
    updateStoreChartData(state, { payload }: PayloadAction<LoadedChart>) {
      const { question, periodKey, answer } = payload;
      const { parameterKeyList, ...chart } = answer;
      // The store freezes what it is given, and would visit each of thousands of points.
      if (chart.chartData) state.chartData = Object.freeze({ question, ...chart });
      state.failedQuestion = chart.chartData ? null : question;
      state.failedLoad = state.loads;
      if (state.hiddenKeys.length) state.hiddenKeys = [];
      if (!parameterKeyList) return;
      // The same list stays the same record, so that nothing re-renders for it.
      const known = state.cloudHasDataParameterKeyInfo;
      const isKnown =
        known?.periodKey === periodKey && known.parameterKeyList.join() === parameterKeyList.join();
      if (!isKnown) state.cloudHasDataParameterKeyInfo = { periodKey, parameterKeyList };
    },
  },
  extraReducers: (builder) =>
    // Nothing of another house stays, save what the user likes to see; a new name is no new house.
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
