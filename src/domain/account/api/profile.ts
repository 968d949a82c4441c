import { ApiConfig } from '@/config/ApiConfig';
import { getLanguageCode4API } from '@/core/i18n';
import { getSystemDeviceBrandModel, getSystemDeviceVersion } from '@/core/phone/appInfo';
import { sha256 } from '@/core/phone/digest';
import { getVersionName } from '@/core/phone/version';
import { getLanguageCode } from '@/core/settings';
import { isYes, toId, toRecord, toYesOrNo } from '@/core/values/json';
import { type ImageFile, uploadImage } from '@/domain/cloud/uploadApi';
import { get, getRequest, post, postRequest, postText, put } from '@/net/client';
import { path } from '@/net/path';
import { type FailureHooks, hooksOf, type ReadHooks, type Result } from '@/store/effects';
import type { NewPreferences } from '../model';
import {
  encodePreferences,
  readLogoutCondition,
  transformUserInfo,
  transformUserPreferencesData,
} from '../transforms';

const { NGINX, SYSTEM } = ApiConfig;
const ACCOUNT = `${NGINX.USER}/acc`;

// ---- The signed-in user ----

export const fetchUserInfo = (hooks: ReadHooks & { timeout?: number }) =>
  getRequest({
    url: `${ACCOUNT}/org/login-user`,
    params: { language: getLanguageCode4API() },
    dataTransformer: transformUserInfo,
    ...hooks,
  });

export const modifyUserName = ({ userName, ...hooks }: { userName: string } & FailureHooks) =>
  post({ url: `${ACCOUNT}/my/info`, body: { name: userName }, ...hooks });

/** Name for signing in. */
export const modifyUserUserName = ({ userName, ...hooks }: { userName: string } & FailureHooks) =>
  postText({ url: `${ACCOUNT}/my/username`, body: userName, ...hooks });

/** Returns the address of the new picture. */
export async function updateUserAvatar(image: ImageFile & FailureHooks): Promise<Result<{ url: string }>> {
  const upload = await uploadImage(image);
  if (!upload.isSuccess) return upload;
  const { url } = upload.data;
  const { errorHandler, fetchErrorHandler } = image;
  const saved = await post({
    url: `${ACCOUNT}/my/info`,
    body: { orgPhoto: url, photo: url },
    errorHandler,
    fetchErrorHandler,
  });
  return saved.isSuccess ? upload : saved;
}

interface CodeProof {
  /** Verification code. */
  captcha: string;
}
export const modifyUserEmail = ({ email, captcha, ...hooks }: { email: string } & CodeProof & FailureHooks) =>
  post({ url: ACCOUNT + path`/my/email/${email}`, params: { captcha }, body: {}, ...hooks });

interface NewPhone extends CodeProof {
  /** Phone prefix. */
  countryCode: string;
  phone: string;
}
export const modifyUserPhone = ({ countryCode, phone, captcha, ...hooks }: NewPhone & FailureHooks) =>
  post({
    url: ACCOUNT + path`/my/phone-number/${countryCode}/${phone}`,
    params: { captcha },
    body: {},
    ...hooks,
  });

export async function updateUserPassword({
  oldPassword,
  newPassword,
  isForce = false,
  ...hooks
}: { oldPassword: string; newPassword: string; isForce?: boolean } & FailureHooks): Promise<Result<unknown>> {
  const digests = await Promise.all([oldPassword, newPassword].map(sha256));
  const kind = isForce ? 'secu/my/password' : 'my/password';
  return post({ url: `${ACCOUNT}/${kind}/${digests.join('/')}`, body: {}, ...hooks });
}

type UserId = string | number;

/** Makes the service send the account's personal data to this address. */
export const sendPersonalInfoEmail = ({
  userId,
  email,
  ...hooks
}: { userId: UserId; email: string } & FailureHooks) =>
  post({ url: ACCOUNT + path`/info/${userId}/email/${email}/message`, body: {}, ...hooks });

// ---- Settings that are shared by all phones of the user ----

export const fetchUserPreferences = (hooks: ReadHooks) =>
  getRequest({ url: `${ACCOUNT}/my/config`, dataTransformer: transformUserPreferencesData, ...hooks });

export const fetchSetUserPreferences = (preferences: NewPreferences & FailureHooks) =>
  post({ url: `${ACCOUNT}/my/config`, body: encodePreferences(preferences), ...hooksOf(preferences) });

export const fetchUpdateUserLanguage = (hooks: FailureHooks) =>
  postRequest({
    url: `${NGINX.GROUP}/acc/my/language/${getLanguageCode4API()}`,
    body: {},
    isJsonResponse: false,
    ...hooks,
  });

// ---- Privacy policy ----

const READER = {
  system: SYSTEM.SYSTEM_NAME,
  clientType: SYSTEM.CLIENT_TYPE,
  businessType: SYSTEM.PLATFORM_CODE,
};
const POLICY = `${ACCOUNT}/user/privacy-policy-read-status`;

export const fetchAgreePrivacyPolicy = (hooks: FailureHooks) =>
  postRequest({ url: `${POLICY}/yes`, body: { ...READER, readStatus: 1 }, isJsonResponse: false, ...hooks });
/** Whether the signed-in user has agreed to the current policy. */
export const fetchPolicyAgreeState = (hooks: ReadHooks) =>
  get({
    url: POLICY,
    params: READER,
    // Without an agreement the answer may be empty.
    dataTransformer: (answer: unknown) => Boolean(answer) && toYesOrNo(answer),
    ...hooks,
  });

// ---- Cancelling the account ----

export const logoutConditionCheck = ({ userId, ...hooks }: { userId: UserId } & ReadHooks) =>
  get({
    url: NGINX.USER + path`/cancel/check/${userId}`,
    params: { language: getLanguageCode4API() },
    dataTransformer: readLogoutCondition,
    ...hooks,
  });

/** Whether this is the account's password. The service may answer with nothing if it is not. */
export const passwordCheck = async ({ password, ...hooks }: { password: string } & ReadHooks) =>
  put({
    url: `${ACCOUNT}/password/check/${await sha256(password)}`,
    body: {},
    dataTransformer: isYes,
    ...hooks,
  });

interface Cancellation {
  userId: UserId;
  captcha: string;
  /** Phone prefix and number, or e-mail address. */
  identifier: string;
  /** 1: phone, 2: e-mail. */
  identityType: number;
}
export const logoutAccount = ({
  userId,
  captcha,
  identifier,
  identityType,
  ...hooks
}: Cancellation & FailureHooks) =>
  post({
    url: NGINX.USER + path`/cancel/${userId}`,
    body: { captcha: captcha.trim(), identifier, identityType, userId },
    dataTransformer: (answer: unknown) => ({ cancelSuccess: isYes(toRecord(answer)['cancelSuccess']) }),
    ...hooks,
  });

// ---- Feedback ----

interface Feedback {
  stationId?: string | number | null;
  des: string;
  /** Addresses of the uploaded pictures, separated by commas. */
  image?: string;
}
export const postFeedback = ({ stationId, des, image = '', ...hooks }: Feedback & FailureHooks) =>
  post({
    url: `${ACCOUNT}/feedback`,
    body: {
      appLan: getLanguageCode(),
      appVersion: getVersionName(),
      deviceType: getSystemDeviceBrandModel(),
      systemVersion: getSystemDeviceVersion(),
      origin: SYSTEM.PLATFORM_CODE,
      stationId,
      des,
      image,
    },
    ...hooks,
  });

export const fetchNpsState = (hooks: ReadHooks) =>
  get({
    url: `${ACCOUNT}/nps/trigger/status`,
    dataTransformer: (answer: unknown) => ({ nextTriggerTime: toId(toRecord(answer)['nextTriggerTime']) }),
    ...hooks,
  });
export const fetchSetNpsState = (hooks: FailureHooks) => post({ url: `${ACCOUNT}/nps/trigger`, ...hooks });
export const postNpsScore = ({ score, ...hooks }: { score: number } & FailureHooks) =>
  post({ url: `${ACCOUNT}/nps/save`, body: { appVersion: getVersionName(), score }, ...hooks });
