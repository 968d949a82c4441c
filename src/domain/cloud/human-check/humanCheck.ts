import { Platform } from 'react-native';
import { ApiConfig } from '@/config/ApiConfig';
import { buildSettings } from '@/config/buildSettings';
import {
  awscComponentRef,
  type GooglePass,
  googleVerifyComponentRef,
  type SlideCheckOptions,
  type SlidePass,
} from '@/core/dialogs';
import { HudUtil } from '@/core/hud';
import { getLanguageCode4Awsc, i18nt } from '@/core/i18n';
import type { Result } from '@/store/effects';

/** Result of a passed check, for the one request that it protects. */
export type HumanPass = SlidePass | GooglePass;

/** Fields for the protected request. All are empty without a passed check. */
export function toHumanFields(pass?: HumanPass | null) {
  const passed: Partial<Omit<SlidePass, 'status'> & GooglePass> = pass ?? {};
  return {
    sessionId: passed.awscSessionId ?? '',
    token: passed.awscToken ?? '',
    sign: passed.awscSign ?? '',
    scene: passed.awscScene ?? '',
    appKey: passed.awscAppKey ?? '',
    googleResponse: passed.googleResponse ?? '',
    googleSiteKey: passed.googleSiteKey ?? '',
    googleExpectedAction: passed.googleExpectedAction ?? '',
  };
}

const SCENE_LOGIN = 'nc_login_h5';
const SCENE_MESSAGE = 'nc_message_h5';
/** Waits for the keyboard and the loading indicator to close. */
const OPENING_DELAY_MS = 500;

export interface CheckOptions {
  /** True if phone and data centre are outside mainland China. */
  isUseGoogle?: boolean;
  /** Loads the slide captcha from its international address. */
  foreign?: boolean;
}
interface Check extends CheckOptions {
  scene: string;
  /** Site key of the slide captcha; by default the one for signing in. */
  appKey?: string;
  /** The reCAPTCHA waits for a tap on its button. */
  isUseGoogleDialog?: boolean;
}

export let endFormerCheck = () => {};

function open(check: Check, end: (pass: HumanPass | null) => void) {
  const { scene, isUseGoogle, isUseGoogleDialog, foreign = false } = check;
  const { appKey = buildSettings.slideCheckKey ?? '' } = check;
  const giveUp = () => end(null);
  const options = { scene, foreign, language: getLanguageCode4Awsc(), onSuccess: end, onCancel: giveUp };
  const fail = () => {
    HudUtil.showToast(i18nt('own_check_unavailable'));
    giveUp();
  };
  if (!(isUseGoogle ? googleVerifyComponentRef : awscComponentRef).current) fail();
  if (isUseGoogle) {
    const { recaptchaKeyIos: ios, recaptchaKeyAndroid: android, recaptchaKeyWeb: web } = buildSettings;
    const siteKey = Platform.select({ ios, android, web }) ?? '';
    const isAtOnce = !isUseGoogleDialog;
    // Some networks block Google, and it does not pass every phone. The service takes a slide from anywhere.
    const onError = () => open({ ...check, isUseGoogle: false }, end);
    googleVerifyComponentRef.current?.show({ ...options, siteKey, isAtOnce, onError });
  } else {
    // The dialog stays open after a failed slide, so that people can try again. Without its script it is empty.
    const onError: SlideCheckOptions['onError'] = (errorCode) => {
      if (!errorCode) return;
      awscComponentRef.current?.hidden();
      fail();
    };
    awscComponentRef.current?.show({ ...options, appKey, onError });
  }
}

/** Resolves to null if the user gives up, the check fails, or a newer check replaces it. */
export function showSlideVerify(check: Check): Promise<HumanPass | null> {
  endFormerCheck();
  return new Promise((end) => {
    const opening = setTimeout(() => open(check, end), OPENING_DELAY_MS);
    endFormerCheck = () => {
      clearTimeout(opening);
      end(null);
    };
  });
}

export const showSlideVerify4Login = (options: CheckOptions) =>
  showSlideVerify({ ...options, scene: SCENE_LOGIN });
export const appKey = buildSettings.slideCheckRegisterKey;
export const showCaptchaVerify = (options: CheckOptions) =>
  showSlideVerify({ ...options, scene: SCENE_MESSAGE, isUseGoogleDialog: true });

/**
 * Sends a request that may require a human check. If it does, the check opens and the request is sent again
 * with the result. Returns null if the user has not passed.
 */
export async function sendWithCheck<Data>(
  send: (pass: HumanPass | null) => Promise<Result<Data> | null>,
  options: CheckOptions,
): Promise<Result<Data> | null> {
  const isCheckWanted = (answer: Result<Data> | null) =>
    answer?.isSuccess === false && answer.data === ApiConfig.HTTP_RSP_STATUS_CODE.TOO_MANY_REQ;
  const first = await send(null);
  if (!isCheckWanted(first)) return first;
  const pass = await showCaptchaVerify(options);
  if (!pass) return null;
  const second = await send(pass);
  if (isCheckWanted(second)) HudUtil.showToast(i18nt('request_status_429'));
  return second;
}
