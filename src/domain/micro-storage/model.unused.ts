/*
 * Returns three output source modes as a new array in a fixed order, beside constants for an
 * energy card's arrow.
 */
import { type MicroStorageOutputSource, MicroStorageOutputSourceMode } from './model';

/** The arrow on an energy card. */
export const CardInOutState = { OUTPUT: 'output', INPUT: 'input', UNKNOWN: 'unknown' } as const;

export const getSupportedMicroStorageOutputSourceModeList = (): MicroStorageOutputSource[] => {
  const { BASE_SOCKET, BASE_METER, MANUAL } = MicroStorageOutputSourceMode;
  return [BASE_SOCKET, BASE_METER, MANUAL];
};
