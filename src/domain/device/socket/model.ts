import type { OrderInfo } from '../model/orders';

/** Field codes of a socket. */
export const TABLE_KEY = {
  USE_POWER: '24002',
  SIWTCH_ON: '7133',
  DAY_USE_VALUE: '5001',
  SWITCH_QUICK_REFRESH: '7155',
} as const;

/** What a socket measures: W, kWh of the day. */
export interface SocketValues {
  usePower: number | null;
  dayUseValue: number | null;
}
export interface SmartSocketFormattedInfo extends OrderInfo, SocketValues {
  switchOn: boolean;
}
