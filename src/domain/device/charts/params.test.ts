import { readChartParams } from './params';

test('lists the values that charts can show, alone or by category', () => {
  const row = { storageName: 'APo_t1', name: 'Power', unit: 'W' };
  expect(readChartParams([row])).toEqual([row]);
  expect(readChartParams([{ fieldList: [{ storageName: 'APo_t1', key: 'Power', unit: 'W' }] }])).toEqual([
    row,
  ]);
});
