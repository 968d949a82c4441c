import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, type GestureResponderEvent, Pressable, StyleSheet, View } from 'react-native';
import { usePageHold } from '@/ui/controls/usePageHold';
import { useStillPage } from '@/ui/controls/useStillPage';

interface SlotGridProps<T> {
  /** Nine. */
  slots: readonly T[];
  /** Width and height of a slot. */
  size: number;
  renderSlot(slot: T): ReactNode;
  /** Drawn over the slot, with its own taps. */
  renderCorner?(slot: T): ReactNode;
  /** For screen readers. */
  getLabel(slot: T): string;
  onPress(slot: T): void;
  onSort(slots: T[]): void;
}

/** Three by three slots that can be sorted by holding and dragging them. */
export function SlotGrid<T extends { key: number }>(props: SlotGridProps<T>) {
  const { slots, size, renderSlot, renderCorner, getLabel, onPress, onSort } = props;
  const spot = (index: number) => ({ x: (index % 3) * size, y: Math.floor(index / 3) * size });
  const [places] = useState(() => new Map(slots.map(({ key }, i) => [key, new Animated.ValueXY(spot(i))])));
  const held = useRef<{ key: number; order: number[]; x: number; y: number; isMoved: boolean }>(null);
  const [heldKey, setHeldKey] = useState<number | null>(null);

  const settle = (order: number[]) => {
    for (const [index, key] of order.entries()) {
      const motion = { toValue: spot(index), duration: 160, useNativeDriver: true };
      if (key !== held.current?.key) Animated.timing(places.get(key)!, motion).start();
    }
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new size moves all of them
  useEffect(() => settle(slots.map(({ key }) => key)), [slots, size]);

  const page = usePageHold();
  const lift = (slot: T, event: GestureResponderEvent) => {
    const { pageX, pageY } = event.nativeEvent;
    const { x, y } = spot(slots.indexOf(slot));
    const order = slots.map(({ key }) => key);
    held.current = { key: slot.key, order, x: pageX - x, y: pageY - y, isMoved: false };
    setHeldKey(slot.key);
    page.hold(event);
  };
  const drag = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => {
    if (!held.current) return;
    const { key, order } = held.current;
    const [x, y] = [pageX - held.current.x, pageY - held.current.y];
    places.get(key)!.setValue({ x, y });
    const nearest = (way: number) => Math.min(Math.max(Math.round(way / size), 0), 2);
    const index = nearest(y) * 3 + nearest(x);
    if (order[index] === key) return;
    const others = order.filter((other) => other !== key);
    held.current.order = [...others.slice(0, index), key, ...others.slice(index)];
    settle(held.current.order);
  };
  const drop = () => {
    if (!held.current) return;
    const { order } = held.current;
    held.current = null;
    setHeldKey(null);
    page.letGo();
    settle(order);
    onSort([...slots].sort((a, b) => order.indexOf(a.key) - order.indexOf(b.key)));
  };
  /** The grid takes the touch over from the held slot with its first move. */
  const takeOver = () => {
    if (held.current) held.current.isMoved = true;
    return held.current !== null;
  };

  return (
    <View
      ref={useStillPage(held)}
      style={{ width: 3 * size, height: 3 * size }}
      onMoveShouldSetResponderCapture={takeOver}
      onResponderTerminationRequest={() => false}
      onResponderMove={drag}
      onResponderRelease={drop}
      onResponderTerminate={drop}
    >
      {slots.map((slot) => (
        <Animated.View
          key={slot.key}
          style={[
            styles.slot,
            { width: size, height: size, transform: places.get(slot.key)!.getTranslateTransform() },
            slot.key === heldKey && styles.held,
          ]}
        >
          <Pressable
            role="button"
            aria-label={getLabel(slot)}
            style={styles.whole}
            onPress={() => onPress(slot)}
            delayLongPress={300}
            onLongPress={(event) => lift(slot, event)}
            onPressOut={() => held.current?.isMoved || drop()}
          >
            {renderSlot(slot)}
          </Pressable>
          {renderCorner?.(slot)}
        </Animated.View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  slot: { position: 'absolute' },
  held: { zIndex: 1, opacity: 0.85 },
  whole: { flex: 1 },
});
