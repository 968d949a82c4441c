import type { TextKey } from '../../../core/i18n';
import { normalizeNumberSeparator } from '../../../core/values/numbers';
import {
  type MeterCtData,
  MeterDirectionType,
  type MeterPositionRow,
  MeterSystemType,
} from '../../../domain/device/meter/model';

/** What people may do with the clamps of a meter, and what is wrong with them. */

const { FORWARD, BACKWARD } = MeterDirectionType;

/** Clamped there as it usually is. */
export const moveTo = (clamp: MeterCtData, { key, title, direction }: MeterPositionRow): MeterCtData => ({
  ...clamp,
  position: { key, title, direction },
});

export const turnAround = (clamp: MeterCtData): MeterCtData => ({
  ...clamp,
  position: {
    ...clamp.position,
    direction: clamp.position.direction.key === FORWARD.key ? BACKWARD : FORWARD,
  },
});

type Ampere = string | number | null | undefined;
const toNumber = (value: Ampere): number => Number(normalizeNumberSeparator(value) || 0);

/** Cut to two decimals; empty while there is nothing to divide by. */
export function getQuotient(into: Ampere, out: Ampere): string {
  const divisor = toNumber(out);
  // Tenths have no exact form in binary: 1.15 / 1 times 100 is 114.99…
  const hundredths = Number(((toNumber(into) / divisor) * 100).toPrecision(12));
  return divisor ? String(Math.trunc(hundredths) / 100) : '';
}

/** Why the clamps cannot be saved like this, and which field of which clamp mends it. */
export interface ClampFault {
  name: string;
  field: 'position' | 'in' | 'out';
  text: TextKey;
}

/** Only one clamp can measure a place; any number may measure nothing. */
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
  findSharedPlace(clamps) ?? (systemType === MeterSystemType.THREE_PHASE.key ? findOpenRatio(clamps) : null);

/** With decimal points and as texts, as the service keeps them. */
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
