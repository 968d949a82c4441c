import { housesOf } from '../account/relations';
import { id, maybe, record } from '../check';
import { onTopic } from '../push';
import { refuse, route } from '../route';
import { deviceFor, houseFor } from '../world/access';
import { partOf } from '../world/devices';
import { liveRecord, reportTime, round, totals } from '../world/energy';
import { findHouse, type House } from '../world/houses';
import { houseRefresh, startRefresh } from '../world/quickRefresh';

function totalRecord(house: House) {
  const sums = totals(house);
  if (!sums) return {};
  const total = (value: number) => round(value);
  return {
    generationTotal: total(sums.solar),
    generationUploadTotalOffset: total(sums.solar),
    gridTotal: total(sums.feed),
    gridUploadTotal: total(sums.feed),
    buyTotal: total(sums.buy),
    buyUploadTotal: total(sums.buy),
    useTotal: total(sums.use),
    useUploadTotalOffset: total(sums.use),
  };
}

/** Optional items of the energy flow. The live record includes them. */
function flowItems(house: House) {
  const time = reportTime(house);
  const flows = time === undefined ? undefined : house.history?.moment(time).flows;
  const micro = house.devices.find(({ type }) => type === 'MICRO_INVERTER')?.source;
  const microPower = micro && flows && partOf(flows, micro);
  const item = (displayType: string, displayVal: number | undefined) => ({
    displayType,
    displayVal: displayVal ?? 0,
    displayFlg: displayVal === undefined ? 0 : 1,
  });
  return [
    item('GEN', house.history?.plant.generator && flows?.generator),
    item('UPS', flows?.backup),
    item('MICRO', microPower),
    item('SMARTLOAD', undefined),
  ];
}

const PUSHED = [
  ['generation_power', 'generationPower'],
  ['use_power', 'usePower'],
  ['charge_power', 'chargePower'],
  ['discharge_power', 'dischargePower'],
  ['buy_power', 'buyPower'],
  ['grid_power', 'gridPower'],
  ['wire_power', 'wirePower'],
  ['battery_power', 'batteryPower'],
  ['battery_soc', 'batterySoc'],
  ['generation', 'generationValue'],
  ['use', 'useValue'],
  ['charge', 'chargeValue'],
  ['discharge', 'dischargeValue'],
  ['buy', 'buyValue'],
  ['grid', 'gridValue'],
  ['wire_status', 'wireStatus'],
  ['battery_status', 'batteryStatus'],
  ['last_update_time', 'lastUpdateTime'],
] as const;

onTopic('S_', (houseId, account) => {
  const house = findHouse(houseId);
  if (!house || !housesOf(account.id).some((each) => each.houseId === houseId)) return;
  const live = liveRecord(house);
  if (!live['lastUpdateTime']) return;
  return {
    station_id: house.id,
    ...Object.fromEntries(PUSHED.map(([name, key]) => [name, live[key]])),
    fast_refresh_status: houseRefresh(house) === 'ENABLE',
  };
});

export const houseLive = [
  route('GET', '/maintain-s/fast/system/:houseId', {}, ({ account, params }) =>
    liveRecord(houseFor(account, params.houseId)),
  ),
  route('GET', '/maintain-s/operating/system/:houseId', {}, ({ account, params }) => {
    const house = houseFor(account, params.houseId);
    return { ...liveRecord(house), ...totalRecord(house) };
  }),
  route('GET', '/maintain-s/fast/system/:houseId/flow-items', {}, ({ account, params }) =>
    flowItems(houseFor(account, params.houseId)),
  ),
  route('GET', '/maintain-s/station/:houseId/refresh/status', {}, ({ account, params }) => ({
    status: houseRefresh(houseFor(account, params.houseId)),
  })),
  route(
    'POST',
    '/maintain-s/station/:houseId/refresh/publish',
    { query: record({ deviceId: maybe(id) }) },
    ({ account, params, query: { deviceId } }) => {
      const house = houseFor(account, params.houseId);
      const result = startRefresh(house, deviceId ? deviceFor(account, deviceId).device : undefined);
      return typeof result === 'string' ? refuse(412, result) : result;
    },
  ),
];
