import { createHash } from 'node:crypto';
import { test as base, expect, type Locator, type Page, type Route } from '@playwright/test';
import { startServer } from '../demo-cloud/server';
import { AFTERNOON, beginInTheAfternoon } from '../tools/afternoon.mjs';

export { expect };

interface Planned {
  method?: string;
  /** May contain `*`. */
  path: string;
  status?: number;
  body?: unknown;
  delay?: number;
  /** The service does what was asked, but its answer never arrives. */
  isLost?: boolean;
  /** The same, but the connection ends before the answer begins. Browsers then repeat the request by themselves. */
  isCut?: boolean;
  times?: number;
}
interface SeenRequest {
  method: string;
  path: string;
  query: Record<string, string>;
  headers: Record<string, string>;
  body: unknown;
}

/** Controls for the demo cloud of this worker. */
function control(address: string) {
  const call = async (name: string, body?: object) => {
    const answer = await fetch(`${address}/_demo/${name}`, {
      method: body ? 'POST' : 'GET',
      headers: { 'content-type': 'application/json' },
      body: body && JSON.stringify(body),
    });
    if (!answer.ok) throw new Error(`${name}: ${answer.status} ${await answer.text()}`);
    return answer.headers.get('content-type')?.includes('json') ? answer.json() : undefined;
  };
  return {
    address,
    /** Answers the next matching requests. */
    plan: (planned: Planned) => call('answers', planned),
    requests: (): Promise<SeenRequest[]> => call('requests'),
    push: (topic: string, data: unknown) => call('push', { topic, data }),
    drop: () => call('drop', {}),
    setClock: (now: string | number | null) => call('clock', { now }),
    codes: () => call('codes'),
    /** Makes devices refuse the next orders. */
    refuse: (next: number) => call('refusals', { next }),
    /** Makes devices ignore the next orders, for some seconds or for ever. */
    silence: (next: number, seconds?: number) => call('silences', { next, seconds }),
    /** Disconnects a device from the service. */
    disconnect: (deviceId: number) => call('network', { deviceId, isOnline: false }),
    connect: (deviceId: number) => call('network', { deviceId, isOnline: true }),
    turnKnob: (deviceId: string, isPortable: boolean) => call('knob', { deviceId, isPortable }),
    reset: (now = AFTERNOON) => call('reset', { now }),
  };
}
export type Cloud = ReturnType<typeof control>;

/** The app also runs in browsers that are four years old. They lack these functions. */
function forgetNewFunctions() {
  const functions: [object, string[]][] = [
    [AbortSignal, ['any']],
    [Array, ['fromAsync']],
    [Array.prototype, ['toReversed', 'toSorted', 'toSpliced', 'with']],
    [Iterator.prototype, Object.getOwnPropertyNames(Iterator.prototype)],
    [Object, ['groupBy']],
    [Promise, ['try', 'withResolvers']],
    [URL, ['canParse']],
  ];
  for (const [owner, names] of functions) for (const name of names) Reflect.deleteProperty(owner, name);
}

/** Makes a page start in the afternoon, and take the quick taps of tests for those of people. */
export async function preparePhone(page: Page) {
  await beginInTheAfternoon(page);
  await page.addInitScript(forgetNewFunctions);
  await page.addInitScript(() => {
    const slowDown = (event: Event) =>
      Object.defineProperty(event, 'timeStamp', { value: window.doubleTapAt ?? 10 * event.timeStamp });
    // Otherwise many of them would be the second half of a double tap.
    for (const start of ['touchstart', 'mousedown']) addEventListener(start, slowDown, true);
  });
}

export const test = base.extend<{ cloud: Cloud; page: Page }, { server: string }>({
  server: [
    // biome-ignore lint/correctness/noEmptyPattern: Playwright reads the names of what a fixture needs
    async ({}, use) => {
      const server = await startServer({ port: 0, dist: process.env.DIST ?? 'dist', flavor: 'test' });
      await use(`http://localhost:${server.port}`);
      await server.close();
    },
    { scope: 'worker' },
  ],
  cloud: async ({ server }, use) => {
    const cloud = control(server);
    await cloud.reset();
    await use(cloud);
  },
  baseURL: async ({ server }, use) => use(server),
  /** Uncaught errors on the page fail the test. */
  page: async ({ page, cloud: _cloud }, use) => {
    await preparePhone(page);
    const errors: Error[] = [];
    page.on('pageerror', (error) => errors.push(error));
    await use(page);
    expect(errors).toEqual([]);
  },
});

/** Opens the app with an existing session. All demo accounts share one password. */
export async function openSignedIn(page: Page, cloud: Cloud, username = 'demo@example.com') {
  const password = createHash('sha256').update('Demo1234').digest('hex');
  const form = { client_id: 'test', system: 'QUORVEL', grant_type: 'password', username, password };
  const answer = await fetch(`${cloud.address}/api/oversea/oauth2-s/oauth/token`, {
    method: 'POST',
    body: new URLSearchParams({ ...form, identity_type: '2' }),
  });
  const { token_type, access_token } = (await answer.json()) as Record<string, string>;
  const stored = {
    'secure.ACCESS_TOKEN': `${token_type} ${access_token}`,
    'secure.ACCESS_TOKEN_NO_TYPE': access_token,
    dataCenterKey: '"FOREIGN_1"',
    dataCenterUserArea: '{"code":"DE","name":"Germany"}',
    agreed_protocol: '["en"]',
    IS_PROTOCOL_AGREED: 'true',
    // The tip about larger texts was already shown.
    IS_NEED_SHOW_FONT_SET_TIPS: 'false',
  };
  await page.addInitScript(
    (entries) => {
      // Frames inside the app may have no storage.
      if (self !== top || sessionStorage.getItem('isPrepared')) return;
      sessionStorage.setItem('isPrepared', 'yes');
      // Keeps values that a test has stored itself.
      for (const [key, value] of entries) if (!localStorage.getItem(key)) localStorage.setItem(key, value);
    },
    Object.entries(stored) as [string, string][],
  );
  await page.goto('/');
}

/** Opens the app with a certain house, as if it had been used before. */
export async function openHouse(
  page: Page,
  cloud: Cloud,
  houseId: string,
  houseName: string,
  username?: string,
) {
  const house = JSON.stringify({ houseId, houseName });
  await page.addInitScript((value) => {
    if (!sessionStorage.getItem('isPrepared')) localStorage.setItem('default_house', value);
  }, house);
  await openSignedIn(page, cloud, username);
}

/** Holds the next request to an address back until the returned function is called. */
export async function hold(page: Page, address: string) {
  const held: Route[] = [];
  await page.route(address, (route) => void held.push(route), { times: 1 });
  return () => held[0]?.continue();
}

/** Starts the app anew. A dialog that has just closed may take the browser one step back, which aborts a reload. */
export const restart = (page: Page) => expect(() => page.reload()).toPass();

/** Pulls the page down with a finger to reload it. */
export async function pull(page: Page) {
  const touch = await page.context().newCDPSession(page);
  const send = (type: 'touchStart' | 'touchMove' | 'touchEnd', y?: number) =>
    touch.send('Input.dispatchTouchEvent', { type, touchPoints: y ? [{ x: 190, y }] : [] });
  await send('touchStart', 200);
  for (let y = 220; y <= 420; y += 20) await send('touchMove', y);
  await send('touchEnd');
}

/** Taps a button that slides in and disappears after the tap. Repeats the tap if the button was still moving. */
export async function tapSliding(button: Locator) {
  await button.waitFor();
  await expect(async () => {
    if (await button.isVisible()) await button.tap({ timeout: 2000 });
    await expect(button).toBeHidden({ timeout: 2000 });
  }).toPass();
}

declare global {
  interface Window {
    doubleTapAt?: number;
  }
}
/** Both touches count as simultaneous, however long a busy machine takes for them. */
export async function doubleTap(page: Page, control: Locator) {
  const { x, y, width, height } = (await control.boundingBox())!;
  const tap = () => page.touchscreen.tap(x + width / 2, y + height / 2);
  await page.evaluate(() => {
    window.doubleTapAt = 10 * performance.now();
  });
  await Promise.all([tap(), tap()]);
  await page.evaluate(() => delete window.doubleTapAt);
}

/** Taps a part of a chart. Waits until nothing lies over it: a list that closes still takes the touches. */
export async function tapWithin(chart: Locator, across: number, down = 0.5) {
  const { width, height } = (await chart.boundingBox())!;
  await chart.tap({ position: { x: width * across, y: height * down } });
}

/** Buttons ignore a second tap that follows at once, and tests are faster than people. */
export const tapUntil = (control: Locator, result: Locator) =>
  expect(async () => {
    if (!(await result.isVisible())) await control.tap({ timeout: 2000 });
    await expect(result).toBeVisible({ timeout: 3000 });
  }).toPass();
