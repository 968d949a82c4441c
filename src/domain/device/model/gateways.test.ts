import { parseDeleteDeviceRealId, parseDeviceConfigInfo } from './gateways';

test.each([
  ['an inverter', { deviceType: 1, deviceId: 9, gatewayId: 5 }, 5],
  ['a logger', { deviceType: 18, deviceId: 9, gatewayId: 5 }, 9],
  ['a partner meter', { deviceType: 5, brand: 131, deviceId: 9, parentId: 7, gatewayId: 5 }, 7],
  ['a virtual device', { deviceType: 5, deviceId: null, parentId: 7 }, 7],
])('removes %s by the right id', (_, device, id) => expect(parseDeleteDeviceRealId(device)).toBe(id));

const own = { deviceId: 9, deviceSn: 'OWN' };
const logger = { gatewayId: 5, gatewaySn: 'LOGGER' };
const unit = { parentId: 7, parentSn: 'UNIT' };
test.each<[string, object, { deviceId: number; deviceSn: string }]>([
  ['a logger itself', { deviceType: 18, ...logger }, own],
  [
    'a logger that is known by its gateway only',
    { deviceType: 18, deviceId: null, deviceSn: null, ...logger },
    { deviceId: 5, deviceSn: 'LOGGER' },
  ],
  ['an inverter through its logger', { deviceType: 1, ...logger }, { deviceId: 5, deviceSn: 'LOGGER' }],
  [
    'a battery through the same logger',
    { deviceType: 3, ...logger, ...unit },
    { deviceId: 5, deviceSn: 'LOGGER' },
  ],
  ['a battery unit through its gateway', { deviceType: 48, ...unit }, { deviceId: 7, deviceSn: 'UNIT' }],
  ['a linked socket itself', { deviceType: 52, brand: 131, ...logger, ...unit }, own],
  ['a new socket without a gateway itself', { deviceType: 52, brand: 131 }, own],
  [
    'a meter through its logger',
    { deviceType: 5, brand: 131, ...logger },
    { deviceId: 5, deviceSn: 'LOGGER' },
  ],
])('sets up %s', (_, device, target) =>
  expect(parseDeviceConfigInfo({ ...own, ...device })).toMatchObject(target),
);
