import { AlarmLevelType, AlarmStatusType } from '@/config/enums';

const { ALL, REMIND, WARN, FAULT } = AlarmLevelType;

export const getAlertLevelList = (withAll = true): AlarmLevelType[] => [
  ...(withAll ? [ALL] : []),
  REMIND,
  WARN,
  FAULT,
];

/** Open alarms come first. */
export const getAlertStatusTabList = (): AlarmStatusType[] => [
  AlarmStatusType.ING,
  AlarmStatusType.RESTORED,
  AlarmStatusType.ALL,
];

export const parseAlertLevel = (key: number | null): AlarmLevelType =>
  getAlertLevelList(false).find((level) => level.key === key) ?? ALL;
