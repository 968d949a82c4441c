import { ApiConfig } from '@/config/ApiConfig';
import { AppConfig } from '@/config/AppConfig';
import { sha256 } from '@/core/phone/digest';
import { type AppToken, createAppToken } from '@/core/tokens';
import { toRecord, toText } from '@/core/values/json';
import { type HumanPass, toHumanFields } from '@/domain/cloud/human-check/humanCheck';
import { PostType, post, postRequest, type RequestResult, withoutAnyReaction } from '@/net/client';
import type { FailureHooks, ReadHooks } from '@/store/effects';
import type { Contact, TokenData } from '../model';
import { toIdentityType, toLoginName, transformTokenData } from '../transforms';

const { NGINX, OAUTH, SYSTEM } = ApiConfig;

export const requestToken = (body: object, hooks: ReadHooks) =>
  postRequest({
    url: `${NGINX.OAUTH2}/oauth/token`,
    postType: PostType.POST_TYPE_FORM,
    body,
    isToken: false,
    dataTransformer: transformTokenData,
    ...hooks,
  });

export interface PasswordSignIn {
  /** 1: phone, 2: e-mail, 3: user name. */
  identityType: number;
  /** Phone numbers include their prefix. */
  username: string;
  password: string;
  phoneAreaCode?: string;
  /** Code of the country that was chosen for the data centre. */
  dataCenterAreaCode?: string;
  awscInfo?: HumanPass | null;
}
export const grantType = AppConfig.IS_USE_THREE_IN_ONE_LOGIN ? OAUTH.GRANT_TYPE : OAUTH.GRANT_TYPE_MDC;

export async function fetchTokenForC({
  identityType,
  username,
  password,
  phoneAreaCode = '',
  dataCenterAreaCode = '',
  awscInfo,
  ...hooks
}: PasswordSignIn & FailureHooks): Promise<RequestResult<TokenData>> {
  const form = {
    grant_type: grantType,
    username: username.trim(),
    password: await sha256(password),
    // The service expects the password both hashed and in clear text.
    clear_text_pwd: password,
    client_id: OAUTH.CLIENT_ID,
    identity_type: identityType,
    ignore_login_type: AppConfig.IS_USE_THREE_IN_ONE_LOGIN,
    country_code: phoneAreaCode,
    system: SYSTEM.SYSTEM_NAME,
    businessArea: '',
    businessSubArea: '',
    ...toHumanFields(awscInfo),
    area: dataCenterAreaCode,
  };
  return requestToken(form, hooks);
}

/** Trades a verification code for a token, which the next step of registration or recovery needs. */
export const login4Captcha = ({ verCode, ...contact }: Contact & { verCode: string }, hooks: ReadHooks) =>
  requestToken(
    {
      grant_type: OAUTH.GRANT_TYPE,
      username: toLoginName(contact),
      password: verCode,
      client_id: OAUTH.CLIENT_ID,
      identity_type: toIdentityType(contact),
      password_type: OAUTH.PASSWORD_TYPE_CAPTCHA,
      record_flag: OAUTH.RECORD_FLAG_NOT,
      ignore_login_type: false,
      country_code: '',
      system: SYSTEM.SYSTEM_NAME,
      ...toHumanFields(),
    },
    hooks,
  );

/** Short, so that signing out never takes long. */
const LOGOUT_TIMEOUT_MS = 5000;
export const fetchLogout = (options: FailureHooks & { isToken?: boolean; header?: Record<string, string> }) =>
  post({ url: `${NGINX.OAUTH2}/oauth/logout`, body: {}, timeout: LOGOUT_TIMEOUT_MS, ...options });

/** Gives a session back that nobody wants any more. */
export const revokeToken = (token: AppToken) =>
  fetchLogout({ isToken: false, header: { Authorization: createAppToken(token) }, ...withoutAnyReaction });

/** Returns the key of the data centre that holds an account. */
export const checkAccountMdcExit = ({
  identityType,
  identifier,
  ...hooks
}: { identityType: number; identifier: string; timeout?: number } & ReadHooks) =>
  post({
    url: `${NGINX.USER}/acc/mdc/account-mdc-exist`,
    body: { system: SYSTEM.SYSTEM_NAME, identityType, identifier },
    dataTransformer: (answer: unknown) => toText(answer) ?? toText(toRecord(answer)['data']),
    isToken: false,
    ...hooks,
  });
