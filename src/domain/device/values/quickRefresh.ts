import { UnitType } from '@/core/values/units';

/** Values shown in the quick mode of a device: four powers, then four energies of the day. */
export const DeviceQRParameterType = {
  SOLAR_POWER: {
    key: 'SOLAR_POWER',
    title: 'param_generation_power',
    icon: 'rifadianliang',
    unit: UnitType.POWER,
  },
  WIRE_POWER: {
    key: 'WIRE_POWER',
    title: 'param_wire_power',
    icon: 'ribingwangliang',
    unit: UnitType.POWER,
  },
  CONSUMPTION_POWER: {
    key: 'CONSUMPTION_POWER',
    title: 'param_consumption_power',
    icon: 'riyongdianliang1',
    unit: UnitType.POWER,
  },
  BATTERY_POWER: {
    key: 'BATTERY_POWER',
    title: 'param_battery_power',
    icon: 'rifangdianliang',
    unit: UnitType.POWER,
  },
  SOLAR_VALUE: {
    key: 'SOLAR_VALUE',
    title: 'param_day_geneartion_value',
    icon: 'rifadianliang',
    unit: UnitType.ENERGY,
  },
  GRID_VALUE: {
    key: 'GRID_VALUE',
    title: 'param_day_grid_value',
    icon: 'ribingwangliang',
    unit: UnitType.ENERGY,
  },
  IMPORTED_VALUE: {
    key: 'IMPORTED_VALUE',
    title: 'param_day_imported_value',
    icon: 'rigoudianliang',
    unit: UnitType.ENERGY,
  },
  CONSUMPTION_VALUE: {
    key: 'CONSUMPTION_VALUE',
    title: 'param_day_consumption_value',
    icon: 'riyongdianliang1',
    unit: UnitType.ENERGY,
  },
} as const;

/** Field code of each value. */
export const DeviceQRStorageNameType = {
  SOLAR_POWER: 'PVTP',
  WIRE_POWER: 'F_POWER',
  CONSUMPTION_POWER: 'E_Puse_t1',
  BATTERY_POWER: 'B_P1',
  SOLAR_VALUE: 'PVDE',
  GRID_VALUE: 't_gc_tdy1',
  IMPORTED_VALUE: 'Etdy_pu1',
  CONSUMPTION_VALUE: 'Etdy_use1',
} as const satisfies Record<keyof typeof DeviceQRParameterType, string>;
