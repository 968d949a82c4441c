import { isSame } from '../../../core/values/json';
import { checkDeviceIsMicroStorage } from './deviceTypes';
import type { DeviceId, DeviceTypeValue } from './records';

/** How a gateway reaches the service. */
export const GatewayCommMode = {
  GPRS: { key: 1, title: 'GPRS' },
  WIFI: { key: 2, title: 'WiFi' },
  ETHERNET: { key: 3, title: 'Ethernet' },
  G_4: { key: 4, title: '4G' },
  CDMA: { key: 5, title: 'CDMA' },
  WCDMA: { key: 6, title: 'WCDMA' },
  NB_IOT: { key: 7, title: 'NB-IOT' },
} as const;

/** A gateway in the mode `OPMESH` can bring optimizers onto its network. */
export const GatewayNetworkingMode = { AUTO: 1, MANUAL: 2, OPMESH: 3 } as const;

/** How a gateway is brought onto the network: the service's `networkingConfig`, the native set-up's name. */
export const DeviceConfigType = {
  AP: { key: 1, value: 'AP' },
  SMART_LINK: { key: 2, value: 'QMT' },
  GROWATT: { key: 3, value: 'Growatt' },
  BLE: { key: 4, value: 'smartblelink' },
  BLE_MESH_1: { key: 5, value: 'BleMesh1' },
} as const;

export type DeviceConfigRow = (typeof DeviceConfigType)[keyof typeof DeviceConfigType];

/** Gateways that do not say how are set up over their own Wi-Fi. */
export const parseDeviceConfigType = (networkingConfig: unknown): DeviceConfigRow =>
  Object.values(DeviceConfigType).find(({ key }) => isSame(key, networkingConfig)) ?? DeviceConfigType.AP;

const { AP, SMART_LINK, BLE, BLE_MESH_1 } = DeviceConfigType;
const isSetUpBy = (rows: readonly DeviceConfigRow[]) => (networkingConfig: unknown) =>
  rows.includes(parseDeviceConfigType(networkingConfig));
export const checkDeviceIsCanApConfig = isSetUpBy([AP, SMART_LINK]);
export const checkDeviceIsCanBleConfig = isSetUpBy([BLE, BLE_MESH_1]);

/** The service's `wifiFrequency` for gateways that join 5 GHz networks as well. */
const WIFI_2_4_AND_5_GHZ = 2;
export const checkDeviceWifiIsSupport5G = (wifiFrequency: unknown): boolean =>
  isSame(wifiFrequency, WIFI_2_4_AND_5_GHZ);

/** Whether the app can bring the gateway onto Wi-Fi; its modes come as a text such as "1,2". */
export const checkGatewayIsCanConfig = (communicationMode: unknown): boolean =>
  typeof communicationMode === 'string' &&
  communicationMode.split(',').includes(String(GatewayCommMode.WIFI.key));

export const checkGatewayIsWifiOnly = (communicationMode: unknown): boolean =>
  isSame(communicationMode, GatewayCommMode.WIFI.key);

/** Mini loggers may be used in some areas only. */
export const checkGatewayIsQMTMiniByModel = (model: string | null = ''): boolean =>
  Boolean(model?.startsWith('QMT-Mini'));

/** Whether the device has a password of its own. */
export const checkDeviceIsNeedCheckPassword = (extend1: unknown): boolean => isSame(extend1, 1);

/** Whether that password is checked over Bluetooth before the set-up. */
export const checkIsNeedCheckPasswordByDeviceConfig = checkDeviceIsCanBleConfig;

/** A scanned code holds a serial number, or one and the device's password behind a comma. */
export function parseGatewaySnAndPwdFromScanResult(text: string): { loggerSn: string; loggerPwd: string } {
  const [serial = '', loggerPwd = ''] = text.split(',');
  return { loggerSn: serial.replace(/[\u4e00-\u9fa5\s]/g, ''), loggerPwd };
}

export interface BehindGateway {
  deviceType?: DeviceTypeValue | null;
  gatewayId?: DeviceId | null;
  gatewaySn?: string | null;
  parentId?: DeviceId | null;
  parentSn?: string | null;
}
/** The gateway through which a device gets its orders. The parent of a meter or socket is its battery unit. */
export function findGateway(device: BehindGateway) {
  const parent = checkDeviceIsMicroStorage(device) ? device : null;
  return {
    gatewayId: (parent?.parentId || device.gatewayId) ?? null,
    gatewaySn: (parent?.parentSn || device.gatewaySn) ?? null,
  };
}

// ---- Called by nothing yet ----

export const GatewayCommModeType = { WIFI: 1, CELLULAR: 2, OTHER: 3 } as const;

export const SimCardStatus = {
  NOT_ACTIVE: { key: 1, title: 'plant179' },
  NORMAL: { key: 2, title: 'plant14' },
  OVERDUE: { key: 3, title: 'com_check38' },
  AFTER_CHARGE: { key: 4, title: 'com_check40' },
  WRITE_OFF: { key: 5, title: 'com_check41' },
  ABOUT_TO_EXPIRE: { key: 6, title: 'com_check39' },
} as const;

export const DeviceAssociationStatus = {
  ALL: { key: 0, title: 'all8' },
  LINKED: { key: 2, title: 'device21' },
  NONE: { key: 3, title: 'device22' },
} as const;
