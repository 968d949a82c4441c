import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Keyboard, Text, TextInput } from 'react-native';
import { i18nt } from '@/core/i18n';
import { CoverModalView } from './CoverModalView';
import { FrameHost } from './FrameHost';

jest.useFakeTimers();

const onCancel = jest.fn();
const Page = ({ visible }: { visible: boolean }) => (
  <>
    <CoverModalView visible={visible} onCancel={onCancel}>
      <Text>content</Text>
    </CoverModalView>
    <FrameHost />
  </>
);
const wait = (ms: number) => act(() => void jest.advanceTimersByTime(ms));
const tapBeside = () => fireEvent.press(screen.getByRole('button', { name: i18nt('close') }));

test('a tap outside counts only once the content has arrived', () => {
  render(<Page visible={false} />);
  expect(screen.queryByText('content')).toBeNull();

  screen.rerender(<Page visible />);
  expect(screen.getByText('content')).toBeTruthy();
  tapBeside();
  expect(onCancel).not.toHaveBeenCalled();
  wait(600);
  tapBeside();
  expect(onCancel).toHaveBeenCalledTimes(1);

  const isDrawn = () => screen.queryByText('content', { includeHiddenElements: true }) !== null;
  screen.rerender(<Page visible={false} />);
  expect(isDrawn()).toBe(true);
  wait(300);
  expect(isDrawn()).toBe(false);
});

test('the last value of `visible` always applies', () => {
  render(<Page visible />);
  wait(50);
  screen.rerender(<Page visible={false} />);
  wait(50);
  screen.rerender(<Page visible />);
  wait(600);
  expect(screen.getByText('content')).toBeTruthy();
  screen.rerender(<Page visible={false} />);
  wait(600);
  expect(screen.queryByText('content')).toBeNull();
});

test('the keyboard of the page closes before a field inside takes the focus', () => {
  const events: string[] = [];
  jest.spyOn(Keyboard, 'dismiss').mockImplementation(() => void events.push('closed'));
  const draw = (visible: boolean) => (
    <>
      <FrameHost />
      <CoverModalView visible={visible}>
        <TextInput ref={(field) => void (field && events.push('focused'))} />
      </CoverModalView>
    </>
  );
  render(draw(false));
  expect(events).toEqual([]);
  screen.rerender(draw(true));
  expect(events).toEqual(['closed', 'focused']);
});
