import { AppConfig } from '@/config/AppConfig';
import { AlarmLevelType } from '@/config/enums';
import { i18nt } from '@/core/i18n';

const { ALL } = AlarmLevelType;

export const parseAlertLevelTitleNotAll = (level: AlarmLevelType): string =>
  level === ALL ? AppConfig.NO_DATA_SHOW : i18nt(level.title);
