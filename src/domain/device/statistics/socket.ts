import { TABLE_KEY } from '../socket/model';
import { energy, power, type Statistics } from './cards';

/** The service's names for what a socket measures. */
export const ChartParameter = {
  /** W */
  LOAD_POWER_CONSUMPTION: TABLE_KEY.USE_POWER,
  /** kWh of the day so far. */
  ELEC_CONSUMPTION: TABLE_KEY.DAY_USE_VALUE,
  /** kWh of a day, month or year. */
  CONSUMPTION: 'consumption',
} as const;

export const LOAD_POWER = power(
  ChartParameter.LOAD_POWER_CONSUMPTION,
  'smart_socket_load_power_consumption',
  'chartFFC13D',
);

export const SOCKET_STATISTICS: Statistics = {
  cards: [
    {
      powers: [LOAD_POWER],
      energies: [energy(ChartParameter.CONSUMPTION, 'smart_socket_equioment_consumption', 'chartFFC13D')],
      sums: [{ key: ChartParameter.CONSUMPTION, title: 'report_consumed' }],
    },
  ],
  dayKeys: [ChartParameter.LOAD_POWER_CONSUMPTION, ChartParameter.ELEC_CONSUMPTION],
  hasDaySums: true,
};
