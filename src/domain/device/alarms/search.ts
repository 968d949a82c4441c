import { ApiConfig } from '@/config/ApiConfig';
import { post } from '@/net/client';
import type { ReadHooks } from '@/store/effects';
import type { DeviceId } from '../model/records';
import type { AlarmId } from './model';

/** Searches the alarms of many houses or devices, and explains rules. Answers are passed on unchanged. */

const { DEVICE } = ApiConfig.NGINX;

export type OfRule = { ruleId: AlarmId; deviceId: DeviceId } & ReadHooks;

/** The times of an alarm on one day. */
export const distribute =
  (url: string) =>
  ({ ruleId, deviceId, alertDay, ...hooks }: OfRule & { alertDay: string }) =>
    post({ url, body: { ruleId, deviceId, alertDay }, ...hooks });
export const getDeviceAlertDistribution = distribute(`${DEVICE}/device/alert/timeline`);
