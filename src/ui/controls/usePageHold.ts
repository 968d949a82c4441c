import { useEffect, useState } from 'react';
import type { GestureResponderEvent } from 'react-native';
import type { PageElement } from '../overlays/motion/swipeRules';

interface ScrollElement extends PageElement {
  parentElement: ScrollElement | null;
  setNativeProps(props: { scrollEnabled: boolean }): void;
}

function createHold() {
  let held: ScrollElement[] = [];
  const setScrolling = (scrollEnabled: boolean) => {
    for (const element of held) element.setNativeProps({ scrollEnabled });
  };
  return {
    hold({ target }: GestureResponderEvent) {
      for (let at = target as unknown as ScrollElement | null; at; at = at.parentElement)
        if (at.tagName === 'RN:ScrollView') held.push(at);
      setScrolling(false);
    },
    letGo() {
      setScrolling(true);
      held = [];
    },
  };
}

/**
 * For views that move with a finger: iPhones scroll the page along, although another view has the touch. Does
 * nothing in browsers, whose elements have other names.
 */
export function usePageHold() {
  const [page] = useState(createHold);
  useEffect(() => page.letGo, [page]);
  return page;
}
