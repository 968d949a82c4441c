import type { Account } from '../account/accounts';
import { anything, id, list, maybe, number, oneOf, record, text } from '../check';
import { smartLogOf } from '../house/smartMode';
import { pageOf } from '../paging';
import { refuse, route } from '../route';
import { deviceFor, houseFor } from '../world/access';
import { linkedTo } from '../world/links';
import {
  activeStrategy,
  findLastStrategy,
  findStrategy,
  orderOfRecord,
  proposeDay,
  publishStrategy,
  saveStrategy,
} from '../world/strategies';

const types = oneOf(
  'PERSONAL_USE',
  'ELEC_COST',
  'MIXED_OPTIMIZATION',
  'PORTABLE_OUTDOOR',
  'EMERGENCY_POWER',
  'ELECTRICITY_DEMAND',
  'QUICK_REFRESH',
  'OUTPUT_SOURCE',
);
const modes = oneOf('CUSTOM', 'INTELLIGENT');
const strategy = record({ type: types, mode: modes, enable: maybe(number), strategy: anything });

const unit = '/maintain-s/station/:houseId/ems/:deviceId' as const;

function unitFor(account: Account, params: { houseId: string; deviceId: string }, right?: 'editDevice') {
  const found = deviceFor(account, params.deviceId, right);
  const isUnit = found.device.type === 'MICRO_STORAGE_IN_ONE' || found.device.brand === 131;
  return isUnit && found.house.id === params.houseId ? found : refuse(412, 'DEVICE_NOT_FOUND');
}

const save = (end: '' | '/output-source') =>
  route('POST', `${unit}/strategy${end}`, { body: strategy }, ({ account, params, body }) => {
    const { device } = unitFor(account, params, 'editDevice');
    const settings = body.strategy as Record<string, unknown>;
    if (settings['type'] !== body.type) refuse(400, 'PARAM_ERROR');
    saveStrategy(device, { type: body.type, mode: body.mode, strategy: settings });
    return {};
  });

export const deviceStrategies = [
  route('GET', `${unit}/active-strategy`, {}, ({ account, params }) => {
    const { type, mode, strategy: detail } = activeStrategy(unitFor(account, params).device);
    return { type, mode, detail };
  }),
  route(
    'GET',
    `${unit}/strategy`,
    { query: record({ strategyType: types, mode: modes }) },
    ({ account, params, query }) => {
      const { device } = unitFor(account, params);
      const {
        type,
        mode,
        strategy: settings,
      } = findStrategy(device, query.strategyType, query.mode) ?? {
        type: query.strategyType,
        mode: query.mode,
        strategy: null,
      };
      return { type, mode, strategy: settings };
    },
  ),
  route(
    'GET',
    `${unit}/last-strategy`,
    { query: record({ strategyType: types }) },
    ({ account, params, query }) => ({
      mode: findLastStrategy(unitFor(account, params).device, query.strategyType)?.mode ?? null,
    }),
  ),
  save(''),
  save('/output-source'),
  route('POST', `${unit}/strategy/output-source-automatic`, { body: record({}) }, ({ account, params }) => {
    const { house, device } = unitFor(account, params);
    const linked = linkedTo(house, device).map(({ type }) => type);
    if (linked.includes('METER')) return { PolicyMode: '0-1' };
    return { PolicyMode: linked.includes('SOCKET') ? '0-2' : '0-0' };
  }),
  route(
    'POST',
    `${unit}/strategy/publish`,
    { query: record({ strategyType: types, mode: modes }), body: record({}) },
    ({ account, params, query }) => {
      const { house, device } = unitFor(account, params, 'editDevice');
      const saved = findStrategy(device, query.strategyType, query.mode);
      if (!saved) return {};
      return { recordId: publishStrategy(house, device, saved), timeoutSeconds: 60 };
    },
  ),
  route(
    'GET',
    `${unit}/intelligent-strategy/preview`,
    { query: record({ date: text }) },
    ({ account, params, query }) => ({ details: proposeDay(unitFor(account, params).house, query.date) }),
  ),
  route(
    'POST',
    '/maintain-s/station/:houseId/strategy-record',
    {
      query: record({
        page: number,
        size: number,
        'order.direction': maybe(text),
        'order.property': maybe(text),
      }),
      body: record({
        emsId: maybe(id),
        id: maybe(id),
        isHidden: maybe(oneOf(0)),
        targetDays: anything,
        types: maybe(list(text)),
      }),
    },
    ({ account, params, query, body }) =>
      pageOf<unknown>(
        body.id
          ? [orderOfRecord(body.id)].filter(Boolean)
          : smartLogOf(houseFor(account, params.houseId), body.types ?? []),
        query,
      ),
  ),
];
