import { isSame } from '@/core/values/json';

/** Phase of the grid that the unit is connected to. */
export const MicroStoragePhaseType = {
  NONE: { type: -1, key: 'NONE', title: 'meter_config_24' },
  TOTAL: { type: 0, key: 'TOTAL', title: 'meter_config_24' },
  L1: { type: 1, key: 'L1', title: 'meter_config_21' },
  L2: { type: 2, key: 'L2', title: 'meter_config_22' },
  L3: { type: 3, key: 'L3', title: 'meter_config_23' },
} as const;
export type MicroStoragePhase = (typeof MicroStoragePhaseType)[keyof typeof MicroStoragePhaseType];

export const parserMicroStoragePhaseType = (type: unknown): MicroStoragePhase =>
  Object.values(MicroStoragePhaseType).find((row) => isSame(row.type, type)) ?? MicroStoragePhaseType.NONE;
