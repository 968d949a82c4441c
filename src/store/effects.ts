import type { Middleware } from '@reduxjs/toolkit';
import { EffectActions } from '../config/EffectActions';
import { HudUtil } from '../core/hud';

/** Each feature adds its requests: `interface Requests extends RequestsOf<typeof requests> {}`. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface Requests {}
export type RequestType = keyof Requests & (typeof EffectActions)[keyof typeof EffectActions];

export type Result<Data> = { isSuccess: true; data: Data } | { isSuccess: false; data?: unknown };
export const success = <Data>(data: Data): Result<Data> => ({ isSuccess: true, data });
export const failure = (data?: unknown): Result<never> => ({ isSuccess: false, data });

/** What every request may carry on to the client. */
export interface FailureHooks {
  /** Told of an HTTP error status; true takes it over, so that the client shows nothing. */
  errorHandler?(status: number, code?: string): boolean | undefined;
  /** Told of every failure; its answer changes nothing. */
  fetchErrorHandler?(handled: false, error: unknown, isNetworkError: boolean): boolean | undefined;
}
export interface ReadHooks extends FailureHooks {
  signal?: AbortSignal;
}

/** The hooks alone of what was asked, for a call that names all else. */
export const hooksOf = ({ signal, errorHandler, fetchErrorHandler }: ReadHooks): ReadHooks => ({
  signal,
  errorHandler,
  fetchErrorHandler,
});

export interface Hooks<Data> {
  callback?(result: Result<Data>): void;
  /** Whoever asks: a newer request takes the place of their older one of the same type, and of nobody else's. */
  asker?: object;
  /** A newer request of the same asker has taken the place of this one: `callback` will not come. */
  onDropped?(): void;
  isShowLoading?: boolean;
}
export type Ask<Type extends RequestType> = Requests[Type]['ask'] & FailureHooks;
export type Answer<Type extends RequestType> = Requests[Type]['answer'];
export type Payload<Type extends RequestType> = Ask<Type> & Hooks<Answer<Type>>;

type Run<Asked, Data> = (payload: Asked) => Promise<Result<Data>>;
interface Worker<Asked, Data> {
  run: Run<Asked, Data>;
  isLatest: boolean;
  isWrite: boolean;
  isShowLoading?: boolean;
}
/** A newer request of the same asker drops this one and ends its exchange: for whatever only reads. */
export const latest = <Asked, Data>(run: Run<Asked & ReadHooks, Data>): Worker<Asked & ReadHooks, Data> => ({
  run,
  isLatest: true,
  isWrite: false,
});
/** A newer request of the same asker drops this one's callback; what has left for the service is never cut off. */
export const send = <Asked, Data>(
  run: Run<Asked & FailureHooks, Data>,
): Worker<Asked & FailureHooks, Data> => ({
  run,
  isLatest: true,
  isWrite: true,
});
/** Every request runs to its end and answers. */
export const every = <Asked, Data>(
  run: Run<Asked & FailureHooks, Data>,
): Worker<Asked & FailureHooks, Data> => ({
  run,
  isLatest: false,
  isWrite: true,
});

/** The loading indicator shows unless the caller says otherwise. */
export const withLoading = <Asked, Data>(worker: Worker<Asked, Data>): Worker<Asked, Data> => ({
  ...worker,
  isShowLoading: true,
});

/** What the workers of a table are asked and answer, by request type. */
export type RequestsOf<Table> = {
  [Type in keyof Table]: Table[Type] extends Worker<infer Asked, infer Data>
    ? { ask: Omit<Asked, keyof ReadHooks>; answer: Data }
    : never;
};

const workers = new Map<string, Worker<object, unknown>>();
export function watch(
  table: {
    [Type in RequestType]?: Worker<Requests[Type]['ask'] & ReadHooks, Answer<Type>>;
  },
): void {
  for (const [type, worker] of Object.entries(table)) workers.set(type, worker as Worker<object, unknown>);
}

const requestTypes = new Set<string>(Object.values(EffectActions));
let lazyWorkers: { load(): Promise<void>; loaded?: Promise<void> } = { load: async () => {} };
/** Workers that no first screen needs load with the first request of a type that is not bound yet. */
export const watchLazily = (load: () => Promise<void>): void => {
  lazyWorkers = { load };
};

async function answerLazily(type: string, payload: Hooks<unknown> & FailureHooks): Promise<void> {
  try {
    lazyWorkers.loaded ??= lazyWorkers.load();
    await lazyWorkers.loaded;
  } catch (error) {
    // Without a network the next request tries again.
    lazyWorkers.loaded = undefined;
    payload.fetchErrorHandler?.(false, error, true);
    payload.callback?.(failure(error));
    return;
  }
  const worker = workers.get(type);
  if (worker) await answer(type, worker, payload);
  else payload.callback?.(failure());
}

let shownLoadings = 0;
/** Shows the one indicator until the returned function is called; for what is more than one request. */
export function showLoading(): () => void {
  shownLoadings += 1;
  // Also when it should show already: people may have left it.
  HudUtil.startLoading();
  return () => {
    if (--shownLoadings === 0) HudUtil.stopLoading();
  };
}

/** What each asker waits for, by request type. */
const newest = new WeakMap<object, Map<string, AbortController>>();

/** Takes the place of the asker's older request; whoever asks without a name waits for each answer. */
function replaceOlder(asker: object | undefined, type: string, controller: AbortController): void {
  if (!asker) return;
  const own = newest.get(asker) ?? new Map<string, AbortController>();
  newest.set(asker, own);
  own.get(type)?.abort();
  own.set(type, controller);
}

async function answer(type: string, worker: Worker<object, unknown>, payload: Hooks<unknown>): Promise<void> {
  const { callback, onDropped, asker, isShowLoading = worker.isShowLoading, ...asked } = payload;
  const controller = new AbortController();
  const { signal } = controller;
  if (worker.isLatest) replaceOlder(asker, type, controller);
  const hideLoading = isShowLoading ? showLoading() : undefined;
  const dropped = new Promise<Result<never>>((resolve) => {
    signal.addEventListener('abort', () => resolve(failure()));
  });
  const run = Promise.resolve(worker.isWrite ? asked : { ...asked, signal }).then(worker.run);
  const result = await Promise.race([run.catch(failure), dropped]);
  hideLoading?.();
  if (signal.aborted) {
    onDropped?.();
    return;
  }
  callback?.(result);
}

/** Takes request actions out of the store's road and hands each to its worker. */
export const effects: Middleware = () => (next) => (action) => {
  const { type, payload } = action as { type: string; payload?: Hooks<unknown> };
  const worker = workers.get(type);
  if (worker) return void answer(type, worker, payload ?? {});
  return requestTypes.has(type) ? void answerLazily(type, payload ?? {}) : next(action);
};
