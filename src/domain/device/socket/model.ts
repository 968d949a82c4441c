import type { OrderInfo } from '../orders/model';

/** Field codes of a socket. */
export const TABLE_KEY = {
  USE_POWER: '24002',
  SIWTCH_ON: '7133',
  DAY_USE_VALUE: '5001',
  SWITCH_QUICK_REFRESH: '7155',
} as const;

/** Values of a socket: power in W, energy of the day in kWh. */
export interface SocketValues {
  usePower: number | null;
  dayUseValue: number | null;
}
export interface SmartSocketFormattedInfo extends OrderInfo, SocketValues {
  switchOn: boolean;
}
