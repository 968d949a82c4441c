import { configureStore } from '@reduxjs/toolkit';
import { EffectActions } from '@/config/EffectActions';
import { type AlertContent, type Hud, hudRef } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import * as navigation from '@/core/navigation/navigation';
import { setGlobalToken } from '@/core/settings';
import * as pages from '@/core/useOnShow';
import { effects, failure, type Result, send, success, watch } from './effects';
import { finish, StepFailure } from './finish';
import { createAsker } from './hooks';
import type { AppDispatch } from './state';
import { wait } from './waits';

const { dispatch } = configureStore({
  reducer: (state = 0) => state,
  middleware: (getDefault) => getDefault({ serializableCheck: false }).concat(effects),
}) as unknown as { dispatch: AppDispatch };
const settle = () => new Promise((done) => setTimeout(done, 0));

let stopWaiting = () => {};
let isShown = false;
const told: unknown[] = [];
let onPageChange = () => {};
/** What the service has been sent, and how to answer it. */
let sent: { name: string; end(answer: Result<unknown>): void; isAbandoned?(): boolean }[];

beforeEach(() => {
  told.length = 0;
  sent = [];
  setGlobalToken('bearer demo');
  hudRef.current = {
    startLoading(onStop: () => void) {
      isShown = true;
      stopWaiting = onStop;
    },
    stopLoading() {
      isShown = false;
    },
    showToast: (text: unknown) => told.push(text),
    showAlert: ({ title, message }: AlertContent) => told.push(title ?? message),
  } as unknown as Hud;
  jest.spyOn(navigation, 'getFrontPage').mockReturnValue('form');
  jest.spyOn(navigation, 'watchFrontPage').mockImplementation((listener) => {
    onPageChange = listener;
    return () => {};
  });
  const run = (asked: { name: string }) =>
    new Promise<Result<unknown>>((end) => void sent.push({ ...asked, end }));
  watch({ [EffectActions.REQUEST_EDIT_USERNAME]: send(run) } as never);
});
afterEach(() => jest.restoreAllMocks());

const openOther = () => {
  jest.spyOn(navigation, 'getFrontPage').mockReturnValue('alarm');
  onPageChange();
};
const WAYS_OUT = [
  ['people stop waiting', () => stopWaiting()],
  ['another page opens', openOther],
] as const;

test.each(WAYS_OUT)('nobody waits any more once %s, and the next wait is its own', async (_name, leave) => {
  let hasLeft = false;
  const left = wait((signal) => {
    signal.addEventListener('abort', () => {
      hasLeft = true;
    });
    return new Promise(() => {});
  });
  leave();
  expect([await left, hasLeft, isShown]).toEqual([null, true, false]);
  expect([await wait(async () => 'next'), isShown]).toEqual(['next', false]);
});

test('after "Stop waiting" a page goes on without the answer of a mere check', async () => {
  const check = () => wait(() => new Promise<string>(() => {}), { whenStopped: 'unknown' });
  const stopped = check();
  stopWaiting();
  expect(await stopped).toBe('unknown');
  const left = check();
  openOther();
  expect(await left).toBeNull();
});

test('work that ends the session by itself still answers, as a failed sign-in does', async () => {
  const signIn = async () => {
    setGlobalToken(null);
    return 'failed';
  };
  expect(await wait(signIn)).toBe('failed');
});

const change = (asker: object, name: string) =>
  new Promise((callback) => {
    const hooks = { asker, callback, onDropped: () => callback(null), isShowLoading: true };
    dispatch({ type: EffectActions.REQUEST_EDIT_USERNAME, payload: { name, ...hooks } } as never);
  });

test('the end of a change is told if people have left it, and a corrected one is sent after it', async () => {
  const page = {};
  const leave = async (name: string) => {
    const left = change(page, name);
    await settle();
    stopWaiting();
    expect(await left).toBeNull();
  };
  await leave('a');
  // People may have opened the page anew.
  const corrected = change({}, 'b');
  await settle();
  expect(sent.map(({ name }) => name)).toEqual(['a']);
  sent[0]?.end(success(null));
  await settle();
  sent[1]?.end(failure());
  expect(await corrected).toMatchObject({ isSuccess: false });
  expect(told).toEqual([i18nt('own_left_done')]);

  await leave('c');
  // A write of several steps begins no other one then.
  expect(sent.map(({ isAbandoned }) => isAbandoned?.())).toEqual([true, false, true]);
  sent[2]?.end(failure());
  await settle();
  expect(told.at(-1)).toBe(i18nt('own_left_failed'));
});

/** Two steps that only make sense together. */
const takeSteps = () =>
  finish(dispatch, async (step) => {
    await step(EffectActions.REQUEST_EDIT_USERNAME, { name: 'a' } as never, 'own_share_old_role');
    await step(EffectActions.REQUEST_EDIT_USERNAME, { name: 'b' } as never, 'own_share_not_open');
  });

test('work of several steps goes on without its page, but never in the next session', async () => {
  const renewShown = jest.spyOn(pages, 'renewShown');
  const work = takeSteps();
  await settle();
  stopWaiting();
  expect(await work).toBeNull();
  sent[0]?.end(success(null));
  await settle();
  sent[1]?.end(failure());
  await settle();
  expect(told).toEqual([i18nt('own_share_not_open')]);
  // The page in front may show what the first step has changed.
  expect(renewShown).toHaveBeenCalledTimes(1);

  void takeSteps();
  const ask = createAsker(dispatch);
  await settle();
  setGlobalToken('bearer family');
  sent[2]?.end(success(null));
  void ask(EffectActions.REQUEST_EDIT_USERNAME, { name: 'c' } as never);
  await settle();
  expect([sent.length, told.length]).toEqual([3, 1]);
});

test('a failed step is told while people wait, and ends the work', async () => {
  const end = await finish(dispatch, async () => {
    throw new StepFailure('own_share_old_role');
  });
  expect([end?.isSuccess, told]).toEqual([false, [i18nt('own_share_old_role')]]);
});
