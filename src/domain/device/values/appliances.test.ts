import { readDeviceDetail } from '../model/readRecords';
import { ChargingState } from '../model/statuses';
import { HeatPumpMode } from '../model/statuses.unused';
import { toData } from '../model/testFields';
import { transformChargerDetailInfo, transformHeatPumpDetailInfo } from './appliances.unused';

const now = Date.parse('2026-06-22T12:00:00Z') / 1000;
beforeAll(() => jest.useFakeTimers({ now: now * 1000 }));

const read = (values: Parameters<typeof toData>[0], collectionTime = now) =>
  readDeviceDetail({ timeZone: 'Europe/Berlin', collectionTime, paramCategoryList: toData(values) });

test('shows the mode of a heat pump, and those that it supports', () => {
  const values = { 7627: '21.5', 7630: '20', 7631: '30', 7135: 'HEAT', 7136: 'HEAT,OFF,OTHER' };
  expect(transformHeatPumpDetailInfo(read(values))).toMatchObject({
    roomTemperature: 21.5,
    heatingLimits: { min: 20, max: 30 },
    coolingLimits: { min: null, max: null },
    mode: HeatPumpMode.HEATING,
    supportedModes: [HeatPumpMode.HEATING, HeatPumpMode.CLOSE],
  });
});

test("shows since when a charger has been charging, and ignores yesterday's values", () => {
  const values = { 22008: '7400', 22086: now - 3600, 7132: 'CHARGING' };
  expect(transformChargerDetailInfo(read(values))).toMatchObject({
    chargePower: 7400,
    chargeStartTime: expect.stringContaining('13:00'),
    chargingState: ChargingState.CHARGING,
  });
  expect(transformChargerDetailInfo(read(values, now - 86_400))).toMatchObject({
    chargePower: null,
    chargeStartTime: '--',
    chargingState: ChargingState.UNKNOWN,
  });
});
