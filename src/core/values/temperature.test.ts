import { convertTempByTempUnit, TempUnit } from './temperature';
import {
  convertTempByTempUnitWithUnit,
  convertTempWithUnit,
  getTempUnitTitle,
  parseTempUnitByKey,
  parseTempUnitByUnit,
  saveTempUnit2Local,
} from './temperature.unused';

test.each([
  [21.456, undefined, 21.5, 70.6],
  [-20.5, 0, -21, -4],
  [20, undefined, 20, 68],
  ['', undefined, '--', '--'],
  [null, undefined, '--', '--'],
])('%s °C with %s decimals reads %s or %s', (celsius, decimals, inC, inF) => {
  expect(convertTempByTempUnit(celsius, TempUnit.C, decimals)).toBe(inC);
  expect(convertTempByTempUnit(celsius, TempUnit.F, decimals)).toBe(inF);
});

test('finds the rows by the values of the service, the store and the screens', async () => {
  expect([1, 2, '2', 3, undefined].map((key) => parseTempUnitByKey(key).value)).toEqual([
    'C',
    'F',
    'F',
    'C',
    'C',
  ]);
  expect([parseTempUnitByUnit('℉'), parseTempUnitByUnit('F')]).toEqual([TempUnit.F, TempUnit.C]);
  expect([getTempUnitTitle(TempUnit.F), getTempUnitTitle(null)]).toEqual(['Fahrenheit(℉)', '--']);
  expect([convertTempByTempUnitWithUnit(20), await convertTempWithUnit(20)]).toEqual(['20℃', '20℃']);
  await saveTempUnit2Local(2);
  expect(await convertTempWithUnit(20)).toBe('68℉');
});
