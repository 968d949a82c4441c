import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { Platform } from 'react-native';
import { type Hud, hudRef } from '@/core/hud';
import { setGlobalApi, setGlobalToken, setIsSupportDebug } from '@/core/settings';
import { fromList, toList } from '@/core/values/json';
import {
  type ApiLog,
  connectClient,
  get,
  getRequest,
  post,
  postRequest,
  silent,
  withFailureTold,
  withNetworkAlert,
  withoutAnyReaction,
} from './client';
import { postForm } from './client.unused';
import { path } from './path';
import { onNetworkBack } from './reachability';

const mockCrash = jest.fn();
jest.mock('@/core/analytics', () => ({
  recordNonFatalException: (...record: unknown[]) => mockCrash(...record),
}));

type Answer = (request: IncomingMessage, response: ServerResponse) => void;
let server: Server;
let answer: Answer;
let seen: { method?: string; url?: string; headers: IncomingMessage['headers']; body: string }[];
const refused: string[] = [];
const logs: ApiLog[] = [];
const toasts: unknown[] = [];

const reply =
  (status: number, body = '', type = 'application/json'): Answer =>
  (_request, response) =>
    response.writeHead(status, { 'content-type': type, 'content-length': body.length }).end(body);

beforeAll(async () => {
  server = createServer(async (request, response) => {
    let body = '';
    for await (const part of request) body += part;
    seen.push({ method: request.method, url: request.url, headers: request.headers, body });
    answer(request, response);
  }).listen(0, '127.0.0.1');
  await new Promise((done) => server.once('listening', done));
  const hostPort = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
  const amap = hostPort.replace('127.0.0.1', 'localhost');
  setGlobalApi({ hostPort, mapbox: hostPort, amap, sim: 'http://127.0.0.1:1' } as never);
  connectClient({
    refusedToken: (token) => void refused.push(token),
    exchange: (log) => void logs.push(log),
  });
  const showToast = (text: unknown) => toasts.push(text);
  hudRef.current = { showToast, showNetAlert() {} } as unknown as Hud;
});
afterAll(() => {
  server.close();
  server.closeAllConnections();
});

beforeEach(() => {
  for (const list of [refused, logs, toasts]) list.length = 0;
  seen = [];
  mockCrash.mockClear();
  setGlobalToken('bearer abc');
  setIsSupportDebug(true);
});

test.each([
  ['json', reply(200, '{"a":1}'), { a: 1 }, { a: 1 }],
  ['text', reply(200, 'hello', 'text/plain'), 'hello', 'hello'],
  ['nothing', reply(200), '', {}],
])('200 with %s', async (_name, given, plain, recording) => {
  answer = given;
  expect(await get({ url: '/x' })).toEqual({ isSuccess: true, status: true, data: plain });
  expect(await getRequest({ url: '/x' })).toEqual({ isSuccess: true, status: true, data: recording });
});

/** Result of each family of calls, and the message to the user. */
test.each([
  ['204', reply(204), null, { response: null, status: 204 }, []],
  [
    'a known error',
    reply(400, '{"code":"PARAM_ERROR"}'),
    { code: 'PARAM_ERROR' },
    undefined,
    ['Parameter error'],
  ],
  [
    'an unknown error',
    reply(412, '{"code":"no_such"}'),
    { code: 'no_such' },
    undefined,
    ['Unknown Exception'],
  ],
  [
    'the silent error',
    reply(412, '{"code":"DEVICE_IS_NOT_EVER_ONLINE_OR_NOT_UNDER_THIS_STATION"}'),
    undefined,
    undefined,
    [],
  ],
  ['403', reply(403, '{}'), {}, { response: {}, status: 403 }, [expect.stringMatching(/permission/i)]],
  ['429', reply(429, '{}'), {}, { response: {}, status: 429 }, [expect.stringMatching(/frequent/i)]],
])('%s is a failure', async (_name, given, plain, recording, told) => {
  answer = given;
  const [first, second] = [await get({ url: '/x' }), await getRequest({ url: '/x' })];
  expect([first.isSuccess, second.isSuccess]).toEqual([false, false]);
  if (plain) expect(first.data).toEqual(plain);
  if (recording) expect(second.data).toEqual(recording);
  expect(toasts).toEqual([...told, ...told]);
});

test.each([
  ['a sign-in page of a hotel', reply(200, '<!doctype html><h1>Welcome</h1>', 'text/html')],
  ['a page that says it is JSON', reply(200, '\n<html></html>')],
  ['an answer of another kind', reply(200, '"text"')],
])('%s is told like the failure of a gateway', async (_name, given) => {
  answer = given;
  const [url, dataTransformer] = ['/x', fromList(toList)];
  expect(await post({ url, dataTransformer, ...withFailureTold })).toMatchObject({ isSuccess: false });
  expect(await getRequest({ url, dataTransformer, ...withFailureTold })).toMatchObject({ isSuccess: false });
  expect(toasts).toEqual([1, 2].map(() => expect.stringMatching(/try again later/i)));
});

test('a 401 reports the refused token, with or without JSON, even if the page handles its own failures', async () => {
  answer = reply(401, '<html>', 'text/html');
  await get({ url: '/x' });
  answer = reply(401, 'oops');
  await getRequest({ url: '/x' });
  await get({ url: '/x', ...silent });
  await get({ url: '/x', ...withoutAnyReaction });
  await get({ url: '/x', isToken: false });
  expect(refused).toEqual(['bearer abc', 'bearer abc', 'bearer abc']);

  await post({ url: '/x', ...withFailureTold });
  expect(toasts).toEqual([]);
  // During a sign-in there is no session that could end.
  setGlobalToken(null);
  await post({ url: '/x', isToken: false, ...withFailureTold });
  expect(toasts).toEqual([expect.stringMatching(/try again later/i)]);
});

test('missing, incomplete and late answers all count as a failed network', async () => {
  answer = () => {};
  const told: unknown[] = [];
  const fetchErrorHandler = (_handled: false, _error: unknown, isNetworkError: boolean) => {
    told.push(isNetworkError);
    return true;
  };
  expect(await get({ url: '/x', timeout: 30, fetchErrorHandler })).toMatchObject({ isSuccess: false });
  answer = (_request, response) => response.writeHead(200, { 'content-length': 10 }).write('{');
  expect(await get({ url: '/x', timeout: 50, fetchErrorHandler })).toMatchObject({ isSuccess: false });
  answer = (request, response) => {
    response.writeHead(200, { 'content-length': 10 }).write('{');
    setTimeout(() => request.socket.destroy(), 20);
  };
  expect(await get({ url: '/x', fetchErrorHandler })).toMatchObject({ isSuccess: false });
  expect(await getRequest({ url: '/x', hostName: 'sim', fetchErrorHandler })).toMatchObject({
    isSuccess: false,
  });

  // On Android what has come of a broken answer looks like a whole one.
  const onBack = jest.fn();
  const stop = onNetworkBack(onBack);
  for (const part of ['', '{"a":']) {
    answer = (_request, response) =>
      response.writeHead(200, { 'content-type': 'application/json' }).end(part);
    expect(await get({ url: '/x', fetchErrorHandler })).toMatchObject({ isSuccess: false });
  }
  stop();
  expect(onBack).not.toHaveBeenCalled();
  expect(told).toEqual(Array(6).fill(true));
});

test('a request whose time is up is ended: it must not arrive after its correction', async () => {
  const ended = new Promise((done) => {
    answer = (_request, response) => void response.once('close', () => done('ended'));
  });
  await post({ url: '/x', timeout: 30 });
  expect(await ended).toBe('ended');
});

test('an outage opens one alert for all pages, and one for each action', async () => {
  const showNetAlert = jest.spyOn(hudRef.current as Hud, 'showNetAlert');
  const lose: Answer = (request) => request.socket.destroy();
  answer = lose;
  await get({ url: '/home', ...withNetworkAlert });
  await get({ url: '/devices', ...withNetworkAlert });
  expect(showNetAlert).toHaveBeenCalledTimes(1);
  await post({ url: '/name', ...withFailureTold });
  expect(showNetAlert).toHaveBeenCalledTimes(2);
  answer = reply(200, '{}');
  await get({ url: '/home' });
  answer = lose;
  await get({ url: '/devices', ...withNetworkAlert });
  expect(showNetAlert).toHaveBeenCalledTimes(3);
});

test('an aborted request rejects and reports nothing', async () => {
  const controller = new AbortController();
  const fetchErrorHandler = jest.fn();
  answer = () => controller.abort();
  await expect(getRequest({ url: '/x', signal: controller.signal, fetchErrorHandler })).rejects.toBeDefined();
  expect(fetchErrorHandler).not.toHaveBeenCalled();
  expect(mockCrash).not.toHaveBeenCalled();
});

test("sends headers, query and bodies as the service expects them, and the token only to the service's hosts", async () => {
  answer = reply(200, '{}');
  await get({ url: '/x', params: { 'order.direction': 'ASC', page: 1, name: null } });
  await post({ url: '/x', body: { a: 1 } });
  await postForm({ url: '/x', body: { user: 'a+b', code: '' } });
  await get({ url: '/x', hostName: 'mapbox' });
  setGlobalToken(null);
  await get({ url: '/x' });
  expect(seen[0]).toMatchObject({
    url: '/x?order.direction=ASC&page=1',
    headers: { authorization: 'bearer abc', 'log-platform-code': 'QUORVEL_INTELLGENT', 'log-lan': 'en' },
  });
  expect(seen[1]).toMatchObject({ body: '{"a":1}', headers: { 'content-type': 'application/json' } });
  expect(seen[2]?.body).toBe('user=a%2Bb&code=');
  expect(seen.slice(3).map(({ headers }) => headers.authorization)).toEqual([undefined, undefined]);
});

test('browsers send no headers of ours to a provider of maps, who would refuse them', async () => {
  answer = reply(200, '{}');
  jest.replaceProperty(Platform, 'OS', 'web' as never);
  for (const hostName of ['amap', 'mapbox'] as const) await get({ url: '/x', hostName });
  expect(seen.map(({ headers }) => headers['log-lan'])).toEqual([undefined, 'en']);
});

test('no answer stays on the disk: phones obey the header, browsers the option, which adds "pragma"', async () => {
  answer = reply(200, '{}');
  await get({ url: '/x' });
  expect(seen[0]?.headers).toMatchObject({ 'cache-control': 'no-store', pragma: 'no-cache' });
});

test('neither the log nor a crash record contains secrets or personal data', async () => {
  answer = reply(200, '{"access_token":"t0p","name":"Ann"}');
  await postRequest({
    url: '/acc/phone-number/13800000000/captcha',
    body: { password: 'p4ss', clear_text_pwd: 'p4ss', page: 1 },
  });
  answer = reply(500, '{"code":"DB_EXCEPTION"}');
  await getRequest({ url: '/acc/ann@x.de', params: { token: 't0p' } });
  expect(logs[0]).toMatchObject({
    url: '/acc/phone-number/***/captcha',
    body: { page: 1 },
    response: { name: 'Ann' },
    code: 200,
  });
  expect(logs[1]).toMatchObject({ code: -1000, error: { response: { code: 'DB_EXCEPTION' } } });
  expect(mockCrash).toHaveBeenCalledWith('服务器错误', 'HTTP 500', expect.objectContaining({ status: 500 }));
  expect(JSON.stringify([logs, mockCrash.mock.calls])).not.toMatch(/p4ss|t0p|ann@|138000/);
});

test('does not send a value that would change the path', async () => {
  answer = reply(200);
  const serials = ['..', '.', 'a/../b', 'a\\..\\b', '..;/b', 'a%2F%2e%2e%2Fb', 'a..b', 'a/b'];
  const paths = serials.map((sn) => path`/gateway/post/${sn}`);
  const answers = await Promise.all(paths.map((url) => get({ url, ...withFailureTold })));
  expect(answers.filter(({ isSuccess }) => isSuccess)).toHaveLength(2);
  expect(seen.map(({ url }) => url)).toEqual(['/gateway/post/a..b', '/gateway/post/a%2Fb']);
});
