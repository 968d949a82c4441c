import { act, fireEvent, renderAsync, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { Circle } from 'react-native-svg';
import { type ChartHandle, type ChartViewProps, type HighlightEvent, RNLineChart } from '..';

const HOUR = 3600;
const line = (name: string, hours: number[]) => ({
  title: name,
  key: name,
  color: '#123456',
  axisDependency: 'left' as const,
  unit: {},
  datas: hours.map((hour) => ({ x: hour * HOUR, y: hour, value: `${hour}`, timeStamp: `${hour} o'clock` })),
});
const chart: ChartViewProps = {
  dataSets: { name: '0', datas: [line('solar', [6, 12, 18]), line('use', [12, 20])] },
  leftAxisConfig: { unit: 'kW', intervalList: [20, 10, 0], max: 20, min: 0, digits: 0, drawLabels: true },
  xAxisConfig: {},
  periodType: 0,
};

async function draw(props: Partial<ChartViewProps> = {}) {
  const highlights: HighlightEvent['nativeEvent']['highlight'][] = [];
  const onHighlightChanged = (event: HighlightEvent) => highlights.push(event.nativeEvent.highlight);
  const shown = (more: Partial<ChartViewProps> = {}) => (
    <RNLineChart
      {...chart}
      {...props}
      {...more}
      style={{ height: 200 }}
      onHighlightChanged={onHighlightChanged}
    />
  );
  const view = await renderAsync(shown());
  const measured = view.root;
  await fireEvent(measured, 'layout', { nativeEvent: { layout: { width: 340, height: 200 } } });
  return { highlights, redraw: (more: Partial<ChartViewProps>) => view.rerenderAsync(shown(more)) };
}

function tap(x: number) {
  const touch = { pageX: x + 100, pageY: 50, locationX: x, locationY: 50 };
  const surface = screen.getByRole('adjustable');
  for (const name of ['responderGrant', 'responderRelease']) {
    fireEvent(surface, name, { nativeEvent: { ...touch, touches: [touch] } });
  }
  return surface;
}

test('a tap marks the nearest point, and reports the values of each series there', async () => {
  const { highlights } = await draw();
  expect(highlights).toEqual([]);
  tap(175);
  expect(highlights).toEqual([{ x: 12 * HOUR, timeStamp: "12 o'clock", periodType: 0 }]);
});

test('the mark follows the newest point until the user chooses another one', async () => {
  const { highlights, redraw } = await draw({ defaultHighlightable: true });
  const later = (hour: number) => ({
    defaultHighlightable: true,
    dataSets: { name: '0', datas: [line('solar', [6, 12, 18, hour])] },
  });
  await redraw(later(19));
  expect(highlights.at(-1)?.timeStamp).toBe("19 o'clock");
  await redraw(later(20));
  expect(highlights.at(-1)?.timeStamp).toBe("20 o'clock");
  fireEvent(screen.getByRole('adjustable'), 'accessibilityAction', {
    nativeEvent: { actionName: 'decrement' },
  });
  expect(highlights.at(-1)?.timeStamp).toBe("18 o'clock");
  expect(screen.getByRole('adjustable').props['aria-valuetext']).toBe('18:00, solar 18');
  await redraw(later(21));
  expect(highlights.at(-1)).toEqual({ x: 18 * HOUR, timeStamp: "18 o'clock", periodType: 0 });
});

test('the page can mark another point first than the newest', async () => {
  const { highlights } = await draw({ defaultHighlightable: true, markedFirst: 11 * HOUR });
  expect(highlights.map(({ timeStamp }) => timeStamp)).toEqual(["12 o'clock"]);
});

test('a zoomed chart marks a time that it shows, or none if that part has no values', async () => {
  const span = (from: number, to: number) => ({ xAxisConfig: { min: from * HOUR, max: to * HOUR } });
  const { highlights, redraw } = await draw({ defaultHighlightable: true });
  const getTime = () => highlights.at(-1)?.timeStamp;
  expect(getTime()).toBe("20 o'clock");
  await redraw(span(5, 13));
  expect(getTime()).toBe("12 o'clock");
  await redraw(span(13, 15));
  expect(getTime()).toBe('');
  await redraw(span(0, 24));
  expect(getTime()).toBe("20 o'clock");
});

test('the page can remove the mark', async () => {
  const ref = createRef<ChartHandle>();
  const { highlights } = await draw({ ref });
  const isMarked = () => screen.UNSAFE_queryAllByType(Circle).length > 0;
  tap(175);
  expect(isMarked()).toBe(true);
  act(() => ref.current?.clearHighlight());
  expect(isMarked()).toBe(false);
  // The same point can be touched again.
  tap(175);
  expect(highlights).toHaveLength(2);
});
