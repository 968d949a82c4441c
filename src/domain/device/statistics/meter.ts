import type { TextKey } from '@/core/i18n';
import { TABLE_KEY } from '../meter/model';
import { checkDeviceIsThreePhaseMeter, DeviceBrandType } from '../model/brands';
import { energy, power, type Statistics, type StatisticsCard } from './cards';
import { transformPowerChartData } from './powerCurve';

/** The service's names for what a meter measures: powers in W, energies in kWh. */
export const ChartParameter = {
  GRID_POWER: TABLE_KEY.GRID_POWER,
  PHASE_A_GRID_POWER: TABLE_KEY.PHASE_A_GRID_POWER,
  PHASE_B_GRID_POWER: TABLE_KEY.PHASE_B_GRID_POWER,
  PHASE_C_GRID_POWER: TABLE_KEY.PHASE_C_GRID_POWER,
  ELEC_BUY_VALUE: 'electricityForward1',
  ELEC_SELL_VALUE: 'electricityBackward1',
  PHASE_A_ELEC_BUY_VALUE: 'electricityForwardCT1',
  PHASE_A_ELEC_SELL_VALUE: 'electricityBackwardCT1',
  PHASE_B_ELEC_BUY_VALUE: 'electricityForwardCT2',
  PHASE_B_ELEC_SELL_VALUE: 'electricityBackwardCT2',
  PHASE_C_ELEC_BUY_VALUE: 'electricityForwardCT3',
  PHASE_C_ELEC_SELL_VALUE: 'electricityBackwardCT3',
} as const;

function toCard(title: TextKey | undefined, grid: string, buy: string, sell: string): StatisticsCard {
  const energies = [
    energy(buy, 'smart_meter_elec_buy', 'chart_green_4'),
    energy(sell, 'smart_meter_elec_sell', 'chartFFC13D'),
  ];
  return { title, powers: [power(grid, 'report_wire_power', 'chart_teal_5')], energies, sums: energies };
}

const toWhole = (title?: TextKey) =>
  toCard(title, ChartParameter.GRID_POWER, ChartParameter.ELEC_BUY_VALUE, ChartParameter.ELEC_SELL_VALUE);
const toPhase = (title: TextKey, phase: 'A' | 'B' | 'C') =>
  toCard(
    title,
    ChartParameter[`PHASE_${phase}_GRID_POWER`],
    ChartParameter[`PHASE_${phase}_ELEC_BUY_VALUE`],
    ChartParameter[`PHASE_${phase}_ELEC_SELL_VALUE`],
  );

/** One chart, or four with three phases: the total and one per phase. */
export function getMeterStatistics(model?: string | null): Statistics {
  const cards = checkDeviceIsThreePhaseMeter(DeviceBrandType.BRIMWICK.type, model)
    ? [
        toWhole('meter_statistics_total'),
        toPhase('meter_config_21', 'A'),
        toPhase('meter_config_22', 'B'),
        toPhase('meter_config_23', 'C'),
      ]
    : [toWhole()];
  const dayKeys = cards.flatMap(({ powers }) => powers.map(({ key }) => key));
  return { cards, dayKeys, hasDaySums: true, readDay: transformPowerChartData };
}
