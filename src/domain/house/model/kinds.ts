import { EquippedWithBatteryAnswer, PowerByGridAnswer, SolarUsageAnswer } from './answers';
import { PlantGridType } from './gridTypes';
import type { HouseInfo } from './records';

/**
 * Properties that decide the kind of a house: the answers about grid, solar power and battery, and the grid
 * type.
 */
export interface HouseTraits {
  powerByGridAnswerKey?: string | null;
  solarUsageAnswerKey?: string | null;
  equippedWithBatteryAnswerKey?: string | null;
  gridKey?: string | null;
}

interface Row {
  power: PowerByGridAnswer;
  solar: SolarUsageAnswer;
  /** Null where the question is not asked. */
  battery: EquippedWithBatteryAnswer | null;
  /** What a new house of this kind gets. Where the answers are missing, it tells the kind: the first one that has it. */
  gridType: PlantGridType;
}

const { GRID, OFF_GRID } = PowerByGridAnswer;
const { NONE, SELF_USE_AND_SELL, ONLY_SELL, ONLY_SELF_USE } = SolarUsageAnswer;
const { YES, NO } = EquippedWithBatteryAnswer;
const { GRID_USE_BTR, GEN_GRID_USE_BTR, GEN_GRID_USE, GEN_GRID, GEN_USE_BTR } = PlantGridType;

// biome-ignore format: a table is read by its columns
const KINDS = {
  BATTERY:           { power: GRID,     solar: NONE,              battery: YES,  gridType: GRID_USE_BTR },
  SOLAR_BATTERY:     { power: GRID,     solar: SELF_USE_AND_SELL, battery: YES,  gridType: GEN_GRID_USE_BTR },
  SOLAR:             { power: GRID,     solar: SELF_USE_AND_SELL, battery: NO,   gridType: GEN_GRID_USE },
  SOLAR_SALE:        { power: GRID,     solar: ONLY_SELL,         battery: null, gridType: GEN_GRID },
  OFF_GRID:          { power: OFF_GRID, solar: ONLY_SELF_USE,     battery: YES,  gridType: GEN_USE_BTR },
  OWN_SOLAR_BATTERY: { power: GRID,     solar: ONLY_SELF_USE,     battery: YES,  gridType: GEN_GRID_USE_BTR },
  OWN_SOLAR:         { power: GRID,     solar: ONLY_SELF_USE,     battery: NO,   gridType: GEN_GRID_USE },
  GRID_ONLY:         { power: GRID,     solar: NONE,              battery: NO,   gridType: GEN_GRID_USE },
  GENERATOR:         { power: OFF_GRID, solar: NONE,              battery: null, gridType: GEN_USE_BTR },
} satisfies Record<string, Row>;
export type HouseKind = keyof typeof KINDS;

export const houseKinds = Object.entries(KINDS) as [HouseKind, Row][];

/** Decides which items a house has, for all screens. Every house has a kind. */
export function getHouseKind({ gridKey, ...given }: HouseTraits): HouseKind {
  const byAnswers = houseKinds.find(
    ([, { power, solar, battery }]) =>
      power.key === given.powerByGridAnswerKey &&
      solar.key === given.solarUsageAnswerKey &&
      (!battery || battery.key === given.equippedWithBatteryAnswerKey),
  );
  const found = byAnswers ?? houseKinds.find(([, { gridType }]) => gridType.key === gridKey);
  return found?.[0] ?? (gridKey === PlantGridType.OFF_GRID.key ? 'OFF_GRID' : 'SOLAR_SALE');
}

export const traitsOf = (info: HouseInfo): HouseTraits => ({
  powerByGridAnswerKey: info.powerByGridAnswer?.key,
  solarUsageAnswerKey: info.solarUsageAnswer?.key,
  equippedWithBatteryAnswerKey: info.equippedWithBatteryAnswer?.key,
  gridKey: info.gridType?.key,
});
