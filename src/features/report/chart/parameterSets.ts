import { isRecord, toList } from '@/core/values/json';
import type { UnitLadder } from '@/core/values/units';
import type { PeriodKey } from '@/domain/charts/api';
import {
  HouseBarChartParameterType as Bar,
  HouseDayChartParameterType as Day,
  type HouseParameter,
} from '@/domain/charts/houseParameters';
import { getHouseKind, type HouseKind } from '@/domain/house/model/kinds';
import type { ReportHouse, ReportParameterEntry, ReportParameterSets, SavedReportParameters } from '../model';

/** Columns of the table below. */
const DAY_PARAMETERS: HouseParameter[] = [
  Day.SOLAR_POWER,
  Day.GENERATION_POWER,
  Day.CONSUMPTION_POWER,
  Day.UPS_LOAD_POWER,
  Day.GRID_POWER,
  Day.IMPORTED_POWER,
  Day.BATTERY_SOC,
  Day.CHARGING_POWER,
  Day.DISCHARGE_POWER,
];
const BAR_PARAMETERS: HouseParameter[] = [
  Bar.SOLAR_VALUE,
  Bar.GENERATION_VALUE,
  Bar.CONSUMPTION_VALUE,
  Bar.UPS_LOAD_VALUE,
  Bar.GRID_VALUE,
  Bar.IMPORTED_VALUE,
  Bar.CHARGING_VALUE,
  Bar.DISCHARGE_VALUE,
  Bar.REVENUE,
];

/** X: offered and selected by default, o: offered, -: not offered. */
// biome-ignore format: a table is read by its columns
const OFFERED: Record<HouseKind, { day: string; bar: string }> = {
  BATTERY:           { day: '-oXoooXoo', bar: '-oXooooo-' },
  GRID_ONLY:         { day: '--o--X---', bar: '--o--X---' },
  SOLAR_BATTERY:     { day: 'XoXoooooo', bar: 'XoXoooooo' },
  SOLAR:             { day: 'X-X-oo---', bar: 'X-X-oo--X' },
  SOLAR_SALE:        { day: 'X--------', bar: 'X-------X' },
  OWN_SOLAR_BATTERY: { day: 'XoXo-oooo', bar: 'XoXo-oooo' },
  OWN_SOLAR:         { day: 'X-X--o---', bar: 'X-X--o--o' },
  GENERATOR:         { day: '--X------', bar: '--X------' },
  OFF_GRID:          { day: 'XoXo--ooo', bar: 'XoXo--ooo' },
};

const read = (parameters: HouseParameter[], marks: string, currency: UnitLadder): ReportParameterEntry[] =>
  parameters.flatMap((parameter, index) => {
    const entry = { unit: currency, ...parameter };
    if (marks[index] === 'X') return { ...entry, isSelected: true, isDefaultSelected: true };
    return marks[index] === 'o' ? entry : [];
  });

const SAVED_FIELDS = {
  DAY: 'dayParameterKeyList',
  MONTH: 'monthParameterKeyList',
  YEAR: 'yearParameterKeyList',
  TOTAL: 'totalParameterKeyList',
} as const satisfies Record<PeriodKey, keyof SavedReportParameters>;
const PERIOD_KEYS = Object.keys(SAVED_FIELDS) as PeriodKey[];

const KIND_FIELDS = [
  'houseId',
  'powerByGridAnswerKey',
  'solarUsageAnswerKey',
  'equippedWithBatteryAnswerKey',
  'gridKey',
] as const satisfies (keyof SavedReportParameters)[];

/** Returns the values that a house offers in each period. Applies a saved selection if it belongs to this house. */
export function getAllChartParameters(
  house: ReportHouse,
  saved?: SavedReportParameters | null,
): ReportParameterSets {
  const offered = OFFERED[getHouseKind(house)];
  const currency: UnitLadder = { key: 'CURRENCY', scale: 1, unitList: [house.currency] };
  const bars = read(BAR_PARAMETERS, offered.bar, currency);
  const sets = { DAY: read(DAY_PARAMETERS, offered.day, currency), MONTH: bars, YEAR: bars, TOTAL: bars };
  const isSaved = saved && KIND_FIELDS.every((field) => (saved[field] ?? null) === (house[field] ?? null));
  if (!isSaved) return sets;
  const restore = (periodKey: PeriodKey) =>
    sets[periodKey].map((entry) => {
      return { ...entry, isSelected: (saved[SAVED_FIELDS[periodKey]] ?? []).includes(entry.key) };
    });
  return { DAY: restore('DAY'), MONTH: restore('MONTH'), YEAR: restore('YEAR'), TOTAL: restore('TOTAL') };
}

/** Reads a stored selection. */
export function readSavedParameters(stored: unknown): SavedReportParameters | null {
  if (!isRecord(stored)) return null;
  const lists = Object.values(SAVED_FIELDS).map((field) => [field, toList(stored[field])]);
  return { ...stored, ...Object.fromEntries(lists) };
}

/** Returns the selection in the form in which it is stored. */
export function toSavedParameters(house: ReportHouse, sets: ReportParameterSets): SavedReportParameters {
  const kind = Object.fromEntries(KIND_FIELDS.map((field) => [field, house[field]]));
  const keys = PERIOD_KEYS.map((periodKey) => [
    SAVED_FIELDS[periodKey],
    sets[periodKey].filter(({ isSelected }) => isSelected).map(({ key }) => key),
  ]);
  return { ...kind, ...Object.fromEntries(keys) };
}
