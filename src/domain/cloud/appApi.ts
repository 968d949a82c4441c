import { Platform } from 'react-native';
import { ApiConfig } from '@/config/ApiConfig';
import { getLanguageCode4API } from '@/core/i18n';
import { getVersionName, getVersionNumber } from '@/core/phone/version';
import { fromList, toRecord, toText } from '@/core/values/json';
import { get, getRequest, post, postRequest, withoutAnyReaction } from '@/net/client';
import { maskSecrets } from '@/net/privacy';
import type { FailureHooks, ReadHooks } from '@/store/effects';
import {
  readDocuments,
  readLatestVersion,
  transformAnnouncement,
  transformAwscUsingState,
} from './transforms';

const { NGINX, SYSTEM } = ApiConfig;

const getInstalledApp = () => ({
  channel: SYSTEM.CHANNEL_TYPE,
  platformCode: SYSTEM.PLATFORM_CODE,
  version: getVersionName(),
  innerVersion: getVersionNumber(),
});
const getRelease = () => ({
  ...getInstalledApp(),
  platform: SYSTEM.PLATFORM_NAME,
  type: SYSTEM.APP_VERSION_UPGRADE_TYPE,
});

// ---- Switches ----

/** Whether signing in requires a human check. */
export const requestSlideVerifyEnable = ({ signal }: ReadHooks) =>
  getRequest({
    url: `${NGINX.BACKYARD}/config/slide-verify/enable`,
    isToken: false,
    dataTransformer: transformAwscUsingState,
    signal,
    ...withoutAnyReaction,
  });

/** Returns the enabled functions. `phone_registration` "on": people may register with a phone number. */
export const fetchBaseConfigInfo = ({ signal }: ReadHooks) =>
  getRequest({
    url: `${NGINX.BACKYARD}/config/function/enable`,
    isToken: false,
    dataTransformer: (answer: unknown) => ({
      phone_registration: toText(toRecord(answer)['phone_registration']),
    }),
    signal,
    ...withoutAnyReaction,
  });

// ---- Announcements, releases, documents ----

export const fetchAnnouncementTips = ({ isToken = false, ...hooks }: { isToken?: boolean } & ReadHooks) =>
  post({
    url: `${NGINX.ANNOUNCEMENT}/announcement/content`,
    body: { ...getInstalledApp(), startTime: Date.now(), lan: getLanguageCode4API() },
    isToken,
    dataTransformer: transformAnnouncement,
    ...hooks,
  });

/** Reports the app's version. */
export const fetchSendAppVersionInfo = (hooks: FailureHooks) =>
  postRequest({
    url: `${NGINX.ANNOUNCEMENT}/app/upgrade/add-version`,
    body: getRelease(),
    isToken: false,
    ...hooks,
  });
export const checkAppVersionUpgrade = (hooks: ReadHooks) =>
  post({
    url: `${NGINX.ANNOUNCEMENT}/app/upgrade/latest-version`,
    body: getRelease(),
    isToken: false,
    dataTransformer: readLatestVersion,
    ...hooks,
  });

/** `scene` may contain several names, separated by commas. */
export const getDocList = ({
  scene,
  version = '',
  ...hooks
}: { scene: string; version?: string } & ReadHooks) =>
  get({
    url: `${NGINX.ANNOUNCEMENT}/document/getDocList`,
    params: { channel: SYSTEM.CHANNEL_TYPE, platformCode: SYSTEM.PLATFORM_CODE, scene, version },
    isToken: false,
    dataTransformer: fromList(readDocuments),
    ...hooks,
  });

// ---- Reports of the app ----

export interface LogPoint {
  scene: string;
  /** Seconds since 1970. */
  time: number;
  logPoint: unknown;
}
export const postLogPointInfo = ({ scene, time, logPoint }: LogPoint) =>
  post({
    url: `${NGINX.LOG}/log/info`,
    body: {
      platform: SYSTEM.PLATFORM_CODE,
      client: Platform.OS,
      version: getVersionName(),
      scenario: scene,
      occurTime: time,
      data: logPoint,
    },
    ...withoutAnyReaction,
  });

/** Uploads the phone's log of a device's Wi-Fi set-up. */
export const uploadWifiConfigLog = (logs: unknown[], hooks: FailureHooks) =>
  post({ url: `${NGINX.BACKYARD}/wifi/config/add-log`, body: maskSecrets(logs), ...hooks });
