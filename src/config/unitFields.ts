/** Field codes of a battery unit. Energies are those of the day. */
export const UnitField = {
  NETWORK: '619',
  IP_ADDRESS: '1131',
  WIFI: '1133',
  /** Measured behind the inverter. Units without one report `PANEL_POWER`. */
  SOLAR_POWER: '1500',
  PANEL_POWER: '1501',
  SOLAR_ENERGY: '1502',
  AC_INPUT_POWER: '2101',
  OUTLET_POWER: '2102',
  SECOND_OUTLET_POWER: '2103',
  OUTPUT_ENERGY: '2263',
  CONSUMPTION_POWER: '5000',
  CONSUMPTION_ENERGY: '5001',
  BATTERY_POWER: '6000',
  /** By `batteryStates`. */
  BATTERY_STATE: '6001',
  BATTERY_LEVEL: '6002',
  CHARGED_ENERGY: '6004',
  DISCHARGED_ENERGY: '6005',
  RESERVE: '6105',
  /** At home or on the road. Loggers use the same code for the way they report. */
  RUNNING_MODE: '7101',
  /** Energy mode of the house: its own use, or prices. */
  HOME_MODE: '7106',
  PANELS_CONNECTED: '7119',
  HEATING: '7121',
  MORE_PANELS_CONNECTED: '7124',
  OUTPUT_SOURCE: '7154',
} as const;
