import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { i18nt } from '@/core/i18n';
import { setFontSizeWithOutFontScale } from '@/core/metrics';
import { useUserInterfaceStyle } from '@/core/theme';
import { space } from '@/core/theme/layout';
import { SubTouchableOpacity } from '@/ui/controls/SubTouchableOpacity';
import { Icon } from '@/ui/icons/Icon';
import { SubText, TextWeight } from '@/ui/text/SubText';
import { tabs } from './tabs';

interface TabBarProps {
  /** True if it lies beside the screens instead of below them. */
  isBeside: boolean;
  selectedIndex: number;
  onPress(name: string): void;
}

export function TabBar({ isBeside, selectedIndex, onPress }: TabBarProps) {
  const insets = useSafeAreaInsets();
  const { appColor } = useUserInterfaceStyle();
  const { width } = useWindowDimensions();
  const place = isBeside
    ? [styles.side, { paddingTop: insets.top + space.l, paddingLeft: insets.left }]
    : [styles.bottom, { paddingBottom: insets.bottom }];
  return (
    <View
      role="tablist"
      style={[place, { backgroundColor: appColor.bg_tablebar, borderColor: appColor.line_split }]}
    >
      {tabs.map(({ name, title, icon }, index) => {
        const isSelected = selectedIndex === index;
        const color = isSelected ? appColor.mainTheme : appColor.tablebar_default;
        return (
          <SubTouchableOpacity
            key={name}
            role="tab"
            aria-selected={isSelected}
            interval={0}
            activeOpacity={0.7}
            onPress={() => onPress(name)}
            style={[styles.tab, !isBeside && styles.share]}
          >
            <Icon name={icon} size={24} color={color} />
            <SubText
              preset="caption"
              weight={isSelected ? TextWeight.MEDIUM : TextWeight.NORMAL}
              color={color}
              numberOfLines={1}
              // A tablet's letters are too large once its window is as narrow as a phone.
              style={[styles.title, !isBeside && { fontSize: Math.min(styles.title.fontSize, width / 30) }]}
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
  // Four labels must fit side by side, so they ignore the text size, as tab bars do on all phones.
  title: { fontSize: setFontSizeWithOutFontScale(12), lineHeight: setFontSizeWithOutFontScale(16) },
});
