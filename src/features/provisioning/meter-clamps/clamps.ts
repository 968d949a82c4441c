import type { TextKey } from '@/core/i18n';
import { normalizeNumberSeparator } from '@/core/values/numbers';
import {
  type MeterConfigPageData,
  type MeterCtData,
  MeterDirectionType,
  type MeterPositionRow,
  MeterSystemType,
} from '@/domain/device/meter/model';

/** Rules for the clamps of a meter. */

const { FORWARD, BACKWARD } = MeterDirectionType;
const { SINGLE_PHASE, THREE_PHASE } = MeterSystemType;

/** What people have changed of a clamp. */
export type ClampEdit = Partial<Pick<MeterCtData, 'position' | 'currentRatio'>>;
/** Unsaved changes: the system, and the clamps of both systems by their names. */
export interface ClampEdits {
  systemType?: string;
  clamps: Record<string, ClampEdit | undefined>;
}

/** Returns the configuration with nothing else changed. */
export function applyEdits(data: MeterConfigPageData | undefined, { systemType, clamps }: ClampEdits) {
  const stored = data?.configuration;
  const type = systemType ?? stored?.systemType ?? '';
  const lists = {
    [SINGLE_PHASE.key]: stored?.singlePhaseCtDataList,
    [THREE_PHASE.key]: stored?.threePhaseCtDataList,
  };
  const list = lists[type as keyof typeof lists] ?? [];
  return { systemType: type, clamps: list.map((clamp) => ({ ...clamp, ...clamps[clamp.name] })) };
}

/** Moves a clamp to a position and sets the usual direction there. */
export const moveTo = ({ key, title, direction }: MeterPositionRow): ClampEdit => ({
  position: { key, title, direction },
});

export const turnAround = ({ position }: MeterCtData): ClampEdit => ({
  position: { ...position, direction: position.direction.key === FORWARD.key ? BACKWARD : FORWARD },
});

type Ampere = string | number | null | undefined;
const toNumber = (value: Ampere): number => Number(normalizeNumberSeparator(value) || 0);

/** Returns the ratio, cut to two decimals. Empty while there is nothing to divide by. */
export function getQuotient(into: Ampere, out: Ampere): string {
  const divisor = toNumber(out);
  // Round first, because decimals are not exact: 1.15 * 100 is 114.99…
  const hundredths = Number(((toNumber(into) / divisor) * 100).toPrecision(12));
  return divisor ? String(Math.trunc(hundredths) / 100) : '';
}

/** Reason why the clamps cannot be saved, with the clamp and field to correct. */
export interface ClampFault {
  name: string;
  field: 'position' | 'in' | 'out';
  text: TextKey;
}

/** Only one clamp can measure a position. Any number can measure nothing. */
export function findSharedPlace(clamps: MeterCtData[]): ClampFault | null {
  const second = clamps.find(
    ({ position: { key } }, at) => key && clamps.findIndex(({ position }) => position.key === key) < at,
  );
  return second ? { name: second.name, field: 'position', text: 'meter_config_10' } : null;
}

/** Clamps that measure nothing need no ratio. */
function findOpenRatio(clamps: MeterCtData[]): ClampFault | null {
  for (const { name, position, currentRatio } of clamps)
    for (const field of ['in', 'out'] as const)
      if (position.key && !toNumber(currentRatio?.[field])) return { name, field, text: 'meter_config_17' };
  return null;
}

export const findFault = (systemType: string, clamps: MeterCtData[]): ClampFault | null =>
  findSharedPlace(clamps) ?? (systemType === THREE_PHASE.key ? findOpenRatio(clamps) : null);

/** Converts the ratio to the stored form: texts with decimal points. */
export const toSaved = (clamp: MeterCtData): MeterCtData =>
  clamp.currentRatio
    ? {
        ...clamp,
        currentRatio: {
          in: normalizeNumberSeparator(clamp.currentRatio.in) || null,
          out: normalizeNumberSeparator(clamp.currentRatio.out) || null,
        },
      }
    : clamp;
