import { isSame } from '@/core/values/json';
import { checkDeviceIsAccessory } from './brands';
import { checkDeviceIsGateway, checkDeviceIsMicroStorage, checkDeviceIsVirtual } from './deviceTypes';
import type { DeviceId, DeviceListItem, DeviceTypeValue } from './records';
import { DeviceStatus, parseDeviceStatus } from './statuses';

/** Ways in which a gateway reaches the service. */
export const GatewayCommMode = {
  GPRS: { key: 1, title: 'GPRS' },
  WIFI: { key: 2, title: 'WiFi' },
  ETHERNET: { key: 3, title: 'Ethernet' },
  G_4: { key: 4, title: '4G' },
  CDMA: { key: 5, title: 'CDMA' },
  WCDMA: { key: 6, title: 'WCDMA' },
  NB_IOT: { key: 7, title: 'NB-IOT' },
} as const;

/** Modes of adding optimizers to the network. Only gateways in the mode `OPMESH` can do it on request. */
export const GatewayNetworkingMode = { AUTO: 1, MANUAL: 2, OPMESH: 3 } as const;

/** Ways to connect a gateway. `key` is the service's `networkingConfig`, `value` the name in the native set-up. */
export const DeviceConfigType = {
  AP: { key: 1, value: 'AP' },
  SMART_LINK: { key: 2, value: 'QMT' },
  GROWATT: { key: 3, value: 'Growatt' },
  BLE: { key: 4, value: 'smartblelink' },
  BLE_MESH_1: { key: 5, value: 'BleMesh1' },
} as const;

export type DeviceConfigRow = (typeof DeviceConfigType)[keyof typeof DeviceConfigType];

/** Gateways without this value are set up over their own Wi-Fi. */
export const parseDeviceConfigType = (networkingConfig: unknown): DeviceConfigRow =>
  Object.values(DeviceConfigType).find(({ key }) => isSame(key, networkingConfig)) ?? DeviceConfigType.AP;

const { AP, SMART_LINK, BLE, BLE_MESH_1 } = DeviceConfigType;
const isSetUpBy = (rows: readonly DeviceConfigRow[]) => (networkingConfig: unknown) =>
  rows.includes(parseDeviceConfigType(networkingConfig));
export const checkDeviceIsCanApConfig = isSetUpBy([AP, SMART_LINK]);
export const checkDeviceIsCanBleConfig = isSetUpBy([BLE, BLE_MESH_1]);

/** `wifiFrequency` of gateways that support 5 GHz as well. */
const WIFI_2_4_AND_5_GHZ = 2;
export const checkDeviceWifiIsSupport5G = (wifiFrequency: unknown): boolean =>
  isSame(wifiFrequency, WIFI_2_4_AND_5_GHZ);

/** Whether the app can connect the gateway to Wi-Fi. Its modes come as text, such as "1,2". */
export const checkGatewayIsCanConfig = (communicationMode: unknown): boolean =>
  typeof communicationMode === 'string' &&
  communicationMode.split(',').includes(String(GatewayCommMode.WIFI.key));

/**
 * Whether a device has never reported and only could over Wi-Fi. It then has no network, or its set-up has only seemed
 * to work.
 */
export const checkMayNeedSetUp = ({
  deviceStatus,
  communicationMode,
}: Partial<Pick<DeviceListItem, 'deviceStatus' | 'communicationMode'>>): boolean =>
  parseDeviceStatus(deviceStatus, false) === DeviceStatus.INACTIVATED &&
  isSame(communicationMode, GatewayCommMode.WIFI.key);

/** Mini loggers are only allowed in some areas. */
export const checkGatewayIsQMTMiniByModel = (model: string | null = ''): boolean =>
  Boolean(model?.startsWith('QMT-Mini'));

/** Whether the device has a password of its own. */
export const checkDeviceIsNeedCheckPassword = (extend1: unknown): boolean => isSame(extend1, 1);

/** Whether that password is checked over Bluetooth before the set-up. */
export const checkIsNeedCheckPasswordByDeviceConfig = checkDeviceIsCanBleConfig;

/** Reads a scanned code: a serial number, optionally followed by a comma and the device's password. */
export function parseGatewaySnAndPwdFromScanResult(text: string): { loggerSn: string; loggerPwd: string } {
  const [serial = '', loggerPwd = ''] = text.split(',');
  return { loggerSn: serial.replace(/[\u4e00-\u9fa5\s]/g, ''), loggerPwd };
}

export interface BehindGateway {
  deviceId?: DeviceId | null;
  deviceSn?: string | null;
  deviceType?: DeviceTypeValue | null;
  brand?: number | null;
  gatewayId?: DeviceId | null;
  gatewaySn?: string | null;
  parentId?: DeviceId | null;
  parentSn?: string | null;
}
/**
 * Returns the device whose network connection another one uses. The phone sets it up, and it passes orders on.
 * A device for which the service names none has its own connection.
 */
export function findGateway(device: BehindGateway) {
  const { deviceType, brand, parentId, parentSn } = device;
  const own = { gatewayId: device.deviceId ?? null, gatewaySn: device.deviceSn ?? null };
  if (checkDeviceIsGateway(deviceType))
    return {
      gatewayId: own.gatewayId || parentId || device.gatewayId || null,
      gatewaySn: own.gatewaySn || parentSn || device.gatewaySn || null,
    };
  // A linked meter or socket names its battery unit as parent, and the unit's gateway, but keeps its own Wi-Fi.
  const isAccessory = checkDeviceIsAccessory(deviceType, { type: brand });
  if (isAccessory && (parentId || parentSn)) return own;
  // The parent of a unit is its built-in gateway. That of a battery is an inverter.
  const isUnit = checkDeviceIsMicroStorage(device);
  const gatewayId = (isUnit && parentId) || device.gatewayId || parentId;
  const gatewaySn = (isUnit && parentSn) || device.gatewaySn || parentSn;
  return gatewayId || gatewaySn ? { gatewayId: gatewayId ?? null, gatewaySn: gatewaySn ?? null } : own;
}

/** A device with a built-in gateway can be set up under either serial number. */
export const getSetUpSerials = (device: BehindGateway): string[] =>
  [device.deviceSn, findGateway(device).gatewaySn].flatMap((deviceSn) => deviceSn ?? []);

/** Returns the gateway through which a device is set up. */
export function parseDeviceConfigInfo(device: Partial<DeviceListItem>) {
  const { gatewaySn, gatewayId } = findGateway(device);
  const { deviceSn, deviceType, deviceName } = device;
  return { deviceSn: gatewaySn, deviceId: gatewayId, deviceType, deviceName, childDeviceSn: deviceSn };
}

/** Returns the id to delete: the gateway's, if the device reports through one. */
export function parseDeleteDeviceRealId(device: Partial<DeviceListItem>): DeviceId | null | undefined {
  const { deviceId, deviceType, brand, parentId, gatewayId } = device;
  if (checkDeviceIsVirtual(device)) return gatewayId || parentId;
  if (checkDeviceIsAccessory(deviceType, { type: brand })) return parentId || deviceId;
  return checkDeviceIsGateway(deviceType) ? deviceId : gatewayId || deviceId;
}
