import { anything, id, list, maybe, oneOf, record, text } from '../check';
import { type Language, refuse, route } from '../route';
import { state } from '../state';
import { deviceFor, houseFor } from '../world/access';
import { reporterOf } from '../world/catalogue';
import type { Device } from '../world/devices';
import { isAtGrid, isOnePhase } from '../world/readings';

const clamp = maybe(
  record({
    direction: maybe(oneOf('FORWARD', 'BACKWARD')),
    purpose: maybe(oneOf('GENERATION', 'CONSUMPTION', 'UTILITY', 'BATTERY')),
  }),
);
const ratio = maybe(text);

const meterConfig = record({
  type: oneOf('SINGLE_PHASE', 'THREE_PHASE'),
  ct1: clamp,
  ct2: clamp,
  ct3: clamp,
  ct4: clamp,
  ct5: clamp,
  ct6: clamp,
  currentRatioIn: ratio,
  currentRatioOut: ratio,
  currentRatioIn2: ratio,
  currentRatioOut2: ratio,
});

type MeterConfig = Partial<ReturnType<typeof meterConfig>>;

/** Positions of the clamps by meter. The winery's meter has never been configured. */
const meterConfigs = state(
  () =>
    new Map<number, MeterConfig>([
      [
        100104,
        {
          type: 'THREE_PHASE',
          ct1: { direction: 'BACKWARD', purpose: 'UTILITY' },
          currentRatioIn: '100',
          currentRatioOut: '5',
        },
      ],
      [
        100111,
        {
          type: 'THREE_PHASE',
          ct1: { direction: 'BACKWARD', purpose: 'UTILITY' },
          currentRatioIn: '100',
          currentRatioOut: '5',
        },
      ],
      [300104, { type: 'SINGLE_PHASE', ct1: { direction: 'FORWARD', purpose: 'UTILITY' } }],
    ]),
);

export const configOf = ({ id: deviceId }: Device) => meterConfigs.current.get(deviceId) ?? {};

function specification(device: Device) {
  if (isOnePhase(device)) return { ctSpec: 'CT1', meterType: ['SINGLE_PHASE'], defaultType: 'SINGLE_PHASE' };
  return {
    ctSpec: isAtGrid(device) && !device.model ? 'CT6' : 'CT3',
    meterType: ['SINGLE_PHASE', 'THREE_PHASE'],
    defaultType: 'THREE_PHASE',
  };
}

/** A consent belongs to a device, or to a person who lets the service control the house. */
const subject = {
  objectType: maybe(text),
  objectKey: maybe(id),
  objectBrand: maybe(anything),
  objectModel: maybe(text),
  sceneCode: oneOf('DEVICE_AUTH', 'PERSON_AUTH'),
  platformCode: oneOf('QUORVEL_INTELLGENT'),
  familyId: maybe(id),
};
const consent = record({ ...subject, agreementIds: list(id) });

/**
 * Accounts that have given a consent, by scene and key. The cabin's unit has been in use for long, so its
 * consents exist.
 */
const consents = state(() => new Map([['DEVICE_AUTH 2801904417', '20001']]));
const keyOf = ({ sceneCode, objectKey = '' }: { sceneCode: string; objectKey?: string }) =>
  `${sceneCode} ${reporterOf(objectKey)}`;

const agreements: Record<'DEVICE_AUTH' | 'PERSON_AUTH', Record<Language, [string, string]>> = {
  DEVICE_AUTH: {
    en: [
      'Device Data Agreement',
      '<p>The unit sends its measured values to the cloud and takes settings from it.</p>',
    ],
    zh: ['设备数据协议', '<p>设备将测量数据上传至云端，并接收云端下发的设置。</p>'],
  },
  PERSON_AUTH: {
    en: [
      'Smart Mode Agreement',
      '<p>The cloud plans charging and discharging from your prices, the weather and your habits.</p>',
    ],
    zh: ['智能模式协议', '<p>云端将根据电价、天气与用电习惯规划充放电。</p>'],
  },
};

function agreementOf(sceneCode: keyof typeof agreements, language: Language) {
  const [title, content] = agreements[sceneCode][language];
  return { id: sceneCode === 'DEVICE_AUTH' ? 601 : 602, title, link: '', content };
}

export const deviceUpkeep = [
  route('GET', '/maintain-s/power/system/:houseId/meter/:deviceId/config', {}, ({ account, params }) =>
    configOf(deviceFor(account, params.deviceId).device),
  ),
  route(
    'POST',
    '/maintain-s/power/system/:houseId/meter/:deviceId/config',
    { body: meterConfig },
    ({ account, params, body }) => {
      const { device } = deviceFor(account, params.deviceId, 'editDevice');
      meterConfigs.current.set(device.id, body);
      return {};
    },
  ),
  route('GET', '/maintain-s/power/system/:houseId/meter/:deviceId/spec', {}, ({ account, params }) =>
    specification(deviceFor(account, params.deviceId).device),
  ),
  route('GET', '/maintain-s/power/system/:houseId/meter/unconfigured', {}, ({ account, params }) =>
    houseFor(account, params.houseId, 'seeDevices').devices.some(
      (device) => device.type === 'METER' && !configOf(device).type,
    ),
  ),
  route(
    'POST',
    '/maintain-s/power/system/:houseId/meter/config-list',
    { body: list(id) },
    ({ account, params, body }) =>
      houseFor(account, params.houseId, 'seeDevices')
        .devices.filter((device) => body.includes(String(device.id)))
        .map((device) => ({ deviceId: device.id, ...configOf(device) })),
  ),
  route(
    'POST',
    '/maintain-s/operating/station/:houseId/device-config',
    { body: record({ deviceId: id, productId: maybe(text) }) },
    ({ account, body }) => ({
      accessoryStatus: deviceFor(account, body.deviceId).device.type === 'MICRO_STORAGE_IN_ONE' ? 1 : 0,
    }),
  ),
  route('POST', '/maintain-s/agreement/auth-agreement', { body: record(subject) }, ({ body }) => ({
    result: consents.current.has(keyOf(body)),
  })),
  route(
    'POST',
    '/maintain-s/agreement/list',
    {
      body: record({
        lan: text,
        objectType: maybe(text),
        objectBrand: maybe(anything),
        objectModel: maybe(text),
        mode: maybe(oneOf('1', '2')),
        sceneCode: subject.sceneCode,
        platformCode: subject.platformCode,
        familyId: maybe(id),
      }),
    },
    ({ body, language }) => [agreementOf(body.sceneCode, language)],
  ),
  route(
    'POST',
    '/maintain-s/agreement/detail',
    {
      body: record({
        lan: text,
        agreementId: id,
        sceneCode: subject.sceneCode,
        platformCode: subject.platformCode,
      }),
    },
    ({ body, language }) => {
      const agreement = agreementOf(body.sceneCode, language);
      return String(agreement.id) === body.agreementId ? agreement : refuse(412, 'NOT_EXIST');
    },
  ),
  route('POST', '/maintain-s/agreement/add-auth', { body: consent }, ({ account, body }) => {
    consents.current.set(keyOf(body), account.id);
    return {};
  }),
  route('POST', '/maintain-s/agreement/revoke-auth', { body: consent }, ({ account, body }) => {
    const by = consents.current.get(keyOf(body));
    if (by && by !== account.id) refuse(412, 'NOT_CURRENT_USER');
    consents.current.delete(keyOf(body));
    return {};
  }),
];
