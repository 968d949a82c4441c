export const PlantEnergyType = {
  ALL: { key: '', title: 'all' },
  PV: { key: 'PV', title: 'device_micro_storage_0' },
  WIND: { key: 'WIND', title: '' },
  WATER: { key: 'WATER', title: '' },
} as const;
export type PlantEnergyType = (typeof PlantEnergyType)[keyof typeof PlantEnergyType];

/** Kind of installation. */
export const PlantType = {
  ALL: { key: '', title: 'all' },
  HOUSE_ROOF: { key: 'HOUSE_ROOF', title: '' },
  COMMERCIAL_ROOF: { key: 'COMMERCIAL_ROOF', title: '' },
  INDUSTRIAL_ROOF: { key: 'INDUSTRIAL_ROOF', title: '' },
  GROUND: { key: 'GROUND', title: '' },
  WATER: { key: 'WATER', title: '' },
  MOUNTAIN: { key: 'MOUNTAIN', title: '' },
  FISHPOND: { key: 'FISHPOND', title: '' },
  FARMLAND: { key: 'FARMLAND', title: '' },
  CENTRALIZED: { key: 'CENTRALIZED', title: '' },
  DECENTRALIZED: { key: 'DECENTRALIZED', title: '' },
  CENTRALIZED_SEA: { key: 'CENTRALIZED_SEA', title: '' },
  POVERTY_ALLEVIATION: { key: 'POVERTY_ALLEVIATION', title: '' },
} as const;
export type PlantType = (typeof PlantType)[keyof typeof PlantType];

/** Ways to use and sell energy. The last two have the same key in the service. */
export const PlantOperationType = {
  ALL: { key: '', title: 'all' },
  FULLY: { key: 'FULLY', title: '' },
  EXCESS: { key: 'EXCESS', title: '' },
  BATTERY_BACKUP: { key: 'BATTERY_BACKUP', title: '' },
  OFF_BATTERY_BACKUP: { key: 'OFF_BATTERY_BACKUP', title: '' },
  FULLY_EXCESS: { key: 'FULLY_EXCESS', title: '' },
  WITH_SALE: { key: 'FULLY_EXCESS', title: '' },
} as const;
export type PlantOperationType = (typeof PlantOperationType)[keyof typeof PlantOperationType];

/** Communication state of a house. */
export const PlantCommStatusType = {
  ALL: { key: '', title: 'all', icon: '', iconColor: '' },
  NORMAL: {
    key: 'NORMAL',
    title: 'device_normal',
    icon: 'communicate-normal',
    iconColor: 'plantNormalColor',
  },
  NO_DEVICE: { key: 'NO_DEVICE', title: '', icon: 'communicate-access', iconColor: 'plantNoDeviceColor' },
  ALL_OFFLINE: {
    key: 'ALL_OFFLINE',
    title: 'device_offline',
    icon: 'equip-offline',
    iconColor: 'plantAllOfflineColor',
  },
  PARTIAL_OFFLINE: {
    key: 'PARTIAL_OFFLINE',
    title: '',
    icon: 'communicate-part-offline',
    iconColor: 'plantPartialOfflineColor',
  },
} as const;
export type PlantCommStatusType = (typeof PlantCommStatusType)[keyof typeof PlantCommStatusType];

export const PlantGridStatusType = {
  ALL: { key: '', title: 'all' },
  STATIC: { key: 'STATIC', title: 'battery_status_static' },
  GRID_CONNECTED: { key: 'GRID_CONNECTED', title: '' },
  PURCHASE: { key: 'PURCHASE', title: '' },
  UNKNOWN: { key: 'UNKNOWN', title: 'battery_status_unknown' },
} as const;
export type PlantGridStatusType = (typeof PlantGridStatusType)[keyof typeof PlantGridStatusType];

export const PlantBatteryStatusType = {
  ALL: { key: '', title: 'battery_status_all' },
  STATIC: { key: 'STATIC', title: 'battery_status_static' },
  CHARGE: { key: 'CHARGE', title: 'battery_status_charging' },
  DISCHARGE: { key: 'DISCHARGE', title: 'battery_status_discharging' },
  UNKNOWN: { key: 'UNKNOWN', title: 'battery_status_unknown' },
  EMPTY: { key: 'EMPTY', title: 'battery_status_empty' },
} as const;
export type PlantBatteryStatusType = (typeof PlantBatteryStatusType)[keyof typeof PlantBatteryStatusType];
