import { useRef, useState } from 'react';
import type { FlatList } from 'react-native';

/** Scrolls a long list to one of its rows at the start. A negative index starts at the top. */
export function useFirstRow(index: number) {
  const list = useRef<FlatList>(null);
  const [first] = useState(index);
  /** Phones measure the list before its rows, browsers after them. */
  const unmeasured = useRef(new Set(first < 0 ? [] : ['list', 'rows'])).current;
  const show = () => list.current?.scrollToIndex({ index: first, viewPosition: 0.5, animated: false });
  const measure = (part: string) => () => {
    if (unmeasured.delete(part) && unmeasured.size === 0) show();
  };
  return {
    ref: list,
    initialNumToRender: Math.max(20, first + 10),
    onLayout: measure('list'),
    onContentSizeChange: measure('rows'),
    // Phones also measure the content before its rows.
    onScrollToIndexFailed: () => void requestAnimationFrame(show),
  };
}
