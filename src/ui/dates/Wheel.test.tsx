import { act, render, screen } from '@testing-library/react-native';
import { useLayoutEffect, useState } from 'react';
import { ScrollView } from 'react-native';
import { Wheel } from './Wheel';

const options = [2024, 2025, 2026].map((value) => ({ value, text: String(value) }));
const getList = () => screen.UNSAFE_getByType(ScrollView);
const turnTo = (row: number) => {
  const { onScroll, snapToOffsets } = getList().props;
  onScroll({ nativeEvent: { contentOffset: { y: snapToOffsets[row] } } });
};

function Year() {
  const [year, setYear] = useState(2024);
  // On slow phones the next row comes while the last one has only just been drawn.
  useLayoutEffect(() => {
    if (year === 2025) turnTo(2);
  }, [year]);
  return <Wheel<number> label="Year" options={options} selected={year} onChange={setYear} />;
}

test('a wheel that turns fast is never set back to a row that it has passed', () => {
  render(<Year />);
  const scrollTo = jest.spyOn(getList().instance, 'scrollTo').mockClear();
  act(() => turnTo(1));
  expect(scrollTo).not.toHaveBeenCalled();
});
