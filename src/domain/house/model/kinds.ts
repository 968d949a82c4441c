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
  /** Answers about grid, solar power and battery. The last one is missing where it does not matter. */
  answers: [string, string, string?];
  /** Grid types that decide if the answers do not. */
  gridKeys?: PlantGridType['key'][];
}

// biome-ignore format: a table is read by its columns
const KINDS = {
  BATTERY:           { answers: ['GRID', 'NO', '1'], gridKeys: ['GRID_USE_BTR'] },
  GRID_ONLY:         { answers: ['GRID', 'NO', '0'] },
  SOLAR_BATTERY:     { answers: ['GRID', 'SELF_USE_AND_SALE', '1'], gridKeys: ['BATTERY_BACKUP'] },
  SOLAR:             { answers: ['GRID', 'SELF_USE_AND_SALE', '0'], gridKeys: ['EXCESS'] },
  SOLAR_SALE:        { answers: ['GRID', 'ONLY_SALE'], gridKeys: ['DISTRIBUTED_FULLY', 'CENTRALIZED_FULLY'] },
  OWN_SOLAR_BATTERY: { answers: ['GRID', 'ONLY_SELF_USE', '1'] },
  OWN_SOLAR:         { answers: ['GRID', 'ONLY_SELF_USE', '0'] },
  GENERATOR:         { answers: ['OFF_GRID', 'NO'] },
  OFF_GRID:          { answers: ['OFF_GRID', 'ONLY_SELF_USE', '1'], gridKeys: ['PV_BTR_USE'] },
} satisfies Record<string, Row>;
export type HouseKind = keyof typeof KINDS;

export const isHouseKind = (key: unknown): key is HouseKind => Object.hasOwn(KINDS, String(key));

const rows = Object.entries(KINDS) as [HouseKind, Row][];

function findHouseKind({ gridKey, ...traits }: HouseTraits): HouseKind | undefined {
  const given = [
    traits.powerByGridAnswerKey,
    traits.solarUsageAnswerKey,
    traits.equippedWithBatteryAnswerKey,
  ];
  const byAnswers = rows.find(([, { answers }]) => answers.every((answer, index) => answer === given[index]));
  const byGrid = () => rows.find(([, { gridKeys }]) => gridKeys?.some((key) => key === gridKey));
  return (byAnswers ?? byGrid())?.[0];
}

/** Decides which items a house has, for all screens. Every house has a kind. */
export const getHouseKind = (house: HouseTraits): HouseKind =>
  findHouseKind(house) ?? (house.gridKey === PlantGridType.OFF_GRID.key ? 'OFF_GRID' : 'SOLAR_SALE');

export const traitsOf = (info: HouseInfo): HouseTraits => ({
  powerByGridAnswerKey: info.powerByGridAnswer?.key,
  solarUsageAnswerKey: info.solarUsageAnswer?.key,
  equippedWithBatteryAnswerKey: info.equippedWithBatteryAnswer?.key,
  gridKey: info.gridType?.key,
});
