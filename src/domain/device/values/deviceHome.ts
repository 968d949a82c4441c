import { toId, toList, toNumber, toRecord, toText } from '@/core/values/json';
import { type UnitLadder, UnitType, unitConvert, type ValueBean } from '@/core/values/units';
import { REAL_STATUS_PRODUCT } from '../model/brands';
import { DeviceType, parseDeviceType } from '../model/deviceTypes';
import { allFields, batteryStates, fieldsByCode } from '../model/fields';
import type {
  DeviceCommInfo,
  DeviceCommItem,
  DeviceDetailInfo,
  DeviceHomeInfo,
  DeviceQuickRefreshValues,
  ParamCategory,
} from '../model/records';
import { BatteryStatus } from '../model/statuses';
import { DeviceQRStorageNameType } from './quickRefresh';

type ValueName =
  | 'generationPower'
  | 'generation'
  | 'generationTotal'
  | 'chargeEnergy'
  | 'dischargeEnergy'
  | 'batteryVoltage'
  | 'batteryCurrent';
interface Source {
  sets: ValueName;
  unit: UnitLadder;
  /** Type of device that reports the code. Any type if missing. */
  of?: keyof typeof DeviceType;
  isRealStatusProduct?: true;
}

const { POWER, ENERGY, VOLTAGE, ELECTRIC_CURRENT } = UnitType;
/** Field codes of the values on the home screen. */
const sources = new Map<string, Source>([
  ['APo_t1', { sets: 'generationPower', unit: POWER }],
  ['DPi_t1', { sets: 'generationPower', unit: POWER }],
  ['Etdy_ge0', { sets: 'generation', unit: ENERGY, of: 'MICRO_INVERTER' }],
  ['Etdy_ge1', { sets: 'generation', unit: ENERGY, of: 'INVERTER' }],
  ['Et_ge0', { sets: 'generationTotal', unit: ENERGY }],
  ['PVDE', { sets: 'generation', unit: ENERGY, of: 'INVERTER', isRealStatusProduct: true }],
  ['E_PVt_ge1', { sets: 'generationTotal', unit: ENERGY, isRealStatusProduct: true }],
  ['Etdy_cg1', { sets: 'chargeEnergy', unit: ENERGY, of: 'BATTERY' }],
  ['Etdy_dcg1', { sets: 'dischargeEnergy', unit: ENERGY, of: 'BATTERY' }],
  ['BV', { sets: 'batteryVoltage', unit: VOLTAGE, of: 'BATTERY' }],
  ['BC', { sets: 'batteryCurrent', unit: ELECTRIC_CURRENT, of: 'BATTERY' }],
]);

function readValues(categories: ParamCategory[], type: string, isRealStatusProduct: boolean) {
  const values: Partial<Record<ValueName, ValueBean>> = {};
  for (const { storageName, orgValue } of allFields(categories)) {
    const source = sources.get(storageName);
    if (!source || (source.of ?? type) !== type || (source.isRealStatusProduct && !isRealStatusProduct))
      continue;
    // Two codes can contain the power. The first one with a value counts.
    if (source.sets === 'generationPower' && values.generationPower?.isValid) continue;
    values[source.sets] = unitConvert({ value: orgValue, type: source.unit });
  }
  return values;
}

function readBattery(categories: ParamCategory[]) {
  const fields = fieldsByCode(categories);
  const batteryStatus = batteryStates.get(fields.get('B_ST1')?.orgValue) ?? null;
  const charge = fields.get('BSC');
  const power = toNumber(fields.get('CP')?.orgValue);
  const shown = fields.has('CP')
    ? unitConvert({ value: power === null ? '' : Math.abs(power), type: POWER })
    : null;
  return {
    batteryStatus,
    batterySoc: charge
      ? { value: charge.orgValue, unit: charge.unit, isValid: Boolean(charge.orgValue) }
      : null,
    chargePower: batteryStatus === BatteryStatus.Charge ? shown : null,
    dischargePower: batteryStatus === BatteryStatus.Discharge ? shown : null,
  };
}
const noBattery = { batteryStatus: null, batterySoc: null, chargePower: null, dischargePower: null };

const noValues = {
  generationPower: null,
  generation: null,
  generationTotal: null,
  chargeEnergy: null,
  dischargeEnergy: null,
  batteryVoltage: null,
  batteryCurrent: null,
};

export function transformDeviceHomeInfo(
  { productId, type, name, realStatus, paramCategoryList, ...detail }: DeviceDetailInfo,
  serverTime: number | null = null,
  featureData: string | null = null,
): DeviceHomeInfo {
  const isRealStatusProduct = productId?.includes(REAL_STATUS_PRODUCT) ?? false;
  const realTime = realStatus?.collectionTime;
  const isReal =
    isRealStatusProduct && realTime && detail.collectionTime && detail.collectionTime <= realTime;
  const categories = (isReal ? realStatus.data : paramCategoryList) ?? [];
  const { key } = parseDeviceType(type);
  return {
    ...detail,
    serverTime,
    featureData,
    deviceName: name,
    deviceType: type,
    deviceStatus: detail.deviceState,
    realCollectionTime: isReal ? realTime : detail.collectionTime,
    paramCategoryList: categories,
    ...noValues,
    ...readValues(categories, key, isRealStatusProduct),
    ...(key === DeviceType.BATTERY.key ? readBattery(categories) : noBattery),
  };
}

/** Number of levels below the gateway that are listed. */
const COMM_DEPTH = 3;

/** Flattens the first tree of the answer: each device is followed by its children. */
export function transformDeviceCommInfo(answer: unknown): DeviceCommInfo {
  const [root] = toList(answer);
  if (!root) return {};
  const read = (value: unknown): DeviceCommItem => {
    const record = toRecord(value);
    return {
      ...record,
      deviceId: toId(record['deviceId']),
      sn: toText(record['sn']),
      deviceName: toText(record['deviceName']),
      deviceState: toId(record['deviceState']),
      productId: toText(record['productId']),
      childList: [],
    };
  };
  const below = (value: unknown, depth: number): DeviceCommItem[] =>
    depth === 0
      ? []
      : toList(toRecord(value)['childList']).flatMap((child) => [read(child), ...below(child, depth - 1)]);
  return { parentDevice: read(root), childDeviceList: below(root, COMM_DEPTH) };
}

/** Returns the values for the quick mode, or null if the device sent nothing. */
export function transformDeviceQuickRefreshValue(
  categories: ParamCategory[] | null | undefined,
): DeviceQuickRefreshValues | null {
  if (!categories?.length) return null;
  const fields = fieldsByCode(categories);
  const show = (name: keyof typeof DeviceQRStorageNameType) =>
    fields.get(DeviceQRStorageNameType[name])?.value ?? null;
  return {
    solarPower: show('SOLAR_POWER'),
    wirePower: show('WIRE_POWER'),
    consumptionPower: show('CONSUMPTION_POWER'),
    batteryPower: show('BATTERY_POWER'),
    solarValue: show('SOLAR_VALUE'),
    gridValue: show('GRID_VALUE'),
    importedValue: show('IMPORTED_VALUE'),
    consumptionValue: show('CONSUMPTION_VALUE'),
  };
}
