import { anything, id, list, maybe, number, oneOf, record, text, truth } from '../check';
import { now } from '../clock';
import { refuse, route } from '../route';
import { state } from '../state';
import { deviceFor, houseFor } from '../world/access';
import type { Device } from '../world/devices';
import type { House } from '../world/houses';
import { proposeDay } from '../world/strategies';
import { hourPricesOf } from './tariffs';

/** The service controls the batteries of a house by its forecast, or by the price of electricity. */
type Strategy = 'SMART_MODE' | 'SMART_MODE_PRICE';
const CODES: Record<Strategy, number> = { SMART_MODE: 202, SMART_MODE_PRICE: 203 };
const strategies = oneOf('SMART_MODE', 'SMART_MODE_PRICE');

interface SmartMode {
  running?: Strategy;
  deviceIds: Record<Strategy, string[]>;
  load: { id: string; loadType: unknown; customDetailJson: unknown };
  thresholds: { highElecPrice: number; lowElecPrice: number; priceUnit: string };
  log: { id: string; type: Strategy; status: string; createdDate: number; stationConfig: object }[];
}
const modes = state(() => new Map<string, SmartMode>());

function modeOf({ id: houseId }: House): SmartMode {
  const known = modes.current.get(houseId) ?? {
    deviceIds: { SMART_MODE: [], SMART_MODE_PRICE: [] },
    load: { id: houseId, loadType: 'BASE_METER', customDetailJson: null },
    thresholds: { highElecPrice: 0.35, lowElecPrice: 0.25, priceUnit: 'EUR' },
    log: [],
  };
  modes.current.set(houseId, known);
  return known;
}

function write(mode: SmartMode, type: Strategy, status: string) {
  const createdDate = Math.floor(now() / 1000);
  const stationConfig = { ...mode.thresholds };
  mode.log.unshift({ id: String(mode.log.length + 1), type, status, createdDate, stationConfig });
}
export const smartLogOf = (house: House, types: string[]) =>
  modeOf(house).log.filter(({ type }) => !types.length || types.includes(type));

const unitsOf = ({ devices }: House) => devices.filter(({ type }) => type === 'MICRO_STORAGE_IN_ONE');

const toTime = (hour: number) => `${String(hour).padStart(2, '0')}:00`;
/** Charges while the price is below the low limit, and discharges while it is above the high one. */
const planByPrice = (house: House, low: number, high: number) =>
  hourPricesOf(house).map((price, hour) => ({
    type: price < low ? 'CHARGING' : price > high ? 'DISCHARGE' : 'STATIC',
    startTime: toTime(hour),
    endTime: toTime(hour + 1),
    generationPower: String(price < low ? 1200 : price > high ? 800 : 0),
  }));

const smartMode = '/maintain-s/station/:houseId/smart-mode' as const;

export const houseSmartMode = [
  // The switches
  route('GET', `${smartMode}/enable`, { query: record({ platformCode: text }) }, ({ account, params }) => {
    const { running } = modeOf(houseFor(account, params.houseId));
    return {
      stationSmartEnable: Boolean(running),
      userSmartEnable: Boolean(running),
      smartList: running ? [{ type: CODES[running], status: 'ENABLE' }] : [],
    };
  }),
  route(
    'POST',
    `${smartMode}/enable/user`,
    { query: record({ ignoreCheck: maybe(truth) }) },
    ({ account, params }) => {
      houseFor(account, params.houseId, 'set');
      return {};
    },
  ),
  route(
    'GET',
    `${smartMode}/hasModel`,
    {},
    ({ account, params }) => unitsOf(houseFor(account, params.houseId)).length > 0,
  ),
  route(
    'POST',
    `${smartMode}/enable/station`,
    {
      query: record({
        enable: truth,
        ignoreCheck: maybe(truth),
        platformCode: text,
        type: maybe(strategies),
      }),
    },
    ({ account, params, query: { enable, ignoreCheck, type = 'SMART_MODE' } }) => {
      const house = houseFor(account, params.houseId, 'set');
      const mode = modeOf(house);
      if (enable && !unitsOf(house).length) refuse(412, 'SMART_DEVICE_EMPTY');
      if (enable && !ignoreCheck && type === 'SMART_MODE_PRICE' && !hourPricesOf(house).length)
        refuse(412, 'SMART_PRICE_INVALID');
      mode.running = enable ? type : undefined;
      write(mode, type, enable ? 'STATION_ENABLE_SMART' : 'STATION_DISABLE_SMART');
      return {};
    },
  ),

  // Devices and their plans
  route(
    'GET',
    `${smartMode}/devices`,
    { query: record({ filter: truth, type: strategies }) },
    ({ account, params, query }) => {
      const house = houseFor(account, params.houseId, 'seeDevices');
      const chosen = modeOf(house).deviceIds[query.type];
      const toRow = ({ id: deviceId, sn }: Device) => ({
        deviceId,
        deviceSn: sn,
        selected: chosen.includes(String(deviceId)),
      });
      return unitsOf(house)
        .map(toRow)
        .filter(({ selected }) => selected || !query.filter);
    },
  ),
  route(
    'PUT',
    `${smartMode}/add-devices`,
    { query: record({ publishNow: truth }), body: record({ deviceIds: list(id), type: strategies }) },
    ({ account, params, body }) => {
      const house = houseFor(account, params.houseId, 'set');
      const known = unitsOf(house).map((unit) => String(unit.id));
      if (body.deviceIds.some((each) => !known.includes(each))) refuse(412, 'SMART_DEVICE_INVALID');
      const mode = modeOf(house);
      mode.deviceIds[body.type] = body.deviceIds;
      write(mode, body.type, 'STATION_DEVICE_CHANGE');
      return {};
    },
  ),
  route(
    'GET',
    `${smartMode}/device/selected`,
    { query: record({ deviceId: id }) },
    ({ account, params, query }) => {
      const { running, deviceIds } = modeOf(houseFor(account, params.houseId));
      return { strategyType: running && deviceIds[running].includes(query.deviceId) ? running : null };
    },
  ),
  route(
    'GET',
    `${smartMode}/device/:deviceId/strategy`,
    { query: record({ type: strategies, isSaved: truth }) },
    ({ account, params, query }) => {
      const { house } = deviceFor(account, params.deviceId);
      const { lowElecPrice, highElecPrice } = modeOf(house).thresholds;
      const today = new Date(now()).toISOString().slice(0, 10);
      const details =
        query.type === 'SMART_MODE'
          ? proposeDay(house, today)
          : planByPrice(house, lowElecPrice, highElecPrice);
      return [{ selfConsumption: false, details }];
    },
  ),

  // Input for the plan
  route(
    'GET',
    `${smartMode}/reload`,
    {},
    ({ account, params }) => modeOf(houseFor(account, params.houseId)).load,
  ),
  route(
    'POST',
    `${smartMode}/reload`,
    { body: record({ id: maybe(id), loadType: anything, customDetailJson: anything }) },
    ({ account, params, body }) => {
      const mode = modeOf(houseFor(account, params.houseId, 'set'));
      mode.load = { ...body, id: body.id ?? params.houseId };
      write(mode, 'SMART_MODE', 'STATION_RELOAD_CHANGE');
      return {};
    },
  ),
  route(
    'GET',
    `${smartMode}/elec-price`,
    {},
    ({ account, params }) => modeOf(houseFor(account, params.houseId)).thresholds,
  ),
  route(
    'POST',
    `${smartMode}/elec-price`,
    {
      query: record({ publishNow: truth }),
      body: record({ highElecPrice: number, lowElecPrice: number, priceUnit: maybe(text) }),
    },
    ({ account, params, body }) => {
      if (body.lowElecPrice >= body.highElecPrice) refuse(400, 'PARAM_ERROR');
      const mode = modeOf(houseFor(account, params.houseId, 'set'));
      mode.thresholds = { ...body, priceUnit: body.priceUnit ?? mode.thresholds.priceUnit };
      write(mode, 'SMART_MODE_PRICE', 'STATION_ELEC_PRICE_CHANGE');
      return {};
    },
  ),
  route(
    'GET',
    `${smartMode}/preview`,
    { query: record({ highElecPrice: number, lowElecPrice: number }) },
    ({ account, params, query }) => ({
      selfConsumption: false,
      details: planByPrice(houseFor(account, params.houseId), query.lowElecPrice, query.highElecPrice),
    }),
  ),

  // Results. No unit follows these plans here, so nothing has been saved yet.
  route(
    'GET',
    '/finance-jj-s/api/template/getEarningsByPeriod',
    {
      query: record({
        startDate: text,
        endDate: text,
        powerStationId: id,
        earningsType: maybe(id),
        periodType: maybe(oneOf('week', 'month', 'year')),
      }),
    },
    ({ account, query }) => {
      houseFor(account, query.powerStationId);
      return { code: 200, data: [] };
    },
  ),
  route('GET', '/finance-jj-s/api/template/getTodayProfit/:houseId', {}, ({ account, params }) => {
    houseFor(account, params.houseId);
    return { code: 200, data: null };
  }),
  route(
    'POST',
    '/maintain-s/station/:houseId/strategy-record/:recordId',
    {},
    ({ account, params }) =>
      smartLogOf(houseFor(account, params.houseId), []).find((each) => each.id === params.recordId) ??
      refuse(412, 'NOT_EXIST'),
  ),
];
