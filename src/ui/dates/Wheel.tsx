import { memo, useLayoutEffect, useMemo, useRef } from 'react';
import {
  type AccessibilityActionEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Platform,
  Pressable,
  ScrollView,
  StyleSheet,
  View,
} from 'react-native';
import { setFontSize } from '@/core/metrics';
import { useUserInterfaceStyle } from '@/core/theme';
import { radius } from '@/core/theme/layout';
import { adjustable } from '../controls/adjustable';
import { SubText } from '../text/SubText';

const ROWS_AROUND = 2;

export interface WheelProps<Value> {
  /** Name of the value, for screen readers. */
  label: string;
  options: { value: Value; text: string }[];
  selected: Value;
  /** Called for every value that passes the middle, so that other wheels can follow. */
  onChange(value: Value): void;
}

/** A list that always stops with one row in the middle. Supports touch, mouse wheel and arrow keys. */
export function Wheel<Value extends string | number>({
  label,
  options,
  selected,
  onChange,
}: WheelProps<Value>) {
  const { appColor } = useUserInterfaceStyle();
  const rowHeight = Math.max(40, Math.round(setFontSize(16) * 2.2));
  const list = useRef<ScrollView>(null);
  const count = options.length;
  // Android rounds a common distance down to whole pixels, and stops late rows beside the middle.
  const stops = useMemo(() => Array.from({ length: count }, (_, row) => row * rowHeight), [count, rowHeight]);
  const index = Math.max(
    0,
    options.findIndex(({ value }) => value === selected),
  );
  /** Index of the row in the middle. -1 before the first layout. */
  const shown = useRef(-1);

  const scrollTo = (row: number, animated: boolean) =>
    list.current?.scrollTo({ y: row * rowHeight, animated });
  const standAt = (row: number) => {
    shown.current = row;
    scrollTo(row, false);
  };
  // Before the next scroll event: a later effect would take the wheel back to a row that it has passed.
  // biome-ignore lint/correctness/useExhaustiveDependencies: it follows the value, not each drawing
  useLayoutEffect(() => {
    if (index !== shown.current) standAt(index);
  }, [index, count]);

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const row = Math.round(nativeEvent.contentOffset.y / rowHeight);
    const option = options[row];
    if (!option || row === shown.current) return;
    shown.current = row;
    onChange(option.value);
  };

  const step = (rows: number) => {
    const row = Math.min(Math.max(index + rows, 0), options.length - 1);
    if (row !== index) scrollTo(row, true);
  };
  const onKeyDown = (event: { key?: string; nativeEvent?: { key?: string }; preventDefault?(): void }) => {
    const rows = { ArrowUp: -1, ArrowDown: 1, PageUp: -5, PageDown: 5 }[
      event.key ?? event.nativeEvent?.key ?? ''
    ];
    if (!rows) return;
    event.preventDefault?.();
    step(rows);
  };

  return (
    <View
      {...{ onKeyDown, tabIndex: 0 as const }}
      {...adjustable('spinbutton')}
      aria-label={label}
      aria-valuetext={options[index]?.text}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }: AccessibilityActionEvent) =>
        step(nativeEvent.actionName === 'increment' ? 1 : -1)
      }
      style={{ height: rowHeight * (2 * ROWS_AROUND + 1) }}
    >
      <View
        style={[
          styles.middle,
          { top: rowHeight * ROWS_AROUND, height: rowHeight, backgroundColor: appColor.button_grey },
        ]}
      />
      <ScrollView
        ref={list}
        tabIndex={-1}
        nestedScrollEnabled
        showsVerticalScrollIndicator={false}
        snapToOffsets={stops}
        decelerationRate="fast"
        scrollEventThrottle={16}
        onScroll={onScroll}
        onContentSizeChange={() => standAt(index)}
        style={snap.list}
        contentContainerStyle={{ paddingVertical: rowHeight * ROWS_AROUND }}
      >
        <Rows texts={options.map(({ text }) => text).join('\n')} rowHeight={rowHeight} scrollTo={scrollTo} />
      </ScrollView>
      {(['top', 'bottom'] as const).map((edge) =>
        [1, ROWS_AROUND].map((rows) => (
          <View
            key={edge + rows}
            style={[
              styles.fade,
              { [edge]: 0, height: rows * rowHeight, backgroundColor: appColor.card_bg_pop },
            ]}
          />
        )),
      )}
    </View>
  );
}

interface RowsProps {
  /** All texts, one per line. As a plain string it re-renders the rows only when a text changes. */
  texts: string;
  rowHeight: number;
  scrollTo(row: number, animated: boolean): void;
}

const Rows = memo(
  ({ texts, rowHeight, scrollTo }: RowsProps) =>
    texts.split('\n').map((text, row) => (
      <Pressable
        key={text}
        aria-hidden
        tabIndex={-1}
        onPress={() => scrollTo(row, true)}
        style={[styles.row, { height: rowHeight }, snap.row]}
      >
        <SubText preset="figureSmall" numberOfLines={1}>
          {text}
        </SubText>
      </Pressable>
    )),
  (before, after) => before.texts === after.texts && before.rowHeight === after.rowHeight,
);

/** Browsers snap to rows by style, phones by `snapToOffsets`. */
const snap = (
  Platform.OS === 'web' ? { list: { scrollSnapType: 'y mandatory' }, row: { scrollSnapAlign: 'center' } } : {}
) as { list?: object; row?: object };

const styles = StyleSheet.create({
  middle: { position: 'absolute', left: 0, right: 0, borderRadius: radius.control },
  row: { alignItems: 'center', justifyContent: 'center' },
  fade: { position: 'absolute', left: 0, right: 0, opacity: 0.4, pointerEvents: 'none' },
});
