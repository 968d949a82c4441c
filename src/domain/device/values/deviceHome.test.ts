import { readCategories, readDeviceDetail } from '../model/readRecords';
import { BatteryStatus } from '../model/statuses';
import {
  transformDeviceCommInfo,
  transformDeviceHomeInfo,
  transformDeviceQuickRefreshValue,
} from './deviceHome';

const toFields = (values: Record<string, unknown>) => [
  {
    fieldList: Object.entries(values).map(([storageName, value]) => ({
      storageName,
      value,
      orgValue: value,
      unit: '%',
    })),
  },
];
const show = (detail: object) => transformDeviceHomeInfo(readDeviceDetail(detail), 1700);

test.each([
  ['the first power that there is', 1, '', { APo_t1: '', DPi_t1: '1500' }, 'generationPower', '1.5kW'],
  ['the first of two powers', 1, '', { DPi_t1: '80', APo_t1: '90' }, 'generationPower', '80W'],
  ['the day of a microinverter', 15, '', { Etdy_ge0: '2', Etdy_ge1: '3' }, 'generation', '2kWh'],
  ['the day of an inverter', 'INVERTER', '', { Etdy_ge0: '2', Etdy_ge1: '3' }, 'generation', '3kWh'],
  ['the day of a product of its own', 1, '0_01C0_1', { PVDE: '4' }, 'generation', '4kWh'],
  ['no other product by that code', 1, '0_5406_1', { PVDE: '4' }, 'generation', undefined],
  ['the voltage of a battery alone', 1, '', { BV: '48' }, 'batteryVoltage', undefined],
] as const)('shows %s', (_, type, productId, values, name, text) => {
  const home = show({ type, productId, paramCategoryList: toFields(values) });
  expect(home[name]?.toString()).toBe(text);
});

test.each([
  ['1001', '350W', undefined],
  ['1002', undefined, '350W'],
  ['1000', undefined, undefined],
])('shows the power of a battery in state %s', (state, charge, discharge) => {
  const home = show({ type: 3, paramCategoryList: toFields({ B_ST1: state, CP: '-350', BSC: '80' }) });
  expect([home.chargePower?.toString(), home.dischargePower?.toString()]).toEqual([charge, discharge]);
  expect(home.batterySoc).toEqual({ value: '80', unit: '%', isValid: true });
  expect(Object.values(BatteryStatus)).toContain(home.batteryStatus);
});

test.each([
  ['0_01C0_1', 100, 'real'],
  ['0_01C0_1', 101, 'top'],
  ['0_5406_1', 100, 'top'],
])('takes the data of product %s from %s from %s', (productId, collectionTime, source) => {
  const realStatus = { collectionTime: 100, data: toFields({ Et_ge0: 1 }) };
  const home = show({ productId, collectionTime, realStatus, paramCategoryList: toFields({ Et_ge0: 2 }) });
  expect(home.generationTotal?.getValue()).toBe(source === 'real' ? '1' : '2');
  expect(home.realCollectionTime).toBe(source === 'real' ? 100 : collectionTime);
});

test('lists the devices behind a gateway, three levels deep', () => {
  const tree = (sn: string, ...childList: object[]) => ({ sn, childList });
  const { parentDevice, childDeviceList } = transformDeviceCommInfo([
    tree('root', tree('a', tree('b', tree('c', tree('too deep')))), tree('d')),
    tree('another gateway'),
  ]);
  expect(parentDevice).toMatchObject({ sn: 'root', childList: [] });
  expect(childDeviceList?.map(({ sn }) => sn)).toEqual(['a', 'b', 'c', 'd']);
  expect(transformDeviceCommInfo([])).toEqual({});
});

test('shows the quick values, using the last one of each code', () => {
  const categories = readCategories([...toFields({ PVTP: 1, PVDE: 2 }), ...toFields({ PVTP: 3 })]);
  expect(transformDeviceQuickRefreshValue(categories)).toMatchObject({
    solarPower: '3',
    solarValue: '2',
    gridValue: null,
  });
  expect(transformDeviceQuickRefreshValue([])).toBeNull();
});
