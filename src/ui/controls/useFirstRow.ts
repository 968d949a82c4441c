import { useRef, useState } from 'react';
import type { FlatList } from 'react-native';

/** Lets a long list begin with one of its rows in the middle. A negative index begins at the top. */
export function useFirstRow(index: number) {
  const list = useRef<FlatList>(null);
  const [first] = useState(index);
  const isShown = useRef(first < 0);
  const show = () => {
    isShown.current = true;
    list.current?.scrollToIndex({ index: first, viewPosition: 0.5, animated: false });
  };
  return {
    ref: list,
    initialNumToRender: Math.max(20, first + 10),
    onContentSizeChange: () => isShown.current || show(),
    // Phones measure the list before its rows.
    onScrollToIndexFailed: () => void requestAnimationFrame(show),
  };
}
