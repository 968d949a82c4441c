import type { EventNameType } from '@/config/EventNameType';
import { StorageKeys } from '@/config/StorageKeys';
import { AppAnalysis, AppCrash } from './native/nativeApp';
import { readStored } from './storage';
import { isYes } from './values/json';

export interface CrashInfo {
  message: string;
  isFatal: boolean;
  stack: string;
}

let hasAgreed = false;

async function sendEvent(name: EventNameType, params?: object): Promise<void> {
  hasAgreed ||= await readStored(StorageKeys.IS_PROTOCOL_AGREED, isYes);
  if (hasAgreed) AppAnalysis?.addLogEventWithName(name, params);
}

/** Logs a usage event. Sends nothing before the user has agreed to the terms. */
export function addFirebaseLogEvent(name: EventNameType | '' | undefined, params?: object): void {
  if (name) void sendEvent(name, params);
}

export function addAppCrashInfo(info: CrashInfo): void {
  AppCrash?.recordError(info);
}

export function recordNonFatalException(errorType: string, errorSubType: string, details: object): void {
  AppCrash?.recordNonFatalException(errorType, errorSubType, details);
}
