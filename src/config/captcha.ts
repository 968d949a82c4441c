import { buildSettings } from './buildSettings';
import { ownHost } from './demoCloud';

/** Addresses of the scripts for the human checks. Default: the stand-ins of the demo cloud. */
export const CaptchaScripts = {
  SLIDE_CHINA: buildSettings.slideCheckScriptChina || `${ownHost}/captcha/slide.js`,
  SLIDE_OVERSEA: buildSettings.slideCheckScriptOversea || `${ownHost}/captcha/slide.js`,
  RECAPTCHA: buildSettings.recaptchaScript || `${ownHost}/captcha/recaptcha.js`,
};
/** Site on which phones show the checks' pages. In browsers it is the app's own. */
export const CAPTCHA_SITE = buildSettings.captchaSite || ownHost;
