import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { requireNativeModule } from 'expo';
import { BackHandler } from 'react-native';
import { googleVerifyComponentRef } from '@/core/dialogs';
import { i18nt } from '@/core/i18n';
import { loadMoreIcons } from '@/ui/icons/icons';
import { FrameHost } from '@/ui/overlays/FrameHost';
import { GlobalDialog } from '@/ui/overlays/GlobalDialog';
import type { WebFrameProps } from '@/ui/web/WebFrame';
import { GoogleVerifyDialogView } from './GoogleVerifyDialogView';

jest.useFakeTimers();

jest.mock('expo', () => ({ ...jest.requireActual('expo'), requireNativeModule: jest.fn() }));

/** The pages of all running checks, by their callback. */
const pages: WebFrameProps['onMessage'][] = [];
jest.mock('@/ui/web/WebFrame', () => ({
  WebFrame: ({ onMessage }: WebFrameProps) => {
    const { useEffect } = require('react');
    useEffect(() => void pages.push(onMessage), []);
    return null;
  },
}));

const handlers = { onSuccess: jest.fn(), onError: jest.fn(), onCancel: jest.fn() };
const calls = () => Object.values(handlers).map((handler) => handler.mock.calls.length);
const wait = (ms: number) => act(() => void jest.advanceTimersByTime(ms));
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const answer = (message: object) => act(() => pages.at(-1)?.(JSON.stringify(message)));

beforeAll(loadMoreIcons);
beforeEach(() => {
  jest.clearAllMocks();
  pages.length = 0;
  render(
    <>
      <FrameHost />
      <GlobalDialog handle={googleVerifyComponentRef} View={GoogleVerifyDialogView} />
    </>,
  );
  act(() => googleVerifyComponentRef.current?.show({ siteKey: 'demo', scene: 'LOGIN', ...handlers }));
  wait(600);
});

test('runs one check at a time, and shows its result before the dialog closes', () => {
  press(i18nt('awsc_button_1'));
  expect(screen.getByRole('button', { name: i18nt('device_check_password_3') })).toBeDisabled();
  expect(pages).toHaveLength(1);
  answer({ response: '03abc' });
  expect(screen.getByText(i18nt('awsc_button_2'))).toBeTruthy();
  expect(calls()).toEqual([0, 0, 0]);
  wait(500);
  expect(calls()).toEqual([1, 0, 0]);
  expect(handlers.onSuccess).toHaveBeenCalledWith({
    googleSiteKey: 'demo',
    googleExpectedAction: 'LOGIN',
    googleResponse: '03abc',
  });
});

test('ignores answers after it was closed', () => {
  press(i18nt('awsc_button_1'));
  answer({ response: '03abc' });
  press(i18nt('cancel'));
  answer({ response: '03abc' });
  wait(20_000);
  expect(calls()).toEqual([0, 0, 1]);
});

test.each([
  [{ response: '' }, -3],
  [{ code: -2, detail: 'refused' }, -2],
  [null, -1],
] as const)('%j ends in failure %i', (message, code) => {
  press(i18nt('awsc_button_1'));
  if (message) answer(message);
  else wait(10_000);
  expect(screen.getByText(i18nt('awsc_button_3'))).toBeTruthy();
  wait(500);
  expect(handlers.onError.mock.calls[0]?.[0]).toBe(code);
  expect(calls()).toEqual([0, 1, 0]);
});

test("phones ask Google's client, which starts only once, but again if that failed", async () => {
  const start = jest.fn().mockRejectedValueOnce(new Error('network')).mockResolvedValue(undefined);
  const execute = jest.fn().mockRejectedValueOnce(new Error('refused')).mockResolvedValue('0cAtoken');
  jest.mocked(requireNativeModule).mockReturnValue({ start, execute });
  const options = { siteKey: 'key', scene: 'LOGIN', isAtOnce: true, ...handlers };
  for (const _attempt of [1, 2, 3]) {
    await act(async () => googleVerifyComponentRef.current?.show(options));
    wait(0);
  }
  expect(handlers.onError.mock.calls.map(([code]) => code)).toEqual([-1, -2]);
  expect(handlers.onSuccess.mock.calls[0]?.[0]).toMatchObject({ googleResponse: '0cAtoken' });
  expect([start.mock.calls, execute.mock.calls.length, pages.length]).toEqual([[['key'], ['key']], 2, 0]);
});

test('a hidden check starts by itself, and blocks the back key until it has answered', () => {
  const held = new Set<unknown>();
  jest.spyOn(BackHandler, 'addEventListener').mockImplementation((_name, listener) => {
    held.add(listener);
    return { remove: () => held.delete(listener) };
  });
  const options = { siteKey: 'demo', scene: 'LOGIN', isAtOnce: true, ...handlers };
  act(() => googleVerifyComponentRef.current?.show(options));
  expect(held.size).toBe(1);
  answer({ response: '03abc' });
  wait(0);
  expect(calls()).toEqual([1, 0, 0]);
  expect(held.size).toBe(0);
});
