import { humanFields, isHuman } from '../account/humanCheck';
import { filled, id, list, maybe, number, oneOf, record, text, truth } from '../check';
import { type Language, refuse, route } from '../route';
import { houseFor } from '../world/access';
import { add } from '../world/arrivals';
import { findOwner, findProduct, networkingOf, type Product } from '../world/catalogue';
import { DEVICE_TYPES } from '../world/deviceTypes';
import { disconnect, type House } from '../world/houses';

const SERIAL = /^[0-9A-Z]{10,14}$/;

/** Reasons why a device cannot be added directly. With "failed3" the password decides. */
function findings(house: House, sn: string) {
  const product = findProduct(sn);
  const owner = findOwner(sn);
  const isUnknown = SERIAL.test(sn) ? 'failed1' : 'failed2';
  return {
    existed: owner === house,
    addedByOther: (!!owner && owner !== house) || product?.objection === 'addedByOther',
    codeMsg: product ? (product.password ? 'failed3' : '') : isUnknown,
  };
}

const isFree = (sn: string) => !!findProduct(sn) && !findOwner(sn);

const registerItem = record({
  autoDiscovery: oneOf('true'),
  sn: filled,
  replaceId: maybe(id),
  subDeviceIds: list(id),
  modelId: maybe(id),
});

const kind = record({ deviceType: maybe(text), brand: maybe(text) });

/** Optimizers report through the same logger as those that are already there. */
function findLinks(house: House, { type }: Product) {
  if (type !== 'OPTIMIZER') return {};
  const other = house.devices.find((device) => device.type === type);
  return { gatewayId: (other ?? refuse(412, 'BIND_GATEWAY_FAILED1')).gatewayId };
}

function register(house: House, { sn, replaceId }: ReturnType<typeof registerItem>) {
  const product =
    findProduct(sn) ?? refuse(412, SERIAL.test(sn) ? 'BIND_GATEWAY_FAILED1' : 'BIND_GATEWAY_FAILED2');
  if (findOwner(sn)) refuse(412, 'GATEWAY_EXISTED');
  if (product.objection === 'wrongRegion') refuse(412, 'SN_OR_REGION_VALIDATE_ERROR');
  const links = findLinks(house, product);
  if (replaceId) disconnect(house, (device) => String(device.id) === replaceId);
  add(house, product, links);
  return [sn];
}

const brands = {
  1: { brandCode: 'QUORVEL', brandName: 'Quorvel' },
  131: { brandCode: 'BRIMWICK', brandName: 'Brimwick' },
};

function discovery(deviceSn: string) {
  const product = findProduct(deviceSn);
  if (!product) return [];
  const { type, brand, model, productId } = product;
  return [
    {
      deviceSn,
      deviceType: DEVICE_TYPES[type],
      childDeviceType: DEVICE_TYPES[type],
      brandId: brand,
      ...brands[brand],
      brandUrl: '',
      deviceCode: productId,
      model,
      goodsModel: model,
      modelUrl: '',
      productId,
      extend: { safeCheckImg: '', networkingImg2: '' },
    },
  ];
}

/** Loggers that can use mobile data, and those of battery units. */
const hasSimCard = (product?: Product) =>
  product?.model === 'GX-LINK' || product?.communicationMode?.includes('1');

const steps: Record<Language, string> = {
  en: 'Keep the phone within two metres of the device.',
  zh: '请将手机保持在距设备两米以内。',
};

function configuration(sn: string) {
  const product = findProduct(sn);
  if (!product) return {};
  const { type, brand, model, communicationMode } = product;
  return {
    deviceSn: sn,
    deviceType: DEVICE_TYPES[type],
    brand,
    model,
    communicationMode: communicationMode ?? (type === 'MICRO_STORAGE_IN_ONE' ? '2' : ''),
    ...networkingOf(product),
    hardwareVersion: 'V1.2',
    initFirmwareVersion: '2.11.4',
    instructions: Object.entries(steps).map(([language, content]) => ({ language, content })),
  };
}

export const deviceSetup = [
  route(
    'GET',
    '/maintain-s/operating/station/:houseId/device/gateway/:gatewaySn',
    {},
    ({ account, params }) => {
      const { existed, addedByOther } = findings(
        houseFor(account, params.houseId, 'addDevice'),
        params.gatewaySn,
      );
      return { existed, addedByOther };
    },
  ),
  route(
    'POST',
    '/maintain-s/operating/station/:houseId/device/gateway/post/:gatewaySn',
    { query: record({ verificationType: maybe(text) }), body: record(humanFields) },
    ({ account, params, body }) => {
      const house = houseFor(account, params.houseId, 'addDevice');
      const product = findProduct(params.gatewaySn);
      if (product?.objection === 'humanCheck' && !isHuman(body)) refuse(429, 'CAPTCHA_TOO_FREQUENTLY');
      return findings(house, params.gatewaySn);
    },
  ),
  route('GET', '/maintain-s/power/system/device/gateway/check/:gatewaySn', {}, ({ params }) =>
    isFree(params.gatewaySn),
  ),
  route(
    'POST',
    '/maintain-s/power/system/:houseId/gateway',
    { query: kind, body: list(registerItem) },
    ({ account, params, body }) =>
      register(houseFor(account, params.houseId, 'addDevice'), body[0] ?? refuse(400, 'PARAM_IS_NULL')),
  ),
  route(
    'POST',
    '/maintain-s/power/system/:houseId/v2/gateway',
    { query: kind, body: record({ registerItems: list(registerItem), secret: maybe(text) }) },
    ({ account, params, body }) => {
      const [item = refuse(400, 'PARAM_IS_NULL')] = body.registerItems;
      const password = findProduct(item.sn)?.password;
      if (password && password !== body.secret) refuse(412, 'SECRET_ERROR');
      return register(houseFor(account, params.houseId, 'addDevice'), item);
    },
  ),
  route(
    'POST',
    '/deviceConfig-s/mix/certification/verify',
    { body: record({ sn: filled, secret: text, productId: maybe(text) }) },
    ({ body }) => {
      const product = findProduct(body.sn);
      return !!product && (product.password ?? body.secret) === body.secret;
    },
  ),
  route(
    'POST',
    '/deviceConfig-s/mix/config/available-zone-check',
    { body: record({ latitude: number, longitude: number, sn: filled }) },
    ({ body }) => findProduct(body.sn)?.objection !== 'wrongRegion',
  ),
  route(
    'POST',
    '/deviceConfig-s/mix/config/check-device-static-info',
    { body: record({ deviceSn: filled, deviceType: maybe(id), brand: maybe(id), model: maybe(text) }) },
    ({ body }) => {
      const product = findProduct(body.deviceSn);
      if (!product) return false;
      const { deviceType = String(DEVICE_TYPES[product.type]), brand = String(product.brand) } = body;
      return (
        deviceType === String(DEVICE_TYPES[product.type]) &&
        brand === String(product.brand) &&
        (body.model ?? product.model) === product.model
      );
    },
  ),
  route(
    'POST',
    '/product-s/product/brand',
    { query: record({ lan: text }), body: record({ type: number, name: text }) },
    ({ body }) =>
      Object.entries(brands)
        .map(([brandId, brand]) => ({ id: Number(brandId), ...brand }))
        .filter(({ brandName }) => brandName.toLowerCase().includes(body.name.trim().toLowerCase())),
  ),
  route(
    'POST',
    '/deviceConfig-s/mix/config/hl/list',
    { body: record({ deviceSnList: list(text), language: text }) },
    ({ body }) => body.deviceSnList.flatMap(discovery),
  ),
  route(
    'GET',
    '/deviceConfig-s/mix/config/open/device/:gatewaySn',
    { query: record({ isGetSimple: oneOf('0', '1') }) },
    ({ params }) => configuration(params.gatewaySn),
  ),
  route(
    'POST',
    '/deviceConfig-s/mix/config/open/batch-device',
    { body: record({ simple: truth, bleMeshVersion: number, deviceSns: list(text) }) },
    // The list comes as text.
    ({ body }) =>
      JSON.stringify(
        body.deviceSns.flatMap((deviceSn) => {
          const product = findProduct(deviceSn);
          return product ? [{ deviceSn, model: product.model }] : [];
        }),
      ),
  ),
  route(
    'POST',
    '/finance-jj-s/api/deviceFlowLog/queryFlowConfBySn',
    { body: record({ sn: filled, deviceId: maybe(id), familyTimeZone: maybe(text) }) },
    ({ body }) => ({ residualFlow: hasSimCard(findProduct(body.sn)) ? 812 : null }),
  ),
];
