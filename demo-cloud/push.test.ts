import { once } from 'node:events';
import { WebSocket } from 'ws';
import { type Cloud, startCloud } from './testClient';

let cloud: Cloud;
beforeAll(async () => {
  cloud = await startCloud();
});
afterAll(() => cloud.close());
beforeEach(() => cloud.call('POST', '/_demo/reset'));

async function connect() {
  const socket = new WebSocket(`ws://127.0.0.1:${cloud.port}/api/oversea/push`);
  await once(socket, 'open');
  const ask = async (reqCode: string, param: object = {}) => {
    const answer = once(socket, 'message');
    socket.send(JSON.stringify({ reqCode, param }));
    return JSON.parse(String((await answer)[0]));
  };
  const next = async () => JSON.parse(String((await once(socket, 'message'))[0]));
  return { socket, ask, next };
}

test('accepts a session and heartbeats, and sends what was subscribed to', async () => {
  const { socket, ask, next } = await connect();
  const subscribeIds = ['D_none', 'S_none_fast'];
  expect(await ask('heart_beat')).toMatchObject({
    code: 200,
    data: { heartBeatInterval: expect.any(Number) },
  });
  expect(await ask('auth', { token: 'nobody' })).toMatchObject({ code: 401, requestCode: 'auth' });
  expect(await ask('batch_subscribe', { subscribeIds })).toMatchObject({ code: 401 });

  await cloud.signIn('demo');
  expect(await ask('auth', { token: cloud.token() })).toMatchObject({
    code: 200,
    requestCode: 'auth',
    data: { sessionId: expect.any(String) },
  });
  expect(await ask('batch_subscribe', { subscribeIds })).toMatchObject({ data: { subscribeIds } });

  const push = (topic: string) => cloud.call('POST', '/_demo/push', { topic, data: { power: 5 } });
  const device = next();
  expect((await push('D_none')).body).toEqual({ receivers: 1 });
  expect(await device).toEqual({ code: 200, bizCode: 'device', data: '{"power":5}' });
  await ask('batch_unsubscribe', { subscribeIds: ['D_none'] });
  expect((await push('D_none')).body).toEqual({ receivers: 0 });
  const station = next();
  await push('S_none_fast');
  expect(await station).toEqual({ code: 200, bizCode: 'station', data: { power: 5 } });

  const closed = once(socket, 'close');
  await cloud.call('POST', '/_demo/drop');
  await closed;
});

test('can be told to refuse a frame', async () => {
  const { socket, ask } = await connect();
  await cloud.signIn('demo');
  await cloud.call('POST', '/_demo/answers', { method: 'WS', path: 'auth', status: 401 });
  expect((await ask('auth', { token: cloud.token() })).code).toBe(401);
  expect((await ask('auth', { token: cloud.token() })).code).toBe(200);
  socket.close();
});
