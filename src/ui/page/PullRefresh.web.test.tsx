import { flushSync } from 'react-dom';
import { createRoot } from 'react-dom/client';
import { ScrollView, Text } from 'react-native';
import { PullRefresh } from './PullRefresh';

test('react-native-web puts a scroll view into its refresh control, which notices the pull there', () => {
  const page = document.createElement('div');
  const control = <PullRefresh refreshing={false} onRefresh={() => {}} />;
  flushSync(() =>
    createRoot(page).render(
      <ScrollView refreshControl={control}>
        <Text>Page</Text>
      </ScrollView>,
    ),
  );
  const [mark, scroller] = page.firstElementChild!.children;
  expect([mark?.textContent, scroller?.textContent]).toEqual(['', 'Page']);
});
