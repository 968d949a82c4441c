import type { HouseRealtimeInfo } from '../live/model';
import type { HouseKind } from '../model/kinds';
import { type FlowSource, getFlowRows } from './items';

/** "SOLAR> 500" gives 500 W, "BATTERY< 300 72%" takes 300 W, "GRID- 0" is idle, "GRID?" has no data. */
const SIGNS = ['', '?', '-', '>', '<'];
const read = (source: FlowSource) =>
  getFlowRows(source).map((row) =>
    row
      .map(({ item, line, power, charge }) =>
        [item + SIGNS[line], power, charge == null ? null : `${charge}%`]
          .filter((part) => part !== null)
          .join(' '),
      )
      .join(', '),
  );

const live: HouseRealtimeInfo = {
  generationPower: 500,
  dynamoGenPower: 0,
  usePower: 200,
  wireStatus: 'STATIC',
  wirePower: 0,
  batteryStatus: 'CHARGE',
  batteryPower: 300,
  batterySoc: 72,
};
const { dynamoGenPower: _none, ...withoutGenerator } = live;

test.each<[HouseKind, HouseRealtimeInfo, string, string]>([
  ['BATTERY', withoutGenerator, 'GRID- 0', 'BATTERY< 300 72%, CONSUMPTION< 200'],
  ['GRID_ONLY', withoutGenerator, 'GRID- 0', 'CONSUMPTION< 200'],
  ['SOLAR_BATTERY', withoutGenerator, 'SOLAR> 500, GRID- 0', 'BATTERY< 300 72%, CONSUMPTION< 200'],
  ['SOLAR', withoutGenerator, 'SOLAR> 500, GRID- 0', 'CONSUMPTION< 200'],
  ['SOLAR_SALE', withoutGenerator, 'SOLAR> 500', 'GRID- 0'],
  ['OWN_SOLAR_BATTERY', {}, 'SOLAR?, GRID?', 'BATTERY?, CONSUMPTION?'],
  ['OWN_SOLAR', {}, 'SOLAR?, GRID?', 'CONSUMPTION?'],
  ['GENERATOR', live, 'GENERATION- 0', 'CONSUMPTION< 200'],
  ['OFF_GRID', live, 'SOLAR> 500, GENERATION- 0', 'BATTERY< 300 72%, CONSUMPTION< 200'],
])('a house of the kind %s', (kind, record, top, bottom) => {
  expect(read({ kind, live: record })).toEqual([top, bottom]);
});

test.each<[string, HouseRealtimeInfo, string]>([
  ['feeds in', { wireStatus: 'GRID_CONNECTED', gridPower: 80, buyPower: 0 }, 'GRID< 80'],
  ['buys', { wireStatus: 'PURCHASE', gridPower: 0, buyPower: 80 }, 'GRID> 80'],
  ['buys, and counts that below 0', { wireStatus: 'PURCHASE', buyPower: -80 }, 'GRID> 80'],
  ['buys, and does not say so', { gridPower: 0, buyPower: 80 }, 'GRID> 80'],
  ['rests, and does not say so', { gridPower: 0, buyPower: 0 }, 'GRID- 0'],
  ['says nothing', {}, 'GRID?'],
])('a grid connection that %s', (_name, record, grid) => {
  expect(read({ kind: 'GRID_ONLY', live: record })[0]).toBe(grid);
});

test('shows all measured values of a house until its kind is known', () => {
  expect(read({ live: {} })).toEqual(['', '']);
  expect(read({ live: { generationPower: -4, buyPower: 9 } })).toEqual(['SOLAR- 4', 'GRID> 9']);
});

test('further items can come and go, and the last one of each type counts', () => {
  const extra = (displayType: string, displayVal: number | null, displayFlg = 1) => ({
    displayType,
    displayVal,
    displayFlg,
  });
  const extras = [
    extra('MICRO', 9, 0),
    extra('MICRO', 60),
    extra('UPS', null),
    extra('SMARTLOAD', 5, 0),
    extra('?', 1),
  ];
  expect(read({ kind: 'SOLAR', live, extras })).toEqual([
    'SOLAR> 500, MICRO_INVERTER> 60, GENERATION- 0, GRID- 0',
    'CONSUMPTION< 200, UPS?',
  ]);
  expect(read({ kind: 'SOLAR', live, extras: [extra('GEN', 0, 0)] })[0]).toBe('SOLAR> 500, GRID- 0');
  const old = getFlowRows({ kind: 'SOLAR', live, extras, areExtrasOld: true }).flat();
  expect(old.filter(({ isOld }) => isOld).map(({ item }) => item)).toEqual(['MICRO_INVERTER', 'UPS']);
});

test('shows no values if the record is from yesterday', () => {
  expect(read({ kind: 'SOLAR_BATTERY', live: withoutGenerator, isCurrent: false })).toEqual([
    'SOLAR?, GRID?',
    'BATTERY?, CONSUMPTION?',
  ]);
});
