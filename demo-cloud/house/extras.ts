import { id, maybe, oneOf, record } from '../check';
import { route } from '../route';
import { houseFor } from '../world/access';
import type { Device } from '../world/devices';
import { DEVICE_TYPES } from '../world/deviceTypes';
import type { House } from '../world/houses';

/** Returns a device with all devices that it connects to the cloud. */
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
];
