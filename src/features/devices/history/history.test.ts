import AsyncStorage from '@react-native-async-storage/async-storage';
import { TemperatureUnitType } from '@/config/enums';
import { setGlobalTemperaturnUnit } from '@/core/settings';
import { toChartSeries } from '@/ui/charts/data/series';
import {
  getOfferedParameters,
  getSelectedParameters,
  toChartParameters,
  toggleParameter,
  toShownChart,
} from './parameters';
import { loadSavedParameters, parseLocalDefaultParamKey, saveParameters } from './savedParameters';

const toParams = (...names: string[]) => names.map((storageName) => ({ storageName, name: 'V', unit: 'V' }));
const namesOf = (parameters: { storageName: string }[] | null) =>
  parameters?.map(({ storageName }) => storageName).join(' ');

test('offers each value once, the usual ones first, and none that is meaningless as a curve', () => {
  const all = toParams('T1', 'DV2', 'INV_ST1', 'AV1', 'T1', 'X', 'APo_t1');
  expect(namesOf(getOfferedParameters(all))).toBe('APo_t1 AV1 DV2 T1 X');
});

test('selects the last choice if it still exists, or else the first value', () => {
  const offered = toParams('A', 'B', 'C');
  expect(namesOf(getSelectedParameters(offered, ['C', 'gone', 'B']))).toBe('B C');
  expect(namesOf(getSelectedParameters(offered, ['gone']))).toBe('A');
  expect(getSelectedParameters([], ['A'])).toEqual([]);
  // Two values with the same name have two curves.
  expect(toChartParameters(offered, ['B']).map(({ key, isHidden }) => [key, isHidden])).toEqual([
    ['A', false],
    ['B', true],
    ['C', false],
  ]);
});

test("shows temperatures in the user's unit, and names that unit", () => {
  const selected = [{ storageName: 'T', name: 'Temperature', unit: '℃' }];
  const chart = { T: toChartSeries([{ x: 0, y: 48.8, value: '48.8', timeStamp: 0 }]) };
  const read = () => {
    const [unit] = toChartParameters(selected, []).map(({ unit: { unitList } }) => unitList?.[0]);
    return [toShownChart(chart, selected)['T']?.max, unit];
  };
  expect(read()).toEqual([48.8, '℃']);
  setGlobalTemperaturnUnit(TemperatureUnitType.F);
  expect(read()).toEqual([119.8, '℉']);
  setGlobalTemperaturnUnit(null);
});

test('allows up to ten values, in the order in which they are picked', () => {
  const ten = toParams(...'abcdefghij');
  const [k, c] = toParams('k', 'c');
  expect(toggleParameter(ten, k!)).toBeNull();
  const nine = toggleParameter(ten, c!)!;
  expect(namesOf(toggleParameter(nine, c!))).toBe('a b d e f g h i j c');
});

test('stores a choice for each period, unless it could not be found again', async () => {
  const key = parseLocalDefaultParamKey(7, 'P');
  await saveParameters(key, 'DAY', ['A', 'B']);
  await saveParameters(key, 'MONTH', ['C']);
  expect(await loadSavedParameters(key)).toEqual({ DAY: ['A', 'B'], MONTH: ['C'] });
  expect(await AsyncStorage.getItem('DEVICE_PARAM_7_P')).toBe(
    JSON.stringify(JSON.stringify({ DAY: ['A', 'B'], MONTH: ['C'] })),
  );
  await AsyncStorage.clear();
  for (const none of [parseLocalDefaultParamKey(null, 'P'), parseLocalDefaultParamKey(7, null)]) {
    await saveParameters(none, 'DAY', ['A']);
    expect(await loadSavedParameters(none)).toEqual({});
  }
  expect(await AsyncStorage.getAllKeys()).toEqual([]);
});
