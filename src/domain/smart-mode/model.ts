import type { TextKey } from '@/core/i18n';

/** Strategies of the service. `logType` is the strategy's name in the switches of the house. */
export const SmartModeType = {
  AI: {
    key: 'SMART_MODE',
    title: 'smart_mode_1',
    description: 'smart_mode_4',
    suggestion: 'smart_mode_5',
    logType: 202,
  },
  TARIFF: {
    key: 'SMART_MODE_PRICE',
    title: 'smart_mode_0',
    description: 'smart_mode_2',
    suggestion: 'smart_mode_3',
    logType: 203,
  },
} as const;
export type SmartModeKey = (typeof SmartModeType)[keyof typeof SmartModeType]['key'];

export const SmartModeState = { NOT_SET: 'NOT_SET', DISABLE: 'DISABLE', ENABLE: 'ENABLE' } as const;

/** Results of switching the smart mode on. */
export const SetHouseSmartModeOnErrorType = {
  NO_ERROR: 0,
  NO_MODEL: 1,
  PORTABLE_DEVICE_EXIST: 2,
  NO_14_DAYS_DATA: 3,
  STRONG_VALID_FAILED: 4,
  OTHER_ERROR: 5,
} as const;

const { NO_MODEL, NO_14_DAYS_DATA, STRONG_VALID_FAILED } = SetHouseSmartModeOnErrorType;
/** Refusals that pages explain themselves. */
export const SWITCH_REFUSALS = new Map<string | undefined, number>([
  ['SMART_NOT_TRAIN', NO_MODEL],
  ['SMART_POWER_INVALID', NO_14_DAYS_DATA],
  ['SMART_PRICE_INVALID', STRONG_VALID_FAILED],
  ['SMART_LOAD_EMPTY', STRONG_VALID_FAILED],
  ['SMART_DEVICE_EMPTY', STRONG_VALID_FAILED],
]);

/** Messages for refusals of the smart mode. */
export const SmartModeErrorCode = new Map<string | undefined, TextKey>([
  ['NOT_STATION_CREATOR', 'smart_publicize_11'],
  ['USER_SMART_NOT_AUTH', 'smart_publicize_10'],
  ['SMART_DEVICE_INVALID', 'smart_publicize_12'],
  ['SMART_POWER_INVALID', 'smart_publicize_13'],
  ['SMART_PRICE_INVALID', 'smart_publicize_14'],
]);

interface LogText {
  title: TextKey;
  /** Values for the text's placeholders: the device, or the price limits. */
  about?: 'device' | 'prices';
  /** Shows the plan below the text. */
  hasPlan?: true;
}
const plan = (title: TextKey, about?: 'device'): LogText => ({ title, about, hasPlan: true });

/** Log texts by strategy and status. */
export const LOG_TEXTS: Record<SmartModeKey, Partial<Record<string, LogText>>> = {
  SMART_MODE: {
    IN_PROGRESS: plan('smart_log_0'),
    SUCCESS: plan('smart_log_1'),
    FAILED: plan('smart_log_2'),
    PLAN_FAILED: plan('smart_log_3'),
    PLAN_SUCCESS: plan('smart_log_4'),
    STATION_ENABLE_SMART: { title: 'smart_log_5' },
    STATION_DISABLE_SMART: { title: 'smart_log_6' },
    STATION_DEVICE_CHANGE: { title: 'smart_log_7' },
    STATION_RELOAD_CHANGE: { title: 'smart_log_8' },
    STATION_PRICE_CHANGE: { title: 'smart_log_9' },
    STATION_LOCATION_SMART: { title: 'smart_log_10' },
  },
  SMART_MODE_PRICE: {
    IN_PROGRESS: plan('smart_log_21', 'device'),
    SUCCESS: plan('smart_log_22', 'device'),
    FAILED: plan('smart_log_23', 'device'),
    PLAN_FAILED: plan('smart_log_20', 'device'),
    PLAN_SUCCESS: plan('smart_log_19', 'device'),
    STATION_ENABLE_SMART: { title: 'smart_log_15' },
    STATION_DISABLE_SMART: { title: 'smart_log_16' },
    STATION_DEVICE_CHANGE: { title: 'smart_log_17' },
    STATION_ELEC_PRICE_CHANGE: { title: 'smart_log_18', about: 'prices' },
  },
};
