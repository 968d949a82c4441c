import { resetStoreHouse } from '@/domain/house/current/slice';
import type { SavedReportParameters } from './model';
import {
  askStoreChartAgain,
  reportPageSlice,
  restoreStoreChoice,
  toggleStoreParameter,
  updateStoreChartData,
  updateStoreChoice,
  updateStoreDates,
} from './slice';

const { reducer } = reportPageSlice;
const play = (...actions: Parameters<typeof reducer>[1][]) =>
  actions.reduce(reducer, reducer(undefined, resetStoreHouse({ houseId: '1', houseName: '' })));
const goBack = updateStoreDates({ DAY: { year: 2026, month: 3, day: 2 } });
const choice = { houseId: '1', dayParameterKeyList: ['usePower'] } as SavedReportParameters;

test('clears everything when the house changes, but not when it is renamed', () => {
  const named = play(goBack, askStoreChartAgain(), resetStoreHouse({ houseId: '1', houseName: 'New name' }));
  expect(named).toMatchObject({ loads: 1, dates: { DAY: { day: 2 } } });
  const other = play(goBack, updateStoreChoice(choice), resetStoreHouse({ houseId: '2', houseName: '' }));
  expect(other).toMatchObject({ loads: 0, dates: {}, choice });
});

test('the stored choice never replaces a newer one', () => {
  expect(play(restoreStoreChoice(choice)).isLastChoice).toBe(true);
  expect(play(updateStoreChoice(choice), restoreStoreChoice(null))).toMatchObject({
    choice,
    isLastChoice: false,
  });
});

test('series stay hidden when the chart reloads by itself', () => {
  const hidden = [askStoreChartAgain(), toggleStoreParameter('usePower')];
  const loaded = updateStoreChartData({ question: '1 DAY', answer: { chartData: {} }, periodKey: 'DAY' });
  expect(play(...hidden, askStoreChartAgain(true), loaded).hiddenKeys).toEqual(['usePower']);
  expect(play(...hidden, askStoreChartAgain(), loaded).hiddenKeys).toEqual([]);
});

test('keeps a chart that failed to load again, and marks it as outdated until a newer one comes', () => {
  const load = (answer: object) => updateStoreChartData({ question: '1 DAY', answer, periodKey: 'DAY' });
  const read = (...actions: Parameters<typeof play>) => {
    const { chartData, failedQuestion } = play(...actions);
    return [chartData?.question, failedQuestion];
  };
  const chart = load({ chartData: {} });
  expect(read(chart, load({}), askStoreChartAgain())).toEqual(['1 DAY', '1 DAY']);
  expect(read(chart, load({}), chart)).toEqual(['1 DAY', null]);
  // Without an old chart the loading state shows.
  expect(read(load({}))).toEqual([undefined, '1 DAY']);
  expect(read(load({}), askStoreChartAgain())).toEqual([undefined, null]);
});
