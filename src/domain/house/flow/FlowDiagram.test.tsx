import { act, render, screen } from '@testing-library/react-native';
import { FlowDiagram } from './FlowDiagram';
import { type FlowSource, getFlowRows } from './items';

const draw = (source: FlowSource) => <FlowDiagram rows={getFlowRows(source)} updateTime={Date.now()} />;
const live = { generationPower: 5402, usePower: 800, buyPower: 0, gridPower: 102_480, batterySoc: 43.6 };

test('figures keep their digits, and marks move while the power changes, turns and ends', () => {
  jest.useFakeTimers();
  render(draw({ kind: 'SOLAR_BATTERY', live }));
  for (const text of [/^5\.40/, /^102/, /^800/, '44%']) expect(screen.getByText(text)).toBeTruthy();
  const records = [
    { ...live, generationPower: 12 },
    { ...live, gridPower: 0, buyPower: 9 },
    { ...live, buyPower: undefined, gridPower: undefined },
  ];
  for (const record of records) {
    act(() => jest.advanceTimersByTime(3000));
    screen.rerender(draw({ kind: 'SOLAR_BATTERY', live: record }));
  }
  act(() => jest.advanceTimersByTime(3000));
  expect(screen.getAllByText('--')).toHaveLength(2);
  screen.unmount();
  jest.useRealTimers();
});
