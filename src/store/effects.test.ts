import { configureStore } from '@reduxjs/toolkit';
import { EffectActions } from '@/config/EffectActions';
import { type Hud, hudRef } from '@/core/hud';
import { effects, every, latest, type Result, send, success, watch, watchLazily } from './effects';

const { REQUEST_HOUSE_LIST, REQUEST_EDIT_USERNAME, REQUEST_DEVICE_LIST } = EffectActions;
type Finish = () => void;

const store = configureStore({
  reducer: (state = 0) => state,
  middleware: (getDefault) => getDefault({ serializableCheck: false }).concat(effects),
});
const ask = (type: string, payload?: object) => store.dispatch({ type, payload });
const settle = () => new Promise((done) => setTimeout(done, 0));

let finish: Finish[];
let signals: (AbortSignal | undefined)[];
let isLoadingShown = false;

beforeEach(() => {
  finish = [];
  signals = [];
  const setLoading = (isShown: boolean) => () => {
    isLoadingShown = isShown;
  };
  hudRef.current = { startLoading: setLoading(true), stopLoading: setLoading(false) } as unknown as Hud;
  const run = ({ name, signal }: { name?: string; signal?: AbortSignal }) => {
    signals.push(signal);
    return new Promise<Result<unknown>>((done) => finish.push(() => done(success(name))));
  };
  watch({
    [REQUEST_HOUSE_LIST]: latest(run),
    [REQUEST_EDIT_USERNAME]: send(run),
    [REQUEST_DEVICE_LIST]: every(run),
  } as never);
});

test("a caller's newer request aborts the older one, and keeps the loading indicator", async () => {
  const [older, newer, dropped, asker] = [jest.fn(), jest.fn(), jest.fn(), {}];
  ask(REQUEST_HOUSE_LIST, { asker, name: 'a', callback: older, onDropped: dropped, isShowLoading: true });
  await settle();
  ask(REQUEST_HOUSE_LIST, { asker, name: 'b', callback: newer, isShowLoading: true });
  await settle();
  expect(signals.map((signal) => signal?.aborted)).toEqual([true, false]);
  expect(dropped).toHaveBeenCalledTimes(1);
  expect(isLoadingShown).toBe(true);
  for (const end of finish) end();
  await settle();
  expect(older).not.toHaveBeenCalled();
  expect(newer.mock.calls).toEqual([[{ isSuccess: true, data: 'b' }]]);
  expect(isLoadingShown).toBe(false);
});

test('a request never drops those of other callers', async () => {
  const callback = jest.fn();
  for (const name of ['a', 'b', 'c']) ask(REQUEST_HOUSE_LIST, { asker: {}, name, callback });
  await settle();
  for (const end of finish) end();
  await settle();
  expect(callback.mock.calls.map(([result]) => result.data)).toEqual(['a', 'b', 'c']);
});

test('never aborts requests that write', async () => {
  const asker = {};
  ask(REQUEST_EDIT_USERNAME, { asker, name: 'a' });
  ask(REQUEST_EDIT_USERNAME, { asker, name: 'b' });
  await settle();
  expect(signals).toEqual([undefined, undefined]);
});

test('answers all requests that must finish', async () => {
  const callback = jest.fn();
  ask(REQUEST_DEVICE_LIST, { name: 'a', callback });
  ask(REQUEST_DEVICE_LIST, { name: 'b', callback });
  await settle();
  finish[1]?.();
  await settle();
  finish[0]?.();
  await settle();
  expect(callback.mock.calls.map(([result]) => result.data)).toEqual(['b', 'a']);
});

test('a worker that throws answers with a failure, and the others continue', async () => {
  watch({ [REQUEST_HOUSE_LIST]: latest(() => JSON.parse('{')) } as never);
  const callback = jest.fn();
  ask(REQUEST_HOUSE_LIST, { callback });
  await settle();
  expect(callback).toHaveBeenCalledWith(expect.objectContaining({ isSuccess: false }));
  ask(REQUEST_DEVICE_LIST);
  await settle();
  expect(finish).toHaveLength(1);
});

test('late workers answer earlier requests; a request without a worker fails', async () => {
  watchLazily(async () =>
    watch({ [EffectActions.REQUEST_WEATHER]: latest(async () => success('sun')) } as never),
  );
  const callback = jest.fn();
  ask(EffectActions.REQUEST_WEATHER, { callback });
  ask(EffectActions.REQUEST_USER_INFO, { callback });
  await settle();
  expect(callback.mock.calls.map(([{ isSuccess }]) => isSuccess).sort()).toEqual([false, true]);
});
