import { readDeviceDetail } from '../model/readRecords';
import { toData } from '../model/testFields';
import { transformDeviceHomeInfo } from '../values/deviceHome';
import { getBatteryLevel } from './BatteryImage';
import { checkIsFresh } from './freshness';
import { BATTERY, getShownFigures, INVERTER, OPTIMIZER } from './homeKinds';

const now = 1_800_000_000;
const threeDays = 259_200;
test.each([
  ['a second younger', now - threeDays + 1, now, true, true],
  ['exactly as old', now - threeDays, now, false, true],
  ['older', now - threeDays - 1, now, false, false],
  ['by the clock of the phone', Math.floor(Date.now() / 1000), null, true, true],
  ['never reported', null, now, false, false],
])('values count for three days: %s', (_, collectionTime, serverTime, isFresh, isFreshOnBattery) => {
  expect(checkIsFresh({ collectionTime, serverTime }, INVERTER)).toBe(isFresh);
  expect(checkIsFresh({ collectionTime, serverTime }, BATTERY)).toBe(isFreshOnBattery);
});

test('shows the figures that a device reports, including 0, and all of them before the first answer', () => {
  const today = Math.floor(Date.now() / 1000);
  const report = (type: string, values: Record<string, number>, collectionTime = today) =>
    transformDeviceHomeInfo({
      ...readDeviceDetail({ type, collectionTime }),
      paramCategoryList: toData(values),
    });
  const shown = (kind: typeof INVERTER, info: ReturnType<typeof report> | null) =>
    getShownFigures(kind, info).map(({ title, value }) => `${title} ${value?.toString()}`);
  expect(shown(INVERTER, null)).toEqual(['device_home_4 undefined', 'device_home_15 undefined']);
  expect(shown(INVERTER, report('INVERTER', { Etdy_ge1: 0, Et_ge0: 34_710 }))).toEqual([
    'device_home_4 0Wh',
    'device_home_15 34.71MWh',
  ]);
  // Yesterday's sums do not belong to today.
  expect(shown(INVERTER, report('INVERTER', { Etdy_ge1: 9, Et_ge0: 34_710 }, today - 86_400))).toEqual([
    'device_home_4 undefined',
    'device_home_15 34.71MWh',
  ]);
  expect(shown(OPTIMIZER, report('OPTIMIZER', { Etdy_ge0: 1, Et_ge0: 2 }))).toEqual(['device_home_15 2kWh']);
  expect(shown(BATTERY, report('BATTERY', { Etdy_dcg1: 1.61 }))).toEqual(['device_micro_storage_6 1.61kWh']);
});

test.each([
  ['45', 60, 8],
  ['95', 0, 4],
  ['120', 0, 0],
  [null, 120, 8],
])('a battery charged to %s %% is filled as far', (value, offset, amplitude) => {
  expect(getBatteryLevel({ value, isValid: value !== null })).toEqual({ offset, amplitude });
});
