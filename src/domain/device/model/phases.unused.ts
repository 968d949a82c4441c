import { type MicroStoragePhase, MicroStoragePhaseType } from './phases';

export const MicroStoragePhaseInstallTypeList: MicroStoragePhase[] = [
  MicroStoragePhaseType.L1,
  MicroStoragePhaseType.L2,
  MicroStoragePhaseType.L3,
];
