import type { UnitLadder } from '../../core/units';
import {
  HouseBarChartParameterType as Bar,
  HouseDayChartParameterType as Day,
  type HouseParameter,
} from '../charts/houseParameters';
import type {
  HouseKind,
  PeriodKey,
  ReportHouse,
  ReportParameterEntry,
  ReportParameterSets,
  SavedReportParameters,
} from './model';

/** The columns of the table below. */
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

interface KindRow {
  /** Power source, use of solar power, battery; the last is missing where it makes no difference. */
  answers: [string, string, string?];
  /** Decide when the answers do not. */
  gridKeys?: string[];
  /** X is offered and shown until the user chooses, o is offered, - is not. */
  day: string;
  bar: string;
}

// biome-ignore format: a table is read by its columns
const KINDS: KindRow[] = [
  { answers: ['GRID', 'NO', '1'],                day: '-oXoooXoo', bar: '-oXooooo-', gridKeys: ['GRID_USE_BTR'] },
  { answers: ['GRID', 'NO', '0'],                day: '--o--X---', bar: '--o--X---' },
  { answers: ['GRID', 'SELF_USE_AND_SALE', '1'], day: 'XoXoooooo', bar: 'XoXoooooo', gridKeys: ['BATTERY_BACKUP'] },
  { answers: ['GRID', 'SELF_USE_AND_SALE', '0'], day: 'X-X-oo---', bar: 'X-X-oo--X', gridKeys: ['EXCESS'] },
  { answers: ['GRID', 'ONLY_SALE'],              day: 'X--------', bar: 'X-------X', gridKeys: ['DISTRIBUTED_FULLY', 'CENTRALIZED_FULLY'] },
  { answers: ['GRID', 'ONLY_SELF_USE', '1'],     day: 'XoXo-oooo', bar: 'XoXo-oooo' },
  { answers: ['GRID', 'ONLY_SELF_USE', '0'],     day: 'X-X--X---', bar: 'X-X--X--o' },
  { answers: ['OFF_GRID', 'NO'],                 day: '--X------', bar: '--X------' },
  { answers: ['OFF_GRID', 'ONLY_SELF_USE', '1'], day: 'XoXo--ooo', bar: 'XoXo--ooo', gridKeys: ['PV_BTR_USE'] },
];

function findKind({ gridKey, ...house }: HouseKind): KindRow | undefined {
  const given = [house.powerByGridAnswerKey, house.solarUsageAnswerKey, house.equippedWithBatteryAnswerKey];
  return (
    KINDS.find(({ answers }) => answers.every((answer, index) => answer === given[index])) ??
    KINDS.find(({ gridKeys }) => gridKey && gridKeys?.includes(gridKey))
  );
}

const read = (parameters: HouseParameter[], marks = '', currency: UnitLadder): ReportParameterEntry[] =>
  parameters.flatMap((parameter, index) => {
    const entry = { unit: currency, ...parameter };
    if (marks[index] === 'X') return { ...entry, isSelected: true, isDefaultSelected: true };
    return marks[index] === 'o' ? entry : [];
  });

export const NO_PARAMETERS: ReportParameterSets = { DAY: [], MONTH: [], YEAR: [], TOTAL: [] };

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

/** The values that a house offers in each period; a choice saved for this very house shows again. */
export function getAllChartParameters(
  house: ReportHouse,
  saved?: SavedReportParameters | null,
): ReportParameterSets {
  const kind = findKind(house);
  const currency: UnitLadder = { key: 'CURRENCY', scale: 1, unitList: [house.currency] };
  const bars = read(BAR_PARAMETERS, kind?.bar, currency);
  const sets = { DAY: read(DAY_PARAMETERS, kind?.day, currency), MONTH: bars, YEAR: bars, TOTAL: bars };
  const isSaved = saved && KIND_FIELDS.every((field) => (saved[field] ?? null) === (house[field] ?? null));
  if (!isSaved) return sets;
  const restore = (periodKey: PeriodKey) =>
    sets[periodKey].map((entry) => {
      const isSelected = (saved[SAVED_FIELDS[periodKey]] ?? []).includes(entry.key);
      return { ...entry, isSelected, isLastViewed: isSelected };
    });
  return { DAY: restore('DAY'), MONTH: restore('MONTH'), YEAR: restore('YEAR'), TOTAL: restore('TOTAL') };
}

/** What is stored of a choice. */
export function toSavedParameters(house: ReportHouse, sets: ReportParameterSets): SavedReportParameters {
  const kind = Object.fromEntries(KIND_FIELDS.map((field) => [field, house[field]]));
  const keys = PERIOD_KEYS.map((periodKey) => [
    SAVED_FIELDS[periodKey],
    sets[periodKey].filter(({ isSelected }) => isSelected).map(({ key }) => key),
  ]);
  return { ...kind, ...Object.fromEntries(keys) };
}
