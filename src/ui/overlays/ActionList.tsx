import { useRef } from 'react';
import { type LayoutChangeEvent, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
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

/** A short list of choices with a cancel button, at the bottom of the screen. */
export function ActionList({ titles, selectedIndex, isLoading, onPick, onCancel }: ActionListProps) {
  const { appColor } = useUserInterfaceStyle();
  const { height } = useWindowDimensions();
  const backgroundColor = appColor.card_bg_pop;
  const list = useRef<ScrollView>(null);
  /** Start with the current choice in view. */
  const showRow = ({ nativeEvent }: LayoutChangeEvent) =>
    list.current?.scrollTo({ y: nativeEvent.layout.y - height * 0.3, animated: false });
  return (
    <View style={styles.block}>
      <DialogView role="menu" style={styles.menu}>
        <ScrollView ref={list} style={[styles.list, { backgroundColor, maxHeight: height * 0.7 }]}>
          {titles.map((title, index) => {
            const isSelected = index === selectedIndex;
            return (
              // biome-ignore lint/suspicious/noArrayIndexKey: rows are known by their place, and titles may be equal
              <View key={index} onLayout={isSelected ? showRow : undefined}>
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
              </View>
            );
          })}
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

const styles = StyleSheet.create({
  block: { width: '100%', maxWidth: 480, alignSelf: 'center', padding: space.s, gap: space.s },
  menu: { flexShrink: 1 },
  list: { flexGrow: 0, borderRadius: radius.card },
  line: { marginHorizontal: space.l },
  row: listRow,
  title: { flex: 1, minWidth: 0 },
  loading: { minHeight: TOUCH_SIZE, justifyContent: 'center' },
});
