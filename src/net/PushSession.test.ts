import type { AddressInfo } from 'node:net';
import { type WebSocket as Peer, WebSocketServer } from 'ws';
import { PushSession } from './PushSession';

jest.mock('../core/environment', () => ({
  getCurrentApiInfo: async () => {
    mockCloud.attempts++;
    return { webSocketPort: mockCloud.address };
  },
}));
jest.mock('../core/tokens', () => ({ getAccessToken: async () => mockCloud.token }));

const mockCloud = { address: '', token: 'good', attempts: 0 };
type Frame = { reqCode: string; param: Record<string, unknown> };

let server: WebSocketServer;
let peers: Peer[] = [];
let frames: Frame[] = [];
let session: PushSession;
/** What the server answers; tests replace it. */
let answer: (frame: Frame, peer: Peer) => void;

const reply = (peer: Peer, frame: object) => peer.send(JSON.stringify(frame));
const ofType = (reqCode: string) => frames.filter((frame) => frame.reqCode === reqCode);
const until = async (isTrue: () => boolean) => {
  for (let waited = 0; !isTrue(); waited += 5) {
    if (waited > 4000) throw new Error(`never true: ${isTrue}`);
    await new Promise((done) => realSetTimeout(done, 5));
  }
};
const realSetTimeout = globalThis.setTimeout;

beforeAll(() => {
  globalThis.WebSocket = jest.requireActual('ws').WebSocket;
});

beforeEach(async () => {
  peers = [];
  frames = [];
  mockCloud.token = 'good';
  answer = ({ reqCode, param }, peer) => {
    if (reqCode === 'auth') {
      reply(
        peer,
        param.token === 'good'
          ? { code: 200, requestCode: 'auth', data: { sessionId: 's1' } }
          : { code: 401 },
      );
    } else if (reqCode === 'heart_beat') {
      reply(peer, { code: 200, requestCode: 'heart_beat', data: { heartBeatInterval: 0.02 } });
    }
  };
  server = new WebSocketServer({ port: 0 });
  server.on('connection', (peer) => {
    peers.push(peer);
    peer.on('message', (text) => {
      const frame = JSON.parse(String(text)) as Frame;
      frames.push(frame);
      answer(frame, peer);
    });
  });
  await new Promise((done) => server.once('listening', done));
  mockCloud.address = `ws://127.0.0.1:${(server.address() as AddressInfo).port}`;
  session = new PushSession(() => {});
});

afterEach(async () => {
  jest.restoreAllMocks();
  session.close();
  for (const peer of peers) peer.terminate();
  await new Promise((done) => server.close(done));
});

/** Long waits of the session pass at once. */
const hurry = () =>
  jest
    .spyOn(globalThis, 'setTimeout')
    .mockImplementation(((run: () => void, ms = 0) => realSetTimeout(run, ms / 1000)) as typeof setTimeout);
const hurryHeartbeat = () => {
  const realSetInterval = globalThis.setInterval;
  jest
    .spyOn(globalThis, 'setInterval')
    .mockImplementation(((run: () => void) => realSetInterval(run, 15)) as never);
};

test('signs in and hands on the newest frames', async () => {
  await session.open();
  await until(() => session.state.isAuthSuccess);
  session.subscribe(['S_1_fast']);
  session.subscribe([]);
  await until(() => ofType('batch_subscribe').length > 0);
  expect(ofType('batch_subscribe')).toEqual([
    { reqCode: 'batch_subscribe', param: { subscribeIds: ['S_1_fast'] } },
  ]);
  peers[0]?.send('no json');
  reply(peers[0]!, { bizCode: 'station', data: { generation_power: 5 } });
  await until(() => session.state.wsStationMessage !== null);
  expect(session.state).toMatchObject({
    sessionId: 's1',
    wsStationMessage: { data: { generation_power: 5 } },
  });
});

test('asks to subscribe again after six heartbeats without data', async () => {
  hurryHeartbeat();
  await session.open();
  await until(() => session.state.subscribeState === 1);
  expect(ofType('heart_beat').length).toBeGreaterThanOrEqual(6);
});

test('stops after three refusals until the token is a new one', async () => {
  hurryHeartbeat();
  mockCloud.token = 'old';
  await session.open();
  await until(() => ofType('heart_beat').length > 5);
  expect(ofType('auth')).toHaveLength(3);
  expect(session.state.isAuthSuccess).toBe(false);
  mockCloud.token = 'good';
  await until(() => session.state.isAuthSuccess);
});

test('a service that refuses and hangs up is left alone until the app comes back', async () => {
  hurry();
  mockCloud.token = 'old';
  answer = (_frame, peer) => {
    reply(peer, { code: 401 });
    peer.close();
  };
  await session.open();
  await until(() => peers.length === 3);
  await new Promise((done) => realSetTimeout(done, 100));
  expect(peers).toHaveLength(3);
  session.setForeground(true);
  await until(() => peers.length > 3);
});

test('tries a lost connection five times, then rests until it is opened again', async () => {
  hurry();
  await session.open();
  await until(() => session.state.isOpen);
  const real = mockCloud.address;
  mockCloud.attempts = 0;
  mockCloud.address = 'ws://127.0.0.1:1';
  peers[0]?.terminate();
  await until(() => mockCloud.attempts === 5);
  await new Promise((done) => realSetTimeout(done, 100));
  expect(mockCloud.attempts).toBe(5);
  expect(session.state).toMatchObject({ isOpen: false, isAuthSuccess: false });
  mockCloud.address = real;
  await session.open();
  await until(() => session.state.isAuthSuccess);
});

test('nothing opens after a close, not even while it was connecting', async () => {
  hurry();
  const opening = session.open();
  session.close();
  await opening;
  void session.open();
  await until(() => session.state.isOpen);
  session.close();
  await new Promise((done) => realSetTimeout(done, 100));
  expect(session.state.isOpen).toBe(false);
  expect(peers.filter((peer) => peer.readyState === 1)).toHaveLength(0);
});

test('tells the service when the app goes to the background and comes back', async () => {
  hurry();
  await session.open();
  await until(() => session.state.isAuthSuccess);
  session.setForeground(false);
  session.setForeground(true);
  await until(() => ofType('update_status').length === 2);
  expect(ofType('update_status').map(({ param }) => param)).toEqual([
    { sessionId: 's1', status: 0 },
    { sessionId: 's1', status: 1 },
  ]);
});
