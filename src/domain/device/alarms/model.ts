import type { JsonRecord } from '@/core/values/json';
import type { DeviceId, DeviceTypeValue } from '../model/records';

export type AlarmId = string | number;

/** One alarm of a list. Times count seconds since 1970. */
export interface AlarmInfo {
  id: AlarmId | null;
  /** The rule that raised it. */
  ruleId: AlarmId | null;
  alertName: string | null;
  alertTime: number | null;
  endTime: number | null;
  /** The key of an `AlarmLevelType`, of an `AlarmStatusType` and of an `AlarmInfluenceType`. */
  level: number | null;
  status: number | null;
  influence: number | null;
  timezone: string | null;
  deviceId: DeviceId | null;
  deviceName: string | null;
  deviceSn: string | null;
  deviceType: DeviceTypeValue | null;
}

export interface AlarmPage {
  /** On all pages together. */
  total: number;
  data: AlarmInfo[];
}

/** Explanation of an alarm, with possible causes. */
export interface AlarmDetail {
  description: string | null;
  reasons: { reason: string | null; solution: string | null }[];
}

/** Rule for notifications about alarms of one level. Fields that are not listed are sent back unchanged. */
export interface AlarmNotifyRule extends JsonRecord {
  /** The key of an `AlarmLevelType`. */
  level: number | null;
  /** Switches are 1 or 0. */
  receive: number;
  /** The key of an `AlarmFrequencyType`. */
  seriesNum: number;
  emailChannel: number;
  smsChannel: number;
  pushChannel: number;
  dailyLimitNum: number;
  receiveUserIdList: AlarmId[];
  /** Their names, in the same order. */
  receiveUserNameList: string[];
}
