import type { TextKey } from '@/core/i18n';
import { isSame } from '@/core/values/json';

/** An answer that the user gives when creating a house. */
interface Answer {
  key: string;
  title: TextKey;
}

export const PowerByGridAnswer = {
  GRID: { key: 'GRID', title: 'add_house_answer_0_0' },
  OFF_GRID: { key: 'OFF_GRID', title: 'add_house_answer_0_1' },
} as const satisfies Record<string, Answer>;
export type PowerByGridAnswer = (typeof PowerByGridAnswer)[keyof typeof PowerByGridAnswer];

export const SolarUsageAnswer = {
  NONE: { key: 'NO', title: 'add_house_answer_1_0' },
  SELF_USE_AND_SELL: { key: 'SELF_USE_AND_SALE', title: 'add_house_answer_1_1' },
  ONLY_SELL: { key: 'ONLY_SALE', title: 'add_house_answer_1_2' },
  ONLY_SELF_USE: { key: 'ONLY_SELF_USE', title: 'add_house_answer_1_3' },
} as const satisfies Record<string, Answer>;
export type SolarUsageAnswer = (typeof SolarUsageAnswer)[keyof typeof SolarUsageAnswer];

export const EquippedWithBatteryAnswer = {
  YES: { key: '1', title: 'add_house_answer_2_0' },
  NO: { key: '0', title: 'add_house_answer_2_1' },
} as const satisfies Record<string, Answer>;
export type EquippedWithBatteryAnswer =
  (typeof EquippedWithBatteryAnswer)[keyof typeof EquippedWithBatteryAnswer];

/** Accepts yes and no as numbers, texts and booleans, since the service sends all three. */
const parserOf =
  <Row extends Answer>(table: Record<string, Row>) =>
  (value: unknown): Row | null => {
    const code = typeof value === 'boolean' ? Number(value) : value;
    return Object.values(table).find(({ key }) => isSame(key, code)) ?? null;
  };
export const parsePowerByGridAnswer = parserOf<PowerByGridAnswer>(PowerByGridAnswer);
export const parseSolarUsageAnswer = parserOf<SolarUsageAnswer>(SolarUsageAnswer);
export const parseEquippedWithBatteryAnswer = parserOf<EquippedWithBatteryAnswer>(EquippedWithBatteryAnswer);
