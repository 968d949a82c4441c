import { StyleSheet, View } from 'react-native';
import { useUserInterfaceStyle } from '@/core/theme';
import { radius, TOUCH_SIZE } from '@/core/theme/layout';
import { Tab } from '../controls/Tab';

export interface DateTabBarProps {
  tabs: string[];
  /** Any other index selects no tab. */
  selectedIndex: number;
  onTabPress(index: number): void;
}

/** Tabs in one row. One of them is selected. */
export function DateTabBar({ tabs, selectedIndex, onTabPress }: DateTabBarProps) {
  const { appColor } = useUserInterfaceStyle();
  if (!tabs.length) return null;
  return (
    <View role="tablist" style={[styles.bar, { backgroundColor: appColor.card_bg_search }]}>
      {tabs.map((title, index) => {
        const isSelected = index === selectedIndex;
        return (
          <Tab
            key={title}
            title={title}
            preset="note"
            isSelected={isSelected}
            selectedTone="strong"
            onPress={() => onTabPress(index)}
            style={[styles.tab, isSelected && [styles.selected, { backgroundColor: appColor.card_bg_tip }]]}
          />
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', padding: 2, borderRadius: radius.card },
  tab: {
    // Long names take more space than short ones.
    flexGrow: 1,
    flexShrink: 1,
    minHeight: TOUCH_SIZE,
    paddingHorizontal: 2,
    alignItems: 'center',
    borderRadius: radius.card - 2,
  },
  selected: { boxShadow: '0 1px 4px #1F252C26' },
});
