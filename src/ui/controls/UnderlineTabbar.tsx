import { StyleSheet, View } from 'react-native';
import { useUserInterfaceStyle } from '@/core/theme';
import { space, TOUCH_SIZE } from '@/core/theme/layout';
import { Tab } from './Tab';

export interface UnderlineTabbarProps {
  tabs: string[];
  selectedIndex?: number;
  /** Also called for the selected tab. */
  onChangeIndex(index: number): void;
}

/** Tabs for lists of the same kind. The selected one is underlined. */
export function UnderlineTabbar({ tabs, selectedIndex = 0, onChangeIndex }: UnderlineTabbarProps) {
  const { appColor } = useUserInterfaceStyle();
  return (
    <View role="tablist" style={styles.bar}>
      {tabs.map((title, index) => {
        const isSelected = index === selectedIndex;
        return (
          <Tab
            key={title}
            title={title}
            preset="note"
            isSelected={isSelected}
            onPress={() => onChangeIndex(index)}
            style={[
              styles.tab,
              { borderColor: isSelected ? appColor.mainTheme : appColor.background_default },
            ]}
          />
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row' },
  tab: {
    flex: 1,
    minHeight: TOUCH_SIZE,
    paddingHorizontal: space.xs,
    alignItems: 'center',
    borderBottomWidth: 2,
  },
});
