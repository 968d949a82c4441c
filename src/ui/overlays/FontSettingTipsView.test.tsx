import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { i18nt } from '@/core/i18n';
import { CoverModalView } from './CoverModalView';
import { FontSettingTipsView } from './FontSettingTipsView';
import { FrameHost } from './FrameHost';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useFocusEffect: (run: () => void) => jest.requireActual('react').useEffect(run, [run]),
}));

jest.useFakeTimers();

test('waits for the start dialogs, and for what people have opened meanwhile', async () => {
  const draw = (canOpen: boolean, hasList: boolean) => (
    <>
      <CoverModalView visible={hasList}>
        <Text>list</Text>
      </CoverModalView>
      <FontSettingTipsView canOpen={canOpen} />
      <FrameHost />
    </>
  );
  const isShown = async (canOpen: boolean, hasList: boolean) => {
    screen.rerender(draw(canOpen, hasList));
    await act(() => jest.advanceTimersByTimeAsync(600));
    return screen.queryByText(i18nt('font_settings_tips_5')) !== null;
  };
  render(draw(false, false));
  expect(await isShown(false, false)).toBe(false);
  expect(await isShown(false, true)).toBe(false);
  expect(await isShown(true, true)).toBe(false);
  expect(await isShown(true, false)).toBe(true);
});
