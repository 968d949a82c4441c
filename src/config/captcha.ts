import { buildSettings } from './buildSettings';
import { ownHost } from './demoCloud';

/** Where the scripts of the human checks come from; without settings the demo cloud's stand-ins. */
export const CaptchaScripts = {
  SLIDE_CHINA: buildSettings.slideCheckScriptChina || `${ownHost}/captcha/slide.js`,
  SLIDE_OVERSEA: buildSettings.slideCheckScriptOversea || `${ownHost}/captcha/slide.js`,
  RECAPTCHA: buildSettings.recaptchaScript || `${ownHost}/captcha/recaptcha.js`,
};
/** The site that the checks run on, since their keys are issued for one. */
export const CAPTCHA_SITE = buildSettings.captchaSite || ownHost;
