import { CaptchaScripts } from '@/config/captcha';
import type { GoogleCheckOptions, SlideCheckOptions } from '@/core/dialogs';

/** Encodes a value for use in a script element, where "</script>" would end it. */
const toValue = (value: unknown) => JSON.stringify(value).replace(/</g, '\\u003c');

/** `before` runs before the provider's script, which holds up the rest of the page. */
const page = (script: string, body: string, before = '') => `<!doctype html>
<html><head><meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, user-scalable=no">
<style>html, body { margin: 0; height: 100%; overflow: hidden } body { display: grid; place-items: center }</style>
</head><body>
<div id="nc"></div>
<script>
const send = (answer) => {
  const text = JSON.stringify(answer);
  if (window.ReactNativeWebView) ReactNativeWebView.postMessage(text);
  else parent.postMessage(text, '*');
};
${before}
</script>
<script src="${script.replace(/"/g, '%22')}"></script>
<script>${body}</script>
</body></html>`;

/** As long as Google's client may take. */
const SCRIPT_LIMIT_MS = 10_000;

/** Creates the page with the provider's slider. It posts the result. */
export const createSlidePage = (
  { appKey, scene, language, foreign = true }: SlideCheckOptions,
  width: number,
) =>
  page(
    foreign ? CaptchaScripts.SLIDE_OVERSEA : CaptchaScripts.SLIDE_CHINA,
    `const options = ${toValue({ appkey: appKey, scene, renderTo: 'nc', width: String(width), language, foreign, fontSize: 16 })};
if (!window.AWSC) send({ status: false, errorCode: 'script' });
else AWSC.use('nc', (state, module) => {
  // The loader gives up after some seconds.
  if (!module) return send({ status: false, errorCode: 'module' });
  window.nc = module.init({
    ...options,
    success: ({ token, sessionId, sig }) => send({
      status: true, awscToken: token, awscSessionId: sessionId, awscSign: sig,
      awscScene: options.scene, awscAppKey: options.appkey,
    }),
    fail: (failCode) => send({ status: false, failCode }),
    error: (errorCode) => send({ status: false, errorCode }),
  });
});`,
    `setTimeout(() => window.AWSC || send({ status: false, errorCode: 'timeout' }), ${SCRIPT_LIMIT_MS});`,
  );

/** Google shows the script's address with a key at its end, which may be another one. */
const getGoogleScript = (siteKey: string) =>
  `${CaptchaScripts.RECAPTCHA.replace(/\?.*/, '')}?render=${encodeURIComponent(siteKey)}`;

/** Creates the page that runs one reCAPTCHA. It posts the token, or the step that failed. */
export const createGooglePage = ({ siteKey, scene }: Pick<GoogleCheckOptions, 'siteKey' | 'scene'>) =>
  page(
    getGoogleScript(siteKey),
    `const client = window.grecaptcha?.enterprise ?? window.grecaptcha;
if (!client) send({ code: -1, detail: 'script' });
else client.ready(() => {
  send({ isReady: true });
  client.execute(${toValue(siteKey)}, { action: ${toValue(scene)} }).then(
    (response) => send({ response }),
    (error) => send({ code: -2, detail: String(error) }),
  );
});`,
  );

/**
 * Reads a message that a page posted. Returns null for anything but a record, since the provider's scripts also
 * post plain texts.
 */
export function readMessage<Message extends object>(text: string): Partial<Message> | null {
  try {
    const message: unknown = JSON.parse(text);
    return message && typeof message === 'object' ? (message as Partial<Message>) : null;
  } catch {
    return null;
  }
}
