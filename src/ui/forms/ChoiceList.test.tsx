import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView, View } from 'react-native';
import { ChoiceList } from './ChoiceList';

const ROW = 50;
const measure = (view: ReturnType<typeof screen.getByText>, y: number, height: number) =>
  fireEvent(view, 'layout', { nativeEvent: { layout: { x: 0, y, width: 300, height } } });

test('starts with the chosen row in the middle, although phones measure a list before its rows', () => {
  jest.useFakeTimers();
  const rows = Array.from({ length: 60 }, (_, row) => `row ${row}`);
  render(
    <ChoiceList rows={rows} getName={String} isSelected={(row) => row === 'row 40'} onPick={() => {}} />,
  );
  const list = screen.UNSAFE_getByType(ScrollView);
  const scrollTo = jest.spyOn(list.instance, 'scrollTo').mockImplementation(() => {});
  measure(list, 0, 10 * ROW);
  fireEvent(list, 'contentSizeChange', 300, rows.length * ROW);
  const drawn = screen
    .UNSAFE_getAllByType(View)
    .filter(({ props }: { props: object }) => 'onLayout' in props);
  for (const [row, view] of drawn.entries()) measure(view, row * ROW, ROW);
  act(() => void jest.advanceTimersByTime(20));
  expect(scrollTo).toHaveBeenLastCalledWith({ y: 35.5 * ROW, animated: false });
});
