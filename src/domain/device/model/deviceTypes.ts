import { AppConfig } from '@/config/AppConfig';
import { i18nt, type TextKey } from '@/core/i18n';
import { isNumeric, toRecord } from '@/core/values/json';
import type { AssetKey } from '@/ui/pictures/assets';

export interface DeviceTypeRow {
  /** Number used by the service. */
  type: number;
  /** Text key used by the service. */
  key: string;
  title: TextKey;
  icon: AssetKey;
  grayIcon: string;
  homeIcon: string;
}

const row = (
  type: number,
  key: string,
  title: TextKey,
  icon: AssetKey = 'device_other',
  grayIcon = '',
): DeviceTypeRow => ({ type, key, title, icon, grayIcon, homeIcon: '' });

/**
 * A new kind of device begins here, in `recognised` and in the groups below it. `HOMES` in `../home/routing.ts`
 * decides which screen opens, for the partner brand `PARTNER_HOMES`. Small examples are
 * `features/devices/home/plainHomes.tsx` for devices that only report, and `features/smart-devices/socket` for those
 * that take orders. The demo cloud has the number in `world/deviceTypes.ts`, and the values in `world/readings.ts`.
 */
export const DeviceType = {
  ALL: row(-1, '', 'device_type_0'),
  NONE: row(-2, '', 'device_type_00'),
  /** Group for all devices that have no group of their own in the device list. */
  OTHER: row(-3, 'OTHER', 'device_type_1'),
  INVERTER: row(1, 'INVERTER', 'device_type_2', 'device_inverter', 'Inverter-gray'),
  MICRO_INVERTER: row(15, 'MICRO_INVERTER', 'device_type_15', 'device_mirco_inverter', 'MicroMete-gray'),
  BATTERY: row(3, 'BATTERY', 'device_type_4', 'device_battery', 'battery-gray'),
  METER: row(5, 'METER', 'device_type_6', 'device_meter', 'MicroMete-gray'),
  COLLECTOR: row(18, 'COLLECTOR', 'device_type_18', 'device_logger', 'Logger-gray'),
  COMBINER_BOX: row(2, 'COMBINER_BOX', 'device_type_3'),
  WEATHER_STATION: row(4, 'WEATHER_STATION', 'device_type_5'),
  AIR_CONDITIONING: row(6, 'AIR_CONDITIONING', 'device_type_7'),
  HARMONIC_METER: row(8, 'HARMONIC_METER', 'device_type_8'),
  QUALITY_MONITOR: row(9, 'QUALITY_MONITOR', 'device_type_9'),
  SMART_HOME: row(10, 'SMART_HOME', 'device_type_10'),
  SOLAR_TRACKING_CONTROLLER: row(11, 'SOLAR_TRACKING_CONTROLLER', 'device_type_11'),
  SOLAR_RADIATION_SPECTROMETER: row(12, 'SOLAR_RADIATION_SPECTROMETER', 'device_type_12'),
  DTU: row(13, 'DTU', 'device_type_13'),
  REPEATER: row(14, 'REPEATER', 'device_type_14'),
  PV_MODULE: row(16, 'PV_MODULE', 'device_type_16', 'device_pv_module'),
  ELECTRIC_SOURCE: row(17, 'ELECTRIC_SOURCE', 'device_type_17'),
  FAN: row(19, 'FAN', 'device_type_19'),
  WATER_PUMP: row(20, 'WATER_PUMP', 'device_type_20'),
  HYBRID_POWER_SYSTEM_CABINET: row(21, 'HYBRID_POWER_SYSTEM_CABINET', 'device_type_21'),
  // The title is a name, the same in every language.
  API: row(-2, 'API', 'API' as TextKey),
  EPM: row(23, 'EPM', 'device_type_23'),
  SMART_METER: row(26, 'SMART_METER', 'device_type_24'),
  TYPE_RF_SUB_DEVICE: row(27, 'TYPE_RF_SUB_DEVICE', 'device_type_29'),
  TYPE_OFF_GRID_INVERTER: row(28, 'TYPE_OFF_GRID_INVERTER', 'device_type_25'),
  BOX_TRANSFORMER: row(31, 'BOX_TRANSFORMER', 'device_type_26'),
  SWITCHGEAR: row(32, 'SWITCHGEAR', 'device_type_27'),
  OPTIMIZER: row(34, 'OPTIMIZER', 'device_type_28', 'device_optimizer'),
  GAS_METER: row(24, 'GAS_METER', 'device_type_30'),
  DC_CONVERTER: row(37, 'DC_CONVERTER', 'device_type_31'),
  SURGE_PROTECTION: row(38, 'SURGE_PROTECTION', 'device_type_32'),
  MECD: row(30, 'MECD', 'device_type_33'),
  FLOW_METER_THERMOMETER: row(29, 'FLOW_METER_THERMOMETER', 'device_type_35'),
  CHARGING_STATION: row(35, 'CHARGING_STATION', 'device_type_34', 'device_charging_station'),
  RELAY_BOX: row(36, 'RELAY_BOX', 'device_type_36'),
  PCS: row(46, 'PCS', 'device_type_41', 'device_pcs'),
  FEED_IN_LIMIT: row(47, 'FEED_IN_LIMIT', 'device_type_37'),
  MICRO_STORAGE_IN_ONE: row(48, 'MICRO_STORAGE_IN_ONE', 'device_type_38', 'device_micro_storage'),
  OPTIMIZER_CONCENTRATOR: row(
    49,
    'OPTIMIZER_CONCENTRATOR',
    'device_type_39',
    'device_optimizer_concentrator',
  ),
  SOCKET: row(52, 'SOCKET', 'device_type_40', 'device_socket'),
  SMART_TX: row(55, 'SMART_TX', 'device_type_43'),
  METER_READER: row(56, 'METER_READER', 'device_type_42', 'device_meter_reader'),
  CHARGE_PORT: row(57, 'CHARGE_PORT', 'device_type_44'),
  WIRELESS_CT: row(58, 'WIRELESS_CT', 'device_type_45'),
  SMART_SWITCH: row(59, 'SMART_SWITCH', 'device_type_46'),
  /** The service's own type "other". */
  OTHER_TYPE: row(7, 'OTHER_TYPE', 'device_type_1'),
};

// ---- Ordered lists. Each call returns a new one ----

export const T = DeviceType;

// biome-ignore format: a table is read by its rows
export const recognised = [
  T.INVERTER, T.MICRO_INVERTER, T.BATTERY, T.METER, T.COLLECTOR, T.PV_MODULE, T.COMBINER_BOX,
  T.WEATHER_STATION, T.SMART_METER, T.SOLAR_TRACKING_CONTROLLER, T.TYPE_RF_SUB_DEVICE,
  T.TYPE_OFF_GRID_INVERTER, T.EPM, T.DTU, T.REPEATER, T.ELECTRIC_SOURCE, T.QUALITY_MONITOR,
  T.HARMONIC_METER, T.SMART_HOME, T.AIR_CONDITIONING, T.FAN, T.WATER_PUMP,
  T.HYBRID_POWER_SYSTEM_CABINET, T.GAS_METER, T.BOX_TRANSFORMER, T.SWITCHGEAR, T.OTHER_TYPE,
  T.OPTIMIZER, T.DC_CONVERTER, T.SURGE_PROTECTION, T.MECD, T.FLOW_METER_THERMOMETER, T.RELAY_BOX,
  T.PCS, T.FEED_IN_LIMIT, T.MICRO_STORAGE_IN_ONE, T.OPTIMIZER_CONCENTRATOR, T.SOCKET,
  T.CHARGING_STATION, T.METER_READER, T.SMART_TX, T.CHARGE_PORT, T.WIRELESS_CT, T.SMART_SWITCH,
];

/** Groups of a house's device list, in display order. */
// biome-ignore format: a table is read by its rows
export const getPlantAllSupportedDeviceTypeList = (withOther = false): DeviceTypeRow[] => [
  T.INVERTER, T.PCS, T.MICRO_STORAGE_IN_ONE, T.MICRO_INVERTER, T.CHARGING_STATION, T.METER, T.BATTERY,
  T.OPTIMIZER_CONCENTRATOR, T.OPTIMIZER, T.SOCKET, T.METER_READER, T.CHARGE_PORT, T.WIRELESS_CT,
  T.SMART_SWITCH, T.COLLECTOR,
  ...(withOther ? [T.OTHER] : []),
];

/** Types whose alarms can be filtered by device. */
export const getPlantAlarmSupportedDeviceTypeList = (): DeviceTypeRow[] => [
  T.INVERTER,
  T.PCS,
  T.MICRO_STORAGE_IN_ONE,
  T.MICRO_INVERTER,
  T.BATTERY,
  T.OPTIMIZER,
  T.COLLECTOR,
];

/** Types that the device list of a house leaves out. */
export const getNeedRemoveDeviceTypeList = (): DeviceTypeRow[] => [T.PV_MODULE];

// ---- Parsers. Unknown types become `NONE` ----

const searched = (rows: DeviceTypeRow[]) => (rows.length ? rows : recognised);

/** Finds a type by its number, also as text: "5" and "05" are 5, "5a" is unknown. */
export function parseDeviceTypeByType(type: unknown, rows: DeviceTypeRow[] = []): DeviceTypeRow {
  const number = isNumeric(type) ? Number(type) : Number.NaN;
  return searched(rows).find((each) => each.type === number) ?? DeviceType.NONE;
}

export const parseDeviceTypeByKey = (key: unknown, rows: DeviceTypeRow[] = []): DeviceTypeRow =>
  searched(rows).find((each) => each.key && each.key === key) ?? DeviceType.NONE;

export const parseDeviceType = (type: unknown, rows: DeviceTypeRow[] = []): DeviceTypeRow =>
  isNumeric(type) ? parseDeviceTypeByType(type, rows) : parseDeviceTypeByKey(type, rows);

/** For the native set-up, which only knows the recognised types. */
export const parseDeviceTypeByType4Config = (type: unknown): DeviceTypeRow => parseDeviceType(type);

export const getDeviceTypeDesc = (type: DeviceTypeRow | null = DeviceType.OTHER_TYPE): string =>
  type ? i18nt(type.title) : AppConfig.NO_DATA_SHOW;

export const parseDeviceTypeDesc = (type: unknown): string => getDeviceTypeDesc(parseDeviceType(type));

/** Returns the name that the user gave, or the name of the type. */
export function parseDeviceShownName(
  device?: { deviceName?: string | null; deviceType?: unknown } | null,
  preferName = true,
): string {
  return (preferName && device?.deviceName) || parseDeviceTypeDesc(device?.deviceType);
}

// ---- Abilities of a type, given in any form that `parseDeviceType` accepts ----

export function isOneOf(...rows: DeviceTypeRow[]) {
  const keys = new Set(rows.map(({ key }) => key));
  return (type: unknown): boolean => keys.has(parseDeviceType(type).key);
}

export const checkDeviceIsGateway = isOneOf(T.COLLECTOR, T.DTU);
export const checkDeviceIsLogger = isOneOf(T.COLLECTOR);
/** Whether the device has current transformers to configure. */
export const checkDeviceIsCanMeterConfig = isOneOf(T.METER);
export const checkIsNeedRemoveDeviceByType = isOneOf(...getNeedRemoveDeviceTypeList());
/** Whether the type has its own group in the device list. */
export const checkIsPlantSupportedDeviceType = isOneOf(...getPlantAllSupportedDeviceTypeList());

export const checkDeviceIsMicroStorage = (device: unknown): boolean =>
  parseDeviceType(toRecord(device)['deviceType']).key === T.MICRO_STORAGE_IN_ONE.key;

/** True for devices that the service knows only through their gateway. */
export const checkDeviceIsVirtual = (device?: { deviceId?: unknown } | null): boolean => !device?.deviceId;
