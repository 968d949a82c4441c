import { AppConfig } from '@/config/AppConfig';
import { AlarmLevelType, AlarmStatusType } from '@/config/enums';
import { i18nt } from '@/core/i18n';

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

// ---- Called by nothing yet ----

export const parseAlertLevelTitleNotAll = (level: AlarmLevelType): string =>
  level === ALL ? AppConfig.NO_DATA_SHOW : i18nt(level.title);
