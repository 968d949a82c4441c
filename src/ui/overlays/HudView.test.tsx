import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AccessibilityInfo, AppState, BackHandler, Text } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { AlertButtonType, HudUtil } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import * as navigation from '@/core/navigation/navigation';
import { CoverModalView } from './CoverModalView';
import { FrameHost } from './FrameHost';
import { HudView } from './HudView';

jest.useFakeTimers();

const metrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};
const run = (action: () => void) => act(action);
const wait = (ms: number) => act(() => void jest.advanceTimersByTime(ms));
const press = (name: string) => {
  // Buttons ignore a second tap that follows at once.
  wait(600);
  fireEvent.press(screen.getByRole('button', { name }));
};
const isShown = (text: string) => screen.queryByText(text) !== null;
const confirm = (title: string, onPress?: () => void) => ({ title, type: AlertButtonType.CONFIRM, onPress });

beforeEach(() => {
  render(
    <SafeAreaProvider initialMetrics={metrics}>
      <HudView />
    </SafeAreaProvider>,
  );
});

test('alerts stack, and each closes before its action runs', () => {
  run(() => HudUtil.showAlert({ message: 'first', actionList: [confirm('OK 1')] }));
  const next = () => HudUtil.showAlert({ message: 'third' });
  run(() => HudUtil.showAlert({ message: 'second', actionList: [confirm('OK 2', next)] }));
  expect([isShown('first'), isShown('second')]).toEqual([false, true]);

  press('OK 2');
  expect([isShown('second'), isShown('third')]).toEqual([false, true]);
  press(i18nt('i_know'));
  expect(isShown('first')).toBe(true);
  press('OK 1');
  expect(screen.queryAllByRole('button')).toEqual([]);
});

test('people can stop waiting for an answer, which does not end the next wait', () => {
  run(() => HudUtil.startLoading());
  wait(7000);
  expect(screen.queryByRole('button')).toBeNull();
  wait(1000);
  press(i18nt('own_stop_waiting'));
  expect(screen.queryByTestId('loading')).toBeNull();
  run(() => HudUtil.startLoading());
  expect([screen.getByTestId('loading'), screen.queryByRole('button')]).toEqual([expect.anything(), null]);
});

test('buttons answer a question, and leaving it means no', async () => {
  const ask = async (answer: () => void) => {
    let isAgreed: Promise<boolean> | undefined;
    run(() => {
      isAgreed = HudUtil.ask({ message: 'a question', isDanger: true });
    });
    answer();
    expect(isShown('a question')).toBe(false);
    return isAgreed;
  };
  expect(await ask(() => press(i18nt('confirm')))).toBe(true);
  expect(await ask(() => press(i18nt('cancel')))).toBe(false);
  const beside = () => screen.getAllByTestId('beside', { includeHiddenElements: true })[0]!;
  const tapBeside = () => {
    wait(600);
    fireEvent.press(beside());
  };
  expect(await ask(tapBeside)).toBe(false);
});

test('VoiceOver reads a question above a sheet, and the sheet only after the answer', () => {
  screen.rerender(
    <SafeAreaProvider initialMetrics={metrics}>
      <CoverModalView visible>
        <Text>a sheet</Text>
      </CoverModalView>
      <FrameHost />
      <HudView />
    </SafeAreaProvider>,
  );
  expect(isShown('a sheet')).toBe(true);
  run(() => HudUtil.showAlert({ message: 'a question' }));
  expect([isShown('a question'), isShown('a sheet')]).toEqual([true, false]);
  wait(500);
  expect(AccessibilityInfo.sendAccessibilityEvent).toHaveBeenCalledWith(expect.anything(), 'focus');
  press(i18nt('i_know'));
  expect([isShown('a question'), isShown('a sheet')]).toEqual([false, true]);
});

test('a question shows only on its own page', () => {
  const page = jest.spyOn(navigation, 'getFrontPage').mockReturnValue('device');
  run(() => void HudUtil.ask({ message: 'a question' }));
  run(() => HudUtil.showAlert({ message: 'some news' }));
  page.mockReturnValue('sign-in');
  press(i18nt('i_know'));
  expect(isShown('a question')).toBe(false);
  page.mockReturnValue('device');
  run(() => HudUtil.showToast('back'));
  expect(isShown('a question')).toBe(true);
});

test('the network alert comes before any question', () => {
  const replaced = jest.fn();
  const callback = jest.fn();
  run(() => HudUtil.showAlert({ message: 'a question' }));
  run(() => HudUtil.showNetAlert({ callback: replaced }));
  run(() => HudUtil.showNetAlert({ message: 'no network', callback }));
  press(i18nt('i_know'));
  expect([isShown('no network'), isShown('a question')]).toEqual([false, true]);
  expect([replaced.mock.calls.length, callback.mock.calls.length]).toEqual([0, 1]);
});

test('the last toast replaces the previous one, and stays until people have read it', () => {
  run(() => HudUtil.showToast('one'));
  wait(1500);
  run(() => HudUtil.showToast('two'));
  run(() => HudUtil.showToast(null));
  expect(isShown('one')).toBe(false);
  wait(1900);
  expect(isShown('two')).toBe(true);
  wait(200);
  expect(isShown('two')).toBe(false);

  const long = i18nt('no_permission_location');
  run(() => HudUtil.showToast(long));
  wait(5000);
  expect(isShown(long)).toBe(true);
  wait(5000);
  expect(isShown(long)).toBe(false);
});

test('a toast waits for people who have put the phone away, and a fault for its page', () => {
  AppState.currentState = 'background';
  const listen = jest.spyOn(AppState, 'addEventListener');
  const comeBack = () => run(() => listen.mock.lastCall?.[1]('active'));
  const page = jest.spyOn(navigation, 'getFrontPage').mockReturnValue('form');
  run(() => HudUtil.showFault('no name'));
  // They come back through a notification.
  page.mockReturnValue('alarm');
  comeBack();
  expect(isShown('no name')).toBe(false);
  run(() => HudUtil.showToast('not saved'));
  wait(60_000);
  AppState.currentState = 'active';
  comeBack();
  expect(isShown('not saved')).toBe(true);
  wait(2000);
  expect(isShown('not saved')).toBe(false);
  jest.restoreAllMocks();
});

test('a fault goes as soon as something else opens, and news stay', () => {
  const page = jest.spyOn(navigation, 'getFrontPage').mockReturnValue('form');
  const ask = () => HudUtil.showAlert({ message: 'a question' });
  const leave = () => page.mockReturnValue('menu');
  for (const open of [ask, leave]) {
    run(() => HudUtil.showFault('no name'));
    expect(isShown('no name')).toBe(true);
    run(open);
    run(HudUtil.stopLoading);
    expect(isShown('no name')).toBe(false);
    run(HudUtil.dismissQuestions);
    page.mockReturnValue('form');
  }
  run(ask);
  run(() => {
    HudUtil.dismissQuestions();
    HudUtil.showFault('already chosen');
  });
  expect(isShown('already chosen')).toBe(true);
  run(() => HudUtil.showToast('saved'));
  run(ask);
  run(leave);
  expect(isShown('saved')).toBe(true);
});

test('a sheet answers once, with the first row that was tapped', () => {
  const pickedCallback = jest.fn();
  const list = [
    { id: 1, title: 'Germany' },
    { id: 2, title: 'Austria' },
  ];
  run(() => HudUtil.updateSheet({ list, selectedItem: { id: 2 }, pickedCallback }));
  const [germany, austria] = screen.getAllByRole('menuitem');
  expect(austria).toBeSelected();
  act(() => {
    fireEvent.press(germany!);
    fireEvent.press(austria!);
  });
  expect(pickedCallback.mock.calls).toEqual([[list[0]]]);
  expect(screen.queryAllByRole('menuitem')).toEqual([]);
});

test('loading is either on or off, and does not hide a question', () => {
  run(() => HudUtil.showAlert({ message: 'a question' }));
  for (let count = 0; count < 3; count++) run(() => HudUtil.startLoading());
  expect(screen.getByTestId('loading')).toBeTruthy();
  run(HudUtil.stopLoading);
  expect(screen.queryByTestId('loading')).toBeNull();
  expect(isShown('a question')).toBe(true);
});

test('the back key cancels what can be cancelled, and never reaches the screen', () => {
  const listeners: Parameters<typeof BackHandler.addEventListener>[1][] = [];
  jest.spyOn(BackHandler, 'addEventListener').mockImplementation((_name, listener) => {
    listeners.push(listener);
    return { remove: () => void listeners.splice(listeners.indexOf(listener), 1) };
  });
  const onPress = jest.fn();
  const cancel = { title: 'No', type: AlertButtonType.CANCEL, onPress };
  run(() => HudUtil.showAlert({ message: 'must be read', actionList: [confirm('Yes')] }));
  const backKey = () => act(() => void expect(listeners.at(-1)?.({} as never)).toBe(true));
  backKey();
  expect(isShown('must be read')).toBe(true);
  run(() => HudUtil.showNetAlert({ message: 'no network' }));
  backKey();
  expect([isShown('no network'), isShown('must be read')]).toEqual([false, true]);

  run(() => HudUtil.showAlert({ message: 'a question', actionList: [cancel, confirm('Yes')] }));
  run(() => HudUtil.startLoading());
  backKey();
  expect(isShown('a question')).toBe(true);
  run(HudUtil.stopLoading);
  backKey();
  expect([isShown('a question'), onPress.mock.calls.length]).toEqual([false, 1]);
});
