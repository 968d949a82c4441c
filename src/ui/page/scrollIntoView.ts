import { createContext, type RefObject, useContext, useEffect, useMemo, useRef } from 'react';
import type { ScrollView, View } from 'react-native';
import { HudUtil } from '@/core/hud';
import { space } from '@/core/theme/layout';
import { announce } from '../text/announce';

interface Extent {
  top: number;
  bottom: number;
}
interface Target {
  view: RefObject<Pick<View, 'measureInWindow'> | null>;
  /** Told at the same time. */
  text?: string;
}

interface PageScroll {
  /** Counts how often people have submitted the form of the page. */
  attempt: number;
  /** False while the page shows only what it has opened with. */
  isTouched: RefObject<boolean>;
  /** Scrolls to a view that people should see. If several views ask at once, the first one on the page wins. */
  scrollToView(target: Target): void;
}

/** The page around a field. Dialogs are none: they show all that they have. */
export const PageScrollContext = createContext<PageScroll>({
  attempt: 0,
  isTouched: { current: false },
  scrollToView() {},
});

const measure = (view?: Pick<View, 'measureInWindow'> | null) =>
  new Promise<Extent>((done) =>
    view?.measureInWindow((_x, top, _width, height) => done({ top, bottom: top + height })),
  );

/** How far to scroll until the whole view can be seen, or at least its beginning. */
function getDistance(view: Extent, frame: Extent): number {
  const above = view.top - space.l - frame.top;
  const below = view.bottom + space.l - frame.bottom;
  return above < 0 ? above : Math.max(0, Math.min(above, below));
}

export function usePageScroll(attempt: number, scroll: RefObject<ScrollView | null>) {
  /** Lies where the content begins. */
  const start = useRef<View>(null);
  const isTouched = useRef(false);
  const scrollToView = useMemo(() => {
    let first: Target | null = null;
    const scrollToFirst = async () => {
      const { view, text } = first!;
      first = null;
      if (text) HudUtil.showFault(text);
      const [place, frame, content] = await Promise.all([
        measure(view.current),
        measure(scroll.current?.getNativeScrollRef()),
        measure(start.current),
      ]);
      const distance = getDistance(place, frame);
      if (text) HudUtil.liftToast(place.top - distance - space.s);
      if (distance) scroll.current?.scrollTo({ y: frame.top - content.top + distance, animated: true });
    };
    return (target: Target) => {
      // All views of one change ask before this runs, in their order on the page.
      if (!first) queueMicrotask(scrollToFirst);
      first ??= target;
    };
  }, [scroll]);
  const pageScroll = useMemo<PageScroll>(
    () => ({ attempt, isTouched, scrollToView }),
    [attempt, scrollToView],
  );
  return { start, pageScroll };
}

/** Scrolls to a field that appears while people use the page. */
export function useScrollToNewField(view: RefObject<View | null>) {
  const { isTouched, scrollToView } = useContext(PageScrollContext);
  useEffect(() => {
    if (isTouched.current) scrollToView({ view });
  }, [isTouched, scrollToView, view]);
}

/** Scrolls to a fault when it appears, and tells it each time people submit the form with it. */
export function useScrollToFault(text: string | undefined, view: RefObject<View | null>) {
  const { attempt, scrollToView } = useContext(PageScrollContext);
  const knownAttempt = useRef(attempt);
  useEffect(() => {
    const isSubmitted = attempt !== knownAttempt.current;
    knownAttempt.current = attempt;
    if (!text) return;
    scrollToView({ view, text: isSubmitted ? text : undefined });
    if (!isSubmitted) return announce(text);
  }, [attempt, scrollToView, text, view]);
}
