import { id, maybe, oneOf, record } from '../check';
import { refuse, route } from '../route';
import { state } from '../state';
import { houseFor } from '../world/access';
import type { Device } from '../world/devices';
import { DEVICE_TYPES } from '../world/deviceTypes';
import type { House } from '../world/houses';

/** How a house's devices reach the cloud, each below the one it talks through. */
function branch(house: House, device: Device): object {
  const isBelow = (each: Device) =>
    each !== device && (each.parentId ? each.parentId === device.id : each.gatewayId === device.id);
  return {
    deviceId: device.id,
    deviceSn: device.sn,
    deviceType: DEVICE_TYPES[device.type],
    deviceState: device.state,
    productId: device.productId,
    subDeviceList: house.devices.filter(isBelow).map((each) => branch(house, each)),
  };
}

const isLogger = ({ type }: Device) => type === 'COLLECTOR';

interface Tariff {
  templateId: string;
  /** 2 what the house sells for, 3 what it buys for. */
  priceType: '2' | '3';
  /** 1 typed in by hand, 2 a retailer's plan. */
  templateSource: '1' | '2';
  /** 1 one price, 2 by the hour, 3 changing with the market. */
  chargeType: '1' | '2' | '3';
}

/** Prices of a kWh with the hours in which they hold. */
const PRICES: Record<Tariff['chargeType'], [price: number, ...hours: [from: number, to: number][]][]> = {
  1: [],
  2: [
    [0.24, [0, 6], [11, 15]],
    [0.31, [6, 11], [15, 17], [22, 24]],
    [0.42, [17, 22]],
  ],
  3: Array.from({ length: 24 }, (_, hour) => [
    Number((0.28 - 0.09 * Math.cos(((hour - 19) * Math.PI) / 6) ** 3).toFixed(3)),
    [hour, hour + 1],
  ]),
};

function priceTableOf(templateId: string) {
  const tariff = tariffs.find((each) => each.templateId === templateId) ?? refuse(412, 'NOT_EXIST');
  const { templateSource, chargeType } = tariff;
  return {
    id: templateId,
    templateSource,
    chargeType,
    currency: 'EUR',
    price: 0.29,
    basePrice: 0.29,
    priceJson: PRICES[chargeType].map(([price, ...hours]) => ({
      price,
      timeSegmentList: hours.map(([from, to]) => ({ start: from * 60, end: to * 60 })),
    })),
  };
}

const tariffs: Tariff[] = [
  { templateId: '4001', priceType: '3', templateSource: '2', chargeType: '2' },
  { templateId: '4002', priceType: '2', templateSource: '1', chargeType: '1' },
  { templateId: '4003', priceType: '3', templateSource: '1', chargeType: '1' },
  { templateId: '4004', priceType: '3', templateSource: '2', chargeType: '3' },
];

/** Tariffs that houses have chosen, by house. */
const chosen = state(() => new Map<string, string[]>([['1001', ['4001', '4002']]]));

const tariffsOf = ({ id: houseId }: House) =>
  tariffs.filter(({ templateId }) => chosen.current.get(houseId)?.includes(templateId));

/** One tariff for buying and one for selling: a new one takes the place of the old. */
function choose(house: House, templateId: string) {
  const tariff = tariffs.find((each) => each.templateId === templateId) ?? refuse(412, 'NOT_EXIST');
  const others = tariffsOf(house).filter(({ priceType }) => priceType !== tariff.priceType);
  chosen.current.set(house.id, [...others.map((each) => each.templateId), templateId]);
  return {};
}

const source = oneOf('1', '2');

export const houseExtras = [
  route(
    'GET',
    '/maintain-s/fast/:houseId/device-communication/topology',
    { query: record({ deviceType: oneOf('COLLECTOR') }) },
    ({ account, params }) => {
      const house = houseFor(account, params.houseId, 'seeDevices');
      return house.devices.filter(isLogger).map((device) => branch(house, device));
    },
  ),
  route(
    'GET',
    '/maintain-s/fast/:houseId/collector/networkingInfo',
    { query: record({ systemId: maybe(id) }) },
    ({ account, params }) => {
      const { devices } = houseFor(account, params.houseId, 'seeDevices');
      const optimizers = devices.filter(({ type }) => type === 'OPTIMIZER');
      return {
        // 3 for loggers that bring optimizers online by themselves.
        collectorDeviceInfoDtoList: devices.filter(isLogger).map(({ id: deviceId, sn }) => ({
          deviceId,
          deviceSn: sn,
          networkingJoin: optimizers.some(({ gatewayId }) => gatewayId === deviceId) ? 3 : 1,
        })),
        hasUnNetworkedCollector: false,
        pvModuleCount: optimizers.length,
        stationLayoutUseScene: optimizers.length ? 3 : 0,
        showReplaceOptimizerMenu: optimizers.length > 0,
      };
    },
  ),
  route('GET', '/maintain-s/station/supportPriceAndStrategy/:houseId', {}, ({ account, params }) =>
    houseFor(account, params.houseId).devices.some(({ type }) => type === 'BATTERY'),
  ),
  route('GET', '/maintain-s/station/getInUseTemplate/:houseId', {}, ({ account, params }) =>
    tariffsOf(houseFor(account, params.houseId)),
  ),
  route('GET', '/maintain-s/station/hearthLoom/getBindTemplateList/:houseId', {}, ({ account, params }) =>
    tariffsOf(houseFor(account, params.houseId)),
  ),
  route('GET', '/finance-jj-s/api/template/view/:templateId', {}, ({ params }) =>
    priceTableOf(params.templateId),
  ),
  route('GET', '/finance-jj-s/api/template/viewDynamic/:templateId/:date', {}, ({ params }) =>
    priceTableOf(params.templateId),
  ),
  route(
    'POST',
    '/maintain-s/station/v2/hearthLoom/bindTemplate',
    { body: record({ stationId: id, templateId: id, templateSource: source }) },
    ({ account, body }) => choose(houseFor(account, body.stationId, 'set'), body.templateId),
  ),
  route(
    'POST',
    '/maintain-s/station/changeBind',
    {
      body: record({
        stationId: id,
        bindId: id,
        newTemplateId: id,
        unBindSource: source,
        bindSource: source,
      }),
    },
    ({ account, body }) => {
      const house = houseFor(account, body.stationId, 'set');
      if (!chosen.current.get(house.id)?.includes(body.bindId)) refuse(412, 'NOT_EXIST');
      return choose(house, body.newTemplateId);
    },
  ),
];
