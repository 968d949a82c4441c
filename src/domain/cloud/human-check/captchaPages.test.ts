import { runInNewContext } from 'node:vm';
import { CaptchaScripts } from '@/config/captcha';
import { createGooglePage, createSlidePage } from './captchaPages';

const [siteKey, scene, appKey] = ['site', 'LOGIN', 'app'];
const slidePass = { token: 't', sessionId: 's', sig: 'g' };
/** The providers' scripts, with which people pass at once. */
const providers = {
  AWSC: { use: (_name: string, start: (state: null, module: object) => void) => start(null, slider) },
  grecaptcha: { ready: (start: () => void) => start(), execute: async () => '03abc' },
  setTimeout: (run: () => void) => run(),
};
const slider = { init: ({ success }: { success(pass: object): void }) => success(slidePass) };

/** Runs a page's own scripts, and returns what reaches the app. */
async function run(html: string, connect: (posted: string[]) => object): Promise<unknown[]> {
  const posted: string[] = [];
  const window: Record<string, unknown> = { ...providers, ...connect(posted) };
  window['window'] = window;
  const scripts = [...html.matchAll(/<script>([\s\S]*?)<\/script>/g)].map(([, script]) => script);
  runInNewContext(scripts.join('\n'), window);
  await new Promise(setImmediate);
  return posted.map((text) => JSON.parse(text));
}

test.each([
  [
    'Android, whose port refuses a second argument',
    (posted: string[]) => ({
      ReactNativeWebView: {
        postMessage(text: string, ...others: unknown[]) {
          if (others.length) throw new TypeError('Error processing argument at index 1');
          posted.push(text);
        },
      },
    }),
  ],
  [
    'browsers, which need to know the receiver',
    (posted: string[]) => ({
      parent: { postMessage: (text: string, receiver?: string) => receiver === '*' && posted.push(text) },
    }),
  ],
])('both pages post their result on %s', async (_where, connect) => {
  expect(await run(createGooglePage({ siteKey, scene }), connect)).toEqual([
    { isReady: true },
    { response: '03abc' },
  ]);
  expect(await run(createSlidePage({ appKey, scene }, 300), connect)).toEqual([
    expect.objectContaining({ status: true, awscToken: 't', awscSessionId: 's', awscSign: 'g' }),
  ]);
});

test('the slide page tells it if the slider does not come in time', async () => {
  const html = createSlidePage({ appKey, scene }, 300);
  const connect = (AWSC?: object) => (posted: string[]) => ({
    AWSC,
    parent: { postMessage: (text: string) => posted.push(text) },
  });
  const use = (_name: string, start: (state: string) => void) => start('timeout');
  expect(await run(html, connect({ use }))).toEqual([{ status: false, errorCode: 'module' }]);
  // A script that never comes holds up the rest of the page.
  expect(await run(html.slice(0, html.indexOf('<script src')), connect())).toEqual([
    { status: false, errorCode: 'timeout' },
  ]);
});

test("Google's script gets the key for browsers, also if its address names another one", () => {
  jest.replaceProperty(CaptchaScripts, 'RECAPTCHA', 'https://check.example.com/enterprise.js?render=other');
  const page = createGooglePage({ siteKey, scene });
  expect(page).toContain('src="https://check.example.com/enterprise.js?render=site"');
});
