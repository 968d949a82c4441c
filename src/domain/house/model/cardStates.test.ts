import { SolarUsageAnswer } from './answers';
import {
  checkBatteryCardState,
  checkGridCardState,
  checkIsEmptyScene,
  checkSolarCardState,
  checkUsageCardState,
} from './cardStates.unused';
import { PlantGridType } from './gridTypes';

const { GEN_GRID, GEN_GRID_USE, GEN_GRID_USE_BTR, GEN_USE_BTR, OFF_GRID } = PlantGridType;
const { NONE, ONLY_SELL, ONLY_SELF_USE, SELF_USE_AND_SELL } = SolarUsageAnswer;

test.each([
  [GEN_GRID_USE_BTR, null, 'BUY_SELL SELF_SUPPLY_AND_FROM_BUY SELF_USE_AND_TO_GRID CHARGE_AND_DISCHARGE'],
  [GEN_GRID_USE_BTR, ONLY_SELF_USE, 'ONLY_BUY SELF_SUPPLY_AND_FROM_BUY EMPTY CHARGE_AND_DISCHARGE'],
  [GEN_GRID_USE_BTR, NONE, 'HIDE HIDE HIDE HIDE'],
  [GEN_GRID_USE, SELF_USE_AND_SELL, 'BUY_SELL SELF_SUPPLY_AND_FROM_BUY SELF_USE_AND_TO_GRID HIDE'],
  [GEN_GRID_USE, ONLY_SELL, 'HIDE HIDE HIDE HIDE'],
  [GEN_GRID, NONE, 'HIDE HIDE EMPTY HIDE'],
  [GEN_USE_BTR, SELF_USE_AND_SELL, 'HIDE EMPTY EMPTY CHARGE_AND_DISCHARGE'],
  [OFF_GRID, null, 'HIDE HIDE HIDE HIDE'],
])('cards suit a house joined as %o that answered %o', (gridType, solarUsageAnswer, states) => {
  const detail = { gridType, solarUsageAnswer };
  const cards = [checkGridCardState, checkUsageCardState, checkSolarCardState, checkBatteryCardState];
  expect(cards.map((check) => check(detail)).join(' ')).toBe(states);
  expect(checkIsEmptyScene(detail)).toBe(solarUsageAnswer === NONE);
});
