import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { scaleSize } from '@/core/metrics';
import { useUserInterfaceStyle } from '@/core/theme';
import { space } from '@/core/theme/layout';
import type { ColorName } from '@/core/theme/palettes';
import { SubText } from '../text/SubText';

export interface ChartParameterBarProps {
  parameterList: readonly { title: string; color: ColorName }[];
  style?: StyleProp<ViewStyle>;
}

/** Lists names and colours of a chart's series. */
export function ChartParameterBar({ parameterList, style }: ChartParameterBarProps) {
  const { appColor } = useUserInterfaceStyle();
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={[styles.bar, style]}
      contentContainerStyle={styles.items}
    >
      {parameterList.map(({ title, color }) => (
        <View key={title} style={styles.item}>
          <View style={[styles.dot, { backgroundColor: appColor[color] }]} />
          <SubText preset="caption">{title}</SubText>
        </View>
      ))}
    </ScrollView>
  );
}

const DOT = scaleSize(8);

const styles = StyleSheet.create({
  bar: { flexGrow: 0 },
  items: { flexGrow: 1, justifyContent: 'center', gap: space.xl },
  item: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  dot: { width: DOT, height: DOT, borderRadius: DOT },
});
