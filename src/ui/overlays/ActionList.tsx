import { memo, useRef, useState } from 'react';
import {
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { listRow, radius, space, TOUCH_SIZE } from '@/core/theme/layout';
import { current } from '../controls/adjustable';
import { SubmitButton } from '../controls/buttons';
import { SubTouchableOpacity } from '../controls/SubTouchableOpacity';
import { Icon } from '../icons/Icon';
import { HorizontalDivideLine } from '../page/dividers';
import { SafeAreaBottomView } from '../page/safeArea';
import { CommonLoadingView } from '../states/loading';
import { SubText } from '../text/SubText';
import { DialogView } from './DialogView';

export interface ActionListProps {
  titles: string[];
  /** Row to mark as the current choice. */
  selectedIndex?: number;
  /** True while more rows are loading. */
  isLoading?: boolean;
  onPick(index: number): void;
  onCancel(): void;
}

/** Rows to draw at first, and whenever people come near the end. */
const STEP = 30;

/**
 * A list of choices with a cancel button, at the bottom of the screen. Draws all rows above the current choice.
 * No `FlatList`: Home would load it first.
 */
export function ActionList({ titles, selectedIndex = -1, isLoading, onPick, onCancel }: ActionListProps) {
  const { appColor } = useUserInterfaceStyle();
  const { height } = useWindowDimensions();
  const backgroundColor = appColor.card_bg_pop;
  const list = useRef<ScrollView>(null);
  const [asked, setAsked] = useState(STEP);
  // Without enough rows to scroll, people could not come near the end.
  const drawn = Math.max(asked, selectedIndex + STEP, Math.ceil(height / TOUCH_SIZE));
  const drawOn = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    if (contentOffset.y + 3 * layoutMeasurement.height > contentSize.height) setAsked(drawn + STEP);
  };
  /** Start with the current choice in view. */
  const showRow = ({ nativeEvent }: LayoutChangeEvent) =>
    list.current?.scrollTo({ y: nativeEvent.layout.y - height * 0.3, animated: false });
  return (
    <View style={styles.block}>
      <DialogView role="menu" style={styles.menu}>
        <ScrollView
          ref={list}
          onScroll={drawOn}
          scrollEventThrottle={50}
          style={[styles.list, { backgroundColor, maxHeight: height * 0.7 }]}
        >
          {titles.slice(0, drawn).map((title, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: rows are known by their place, and titles may be equal
            <View key={index} onLayout={index === selectedIndex ? showRow : undefined}>
              <Row title={title} index={index} isSelected={index === selectedIndex} onPick={onPick} />
            </View>
          ))}
          {isLoading && (
            <View style={styles.loading}>
              <CommonLoadingView />
            </View>
          )}
        </ScrollView>
      </DialogView>
      <SubmitButton title={i18nt('cancel')} preset="text" onPress={onCancel} style={{ backgroundColor }} />
      <SafeAreaBottomView />
    </View>
  );
}

type RowProps = Pick<ActionListProps, 'onPick'> & { title: string; index: number; isSelected: boolean };
const Row = memo(function Row({ title, index, isSelected, onPick }: RowProps) {
  const { appColor } = useUserInterfaceStyle();
  return (
    <>
      {index > 0 && <HorizontalDivideLine style={styles.line} />}
      <SubTouchableOpacity
        role="menuitem"
        {...current(isSelected)}
        onPress={() => onPick(index)}
        style={styles.row}
      >
        <SubText tone={isSelected ? 'accent' : 'strong'} style={styles.title}>
          {title}
        </SubText>
        {isSelected && <Icon name="danxuan" size={20} color={appColor.mainTheme} />}
      </SubTouchableOpacity>
    </>
  );
});

const styles = StyleSheet.create({
  block: { width: '100%', maxWidth: 480, alignSelf: 'center', padding: space.s, gap: space.s },
  menu: { flexShrink: 1 },
  list: { flexGrow: 0, borderRadius: radius.card },
  line: { marginHorizontal: space.l },
  row: listRow,
  title: { flex: 1, minWidth: 0 },
  loading: { minHeight: TOUCH_SIZE, justifyContent: 'center' },
});
