import { fireEvent, render, screen } from '@testing-library/react-native';
import { Dimensions, ScrollView } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { ActionList } from './ActionList';

const titles = Array.from({ length: 100 }, (_, row) => `row ${row}`);
const open = (selectedIndex?: number) =>
  render(
    <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom: 0, left: 0 }}>
      <ActionList titles={titles} selectedIndex={selectedIndex} onPick={() => {}} onCancel={() => {}} />
    </SafeAreaInsetsContext>,
  );
const count = () => screen.getAllByText(/^row/).length;

test('draws the rows around the choice, and the others as people scroll', () => {
  open(40);
  const scroll = (y: number) =>
    fireEvent.scroll(screen.UNSAFE_getByType(ScrollView), {
      nativeEvent: {
        contentOffset: { x: 0, y },
        contentSize: { width: 300, height: count() * 50 },
        layoutMeasurement: { width: 300, height: 500 },
      },
    });
  expect(count()).toBe(70);
  scroll(1000);
  expect(count()).toBe(70);
  scroll(3000);
  expect(count()).toBe(100);
});

test('has enough rows to scroll on the tallest screen', () => {
  const height = 3840;
  jest.spyOn(Dimensions, 'get').mockReturnValue({ width: 2160, height, scale: 1, fontScale: 1 });
  open();
  expect(count() * 52).toBeGreaterThan(height * 0.7);
});
