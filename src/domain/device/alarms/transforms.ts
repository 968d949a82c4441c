import {
  isRecord,
  type JsonRecord,
  toId,
  toList,
  toNumber,
  toRecord,
  toRecords,
  toText,
} from '@/core/values/json';
import type { AlarmDetail, AlarmInfo, AlarmNotifyRule, AlarmPage } from './model';

const readAlarm = (alarm: JsonRecord): AlarmInfo => ({
  id: toId(alarm['id']),
  ruleId: toId(alarm['ruleId']),
  alertName: toText(alarm['alertName']),
  alertTime: toNumber(alarm['alertTime']),
  endTime: toNumber(alarm['endTime']),
  level: toNumber(alarm['level']),
  status: toNumber(alarm['status']),
  influence: toNumber(alarm['influence']),
  timezone: toText(alarm['timezone']),
  deviceId: toId(alarm['deviceId']),
  deviceName: toText(alarm['deviceName']),
  deviceSn: toText(alarm['deviceSn']),
  deviceType: toId(alarm['deviceType']),
});

/** Any other kind of answer is a failure, not an empty list. */
export function readAlarmPage(answer: unknown): AlarmPage {
  if (!isRecord(answer)) throw new TypeError('The answer holds no alarms.');
  return { total: toNumber(answer['total']) ?? 0, data: toRecords(answer['data']).map(readAlarm) };
}

export function readAlarmDetail(answer: unknown): AlarmDetail {
  const history = toRecord(toRecord(answer)['alertHistoryDto']);
  return {
    description: toText(toRecord(history['customAlertConfigDisplay'])['description']),
    reasons: toRecords(history['customAlertConfigDisplayReason']).map(({ reason, solution }) => ({
      reason: toText(reason),
      solution: toText(solution),
    })),
  };
}

const SWITCHES = ['receive', 'emailChannel', 'smsChannel', 'pushChannel'] as const;

export const readNotifyRules = (answer: unknown): AlarmNotifyRule[] =>
  toRecords(answer).map((rule) => ({
    ...rule,
    ...(Object.fromEntries(SWITCHES.map((name) => [name, toNumber(rule[name]) ?? 0])) as Record<
      (typeof SWITCHES)[number],
      number
    >),
    level: toNumber(rule['level']),
    seriesNum: toNumber(rule['seriesNum']) ?? 0,
    dailyLimitNum: toNumber(rule['dailyLimitNum']) ?? 0,
    receiveUserIdList: toList(rule['receiveUserIdList']).flatMap((id) => toId(id) ?? []),
    receiveUserNameList: toList(rule['receiveUserNameList']).map((name) => toText(name) ?? ''),
  }));
