import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { StyleSheet, View } from 'react-native';
import { checkIsTablet } from '../core/appInfo';
import { i18nt } from '../core/i18n';
import { useUserInterfaceStyle } from '../core/theme';
import { Glyph } from '../ui/Glyph';
import { space } from '../ui/layout';
import { SubText, TextWeight } from '../ui/SubText';
import { SubTouchableOpacity } from '../ui/SubTouchableOpacity';
import { tabs } from './tabs';

/** Below the tab on a phone, beside it on a tablet. */
export function TabBar({ state, navigation, insets }: BottomTabBarProps) {
  const { appColor } = useUserInterfaceStyle();
  const isTablet = checkIsTablet();
  const place = isTablet
    ? [styles.side, { paddingTop: insets.top + space.l, paddingLeft: insets.left }]
    : [styles.bottom, { paddingBottom: insets.bottom }];
  return (
    <View
      role="tablist"
      style={[place, { backgroundColor: appColor.bg_tablebar, borderColor: appColor.line_split }]}
    >
      {tabs.map(({ name, title, icon }, index) => {
        const isSelected = state.index === index;
        const color = isSelected ? appColor.mainTheme : appColor.tablebar_default;
        return (
          <SubTouchableOpacity
            key={name}
            role="tab"
            aria-selected={isSelected}
            interval={0}
            activeOpacity={0.7}
            onPress={() => navigation.navigate(name)}
            style={[styles.tab, !isTablet && styles.share]}
          >
            <Glyph name={icon} size={24} color={color} />
            <SubText
              preset="caption"
              weight={isSelected ? TextWeight.MEDIUM : TextWeight.NORMAL}
              color={color}
              numberOfLines={1}
            >
              {i18nt(title)}
            </SubText>
          </SubTouchableOpacity>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  bottom: { flexDirection: 'row', borderTopWidth: 1 },
  side: { minWidth: 96, borderRightWidth: 1, gap: space.m },
  tab: {
    minHeight: 56,
    paddingVertical: space.xs,
    paddingHorizontal: space.xs,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
  },
  share: { flex: 1 },
});
