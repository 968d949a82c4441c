import { EffectActions } from '@/config/EffectActions';
import { DecimalPointType, TemperatureUnitType } from '@/config/enums';
import { getDateComponent } from '@/core/values/dates';
import { UnitType, unitConvert, type ValueBean } from '@/core/values/units';
import { watchChartEffect } from '@/domain/charts/effects';
import { HouseDayChartParameterType } from '@/domain/charts/houseParameters';
import { watchDeviceEffect } from '@/domain/device/effects';
import { findGridCt, getRealFlowDirection } from '@/domain/device/meter/flow';
import { transformFieldListData } from '@/domain/device/meter/transforms';
import { parseDeviceType } from '@/domain/device/model/deviceTypes';
import type { DeviceListItem } from '@/domain/device/model/records';
import { BatteryStatus } from '@/domain/device/model/statuses';
import { createDeviceRtViewConfig } from '@/domain/device/values/detailView';
import { watchHouseEffect } from '@/domain/house/effects';
import { FlowLineType } from '@/domain/house/flow/energyFlow';
import { getFlowRows } from '@/domain/house/flow/items';
import type { HouseRealtimeInfo } from '@/domain/house/live/model';
import { transformMicroStorageFieldListData } from '@/domain/micro-storage/transforms';
import { getQuickValues } from '@/features/devices/home/quickValues';
import { getLivePower } from '@/features/devices/list/deviceGroups';
import { startApp } from '../../demo-cloud/testApp';

let app: Awaited<ReturnType<typeof startApp>>;
beforeAll(async () => {
  watchHouseEffect();
  watchDeviceEffect();
  watchChartEffect();
  app = await startApp();
  await app.enter('demo');
});
afterAll(() => app.close());

async function ask<Type extends Parameters<typeof app.ask>[0]>(type: Type, asked: object) {
  const answer = await app.ask(type, asked as never);
  if (!answer.isSuccess) throw new Error(`${type}: ${JSON.stringify(answer.data)}`);
  return answer.data;
}

/** A value that a screen shows. Missing values contradict nothing. */
type Saying = [thing: string, screen: string, value: ValueBean | string | null | undefined];

const power = (value: number | null | undefined) => unitConvert({ value, type: UnitType.POWER });
const energy = (value: number | null | undefined) => unitConvert({ value, type: UnitType.ENERGY });

/** Home shows directions by arrows, other screens by signs: positive power comes into the house. */
function readHome(live: HouseRealtimeInfo): Saying[] {
  const items = getFlowRows({ live }).flat();
  const grid = items.find(({ item }) => item === 'GRID');
  const directions: Partial<Record<FlowLineType, string>> = {
    [FlowLineType.FROM_INVERTER]: 'grid',
    [FlowLineType.TO_INVERTER]: 'purchasing',
    [FlowLineType.STATIC]: 'static',
  };
  return [
    ...items.map(({ item, power: size, line }): Saying => {
      const isLeaving = ['GRID', 'BATTERY'].includes(item) && line === FlowLineType.FROM_INVERTER;
      return [item, 'Home', power(size && (isLeaving ? -size : size))];
    }),
    ['grid direction', 'Home', grid && directions[grid.line]],
    ['battery level', 'Home', live.batterySoc?.toString()],
    ['SOLAR today', 'Home', energy(live.generationValue)],
    ['CONSUMPTION today', 'Home', energy(live.useValue)],
    ['bought today', 'Home', energy(live.buyValue)],
    ['sold today', 'Home', energy(live.gridValue)],
    ['charged today', 'Home', energy(live.chargeValue)],
    ['discharged today', 'Home', energy(live.dischargeValue)],
  ];
}

async function readReport(houseId: string, timezone: string, now: number): Promise<Saying[]> {
  const parameterList = Object.values(HouseDayChartParameterType);
  const day = { periodKey: 'DAY', ...getDateComponent(now, timezone), timezone };
  const { statisticsData } = await ask(EffectActions.REQUEST_HOUSE_CHART, { houseId, ...day, parameterList });
  return [
    ['SOLAR today', 'Report', statisticsData?.SOLAR_VALUE.value],
    ['CONSUMPTION today', 'Report', statisticsData?.CONSUMPTION_VALUE.value],
  ];
}

/** Meaning of the names in "More device information". */
const PRODUCER = {
  'Total AC output power': 'own power',
  'Daily production': 'own production today',
  'Cumulative production': 'own production',
};
const MEASURED: Partial<Record<string, Record<string, string>>> = {
  INVERTER: {
    ...PRODUCER,
    'Production power': 'own power',
    'Grid power': 'GRID',
    'Consumption power': 'CONSUMPTION',
    'Battery power': 'BATTERY',
    'Daily feed-in': 'sold today',
    'Daily purchase': 'bought today',
    'Daily consumption': 'CONSUMPTION today',
  },
  MICRO_INVERTER: PRODUCER,
  PCS: PRODUCER,
  METER: {
    'Total active power': 'GRID',
    'Daily forward energy': 'bought today',
    'Daily reverse energy': 'sold today',
  },
  BATTERY: {
    'Battery power': 'BATTERY',
    'Battery power 1': 'BATTERY',
    'Daily charging': 'charged today',
    'Daily discharging': 'discharged today',
  },
  MICRO_STORAGE_IN_ONE: {
    'Solar power': 'SOLAR',
    'Daily production': 'SOLAR today',
    'Daily charging': 'charged today',
    'Daily discharging': 'discharged today',
  },
};
const TURBO = ['own power', 'GRID', 'CONSUMPTION', 'BATTERY'];
const TURBO_TODAY = ['own production today', 'sold today', 'bought today', 'CONSUMPTION today'];

/** Reads all screens of a device. */
async function readDevice(houseId: string, device: DeviceListItem): Promise<Saying[]> {
  const { deviceId, deviceSn, deviceType, deviceName } = device;
  const { key } = parseDeviceType(deviceType);
  const things = MEASURED[key];
  if (!things) return [];

  const detail = await ask(EffectActions.REQUEST_DEVICE_DETAIL_INFO, { houseId, deviceId });
  const fields = detail.paramCategoryList ?? [];
  const { C } = TemperatureUnitType;
  const sections = createDeviceRtViewConfig(detail, C, DecimalPointType.PERIOD, deviceType);
  const sayings = sections
    .flatMap(({ entitys }) => entitys)
    .map(({ title, showValue, unit }): Saying => [things[title] ?? '', title, `${showValue}${unit}`]);
  sayings.push([things['Total active power'] ?? 'own power', 'Device tab', getLivePower(device)]);

  const home = await ask(EffectActions.REQUEST_DEVICE_HOME_INFO, { houseId, deviceId, deviceSn, deviceType });
  sayings.push(
    ['own production today', 'device home', home.generation],
    ['own production', 'device home', home.generationTotal],
    ['charged today', 'device home', home.chargeEnergy],
    ['discharged today', 'device home', home.dischargeEnergy],
    ['battery level', 'device home', home.batterySoc?.value],
  );
  if (key === 'INVERTER') {
    const { instantData, energyData } = getQuickValues(fields);
    sayings.push(
      ...instantData.map(({ value }, place): Saying => [TURBO[place]!, 'turbo mode', value]),
      ...energyData.map(({ value }, place): Saying => [TURBO_TODAY[place]!, 'turbo mode', value]),
    );
  }
  if (key === 'MICRO_STORAGE_IN_ONE') {
    const unit = transformMicroStorageFieldListData(fields);
    const size = unit.batteryPower;
    sayings.push(
      ['BATTERY', 'unit', power(size && (unit.batteryStatus === BatteryStatus.Charge ? -size : size))],
      ['battery level', 'unit', unit.batterySoc?.toString()],
    );
  }
  if (key === 'METER') {
    const config = await ask(EffectActions.REQUEST_METER_CONFIGURED_STATE, { houseId, deviceId });
    const direction = getRealFlowDirection(
      transformFieldListData(fields).flowDirection,
      findGridCt(config, true),
    );
    sayings.push(['grid direction', 'meter', direction === 'unknow' ? null : direction]);
  }
  return sayings.map(([thing, screen, value]) => [
    thing.replace('own', `${deviceName}:`),
    `${deviceName}: ${screen}`,
    value,
  ]);
}

function findContradictions(sayings: Saying[]): Saying[][] {
  const things = new Map<string, Saying[]>();
  for (const [thing, screen, value] of sayings) {
    const text = value?.toString();
    if (thing && text) things.set(thing, [...(things.get(thing) ?? []), [thing, screen, text]]);
  }
  return [...things.values()].filter((all) => new Set(all.map(([, , text]) => text)).size > 1);
}

test.each([
  ['1001', 'Europe/Berlin'],
  ['1002', 'Australia/Sydney'],
  ['1003', 'Asia/Shanghai'],
])('at any hour all screens say the same of a thing in home %s', async (houseId, timezone) => {
  for (const hour of [0, 5, 8, 12, 15, 19, 23]) {
    const now = Date.UTC(2026, 5, 21, hour, 7, 33);
    // Stops the clock, because a slow machine would otherwise mix answers of different times.
    jest.spyOn(Date, 'now').mockReturnValue(now);
    const live = await ask(EffectActions.REQUEST_HOUSE_REALTIME_DATE, { houseId });
    const { deviceList } = await ask(EffectActions.REQUEST_DEVICE_LIST, { houseId });
    const devices = await Promise.all(deviceList.map((device) => readDevice(houseId, device)));
    const sayings = [...readHome(live), ...(await readReport(houseId, timezone, now)), ...devices.flat()];
    expect([hour, findContradictions(sayings)]).toEqual([hour, []]);
    expect(sayings.length).toBeGreaterThan(30);
  }
});
