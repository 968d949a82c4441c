import { StyleSheet, View } from 'react-native';
import { useUserInterfaceStyle } from '../../../core/theme';
import { radius, space, TOUCH_SIZE } from '../../../ui/layout';
import { SubText, TextWeight } from '../../../ui/SubText';
import { SubTouchableOpacity } from '../../../ui/SubTouchableOpacity';

export interface AuthTabBarProps {
  tabs: string[];
  selectedIndex: number;
  /** Also called for the selected tab. */
  onTabPress(index: number): void;
}

/** The ways to say who one is. */
export function AuthTabBar({ tabs, selectedIndex, onTabPress }: AuthTabBarProps) {
  const { appColor } = useUserInterfaceStyle();
  return (
    <View role="tablist" style={styles.bar}>
      {tabs.map((title, index) => {
        const isSelected = index === selectedIndex;
        return (
          <SubTouchableOpacity
            key={title}
            role="tab"
            aria-selected={isSelected}
            interval={0}
            onPress={() => onTabPress(index)}
            style={styles.tab}
          >
            <SubText
              tone={isSelected ? 'accent' : 'normal'}
              weight={isSelected ? TextWeight.MEDIUM : TextWeight.NORMAL}
            >
              {title}
            </SubText>
            <View style={[styles.mark, isSelected && { backgroundColor: appColor.mainTheme }]} />
          </SubTouchableOpacity>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', gap: space.xl },
  tab: { minHeight: TOUCH_SIZE, flexShrink: 1, justifyContent: 'flex-end' },
  mark: { height: 3, marginTop: space.xs, borderRadius: radius.round },
});
