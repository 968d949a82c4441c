import { getElapsed } from '@/core/clock';
import { getCurrentApiInfo } from '@/core/environment';
import { getAccessToken } from '@/core/tokens';
import { isRecord, type JsonRecord, parseJson, toList, toNumber, toRecord, toText } from '@/core/values/json';
import { vary } from './reachability';

const WsReqCode = {
  AUTH: 'auth',
  HEART_BEAT: 'heart_beat',
  BATCH_SUBSCRIBE: 'batch_subscribe',
  BATCH_UNSUBSCRIBE: 'batch_unsubscribe',
  UPDATE_STATUS: 'update_status',
} as const;
const WsBizCode = { STATION: 'station', DEVICE: 'device' } as const;
const WsSessionStatus = { OPEN: 1, SILENT: 0 } as const;

/** Seconds between two heartbeats: the first value, and the range that the service may choose from. */
const HEARTBEAT = { first: 5, least: 1, most: 120 };
/**
 * Subscribes again after this many answered heartbeats without data: the service may have lost the subscription. If it
 * has not answered to the token either, that is sent again.
 */
const SILENT_HEARTBEATS = 6;
/** Milliseconds of silence (and at least three heartbeats) after which a connection counts as dead, even if it looks open. */
const PATIENCE = 20_000;
/** Milliseconds before each attempt to reconnect, more or less. The last value applies to all further ones. */
const REOPEN_AFTER = [8_000, 20_000, 40_000, 60_000];
/** Milliseconds that the service needs between ending one subscription and starting the next. */
const SUBSCRIBE_AFTER = 100;
/** Records that arrive within this many milliseconds are delivered together, so that a flood is drawn once. */
const GATHER = 100;

export interface PushState {
  /** True once the service has accepted the token and sends the subscribed records. */
  isConnected: boolean;
  /** When and what the service last subscribed, for debug builds. */
  subscribeResponse: string;
}

interface Listener {
  onRecord(record: JsonRecord): void;
  onChange(state: PushState): void;
}

/**
 * Connection to the push channel. Stays open while there are topics: after every loss it reconnects and
 * subscribes again.
 */
export class PushSession {
  state: PushState = { isConnected: false, subscribeResponse: '' };
  private topics: string[] = [];
  private connection: WebSocket | null = null;
  /** Numbers the connections, so that late events of an old one are ignored. */
  private connectionNumber = 0;
  private sessionId: string | null = null;
  /** When the app went to the background. Null while it is in front. */
  private leftAt: number | null = null;
  private isRefused = false;
  private losses = 0;
  private heartbeatSeconds = HEARTBEAT.first;
  private silentHeartbeats = 0;
  private heartbeat?: ReturnType<typeof setInterval>;
  private silence?: ReturnType<typeof setTimeout>;
  private reopening?: ReturnType<typeof setTimeout>;
  private subscribing?: ReturnType<typeof setTimeout>;
  private gathering?: ReturnType<typeof setTimeout>;
  private gathered: JsonRecord[] = [];

  constructor(private readonly listener: Listener) {}

  /** Without a topic there is no connection. */
  listen(topics: string[]): void {
    const former = this.topics;
    this.topics = topics;
    if (!topics.length) this.drop();
    else if (!former.length) void this.open();
    else if (this.state.isConnected) {
      const gone = former.filter((topic) => !topics.includes(topic));
      if (gone.length) this.send(WsReqCode.BATCH_UNSUBSCRIBE, { subscribeIds: gone });
      clearTimeout(this.subscribing);
      this.subscribing = setTimeout(this.subscribe, gone.length ? SUBSCRIBE_AFTER : 0);
    }
  }

  /** Phones stop all timers in the background, and then call the overdue ones. They may also cut the connection. */
  setInFront(isInFront: boolean): void {
    const away = this.leftAt === null ? 0 : getElapsed(this.leftAt);
    this.leftAt = isInFront ? null : Date.now();
    const status = isInFront ? WsSessionStatus.OPEN : WsSessionStatus.SILENT;
    this.send(WsReqCode.UPDATE_STATUS, { sessionId: this.sessionId, status });
    if (!isInFront) return;
    if (away > PATIENCE) this.drop();
    if (this.connection) this.awaitSign();
    else this.reopen();
  }

  /** Reconnects at once. Call it when the network is back. */
  reopen = (): void => {
    if (this.topics.length && !this.connection) void this.open();
  };

  private open = async (): Promise<void> => {
    this.drop();
    this.awaitSign();
    const number = this.connectionNumber;
    const whileCurrent =
      <Event>(react: (event: Event) => void) =>
      (event: Event) => {
        if (number === this.connectionNumber) react(event);
      };
    try {
      const { webSocketPort } = await getCurrentApiInfo();
      if (number !== this.connectionNumber) return;
      const connection = new WebSocket(webSocketPort);
      this.connection = connection;
      connection.onopen = () => {
        if (number !== this.connectionNumber) {
          // Android does not close a connection that has not opened yet.
          connection.close();
          return;
        }
        this.beat();
        void this.authenticate();
      };
      connection.onmessage = whileCurrent(({ data }: { data?: unknown }) => this.receive(parseJson(data)));
      // Nothing to do on an error: the close that follows it handles it.
      connection.onerror = () => {};
      connection.onclose = whileCurrent(this.lose);
    } catch {
      if (number === this.connectionNumber) this.lose();
    }
  };

  private drop(): void {
    this.connectionNumber++;
    clearInterval(this.heartbeat);
    for (const timer of [this.silence, this.reopening, this.subscribing, this.gathering]) clearTimeout(timer);
    this.gathered = [];
    this.connection?.close();
    this.connection = null;
    this.isRefused = false;
    this.silentHeartbeats = 0;
    this.update({ isConnected: false });
  }

  private lose = (): void => {
    this.drop();
    if (this.leftAt !== null) return;
    const wait = REOPEN_AFTER[Math.min(this.losses++, REOPEN_AFTER.length - 1)] ?? 0;
    this.reopening = setTimeout(this.open, vary(wait));
  };

  private awaitSign(): void {
    clearTimeout(this.silence);
    this.silence = setTimeout(this.lose, Math.max(PATIENCE, 3000 * this.heartbeatSeconds));
  }

  private beat(): void {
    this.awaitSign();
    clearInterval(this.heartbeat);
    this.heartbeat = setInterval(() => this.send(WsReqCode.HEART_BEAT, {}), this.heartbeatSeconds * 1000);
  }

  private async authenticate(): Promise<void> {
    const number = this.connectionNumber;
    const token = await getAccessToken();
    if (number === this.connectionNumber) this.send(WsReqCode.AUTH, { token });
  }

  private subscribe = (): void => this.send(WsReqCode.BATCH_SUBSCRIBE, { subscribeIds: this.topics });

  private receive(frame: unknown): void {
    const { code, requestCode, bizCode, data } = toRecord(frame);
    const isAnswerTo = (request: string) => code === 200 && requestCode === request;
    this.awaitSign();
    if (code === 401) this.refuse();
    else if (code !== 200 && requestCode === WsReqCode.AUTH && !this.state.isConnected) {
      // The service was too busy to check the token. It gets more time before each further attempt.
      this.lose();
      return;
    }
    if (isAnswerTo(WsReqCode.AUTH)) this.begin(toRecord(data));
    if (isAnswerTo(WsReqCode.HEART_BEAT)) this.keepPace(toRecord(data));
    if (isAnswerTo(WsReqCode.BATCH_SUBSCRIBE)) this.noteSubscription(toRecord(data));
    if (this.state.isConnected && (bizCode || isAnswerTo(WsReqCode.BATCH_SUBSCRIBE))) {
      // An accepted token alone does not end the count: the service may still refuse what follows.
      this.isRefused = false;
      this.losses = 0;
    }
    if (!bizCode) return;
    this.silentHeartbeats = 0;
    const record = typeof data === 'string' ? parseJson(data) : data;
    const isLive = bizCode === WsBizCode.STATION || bizCode === WsBizCode.DEVICE;
    if (!isLive || !isRecord(record)) return;
    if (this.gathered.push(record) === 1) this.gathering = setTimeout(this.handOn, GATHER);
  }

  private handOn = (): void => {
    for (const record of this.gathered.splice(0)) this.listener.onRecord(record);
  };

  /** Reconnects after two refusals in a row: there may be a new token by then. */
  private refuse(): void {
    if (this.isRefused) {
      this.lose();
      return;
    }
    this.isRefused = true;
    this.update({ isConnected: false });
    void this.authenticate();
  }

  private begin({ sessionId }: JsonRecord): void {
    this.sessionId = toText(sessionId);
    this.silentHeartbeats = 0;
    this.update({ isConnected: true });
    this.subscribe();
  }

  private keepPace({ heartBeatInterval }: JsonRecord): void {
    const seconds = toNumber(heartBeatInterval) ?? 0;
    const isSane = seconds >= HEARTBEAT.least && seconds <= HEARTBEAT.most;
    if (isSane && seconds !== this.heartbeatSeconds) {
      this.heartbeatSeconds = seconds;
      this.beat();
    }
    if (++this.silentHeartbeats < SILENT_HEARTBEATS) return;
    this.silentHeartbeats = 0;
    if (this.state.isConnected) this.subscribe();
    else void this.authenticate();
  }

  private noteSubscription({ subscribeIds }: JsonRecord): void {
    const now = new Date();
    const time = [now.getHours(), now.getMinutes(), now.getSeconds()].join(':');
    this.update({ subscribeResponse: `${time} -- ${toList(subscribeIds).map(toText).join(',')}` });
  }

  /** Drops the message if the connection is not open: the next connection subscribes again. */
  private send(reqCode: string, param: object): void {
    const { connection } = this;
    if (connection?.readyState === connection?.OPEN) connection?.send(JSON.stringify({ reqCode, param }));
  }

  private update(change: Partial<PushState>): void {
    const next = { ...this.state, ...change };
    const isSame = next.isConnected === this.state.isConnected && !change.subscribeResponse;
    if (isSame) return;
    this.state = next;
    this.listener.onChange(next);
  }
}
