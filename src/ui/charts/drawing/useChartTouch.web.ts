import { useEffect, useRef } from 'react';
import type { View, ViewProps } from 'react-native';
import { HOLD, type TouchHandlers } from './touch';

/** The wheel scrolls the page if it can. It zooms if nothing scrolls, or while the zoom key is held. */
function canScroll(element: HTMLElement | null): boolean {
  if (!element) return false;
  const { overflowY } = getComputedStyle(element);
  const isScroller = /auto|scroll/.test(overflowY) && element.scrollHeight > element.clientHeight;
  return isScroller || canScroll(element.parentElement);
}

/**
 * Uses pointer events, whose positions are relative to the view even if the page is drawn rotated. The browser
 * handles vertical movements as scrolling and leaves the others to the chart.
 */
export function useChartTouch(handlers: TouchHandlers) {
  const ref = useRef<View>(null);
  const latest = useRef(handlers);
  latest.current = handlers;

  useEffect(() => {
    const element = ref.current as unknown as HTMLElement;
    const pointers = new Map<number, { x: number; y: number }>();
    /** True until the finger moves. */
    let isTap = false;
    let start = { x: 0, y: 0 };
    let hold: ReturnType<typeof setTimeout> | undefined;
    const read = () => {
      const [first, second] = [...pointers.values()];
      if (!first || !second) return { x: first?.x ?? 0, apart: 0 };
      return { x: (first.x + second.x) / 2, apart: Math.hypot(first.x - second.x, first.y - second.y) };
    };
    const press = ({ pointerId, pointerType, offsetX: x, offsetY: y }: PointerEvent) => {
      element.setPointerCapture(pointerId);
      start = { x, y };
      pointers.set(pointerId, start);
      isTap = pointers.size === 1;
      clearTimeout(hold);
      if (isTap) hold = setTimeout(() => latest.current.onPoint(x), pointerType === 'mouse' ? 0 : HOLD);
    };
    const move = ({ pointerId, pointerType, offsetX: x, offsetY: y }: PointerEvent) => {
      const { onPoint, onDrag, onPinch } = latest.current;
      const isPressed = pointers.has(pointerId);
      if (!isPressed && pointerType !== 'mouse') return;
      // A vertical movement is about to become scrolling, which the browser takes over.
      if (isTap && pointerType !== 'mouse' && Math.abs(x - start.x) <= Math.abs(y - start.y)) return;
      clearTimeout(hold);
      isTap = false;
      const before = read();
      if (isPressed) pointers.set(pointerId, { x, y });
      const now = read();
      if (now.apart) onPinch(now.apart / before.apart, now.x, now.x - before.x);
      else if (!isPressed || !onDrag(now.x - before.x)) onPoint(x);
    };
    const leave = ({ pointerId }: PointerEvent) => {
      clearTimeout(hold);
      pointers.delete(pointerId);
    };
    const release = (event: PointerEvent) => {
      if (isTap) latest.current.onPoint(event.offsetX);
      leave(event);
    };
    const turnWheel = (event: WheelEvent) => {
      const isZoom = event.ctrlKey || event.metaKey || !canScroll(element);
      if (Math.abs(event.deltaX) > Math.abs(event.deltaY)) {
        if (!latest.current.onDrag(-event.deltaX)) return;
      } else if (isZoom) latest.current.onPinch(Math.exp(-event.deltaY / 300), event.offsetX, 0);
      else return;
      event.preventDefault();
    };

    const stop = new AbortController();
    const options = { signal: stop.signal };
    element.addEventListener('pointerdown', press, options);
    element.addEventListener('pointermove', move, options);
    element.addEventListener('pointerup', release, options);
    element.addEventListener('pointercancel', leave, options);
    element.addEventListener('wheel', turnWheel, { ...options, passive: false });
    return () => {
      clearTimeout(hold);
      stop.abort();
    };
  }, []);

  const outer: ViewProps = {};
  const inner = { style: { touchAction: 'pan-y', cursor: 'crosshair' } } as unknown as ViewProps;
  return { ref, outer, inner };
}
