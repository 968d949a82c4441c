import type { Middleware } from '@reduxjs/toolkit';
import { EffectActions } from '@/config/EffectActions';
import type { LoadingViewType } from '@/core/hud';
import { getSession } from '@/core/session';
import { followWrite } from './lateWrites';
import { inTurn } from './turns';
import { wait } from './waits';

/** Each feature adds its requests: `interface Requests extends RequestsOf<typeof requests> {}`. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface Requests {}
export type RequestType = keyof Requests & (typeof EffectActions)[keyof typeof EffectActions];

export interface Failure {
  isSuccess: false;
  data?: unknown;
  /** Set for a write whose answer got lost. It may have been done: read the state again before you say anything. */
  isLost?: boolean;
  /** Why the service has refused a write, in people's language. */
  reason?: string;
}
export type Result<Data> = { isSuccess: true; data: Data } | Failure;
export const success = <Data>(data: Data): Result<Data> => ({ isSuccess: true, data });
export const failure = (data?: unknown): Result<never> => ({ isSuccess: false, data });

/** Options that every request may pass on to the HTTP client. */
export interface FailureHooks {
  /** Called with an HTTP error status. Return true to handle it yourself: the client then shows nothing. */
  errorHandler?(status: number, code?: string): boolean | undefined;
  /** Called for every failure; the return value is ignored. */
  fetchErrorHandler?(
    handled: false,
    error: unknown,
    isNetworkError: boolean,
    isWrite?: boolean,
  ): boolean | undefined;
  /** For a write that the service refuses to do twice: whether it has been made, although the answer says no. */
  checkIsDone?(): Promise<boolean>;
  /** True once nobody waits for a write any more. It then begins no step that it can leave out. */
  isAbandoned?(): boolean;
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
  /** Names what a write changes. Without it, all of its type wait for each other. */
  nameTurn?(asked: Asked): string;
  isLatest: boolean;
  isWrite: boolean;
  isShowLoading?: boolean;
  loadingType?: LoadingViewType;
}
/** For reading: a newer request of the same caller aborts this one. */
export const latest = <Asked, Data>(run: Run<Asked & ReadHooks, Data>): Worker<Asked & ReadHooks, Data> => ({
  run,
  isLatest: true,
  isWrite: false,
});
/** For changing: a newer request waits for this one, so that it has the last word. */
export const send = <Asked, Data>(
  run: Run<Asked & FailureHooks, Data>,
  nameTurn?: (asked: Asked) => string,
): Worker<Asked & FailureHooks, Data> => ({
  run,
  nameTurn,
  isLatest: true,
  isWrite: true,
});
/** For writes that do not change the same: all finish and answer, however many are sent. */
export const every = <Asked, Data>(
  run: Run<Asked & FailureHooks, Data>,
): Worker<Asked & FailureHooks, Data> => ({
  run,
  isLatest: false,
  isWrite: true,
});

/** Shows the loading indicator while the worker runs, unless the caller passes `isShowLoading: false`. */
export const withLoading = <Asked, Data>(
  worker: Worker<Asked, Data>,
  loadingType?: LoadingViewType,
): Worker<Asked, Data> => ({ ...worker, isShowLoading: true, loadingType });

/** Derives payload and answer of each request type from a table of workers. */
export type RequestsOf<Table> = {
  [Type in keyof Table]: Table[Type] extends Worker<infer Asked, infer Data>
    ? { ask: Omit<Asked, keyof ReadHooks>; answer: Data }
    : never;
};

const workers = new Map<string, Worker<object, unknown>>();
type Workers = { [Type in RequestType]?: Worker<Requests[Type]['ask'] & ReadHooks, Answer<Type>> };
/** Returns the table, so that the compiler can tell in `lazyRequests.ts` that one is missing. */
export function watch<Table extends Workers>(table: Table): Table {
  for (const [type, worker] of Object.entries(table)) workers.set(type, worker as Worker<object, unknown>);
  return table;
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

/** The newest request of each caller, by request type. */
const newest = new WeakMap<object, Map<string, AbortController>>();
/** Requests without a caller never replace each other. */
const sentBy = (asker: object | undefined): Map<string, AbortController> => {
  const own = (asker && newest.get(asker)) ?? new Map<string, AbortController>();
  if (asker) newest.set(asker, own);
  return own;
};

async function answer(
  type: string,
  worker: Worker<object, unknown>,
  payload: Hooks<unknown> & FailureHooks,
): Promise<void> {
  const { callback, onDropped, asker, isShowLoading = worker.isShowLoading, ...asked } = payload;
  const controller = new AbortController();
  const { signal } = controller;
  const session = getSession();
  const drop = () => controller.abort();
  session.addEventListener('abort', drop);
  const dropped = new Promise<null>((resolve) => signal.addEventListener('abort', () => resolve(null)));

  const own = sentBy(worker.isLatest ? asker : undefined);
  own.get(type)?.abort();
  own.set(type, controller);
  const write = worker.isWrite ? followWrite(asked) : null;
  const run = async () =>
    write
      ? write.noteReason(await worker.run({ ...asked, ...write.hooks }))
      : worker.run({ ...asked, signal } as object);
  const turn = worker.nameTurn?.(asked) ?? type;
  const ended = (write && worker.isLatest ? inTurn(turn, run) : run()).catch(failure);

  const answered = Promise.race([ended, dropped]);
  const waiting = { type: worker.loadingType, isSave: worker.isWrite };
  const result = await (isShowLoading ? wait(() => answered, waiting) : answered);
  session.removeEventListener('abort', drop);
  if (result) return callback?.(result);
  onDropped?.();
  if (!write) drop();
  else if (!signal.aborted) write.tellLater(answered);
}

/** Middleware: request actions go to their workers and never reach the reducers. */
export const effects: Middleware = () => (next) => (action) => {
  const { type, payload } = action as { type: string; payload?: Hooks<unknown> & FailureHooks };
  const worker = workers.get(type);
  if (worker) return void answer(type, worker, payload ?? {});
  return requestTypes.has(type) ? void answerLazily(type, payload ?? {}) : next(action);
};
