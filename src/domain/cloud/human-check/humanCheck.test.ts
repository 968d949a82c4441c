import {
  awscComponentRef,
  googleVerifyComponentRef,
  type SlideCheckOptions,
  type SlidePass,
} from '@/core/dialogs';
import { type Hud, hudRef } from '@/core/hud';
import { failure, success } from '@/store/effects';
import { sendWithCheck, showCaptchaVerify, showSlideVerify4Login, toHumanFields } from './humanCheck';
import { dismissSlideVerify, showSlideVerify4Register } from './humanCheck.unused';

const pass: SlidePass = {
  status: true,
  awscToken: 't',
  awscSessionId: 's',
  awscSign: 'g',
  awscScene: 'nc_message_h5',
  awscAppKey: 'k',
};
const showToast = jest.fn();
let shown: SlideCheckOptions[];

const passTime = () => jest.advanceTimersByTimeAsync(500);
beforeEach(() => {
  jest.useFakeTimers();
  showToast.mockClear();
  hudRef.current = { showToast } as unknown as Hud;
  shown = [];
  awscComponentRef.current = { show: (options) => void shown.push(options), hidden() {} };
});

test('sends a protected request once more with the result of the check, but never a third time', async () => {
  const send = jest.fn(async (given: unknown) => (given ? success('sent') : failure(429)));
  const answer = sendWithCheck(send, {});
  await passTime();
  shown[0]?.onSuccess?.(pass);
  expect(await answer).toEqual(success('sent'));
  expect(send.mock.calls).toEqual([[null], [pass]]);

  const refused = sendWithCheck(async () => failure(429), {});
  await passTime();
  shown[1]?.onSuccess?.(pass);
  expect(await refused).toEqual(failure(429));
  expect([shown.length, showToast.mock.calls.length]).toEqual([2, 1]);
});

test('a newer check replaces an older one, whose result is then ignored', async () => {
  const [older, newer] = [showCaptchaVerify({}), showSlideVerify4Login({})];
  await passTime();
  expect([await older, shown.map(({ scene }) => scene)]).toEqual([null, ['nc_login_h5']]);
  const newest = showCaptchaVerify({});
  shown[0]?.onSuccess?.(pass);
  expect(await newer).toBeNull();
  await passTime();
  shown[1]?.onCancel?.();
  expect(await newest).toBeNull();
});

test('tells the caller if the check is removed', async () => {
  const answer = showSlideVerify4Register({});
  await passTime();
  dismissSlideVerify();
  expect([await answer, shown.map(({ scene }) => scene)]).toEqual([null, ['nc_register_h5']]);
});

test('closes the check if its provider does not load, but not after a failed slide', async () => {
  const hidden = jest.spyOn(awscComponentRef.current!, 'hidden');
  const answer = showSlideVerify4Login({});
  await passTime();
  shown[0]?.onError?.(undefined, 4);
  expect([hidden.mock.calls.length, showToast.mock.calls.length]).toEqual([0, 0]);
  shown[0]?.onError?.('script');
  expect([await answer, hidden.mock.calls.length, showToast.mock.calls.length]).toEqual([null, 1, 1]);
});

test('lets people slide where Google does not answer', async () => {
  googleVerifyComponentRef.current = { show: ({ onError }) => onError?.(-1, 'timeout'), hidden() {} };
  const answer = showSlideVerify4Login({ isUseGoogle: true, foreign: true });
  await passTime();
  expect(shown).toMatchObject([{ scene: 'nc_login_h5', foreign: true }]);
  shown[0]?.onSuccess?.(pass);
  expect(await answer).toBe(pass);
});

test('tells the caller if the check cannot open', async () => {
  googleVerifyComponentRef.current = null;
  const answer = showCaptchaVerify({ isUseGoogle: true });
  await passTime();
  expect([await answer, showToast.mock.calls.length]).toEqual([null, 1]);
});

test('requests contain the fields of their check, all of them empty without one', () => {
  expect(toHumanFields(pass)).toMatchObject({ sessionId: 's', token: 't', sign: 'g', googleResponse: '' });
  expect(new Set(Object.values(toHumanFields(null)))).toEqual(new Set(['']));
});
