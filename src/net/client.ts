import { Platform } from 'react-native';
import { ApiConfig } from '@/config/ApiConfig';
import { AppConfig } from '@/config/AppConfig';
import type { ApiInfo } from '@/config/apiEnvironments';
import { recordNonFatalException } from '@/core/analytics';
import { getStoreArea } from '@/core/dataCenter';
import { getCurrentApiInfo, getOtherApiInfo } from '@/core/environment';
import { HudUtil } from '@/core/hud';
import { getLanguageCode4API, i18nt } from '@/core/i18n';
import { getSystemVersion } from '@/core/phone/appInfo';
import { getVersionName, getVersionNumber } from '@/core/phone/version';
import { getSession } from '@/core/session';
import { getIsSupportDebug, getToken } from '@/core/settings';
import { getWholeToken, getWholeTokenTemp } from '@/core/tokens';
import { parseJson, toRecord, toText } from '@/core/values/json';
import { withinTime } from '@/core/withinTime';
import { fetchTimeoutError, findStatusText, parseErrorCode } from './errorCodes';
import { createErrorRecord } from './errorRecord';
import { hasDots } from './path';
import { maskPath, maskSecrets } from './privacy';
import { noteNetwork, onNetworkBack } from './reachability';

export const PostType = {
  POST_TYPE_JSON: 'JSON',
  POST_TYPE_TEXT: 'TEXT',
  POST_TYPE_FORM: 'FORM',
  POST_TYPE_FILE: 'FILE',
} as const;
type BodyKind = (typeof PostType)[keyof typeof PostType];

type Fields = Record<string, unknown>;
export interface RequestOptions<Data = unknown> {
  /** Path behind the base address. */
  url: string;
  params?: Fields;
  body?: unknown;
  header?: Record<string, string>;
  isToken?: boolean;
  /** The field of the current addresses that holds the base address. */
  hostName?: keyof ApiInfo;
  /** Asks the data centre that is not the current one. Only for what all of them know, and without a token. */
  isElsewhere?: boolean;
  timeout?: number;
  errorHandler?(status: number, code?: string): boolean | undefined;
  fetchErrorHandler?(handled: false, error: unknown, isNetworkError: boolean): boolean | undefined;
  /** Asked after each failure: whether the service has made the change all the same. */
  checkIsDone?(): Promise<boolean>;
  /** Aborts the request; the call then rejects. */
  signal?: AbortSignal;
  dataTransformer?(answer: never): Data;
  isJsonResponse?: boolean;
  postType?: BodyKind;
}
/** Whether a page may handle a failure itself. A refused token (401) always ends the session. */
export const isLeftToPage = (status: number): boolean => status !== 401;
/** For requests whose page shows the failure itself, or whose failure does not matter. */
export const silent = { errorHandler: isLeftToPage, fetchErrorHandler: () => true };
/** For signing in and out, and for background reports: not even a refused token has a consequence. */
export const withoutAnyReaction = { errorHandler: () => true, fetchErrorHandler: () => true };
const alertOfNetwork = {
  fetchErrorHandler(_handled: false, _error: unknown, isNetworkError: boolean, isWrite = false): boolean {
    if (isNetworkError) HudUtil.showNetAlert(isWrite ? { message: i18nt('own_answer_lost') } : {});
    return isNetworkError;
  },
};
let isOutageTold = false;
onNetworkBack(() => {
  isOutageTold = false;
});
/**
 * For requests that a page depends on: opens the network alert if there is no connection. Once is enough until
 * the network is back, because each page says itself that it could not load.
 */
export const withNetworkAlert: typeof alertOfNetwork = {
  fetchErrorHandler(handled, error, isNetworkError, isWrite) {
    if (!isNetworkError || (isOutageTold && !isWrite)) return isNetworkError;
    isOutageTold = true;
    return alertOfNetwork.fetchErrorHandler(handled, error, isNetworkError, isWrite);
  },
};

/** For actions that people have started: every failure shows a message, even those that the client ignores. */
export const withFailureTold = {
  ...alertOfNetwork,
  errorHandler(status: number): undefined {
    // A 401 within a session leads to the sign-in screen. Without a session it needs a message.
    const isTold = [400, 403, 412, 429].includes(status) || (status === 401 && getToken() !== null);
    if (!isTold) HudUtil.showToast(i18nt('request_status_500'));
  },
};

export type RequestResult<Data = unknown> =
  { isSuccess: true; status: true; data: Data } | { isSuccess: false; status: false; data: unknown };

/** The result of a request that was not sent, because an id was missing. */
export const notSent: RequestResult<never> = { isSuccess: false, status: false, data: null };

export interface ApiLog {
  host: string;
  url: string;
  params?: unknown;
  body?: unknown;
  code: number;
  response?: unknown;
  error?: unknown;
  method: string;
  timestamp: number;
}

/** Callbacks into higher layers, set at start by `connectClient`. */
const listeners = { refusedToken: (_token: string) => {}, exchange: (_log: ApiLog) => {} };
export const connectClient = (connected: Partial<typeof listeners>): void => {
  Object.assign(listeners, connected);
};

/** Only these hosts receive the token. */
const OWN_HOSTS = new Set<keyof ApiInfo>(['hostPort', 'sim']);

/** Places come from the service or straight from a provider of maps, who refuses browsers that send our headers. */
const MAP_HOSTS = new Set<keyof ApiInfo>(['amap', 'mapbox', 'googleMap']);
const isRefusingHeaders = (hostName: keyof ApiInfo, info: ApiInfo) =>
  Platform.OS === 'web' && MAP_HOSTS.has(hostName) && !info[hostName].startsWith(info.hostPort);

export const getNetToken = async (): Promise<string | null> =>
  getToken() || (await getWholeToken()) || (await getWholeTokenTemp());

const getConstantHeaders = () => ({
  'log-platform-code': ApiConfig.SYSTEM.PLATFORM_CODE,
  'log-channel': ApiConfig.SYSTEM.CHANNEL_TYPE.toLowerCase(),
  'log-system-version': getSystemVersion(),
  'log-client-version': getVersionName(),
  'log-client-inner-version': getVersionNumber(),
});
let constantHeaders: ReturnType<typeof getConstantHeaders> | undefined;

function getPublicHeaders() {
  constantHeaders ??= getConstantHeaders();
  return { ...constantHeaders, 'log-area': getStoreArea(), 'log-lan': getLanguageCode4API() };
}

/** Leaves out missing values; objects become JSON. */
const formEncode = (fields: Fields): string =>
  new URLSearchParams(
    Object.entries(fields)
      .filter(([, value]) => value !== undefined && value !== null)
      .map(([key, value]) => [key, typeof value === 'object' ? JSON.stringify(value) : String(value)]),
  ).toString();

const BODIES: Record<BodyKind, { type?: string; encode(body: unknown): BodyInit | undefined }> = {
  JSON: {
    type: 'application/json',
    encode: (body) => (body === undefined ? undefined : JSON.stringify(body)),
  },
  TEXT: { type: 'text/plain', encode: (body) => body as string },
  FORM: { type: 'application/x-www-form-urlencoded', encode: (body) => formEncode((body ?? {}) as Fields) },
  // No type: the platform then adds its own, with the boundary.
  FILE: { encode: (body) => body as FormData },
};

class TransportError extends Error {}
class HttpError extends Error {
  constructor(
    readonly status: number,
    readonly response: unknown,
  ) {
    super(`HTTP ${status}`);
  }
}

interface HttpAnswer {
  status: number;
  type: string;
  isEmpty: boolean;
  text: string;
}

async function fetchAnswer(address: string, request: RequestInit): Promise<HttpAnswer> {
  const response = await fetch(address, request);
  const type = response.headers.get('content-type') ?? '';
  const isEmpty = response.headers.get('content-length') === '0';
  return { status: response.status, type, isEmpty, text: await response.text() };
}

/**
 * The time limit covers the whole answer, not only its headers. It also ends the request, which could otherwise
 * arrive after its correction.
 */
async function fetchInTime(
  address: string,
  request: RequestInit,
  { timeout = AppConfig.FETCH_TIMEOUT, signal }: RequestOptions,
): Promise<HttpAnswer> {
  const ended = new AbortController();
  const end = () => ended.abort();
  if (signal?.aborted) end();
  signal?.addEventListener('abort', end);
  const answer = await withinTime(fetchAnswer(address, { ...request, signal: ended.signal }), timeout).catch(
    (error) => {
      if (signal?.aborted) throw error;
      throw new TransportError(error instanceof Error ? error.message : String(error));
    },
  );
  if (answer) return answer;
  end();
  throw new fetchTimeoutError('Request timed out');
}

/** Shows the default toast for an error status. */
function reactToStatus(status: number, code: string | undefined): void {
  const message = status === 400 || status === 412 ? parseErrorCode(code) : findStatusText(status);
  if (message) HudUtil.showToast(message);
}

/** Sign-in pages of hotel networks and error pages of gateways arrive in place of answers. */
export const isWebPage = (text: string): boolean => /^\s*</.test(text);

function readAnswer(
  { status, type, isEmpty, text }: HttpAnswer,
  isJson: boolean,
  isRecording: boolean,
): unknown {
  const isText = /text\/(plain|html)/.test(type);
  if (status !== 200) throw new HttpError(status, parseJson(text) ?? (isText ? text : null));
  if (isWebPage(text)) throw new SyntaxError('Unexpected web page in place of an answer');
  if (isEmpty) return isRecording ? {} : '';
  if (isText || !isJson) return text;
  try {
    return JSON.parse(text);
  } catch (error) {
    // On Android an answer that breaks off looks like a whole one.
    throw new TransportError(String(error));
  }
}

/** The status reported for answers that cannot be read, such as a hotel's page in place of one. */
export const UNREADABLE = 520;

/** Lets the caller handle a failure, or shows the default message. */
function reactToFailure(error: unknown, { errorHandler }: RequestOptions, token: string | null): void {
  const status = error instanceof HttpError ? error.status : UNREADABLE;
  const code = error instanceof HttpError ? toText(toRecord(error.response)['code']) : null;
  if (errorHandler?.(status, code ?? undefined) === true) return;
  if (status === 401 && token) listeners.refusedToken(token);
  else reactToStatus(status, code ?? undefined);
}

interface Kind {
  method: 'GET' | 'POST' | 'PUT' | 'DELETE';
  body?: BodyKind;
  /** Writes a crash record for each failure and, in debug mode, an entry in the API log. */
  isRecording?: boolean;
}

/** For answers that come after their session has ended: they are not told, and what waits for them goes no further. */
const stopHere = () => new Promise<never>(() => {});

async function exchange<Data>(kind: Kind, options: RequestOptions<Data>): Promise<RequestResult<Data>> {
  const {
    url,
    params,
    header,
    isToken = true,
    isJsonResponse = true,
    hostName = 'hostPort',
    signal,
  } = options;
  const isRecording = kind.isRecording ?? false;
  const log = { host: '', url: maskPath(url), method: kind.method };
  const writeLog = (outcome: Pick<ApiLog, 'code' | 'response' | 'error'>) => {
    if (!isRecording || !getIsSupportDebug()) return;
    const asked = kind.body ? { body: options.body } : { params };
    const masked = maskSecrets({ ...asked, ...outcome }) as typeof outcome;
    listeners.exchange({ ...log, ...masked, timestamp: Date.now() });
  };
  const session = getSession();
  let token: string | null = null;
  try {
    if (hasDots(url)) throw new HttpError(404, null);
    token = isToken && OWN_HOSTS.has(hostName) ? await getNetToken() : null;
    const info = await (options.isElsewhere ? getOtherApiInfo() : getCurrentApiInfo());
    log.host = info[hostName];
    const query = params && formEncode(params);
    const body = kind.body && BODIES[kind.body];
    const type = body?.type && { 'Content-Type': body.type };
    const received = await fetchInTime(
      log.host + url + (query ? `?${query}` : ''),
      {
        method: kind.method,
        // Personal data must not stay on the disk. Browsers obey the option, phones the header.
        cache: 'no-store',
        // Phones would send the cookies of one account with the next one's requests.
        credentials: 'omit',
        headers: {
          ...(!isRefusingHeaders(hostName, info) && { 'Cache-Control': 'no-store', ...getPublicHeaders() }),
          ...(isRecording ? { ...type, ...header } : { ...header, ...type }),
          ...(token && { Authorization: token }),
        },
        body: body?.encode(options.body),
      },
      options,
    );
    if (session.aborted) return stopHere();
    const answer = readAnswer(received, isJsonResponse, isRecording);
    noteNetwork(true, log.host + url);
    writeLog({ code: 200, response: answer });
    const data = options.dataTransformer ? options.dataTransformer(answer as never) : (answer as Data);
    return { isSuccess: true, status: true, data };
  } catch (error) {
    if (session.aborted) return stopHere();
    if (signal?.aborted) throw error;
    // Browsers repeat a request whose connection is cut: the service then refuses what it has just done.
    if (await options.checkIsDone?.()) return { isSuccess: true, status: true, data: null as Data };
    const isHttp = error instanceof HttpError;
    // `getRequest` and `postRequest` return the response with its status, all others the response alone.
    const plain = isHttp ? error.response : error;
    const data = isHttp && isRecording ? { response: error.response, status: error.status } : plain;
    writeLog({ code: -1000, error: isHttp ? data : String(error) });
    const isNetworkError = error instanceof TransportError || error instanceof fetchTimeoutError;
    noteNetwork(!isNetworkError, log.host + url);
    if (!isNetworkError) reactToFailure(error, options, token);
    if (isRecording) {
      const record = createErrorRecord(error, log.host + log.url, isNetworkError, getStoreArea());
      if (record) recordNonFatalException(record.errorType, record.errorSubType, record);
    }
    options.fetchErrorHandler?.(false, data, isNetworkError);
    return { isSuccess: false, status: false, data };
  }
}

export const call =
  (kind: Kind) =>
  <Data = unknown>(options: RequestOptions<Data>): Promise<RequestResult<Data>> =>
    exchange(kind, options);

// The older family: it also writes crash records and the developer menu's API log. New calls take `get` and `post`.
export const getRequest = call({ method: 'GET', isRecording: true });
export const postRequest = <Data = unknown>(options: RequestOptions<Data>): Promise<RequestResult<Data>> =>
  exchange({ method: 'POST', body: options.postType ?? 'JSON', isRecording: true }, options);

export const get = call({ method: 'GET' });
export const post = call({ method: 'POST', body: 'JSON' });
export const postText = call({ method: 'POST', body: 'TEXT' });
export const postFile = call({ method: 'POST', body: 'FILE' });
export const put = call({ method: 'PUT', body: 'JSON' });

/** The service's names for a thing that does not exist. A device may be there behind another gateway. */
const GONE = ['NOT_EXIST', 'resource_not_exist_or_deleted'];

/**
 * For requests that delete: what no longer exists is deleted. Browsers repeat a request whose connection is cut, and the
 * first one may have done it.
 */
export const deletingBy =
  (request: typeof get) =>
  async (options: RequestOptions): Promise<RequestResult> => {
    const answer = await request(options);
    const isGone = !answer.isSuccess && GONE.includes(toText(toRecord(answer.data)['code']) ?? '');
    return isGone ? { isSuccess: true, status: true, data: null } : answer;
  };
export const remove = deletingBy(call({ method: 'DELETE', body: 'JSON' }));
