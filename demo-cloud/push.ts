import { randomUUID } from 'node:crypto';
import { WebSocket, WebSocketServer } from 'ws';
import type { Account } from './account/accounts';
import { accountOfToken } from './account/tokens';
import { type Checked, list, maybe, number, record, text } from './check';
import { seen, takePlanned } from './requests';

/** Milliseconds between two checks for changes. Only changes are sent. */
const LOOK_EVERY = 1000;
const HEARTBEAT_SECONDS = 10;

/** Returns the newest record for a topic, or nothing if the account has no access. */
type Frame = (id: string, account: Account) => object | undefined;
const frames = new Map<string, Frame>();

/** Topics are "D_" and a device id, or "S_" and a house id followed by "_fast". */
export const onTopic = (prefix: 'D_' | 'S_', frame: Frame) => void frames.set(prefix, frame);

interface Session {
  socket: WebSocket;
  account?: Account;
  /** Topics with the frame that was sent last. */
  topics: Map<string, string>;
  isInBackground: boolean;
}
const sessions = new Set<Session>();

const takes = record({
  reqCode: text,
  param: maybe(
    record({
      token: maybe(text),
      subscribeIds: maybe(list(text)),
      sessionId: maybe(text),
      status: maybe(number),
    }),
  ),
});
type Param = Partial<NonNullable<Checked<typeof takes>['param']>>;

const send = (socket: WebSocket, frame: object) =>
  socket.readyState === WebSocket.OPEN && socket.send(JSON.stringify(frame));

const dataFrame = (topic: string, data: unknown) =>
  topic.startsWith('D_')
    ? { code: 200, bizCode: 'device', data: JSON.stringify(data) }
    : { code: 200, bizCode: 'station', data };

function sendNewest({ socket, account, topics, isInBackground }: Session) {
  if (!account || isInBackground) return;
  for (const [topic, last] of topics) {
    const data = frames.get(topic.slice(0, 2))?.(topic.slice(2).replace(/_fast$/, ''), account);
    const newest = data ? JSON.stringify(dataFrame(topic, data)) : last;
    if (newest === last) continue;
    topics.set(topic, newest);
    socket.send(newest);
  }
}

const answers: Record<string, (session: Session, param: Param) => object | undefined> = {
  heart_beat: () => ({ heartBeatInterval: HEARTBEAT_SECONDS }),
  auth: (session, { token = '' }) => {
    session.account = accountOfToken(token);
    return session.account && { sessionId: randomUUID() };
  },
  batch_subscribe: (session, { subscribeIds = [] }) => {
    if (!session.account) return;
    for (const topic of subscribeIds) session.topics.set(topic, '');
    setTimeout(() => sendNewest(session), 100);
    return { subscribeIds };
  },
  batch_unsubscribe: (session, { subscribeIds = [] }) => {
    for (const topic of subscribeIds) session.topics.delete(topic);
    return { subscribeIds };
  },
  update_status: (session, { status }) => {
    session.isInBackground = status === 0;
    return {};
  },
};

function answer(session: Session, message: string, dataCenter: string) {
  const { reqCode, param = {} }: { reqCode: string; param?: Param } = takes(JSON.parse(message), 'frame');
  seen.current.push({ method: 'WS', path: reqCode, dataCenter, query: {}, headers: {}, body: param });
  const plan = takePlanned('WS', reqCode);
  if (plan?.status) return { code: plan.status, requestCode: reqCode, data: plan.body };
  const data = answers[reqCode]?.(session, param);
  return { code: data ? 200 : 401, requestCode: reqCode, data };
}

/** Handles the push connections of one server. */
export function createPushServer() {
  const server = new WebSocketServer({ noServer: true });
  server.on('connection', (socket, request) => {
    const session: Session = { socket, topics: new Map(), isInBackground: false };
    const dataCenter = request.url?.split('/')[2] ?? '';
    sessions.add(session);
    const timer = setInterval(() => sendNewest(session), LOOK_EVERY);
    socket.on('message', (message) => {
      try {
        send(socket, answer(session, String(message), dataCenter));
      } catch (error) {
        console.warn(`Demo cloud: push frame ${message}: ${(error as Error).message}`);
        send(socket, { code: 400 });
      }
    });
    socket.on('close', () => {
      clearInterval(timer);
      sessions.delete(session);
    });
  });
  return server;
}

/** Pushes a record to all subscribers of a topic, and returns their number. */
export function push(topic: string, data: unknown) {
  const receivers = [...sessions].filter(({ topics }) => topics.has(topic));
  for (const { socket } of receivers) send(socket, dataFrame(topic, data));
  return receivers.length;
}

export const dropAll = () => sessions.forEach(({ socket }) => void socket.terminate());
