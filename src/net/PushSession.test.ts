import { PushSession } from './PushSession';

const mockCloud = { token: 'good' as string | null };
jest.mock('@/core/environment', () => ({
  getCurrentApiInfo: async () => ({ webSocketPort: 'ws://cloud' }),
}));
jest.mock('@/core/tokens', () => ({ getAccessToken: async () => mockCloud.token }));

type Frame = { reqCode: string; param: Record<string, unknown> };

/** What the service answers to a token. Others get no answer. */
const CODES: Record<string, number> = { good: 200, old: 401, unchecked: 500 };

/** The service's side of a connection. The test decides what it answers. */
class Peer {
  static all: Peer[] = [];
  static isAway = false;
  static isSilent = false;
  /** What it answers to a subscription. 0: nothing. */
  static subscription = 200;
  static interval: unknown = 5;
  readonly OPEN = 1;
  readyState = 0;
  frames: Frame[] = [];
  onopen = () => {};
  onclose = () => {};
  onmessage = (_event: { data: string }) => {};

  constructor() {
    Peer.all.push(this);
    setTimeout(() => {
      if (Peer.isAway) return this.end();
      this.readyState = 1;
      this.onopen();
    }, 100);
  }
  send(text: string) {
    const frame = JSON.parse(text) as Frame;
    this.frames.push(frame);
    if (Peer.isSilent) return;
    const { reqCode: requestCode, param } = frame;
    const others = requestCode === 'batch_subscribe' ? Peer.subscription : 200;
    const code = requestCode === 'auth' ? CODES[String(param['token'])] : others;
    const data = { sessionId: 's1', heartBeatInterval: Peer.interval, ...param };
    if (code) setTimeout(() => this.say({ code, requestCode, data }));
  }
  say = (frame: unknown) =>
    this.onmessage({ data: typeof frame === 'string' ? frame : JSON.stringify(frame) });
  end() {
    this.readyState = 3;
    this.onclose();
  }
  close() {
    this.readyState = 3;
  }
  sent = (reqCode: string) =>
    this.frames.filter((frame) => frame.reqCode === reqCode).map(({ param }) => param);
}
const newest = () => Peer.all.at(-1) as Peer;
const pass = (seconds: number) => jest.advanceTimersByTimeAsync(seconds * 1000);

const records: unknown[] = [];
let session: PushSession;
const { WebSocket } = globalThis;
beforeEach(() => {
  jest.useFakeTimers();
  globalThis.WebSocket = Peer as never;
  Object.assign(Peer, { all: [], isAway: false, isSilent: false, subscription: 200, interval: 5 });
  mockCloud.token = 'good';
  records.length = 0;
  session = new PushSession({ onRecord: (record) => records.push(record), onChange() {} });
});
afterEach(async () => {
  session.listen([]);
  await pass(1);
  expect(jest.getTimerCount()).toBe(0);
  jest.useRealTimers();
  globalThis.WebSocket = WebSocket;
});
const connect = async (...topics: string[]) => {
  session.listen(topics.length ? topics : ['D_1']);
  await pass(1);
  expect(session.state.isConnected).toBe(true);
};

test('passes on each record, even if frames arrive together, and drops invalid ones', async () => {
  await connect('D_1', 'S_1_fast');
  expect(newest().sent('batch_subscribe')).toEqual([{ subscribeIds: ['D_1', 'S_1_fast'] }]);
  newest().say({ bizCode: 'device', data: '{"power":1}' });
  newest().say({ bizCode: 'station', data: { power: 2 } });
  for (const data of ['{', 'null', '[]', 7, null]) newest().say({ bizCode: 'device', data });
  for (const frame of ['', '{', 'null', '[]', '"text"']) newest().say(frame);
  newest().say({ code: 200, requestCode: 'batch_subscribe', data: { subscribeIds: 'none' } });
  newest().say({ code: 200, requestCode: 'toString', data: null });
  await pass(1);
  expect(records).toEqual([{ power: 1 }, { power: 2 }]);
});

test('changes its topics on the same connection', async () => {
  await connect('D_1', 'D_2');
  session.listen(['D_1', 'D_3']);
  await pass(1);
  expect(newest().sent('batch_unsubscribe')).toEqual([{ subscribeIds: ['D_2'] }]);
  expect(newest().sent('batch_subscribe').at(-1)).toEqual({ subscribeIds: ['D_1', 'D_3'] });
  expect(Peer.all).toHaveLength(1);
  session.listen([]);
  newest().say({ bizCode: 'device', data: '{}' });
  await pass(600);
  expect(Peer.all).toHaveLength(1);
  expect(records).toEqual([]);
});

test.each([
  ['away', () => (Peer.isAway = true)],
  ['silent', () => (Peer.isSilent = true)],
  ['refusing its token', () => (mockCloud.token = 'old')],
  ['too busy to check its token', () => (mockCloud.token = 'unchecked')],
  ['forgetting its token at once', () => (Peer.subscription = 401)],
])('comes back by itself from a service that was %s, and asks it ever more seldom', async (_, harm) => {
  await connect();
  harm();
  newest().end();
  await pass(3600);
  const anHour = Peer.all.length;
  expect(anHour).toBeGreaterThan(40);
  expect(anHour).toBeLessThan(70);
  Object.assign(Peer, { isAway: false, isSilent: false, subscription: 200 });
  mockCloud.token = 'good';
  await pass(85);
  expect(session.state.isConnected).toBe(true);
  expect(newest().sent('batch_subscribe')).toContainEqual({ subscribeIds: ['D_1'] });
});

test('reconnects soon after each loss while records come, even if subscriptions are not answered', async () => {
  Peer.subscription = 0;
  await connect();
  for (const connections of [2, 3, 4]) {
    newest().say({ bizCode: 'device', data: '{}' });
    newest().end();
    await pass(11);
    expect([session.state.isConnected, Peer.all.length]).toEqual([true, connections]);
  }
});

test('signs in again at once when its session has ended', async () => {
  await connect();
  newest().say({ code: 401 });
  expect(session.state.isConnected).toBe(false);
  await pass(1);
  expect(session.state.isConnected).toBe(true);
  expect(newest().sent('batch_subscribe')).toHaveLength(2);
});

test('sends its token again if only the heartbeats are answered', async () => {
  mockCloud.token = 'ignored';
  session.listen(['D_1']);
  await pass(60);
  mockCloud.token = 'good';
  await pass(31);
  expect(session.state.isConnected).toBe(true);
});

test('closes a connection that opens after people have left', async () => {
  session.listen(['D_1']);
  await pass(0.05);
  session.listen([]);
  await pass(1);
  expect(Peer.all.map(({ readyState }) => readyState)).toEqual([3]);
});

test('replaces a connection that is open but dead', async () => {
  await connect();
  Peer.isSilent = true;
  await pass(40);
  expect(Peer.all).toHaveLength(2);
});

test('subscribes again after six heartbeats without data', async () => {
  await connect();
  await pass(26);
  newest().say({ bizCode: 'device', data: '{}' });
  await pass(28);
  expect(newest().sent('batch_subscribe')).toHaveLength(1);
  await pass(5);
  expect(newest().sent('batch_subscribe')).toHaveLength(2);
});

test.each([
  [30, 2],
  [0.001, 12],
  [99_999_999, 12],
  ['soon', 12],
])('a heartbeat interval of %s makes it %s a minute', async (interval, beats) => {
  Peer.interval = interval;
  await connect();
  await pass(6);
  const before = newest().sent('heart_beat').length;
  await pass(60);
  expect(newest().sent('heart_beat').length - before).toBe(beats);
});

test('pauses in the background, and reconnects at once when the app or the network is back', async () => {
  await connect();
  session.setInFront(false);
  session.setInFront(true);
  expect(newest().sent('update_status')).toEqual([
    { sessionId: 's1', status: 0 },
    { sessionId: 's1', status: 1 },
  ]);
  session.setInFront(false);
  newest().end();
  await pass(600);
  expect(Peer.all).toHaveLength(1);
  session.setInFront(true);
  await pass(1);
  expect(session.state.isConnected).toBe(true);

  newest().end();
  session.reopen();
  await pass(1);
  expect(session.state.isConnected).toBe(true);
});

/** Calls timers as phones do: none in the background, and the overdue ones once the app knows that it is back. */
function holdTimers() {
  const overdue = new Map<unknown, () => void>();
  let isAsleep = false;
  for (const set of ['setTimeout', 'setInterval'] as const) {
    const original = globalThis[set];
    jest.spyOn(globalThis, set).mockImplementation(((run: () => void, ms: number) => {
      const id = original(() => (isAsleep ? overdue.set(id, run) : run()), ms);
      return id;
    }) as never);
  }
  for (const clear of ['clearTimeout', 'clearInterval'] as const) {
    const original = globalThis[clear];
    jest.spyOn(globalThis, clear).mockImplementation((id) => {
      overdue.delete(id);
      original(id as never);
    });
  }
  return async function visitAnotherApp(seconds: number) {
    session.setInFront(false);
    isAsleep = true;
    await pass(seconds);
    isAsleep = false;
    session.setInFront(true);
    for (const [id, run] of overdue) if (overdue.delete(id)) run();
  };
}

test.each([
  [18, 'with the same connection', 1],
  [60, 'with a new one, since the phone may have cut the old one', 2],
])('live values go on at once after %s s in another app, %s', async (seconds, _how, connections) => {
  const visitAnotherApp = holdTimers();
  await connect();
  await visitAnotherApp(seconds);
  await pass(1);
  expect([session.state.isConnected, Peer.all.length]).toEqual([true, connections]);
  await pass(60);
  expect([session.state.isConnected, Peer.all.length]).toEqual([true, connections]);
});
