import { isSame } from '@/core/values/json';
import { DeviceType, type DeviceTypeRow, parseDeviceType } from './deviceTypes';

/** Own brand and partner brand. `type` is the service's number. */
export const DeviceBrandType = {
  ALL: { type: -1, key: '', title: 'device_brand_type_0', icon: '' },
  QUORVEL: { type: 1, key: 'QUORVEL', title: 'device_brand_type_1', icon: '' },
  BRIMWICK: { type: 131, key: 'BRIMWICK', title: 'device_brand_type_2', icon: '' },
} as const;
type BrandRow = (typeof DeviceBrandType)[keyof typeof DeviceBrandType];

/** Brand of one device. The service's number is in `id`, in `type` or in both. */
export interface DeviceBrand {
  id?: string | number | null;
  type?: string | number | null;
  key?: string | null;
  code?: string | null;
  name?: string | null;
  url?: string | null;
}
type MaybeBrand = DeviceBrand | null | undefined;

/** Products with this code in their id have their newest data in `realStatus`. */
export const REAL_STATUS_PRODUCT = '01C0';

/** Model codes of the own brand. */
export const ProductModel = {
  QUORVEL_SMART_SOCKET: 'KT-5R-ZA',
  QUORVEL_SMART_METER_1_PHASE: 'VL1-H7-Q',
  QUORVEL_SMART_METER_3_PHASE: 'VL3-H7-Q',
  QUOMVEL_SMART_METER_READER: 'J4-8N',
} as const;

const PartnerModel = {
  METER_1_PHASE: 'TRQ1',
  METER_3_PHASE: 'TRQ3',
  SOCKET: 'ZN42',
  MICRO_STORAGE: 'GX-4T-ZA-2800',
} as const;

export const MICRO_STORAGE_PRODUCT = '28_4848_48';
const productIds: Record<string, string> = {
  [PartnerModel.METER_1_PHASE]: '28_A0502_5',
  [PartnerModel.METER_3_PHASE]: '28_A0503_5',
  [PartnerModel.SOCKET]: '28_F00C4_52',
  [PartnerModel.MICRO_STORAGE]: MICRO_STORAGE_PRODUCT,
  [ProductModel.QUORVEL_SMART_SOCKET]: '28_F00C4_52',
  [ProductModel.QUOMVEL_SMART_METER_READER]: '28_A5601_56',
};

/** Finds the product id if the service does not send it. A known model takes precedence over the type. */
export function parseProductIdByModelAndType(deviceType: unknown, model?: string | null): string {
  const byModel = model && Object.hasOwn(productIds, model) ? productIds[model] : undefined;
  return byModel ?? (isType(deviceType, DeviceType.MICRO_STORAGE_IN_ONE) ? MICRO_STORAGE_PRODUCT : '');
}

export const checkDeviceBrandIsMatch = (brand: MaybeBrand, row?: BrandRow | null): boolean =>
  Boolean(row) && (isSame(brand?.type, row?.type) || isSame(brand?.id, row?.type));

export const checkDeviceBrandIsBrimwick = (brand: MaybeBrand): boolean =>
  checkDeviceBrandIsMatch(brand, DeviceBrandType.BRIMWICK);
export const checkDeviceBrandIsQuorvel = (brand: MaybeBrand): boolean =>
  checkDeviceBrandIsMatch(brand, DeviceBrandType.QUORVEL);

const isType = (type: unknown, row: DeviceTypeRow) => parseDeviceType(type).key === row.key;
const isDeviceOf = (row: DeviceTypeRow, checkBrand: (brand: MaybeBrand) => boolean) => {
  return (type: unknown, brand: MaybeBrand): boolean => isType(type, row) && checkBrand(brand);
};

const { MICRO_STORAGE_IN_ONE, SOCKET, METER, METER_READER } = DeviceType;
export const checkDeviceIsBrimwickMicroStorage = isDeviceOf(MICRO_STORAGE_IN_ONE, checkDeviceBrandIsBrimwick);
export const checkDeviceIsBrimwickSocket = isDeviceOf(SOCKET, checkDeviceBrandIsBrimwick);
export const checkDeviceIsBrimwickMeter = isDeviceOf(METER, checkDeviceBrandIsBrimwick);
/** Meters and sockets of the partner brand can be linked to a battery unit. */
export const checkDeviceIsAccessory = (type: unknown, brand: MaybeBrand): boolean =>
  checkDeviceIsBrimwickMeter(type, brand) || checkDeviceIsBrimwickSocket(type, brand);
export const checkDeviceIsQuorvelMeter = isDeviceOf(METER, checkDeviceBrandIsQuorvel);
export const checkDeviceIsQuorvelMeterReader = isDeviceOf(METER_READER, checkDeviceBrandIsQuorvel);
export const checkDeviceIsQuorvelSocket = isDeviceOf(SOCKET, checkDeviceBrandIsQuorvel);

type WithModel = { model?: string | null } | null | undefined;
export const checkDeviceIsQuorvelMeterSingle = (device: WithModel): boolean =>
  device?.model === ProductModel.QUORVEL_SMART_METER_1_PHASE;
export const checkDeviceIsQuorvelSmartSocket = (device: WithModel): boolean =>
  device?.model === ProductModel.QUORVEL_SMART_SOCKET;

/** Only one meter of the partner brand measures three phases. */
export const checkDeviceIsThreePhaseMeter = (brandType: unknown, model: unknown): boolean =>
  brandType === DeviceBrandType.BRIMWICK.type && model === PartnerModel.METER_3_PHASE;
