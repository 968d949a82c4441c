// Energy cards of a day that suit a house, by its connection and by its use of solar energy.

import { SolarUsageAnswer } from './answers';
import { PlantGridType } from './gridTypes';
import type { HouseDetailInfo } from './records';

export const GridCardState = { HIDE: 'HIDE', ONLY_BUY: 'ONLY_BUY', BUY_SELL: 'BUY_SELL' } as const;
export const UsageCardState = {
  HIDE: 'HIDE',
  SELF_SUPPLY_AND_FROM_BUY: 'SELF_SUPPLY_AND_FROM_BUY',
  EMPTY: 'EMPTY',
} as const;
export const SolarCardState = {
  HIDE: 'HIDE',
  SELF_USE_AND_TO_GRID: 'SELF_USE_AND_TO_GRID',
  EMPTY: 'EMPTY',
} as const;
export const BatteryCardState = { HIDE: 'HIDE', CHARGE_AND_DISCHARGE: 'CHARGE_AND_DISCHARGE' } as const;
type State<Table> = Table[keyof Table];

interface CardStates {
  grid: State<typeof GridCardState>;
  usage: State<typeof UsageCardState>;
  solar: State<typeof SolarCardState>;
  battery: State<typeof BatteryCardState>;
}
type Detail = Pick<HouseDetailInfo, 'gridType' | 'solarUsageAnswer'> | null | undefined;

const none: CardStates = { grid: 'HIDE', usage: 'HIDE', solar: 'HIDE', battery: 'HIDE' };
const selling: CardStates = {
  grid: 'BUY_SELL',
  usage: 'SELF_SUPPLY_AND_FROM_BUY',
  solar: 'SELF_USE_AND_TO_GRID',
  battery: 'HIDE',
};
const ownUse: CardStates = { ...selling, grid: 'ONLY_BUY', solar: 'EMPTY' };

const { NONE, ONLY_SELL, ONLY_SELF_USE } = SolarUsageAnswer;
const byAnswer = (answer: string | undefined): CardStates => {
  if (answer === NONE.key || answer === ONLY_SELL.key) return none;
  return answer === ONLY_SELF_USE.key ? ownUse : selling;
};

const rules: Partial<Record<PlantGridType['key'], (answer: string | undefined) => CardStates>> = {
  [PlantGridType.GEN_GRID_USE.key]: byAnswer,
  [PlantGridType.GEN_GRID_USE_BTR.key]: (answer) => {
    const states = byAnswer(answer);
    return states === none ? none : { ...states, battery: 'CHARGE_AND_DISCHARGE' };
  },
  [PlantGridType.GEN_GRID.key]: () => ({ ...none, solar: 'EMPTY' }),
  [PlantGridType.GEN_USE_BTR.key]: () => ({
    ...none,
    usage: 'EMPTY',
    solar: 'EMPTY',
    battery: 'CHARGE_AND_DISCHARGE',
  }),
};

const getCardStates = (detail: Detail): CardStates =>
  (detail && rules[detail.gridType.key]?.(detail.solarUsageAnswer?.key)) ?? none;

export const checkGridCardState = (detail: Detail) => getCardStates(detail).grid;
export const checkUsageCardState = (detail: Detail) => getCardStates(detail).usage;
export const checkSolarCardState = (detail: Detail) => getCardStates(detail).solar;
export const checkBatteryCardState = (detail: Detail) => getCardStates(detail).battery;
export const checkIsEmptyScene = (detail: Detail): boolean => detail?.solarUsageAnswer?.key === NONE.key;
