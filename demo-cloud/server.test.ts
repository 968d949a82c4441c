import { once } from 'node:events';
import { mkdtemp, writeFile } from 'node:fs/promises';
import { get, type IncomingMessage } from 'node:http';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { brotliCompressSync } from 'node:zlib';
import { WebSocket } from 'ws';
import { ApiEnvironmentList, createApiInfo } from '@/config/apiEnvironments';
import { startServer } from './server';
import { type Cloud, startCloud } from './testClient';

let cloud: Cloud;
let dist: string;

beforeAll(async () => {
  dist = await mkdtemp(join(tmpdir(), 'dist-'));
  await writeFile(join(dist, 'index.html'), '<h1>The app</h1>');
  await writeFile(join(dist, 'entry-0123456789abcdef0123456789abcdef.js'), 'start()');
  await writeFile(join(dist, 'entry-0123456789abcdef0123456789abcdef.js.br'), brotliCompressSync('start()'));
  cloud = await startCloud({ dist });
});
afterAll(() => cloud.close());
beforeEach(() => cloud.call('POST', '/_demo/reset'));

test('serves the app, its pages under any name, and hashed files with an unlimited cache time', async () => {
  const get = (path: string) => fetch(cloud.origin + path, { headers: { 'accept-encoding': 'br' } });
  const page = await get('/house/members');
  expect(await page.text()).toContain('The app');
  expect(page.headers.get('cache-control')).toBe('no-cache');

  const entry = await get('/entry-0123456789abcdef0123456789abcdef.js');
  expect(await entry.text()).toBe('start()');
  expect(entry.headers.get('content-encoding')).toBe('br');
  expect(entry.headers.get('cache-control')).toContain('immutable');
  expect((await get('/missing.js')).status).toBe(404);
});

test('says in one sentence that a port is in use', () =>
  expect(startServer({ port: cloud.port, dist })).rejects.toThrow(`Port ${cloud.port} is in use.`));

test('refuses what the service would refuse, and says why', async () => {
  expect(await cloud.call('GET', '/user-s/acc/my/config')).toEqual({
    status: 401,
    body: { code: 'quorvel_token_invalid' },
  });
  await cloud.signIn('demo');
  const preferences = { id: '1', userId: '20001', tempUnit: 1, dateType: 1, decimalType: 1, timeType: 2 };
  const attempts = [
    ['/user-s/acc/my/config', preferences, 200, undefined],
    ['/user-s/acc/my/config', { ...preferences, dateType: 9 }, 400, 'body.dateType must be 1 or 2 or 3 or 4'],
    ['/user-s/acc/my/config', { ...preferences, timeType: undefined }, 400, 'body.timeType is missing'],
    ['/user-s/acc/my/config', { ...preferences, fontSize: 2 }, 400, 'body.fontSize is not known here'],
    ['/user-s/acc/my/settings', preferences, 404, 'the service has no such path'],
  ] as const;
  for (const [path, body, status] of attempts)
    expect((await cloud.call('POST', path, body)).status).toBe(status);

  const { body: seen } = await cloud.call('GET', '/_demo/requests');
  expect(seen.slice(-attempts.length).map(({ problem }: { problem?: string }) => problem)).toEqual(
    attempts.map(([, , , problem]) => (problem ? expect.stringContaining(problem) : undefined)),
  );
});

test('gives planned answers in order and as often as planned, then the usual ones', async () => {
  await cloud.signIn('demo');
  await cloud.call('POST', '/_demo/answers', [
    { method: 'GET', path: '/user-s/acc/*', status: 503, body: { code: 'DB_EXCEPTION' }, times: 2 },
    { path: '/user-s/acc/my/config', delay: 120 },
  ]);
  const ask = () => cloud.call('GET', '/user-s/acc/my/config');
  expect((await ask()).status).toBe(503);
  expect((await ask()).body).toEqual({ code: 'DB_EXCEPTION' });
  const start = Date.now();
  expect((await ask()).status).toBe(200);
  expect(Date.now() - start).toBeGreaterThanOrEqual(115);
});

test('a reset restores everything, except that a signed-in user stays signed in', async () => {
  await cloud.signIn('demo');
  await cloud.call('POST', '/user-s/acc/my/info', { name: 'Somebody else' });
  await cloud.call('POST', '/_demo/reset');
  const { body } = await cloud.call('GET', '/user-s/acc/org/login-user');
  expect(body.userInfo).toMatchObject({ name: 'Clara Winter', email: 'demo@example.com' });
  expect((await cloud.call('GET', '/_demo/requests')).body).toHaveLength(1);
});

test('has every page, document and picture that the app opens', async () => {
  const info = createApiInfo(ApiEnvironmentList.PRODUCT, 'OVERSEA', 'demo', cloud.origin);
  const addresses = {
    'text/html': [
      info.deviceControlPort,
      info.chargePort,
      info.insurancePort,
      info.h5ElectricPrice,
      info.h5FirmwareUpgrade,
      `${info.h5Map}/plant-create-iframe-app.html`,
      ...['service_zh', 'privacy_cn', 'account-cancellation-reminder_en'].map(
        (name) => `${cloud.origin}/QUORVEL/smart-${name}.html`,
      ),
    ],
    'application/pdf': [`${cloud.origin}/static/file/Layout%20template.pdf`],
    'text/javascript': [`${cloud.origin}/captcha/slide.js`, `${cloud.origin}/captcha/recaptcha.js`],
    'image/png': [`${cloud.origin}/pictures/clara.png`],
  };
  for (const [type, all] of Object.entries(addresses))
    for (const address of all) {
      const answer = await fetch(address);
      expect([address, answer.headers.get('content-type')]).toEqual([address, expect.stringContaining(type)]);
      expect((await answer.text()).length).toBeGreaterThan(300);
    }
  expect((await fetch(`${cloud.origin}/docs/nothing.html`)).status).toBe(404);
});

test.each([
  ['the app', 'localhost', 'http://localhost', 200],
  ['a development build', '127.0.0.1', 'http://localhost:8081', 200],
  ["Android's emulator", '10.0.2.2', undefined, 200],
  ['a page in it', '10.0.2.2', 'http://10.0.2.2', 200],
  ['a foreign website', 'localhost', 'http://evil.test', 403],
  ['a page without a site', 'localhost', 'null', 403],
  ['a name that points here', 'evil.test', undefined, 403],
])('%s asks: %s from %s', async (_asker, host, origin, status) => {
  const headers = { host: `${host}:${cloud.port}`, ...(origin && { origin }) };
  const address = { port: cloud.port, headers };
  const page = get({ ...address, path: '/_demo/requests' });
  const [answer] = (await once(page, 'response')) as [IncomingMessage];
  expect(answer.statusCode).toBe(status);
  answer.resume();
  const socket = new WebSocket(`ws://127.0.0.1:${cloud.port}/api/china/push`, { headers });
  const isOpen = await once(socket, 'open').then(
    () => true,
    () => false,
  );
  expect(isOpen).toBe(status === 200);
  socket.terminate();
});
