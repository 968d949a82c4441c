import { flushSync } from 'react-dom';
import { createRoot } from 'react-dom/client';
import { ScrollView, Text } from 'react-native';
import { PullRefresh } from './PullRefresh';

test('react-native-web puts a scroll view into its refresh control, which notices the pull there', () => {
  const page = document.createElement('div');
  const refresh = jest.fn();
  const root = createRoot(page);
  const draw = (refreshing: boolean) =>
    flushSync(() =>
      root.render(
        <ScrollView refreshControl={<PullRefresh refreshing={refreshing} onRefresh={refresh} />}>
          <Text>Page</Text>
        </ScrollView>,
      ),
    );
  draw(false);
  const [mark, scroller] = page.firstElementChild!.children as unknown as HTMLElement[];
  expect([mark?.textContent, scroller?.textContent]).toEqual(['', 'Page']);

  const touch = (type: string, ...touches: object[]) =>
    flushSync(() => scroller?.dispatchEvent(Object.assign(new Event(type, { bubbles: true }), { touches })));
  const before = mark?.style.transform;
  touch('touchstart', { clientX: 100, clientY: 100 });
  touch('touchmove', { clientX: 100, clientY: 300 });
  expect(mark?.style.transform).not.toBe(before);
  touch('touchend');
  expect(refresh).toHaveBeenCalledTimes(1);
  // The page has not begun to refresh.
  expect(mark?.style.transform).toBe(before);

  draw(true);
  const during = mark?.style.transform;
  expect(during).not.toBe(before);
  touch('touchstart', { clientX: 100, clientY: 100 });
  touch('touchend');
  expect(mark?.style.transform).toBe(during);
});
