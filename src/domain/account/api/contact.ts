import { ApiConfig } from '@/config/ApiConfig';
import { getLanguageCode4API, i18nt, interpolate } from '@/core/i18n';
import { sha256 } from '@/core/phone/digest';
import { type HumanPass, toHumanFields } from '@/domain/cloud/human-check/humanCheck';
import { post } from '@/net/client';
import { path } from '@/net/path';
import { type FailureHooks, failure, type Result } from '@/store/effects';
import type { Contact } from '../model';
import { toIdentityType, toLoginName } from '../transforms';

const { OAUTH, SYSTEM, HTTP_RSP_STATUS_CODE } = ApiConfig;
const USER = `${ApiConfig.NGINX.USER}/acc`;

const KINDS = {
  email: { name: 'email', type: OAUTH.CAPTCHA_TYPE_EMAIL },
  phone: { name: 'phone-number', type: OAUTH.CAPTCHA_TYPE_PHONE },
};

export interface CodeRequest {
  contact: Contact;
  captchaPurpose: string;
  awscInfo?: HumanPass | null;
}
/**
 * Sends a verification code. Fails with `data` 429 if the service requires a human check first. The same
 * request may then be sent once more with the result of the check.
 */
export async function sendVerificationCode({
  contact,
  captchaPurpose,
  awscInfo,
  ...hooks
}: CodeRequest & FailureHooks): Promise<Result<unknown>> {
  const { name, type } = KINDS[contact.isEmailInput ? 'email' : 'phone'];
  const { TOO_MANY_REQ } = HTTP_RSP_STATUS_CODE;
  let isCheckWanted = false;
  const body = toHumanFields(awscInfo);
  const answer = await post({
    url: USER + path`/user/${name}/${toLoginName(contact)}/captcha`,
    params: {
      type,
      captchaPurpose,
      language: getLanguageCode4API(),
      system: SYSTEM.SYSTEM_NAME,
      verificationType: (body.token && 'ali') || (body.googleResponse && 'google') || undefined,
    },
    body,
    isToken: false,
    ...hooks,
    errorHandler(status, code) {
      isCheckWanted = status === TOO_MANY_REQ;
      return isCheckWanted || hooks.errorHandler?.(status, code);
    },
  });
  return isCheckWanted ? failure(TOO_MANY_REQ) : answer;
}

export interface Registration extends Contact {
  password: string;
  /** Code of the country that was chosen for the data centre. */
  areaCode?: string;
}
export async function registerUser({
  password,
  areaCode,
  ...rest
}: Registration & FailureHooks): Promise<Result<unknown>> {
  const { isEmailInput, account, phonePrefix, ...hooks } = rest;
  const now = Math.floor(Date.now() / 1000);
  const userInfo = {
    name: interpolate(i18nt('register_name'), now),
    regArea: areaCode,
    system: SYSTEM.SYSTEM_NAME,
    ...(isEmailInput ? { email: account } : { phoneNumber: account, countryCode: phonePrefix }),
  };
  return post({ url: `${USER}/register`, body: { credential: await sha256(password), userInfo }, ...hooks });
}

export interface PasswordReset extends Contact {
  verCode: string;
  newPassword: string;
}
/** Sent with the token that was received for the verification code. */
export async function resetPassword({
  verCode,
  newPassword,
  isEmailInput,
  account,
  phonePrefix,
  ...hooks
}: PasswordReset & FailureHooks): Promise<Result<unknown>> {
  const contact = { isEmailInput, account, phonePrefix };
  return post({
    url: `${USER}/my/password/${await sha256(newPassword)}`,
    params: { identifier: toLoginName(contact), identityType: toIdentityType(contact), captcha: verCode },
    body: {},
    ...hooks,
  });
}
