import { ScrollView, StyleSheet, View } from 'react-native';
import { useUserInterfaceStyle } from '@/core/theme';
import { toInk } from '@/core/theme/colors';
import { radius, space, TOUCH_SIZE } from '@/core/theme/layout';
import { Tab } from '@/ui/controls/Tab';

export interface AuthTabBarProps {
  tabs: string[];
  selectedIndex: number;
  /** Also called for the selected tab. */
  onTabPress(index: number): void;
}

/** Tabs for the ways of signing in. */
export function AuthTabBar({ tabs, selectedIndex, onTabPress }: AuthTabBarProps) {
  const { appColor } = useUserInterfaceStyle();
  return (
    <ScrollView
      horizontal
      role="tablist"
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.bar}
      contentContainerStyle={styles.tabs}
    >
      {tabs.map((title, index) => {
        const isSelected = index === selectedIndex;
        return (
          <Tab
            key={title}
            title={title}
            numberOfLines={1}
            isSelected={isSelected}
            onPress={() => onTabPress(index)}
            style={styles.tab}
          >
            <View
              style={[styles.mark, isSelected && { backgroundColor: toInk(appColor.mainTheme, appColor) }]}
            />
          </Tab>
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  bar: { flexGrow: 0 },
  tabs: { gap: space.xl },
  tab: { minHeight: TOUCH_SIZE, justifyContent: 'flex-end' },
  mark: { height: 3, marginTop: space.xs, borderRadius: radius.round },
});
