import { EquippedWithBatteryAnswer, PowerByGridAnswer, SolarUsageAnswer } from './answers';
import { PlantGridType } from './gridTypes';

const { GRID, OFF_GRID } = PowerByGridAnswer;
const { NONE, SELF_USE_AND_SELL, ONLY_SELL, ONLY_SELF_USE } = SolarUsageAnswer;
const { YES, NO } = EquippedWithBatteryAnswer;

/** Valid combinations of answers, with the grid type of each. Null: the battery question is not asked. */
// biome-ignore format: a table is read by its columns
const WAYS: [PowerByGridAnswer, SolarUsageAnswer, EquippedWithBatteryAnswer | null, PlantGridType][] = [
  [GRID,     NONE,              YES,  PlantGridType.GRID_USE_BTR],
  [GRID,     NONE,              NO,   PlantGridType.GEN_GRID_USE],
  [GRID,     SELF_USE_AND_SELL, YES,  PlantGridType.GEN_GRID_USE_BTR],
  [GRID,     SELF_USE_AND_SELL, NO,   PlantGridType.GEN_GRID_USE],
  [GRID,     ONLY_SELL,         null, PlantGridType.GEN_GRID],
  [GRID,     ONLY_SELF_USE,     YES,  PlantGridType.GEN_GRID_USE_BTR],
  [GRID,     ONLY_SELF_USE,     NO,   PlantGridType.GEN_GRID_USE],
  [OFF_GRID, NONE,              null, PlantGridType.GEN_USE_BTR],
  [OFF_GRID, ONLY_SELF_USE,     YES,  PlantGridType.GEN_USE_BTR],
];

export interface EnergyAnswers {
  power: PowerByGridAnswer | null;
  solar: SolarUsageAnswer | null;
  battery: EquippedWithBatteryAnswer | null;
}

const findWays = ({ power, solar }: Pick<EnergyAnswers, 'power' | 'solar'>) =>
  WAYS.filter((way) => way[0] === power && way[1] === solar);

export const getSolarAnswers = (power: PowerByGridAnswer | null): SolarUsageAnswer[] => [
  ...new Set(WAYS.filter((way) => way[0] === power).map((way) => way[1])),
];
/** Returns an empty list if the battery question does not apply. */
export const getBatteryAnswers = (
  answers: Pick<EnergyAnswers, 'power' | 'solar'>,
): EquippedWithBatteryAnswer[] => findWays(answers).flatMap((way) => way[2] ?? []);

/** Removes answers that no longer fit the earlier ones. */
export function keepFitting({ power, solar, battery }: EnergyAnswers): EnergyAnswers {
  const fitting = solar && getSolarAnswers(power).includes(solar) ? solar : null;
  const isOffered = battery && getBatteryAnswers({ power, solar: fitting }).includes(battery);
  return { power, solar: fitting, battery: isOffered ? battery : null };
}

export const findGridType = (answers: EnergyAnswers): PlantGridType | undefined =>
  findWays(answers).find((way) => way[2] === answers.battery)?.[3];

/** Whether the house has panels, and so a capacity. */
export const hasPanels = (solar: SolarUsageAnswer | null): boolean => solar !== null && solar !== NONE;
