import { getCurrentApiInfo } from '../core/environment';
import { getAccessToken } from '../core/tokens';

const WsReqCode = {
  AUTH: 'auth',
  HEART_BEAT: 'heart_beat',
  BATCH_SUBSCRIBE: 'batch_subscribe',
  BATCH_UNSUBSCRIBE: 'batch_unsubscribe',
  UPDATE_STATUS: 'update_status',
} as const;
const WsBizCode = { STATION: 'station', DEVICE: 'device' } as const;
const WsSessionStatus = { OPEN: 1, SILENT: 0 } as const;

export interface WsMessage {
  code?: number;
  requestCode?: string;
  bizCode?: string;
  data?: unknown;
}

export interface PushState {
  isOpen: boolean;
  isAuthSuccess: boolean;
  sessionId: string | null;
  /** Grows whenever the server has gone quiet: the screen then subscribes again. */
  subscribeState: number;
  wsStationMessage: WsMessage | null;
  wsDeviceMessage: WsMessage | null;
  /** When and what the server last subscribed, for debug builds. */
  subscribeResponse: string;
}

const FIRST_HEARTBEAT_S = 5;
const SILENT_HEARTBEATS = 6;
const RECONNECT_MS = 10_000;
const RECONNECTS = 5;
const REFUSALS = 3;
const CHECK_AFTER_FOREGROUND_MS = 20_000;

const parse = (text: unknown): WsMessage => {
  try {
    return (JSON.parse(String(text)) ?? {}) as WsMessage;
  } catch {
    return {};
  }
};

/**
 * One screen's connection to the push channel. Connections are numbered, so that nothing an older one
 * still reports can touch a newer one.
 */
export class PushSession {
  state: PushState = {
    isOpen: false,
    isAuthSuccess: false,
    sessionId: null,
    subscribeState: 0,
    wsStationMessage: null,
    wsDeviceMessage: null,
    subscribeResponse: '',
  };
  private connection: WebSocket | null = null;
  private connectionNumber = 0;
  private isWanted = false;
  private heartbeatS = FIRST_HEARTBEAT_S;
  private silentHeartbeats = 0;
  private reconnects = 0;
  private refusals = 0;
  private lastToken: string | null = null;
  private heartbeat?: ReturnType<typeof setInterval>;
  private reconnect?: ReturnType<typeof setTimeout>;
  private check?: ReturnType<typeof setTimeout>;

  constructor(private readonly onChange: (state: PushState) => void) {}

  open = async (): Promise<void> => {
    this.isWanted = true;
    this.drop();
    const number = this.connectionNumber;
    let connection: WebSocket;
    try {
      const { webSocketPort } = await getCurrentApiInfo();
      if (number !== this.connectionNumber) return;
      connection = new WebSocket(webSocketPort);
    } catch {
      if (number === this.connectionNumber) this.reopenLater();
      return;
    }
    this.connection = connection;
    const whileCurrent =
      <Event>(react: (event: Event) => void) =>
      (event: Event) => {
        if (number === this.connectionNumber) react(event);
      };
    connection.onopen = whileCurrent(() => {
      this.reconnects = 0;
      this.update({ isOpen: true });
      this.beat();
      void this.authenticate();
    });
    connection.onmessage = whileCurrent((event: { data?: unknown }) => this.receive(parse(event.data)));
    // Nothing to do on an error: the close that follows it handles it.
    connection.onerror = () => {};
    connection.onclose = whileCurrent(() => {
      this.drop();
      this.reopenLater();
    });
  };

  /** Nothing opens any more for a screen that has left. */
  close = (): void => {
    this.isWanted = false;
    this.drop();
  };

  subscribe = (ids: string[] | undefined): void => this.sendIds(WsReqCode.BATCH_SUBSCRIBE, ids);
  unsubscribe = (ids: string[] | undefined): void => this.sendIds(WsReqCode.BATCH_UNSUBSCRIBE, ids);

  setForeground(isForeground: boolean): void {
    this.send(WsReqCode.UPDATE_STATUS, {
      sessionId: this.state.sessionId,
      status: isForeground ? WsSessionStatus.OPEN : WsSessionStatus.SILENT,
    });
    clearTimeout(this.check);
    if (!isForeground) return;
    if (this.isRefused()) {
      this.refusals = 0;
      void this.authenticate();
    }
    this.check = setTimeout(() => {
      if (this.isWanted && !this.isConnected()) void this.open();
    }, CHECK_AFTER_FOREGROUND_MS);
  }

  private isRefused = () => this.refusals >= REFUSALS;
  private isConnected = () => this.connection !== null && this.connection.readyState === this.connection.OPEN;

  private drop(): void {
    this.connectionNumber++;
    clearInterval(this.heartbeat);
    clearTimeout(this.reconnect);
    clearTimeout(this.check);
    this.connection?.close();
    this.connection = null;
    if (this.state.isOpen) this.update({ isOpen: false, isAuthSuccess: false });
  }

  private reopenLater(): void {
    if (!this.isWanted || this.isRefused() || this.reconnects >= RECONNECTS) return;
    this.reconnect = setTimeout(() => {
      this.reconnects++;
      void this.open();
    }, RECONNECT_MS);
  }

  private beat(): void {
    clearInterval(this.heartbeat);
    this.heartbeat = setInterval(() => {
      this.send(WsReqCode.HEART_BEAT, {});
      if (this.isRefused()) void this.authenticate();
    }, this.heartbeatS * 1000);
  }

  /** After several refusals only a token that the service has not refused yet is worth another try. */
  private async authenticate(): Promise<void> {
    const number = this.connectionNumber;
    const token = await getAccessToken();
    if (number !== this.connectionNumber || (this.isRefused() && token === this.lastToken)) return;
    if (token !== this.lastToken) this.refusals = 0;
    this.lastToken = token;
    this.send(WsReqCode.AUTH, { token });
  }

  private receive(message: WsMessage): void {
    const { code, requestCode, bizCode } = message;
    const data = (message.data ?? {}) as {
      heartBeatInterval?: number;
      sessionId?: string;
      subscribeIds?: string[];
    };
    if (code === 401) {
      this.update({ isAuthSuccess: false });
      this.refusals++;
      void this.authenticate();
    } else if (code === 200 && requestCode === WsReqCode.HEART_BEAT) {
      this.silentHeartbeats++;
      const interval = Number(data.heartBeatInterval);
      if (interval > 0 && interval !== this.heartbeatS) {
        this.heartbeatS = interval;
        this.beat();
      }
    } else if (code === 200 && requestCode === WsReqCode.AUTH) {
      this.refusals = 0;
      this.silentHeartbeats = 0;
      this.update({ isAuthSuccess: true, sessionId: data.sessionId ?? null });
    } else if (code === 200 && requestCode === WsReqCode.BATCH_SUBSCRIBE) {
      const now = new Date();
      const time = [now.getHours(), now.getMinutes(), now.getSeconds()].join(':');
      this.update({ subscribeResponse: `${time} -- ${(data.subscribeIds ?? []).join(',')}` });
    }
    if (bizCode) this.silentHeartbeats = 0;
    if (bizCode === WsBizCode.STATION) this.update({ wsStationMessage: message });
    if (bizCode === WsBizCode.DEVICE) this.update({ wsDeviceMessage: message });
    if (this.silentHeartbeats >= SILENT_HEARTBEATS) {
      this.silentHeartbeats = 0;
      this.update({ subscribeState: this.state.subscribeState + 1 });
    }
  }

  private sendIds(reqCode: string, subscribeIds: string[] | undefined): void {
    if (subscribeIds?.length) this.send(reqCode, { subscribeIds });
  }

  /** What cannot be sent is dropped: the screens subscribe again after the next authentication. */
  private send(reqCode: string, param: object): void {
    if (this.isConnected()) this.connection?.send(JSON.stringify({ reqCode, param }));
  }

  private update(change: Partial<PushState>): void {
    this.state = { ...this.state, ...change };
    this.onChange(this.state);
  }
}
