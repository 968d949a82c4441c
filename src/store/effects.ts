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

/** Options that every request may pass on to the HTTP client. */
export interface FailureHooks {
  /** Called with an HTTP error status. Return true to handle it yourself: the client then shows nothing. */
  errorHandler?(status: number, code?: string): boolean | undefined;
  /** Called for every failure; the return value is ignored. */
  fetchErrorHandler?(handled: false, error: unknown, isNetworkError: boolean): boolean | undefined;
}
export interface ReadHooks extends FailureHooks {
  signal?: AbortSignal;
}

/** Picks the hooks out of a request's payload. */
export const hooksOf = ({ signal, errorHandler, fetchErrorHandler }: ReadHooks): ReadHooks => ({
  signal,
  errorHandler,
  fetchErrorHandler,
});

export interface Hooks<Data> {
  callback?(result: Result<Data>): void;
  /** Identifies the caller. A new request cancels this caller's earlier one of the same type, and no one else's. */
  asker?: object;
  /** Called when a newer request of the same caller replaces this one. `callback` is then never called. */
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
/** For reading: a newer request of the same caller aborts this one. */
export const latest = <Asked, Data>(run: Run<Asked & ReadHooks, Data>): Worker<Asked & ReadHooks, Data> => ({
  run,
  isLatest: true,
  isWrite: false,
});
/** For writing: a newer request of the same caller drops this one's callback, but never aborts what was sent. */
export const send = <Asked, Data>(
  run: Run<Asked & FailureHooks, Data>,
): Worker<Asked & FailureHooks, Data> => ({
  run,
  isLatest: true,
  isWrite: true,
});
/** For work that must finish and answer, however often it is requested. */
export const every = <Asked, Data>(
  run: Run<Asked & FailureHooks, Data>,
): Worker<Asked & FailureHooks, Data> => ({
  run,
  isLatest: false,
  isWrite: true,
});

/** Shows the loading indicator while the worker runs, unless the caller passes `isShowLoading: false`. */
export const withLoading = <Asked, Data>(worker: Worker<Asked, Data>): Worker<Asked, Data> => ({
  ...worker,
  isShowLoading: true,
});

/** Derives payload and answer of each request type from a table of workers. */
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
/** Registers a loader for late workers. It runs when a request comes whose type has no worker yet. */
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
/** Shows the loading indicator until the returned function is called. For work that takes several requests. */
export function showLoading(): () => void {
  shownLoadings += 1;
  // Call it even if the indicator should be visible: people may have dismissed it.
  HudUtil.startLoading();
  return () => {
    if (--shownLoadings === 0) HudUtil.stopLoading();
  };
}

/** The pending request of each caller, by request type. */
const newest = new WeakMap<object, Map<string, AbortController>>();

/** Replaces the caller's earlier request. Requests without a caller never replace each other. */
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

/** Middleware: request actions go to their workers and never reach the reducers. */
export const effects: Middleware = () => (next) => (action) => {
  const { type, payload } = action as { type: string; payload?: Hooks<unknown> };
  const worker = workers.get(type);
  if (worker) return void answer(type, worker, payload ?? {});
  return requestTypes.has(type) ? void answerLazily(type, payload ?? {}) : next(action);
};
