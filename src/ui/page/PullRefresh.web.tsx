import { type ReactNode, useEffect, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useUserInterfaceStyle } from '@/core/theme';
import { CommonLoadingView } from '../states/loading';
import type { PullRefreshProps } from './PullRefresh';

/** Pixels that a finger has to pull, and the lowest position of the indicator. */
const ENOUGH = 56;
const FURTHEST = 80;
const HIDDEN = -48;

const place = ({ current }: { current: View | null }, distance: number) => {
  const element = current as unknown as HTMLElement | null;
  if (element) element.style.transform = `translateY(${HIDDEN + distance}px)`;
};

/** Browsers have no such gesture. `react-native-web` passes the scroll view as `children`, so this wraps it. */
export function PullRefresh({
  refreshing,
  onRefresh,
  style,
  children,
}: PullRefreshProps & { style?: StyleProp<ViewStyle>; children?: ReactNode }) {
  const { appColor } = useUserInterfaceStyle();
  const area = useRef<View>(null);
  const mark = useRef<View>(null);
  // Only while visible: a hidden spinner would keep the browser busy.
  const [isPulling, setPulling] = useState(false);
  const latest = useRef({ refreshing, onRefresh });
  latest.current = { refreshing, onRefresh };

  useEffect(() => place(mark, refreshing ? ENOUGH : 0), [refreshing]);

  useEffect(() => {
    const element = area.current as unknown as HTMLElement;
    const scroller = element.lastElementChild as HTMLElement;
    let start: { x: number; y: number } | null = null;
    let pulled = 0;
    const begin = ({ touches: [touch] }: TouchEvent) => {
      const canPull = scroller.scrollTop <= 0 && !latest.current.refreshing;
      start = touch && canPull ? { x: touch.clientX, y: touch.clientY } : null;
      pulled = 0;
    };
    const move = (event: TouchEvent) => {
      const touch = event.touches[0];
      if (!start || !touch) return;
      const [across, down] = [Math.abs(touch.clientX - start.x), touch.clientY - start.y];
      // The first movement decides: upwards or sideways is no pull.
      if (!pulled && (down <= 0 || across > down)) {
        start = null;
        return;
      }
      setPulling(true);
      pulled = Math.min(Math.max(down / 2, 1), FURTHEST);
      if (event.cancelable) event.preventDefault();
      place(mark, pulled);
    };
    const end = () => {
      const isEnough = pulled >= ENOUGH;
      setPulling(false);
      start = null;
      pulled = 0;
      // It stays only while the page refreshes. An empty list shows in its own way that it loads.
      place(mark, latest.current.refreshing ? ENOUGH : 0);
      if (isEnough) latest.current.onRefresh();
    };
    const stop = new AbortController();
    const options = { signal: stop.signal };
    element.addEventListener('touchstart', begin, options);
    element.addEventListener('touchmove', move, { ...options, passive: false });
    element.addEventListener('touchend', end, options);
    element.addEventListener('touchcancel', end, options);
    return () => stop.abort();
  }, []);

  return (
    <View ref={area} style={[style, styles.area]}>
      <View ref={mark} aria-hidden={!refreshing} pointerEvents="none" style={styles.mark}>
        <View style={[styles.disc, { backgroundColor: appColor.card_bg_tip }]}>
          {(isPulling || refreshing) && <CommonLoadingView size={20} />}
        </View>
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  area: { overflow: 'hidden' },
  mark: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    zIndex: 1,
    alignItems: 'center',
    transform: [{ translateY: HIDDEN }],
  },
  disc: { padding: 8, borderRadius: 20, boxShadow: '0 1px 6px #1F252C33' },
});
