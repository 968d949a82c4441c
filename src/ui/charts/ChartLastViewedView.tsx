import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { i18nt } from '@/core/i18n';
import { scaleSize } from '@/core/metrics';
import { useUserInterfaceStyle } from '@/core/theme';
import { addAlphaToColor } from '@/core/theme/colors';
import { radius, space } from '@/core/theme/layout';
import { SubTouchableOpacity } from '../controls/SubTouchableOpacity';
import { Icon } from '../icons/Icon';
import { TriangleView } from '../overlays/TriangleView';
import { SubText } from '../text/SubText';

export interface ChartLastViewedViewProps {
  /** Position in the parent. */
  left?: number;
  top?: number;
  style?: StyleProp<ViewStyle>;
  /** Called by the close button. */
  onLastViewedPress?(): void;
}

const TAIL = scaleSize(6);

/** Bubble that points at the parameters of a chart and says that they are the ones viewed last. */
export function ChartLastViewedView({
  left = 0,
  top = 0,
  style,
  onLastViewedPress,
}: ChartLastViewedViewProps) {
  const { appColor } = useUserInterfaceStyle();
  const color = addAlphaToColor(appColor.text_subtitle, 90);
  return (
    <View style={[styles.bubble, { left, top }, style]}>
      <View style={[styles.box, { backgroundColor: color }]}>
        <SubText preset="note" color={appColor.card_bg_1} numberOfLines={3} style={styles.text}>
          {i18nt('last_viewed')}
        </SubText>
        <SubTouchableOpacity aria-label={i18nt('close')} hitSlop={15} onPress={onLastViewedPress}>
          <Icon name="close1" size={14} color={appColor.card_bg_1} />
        </SubTouchableOpacity>
      </View>
      <View style={styles.tail}>
        <TriangleView size={TAIL} direction="bottom" color={color} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bubble: { position: 'absolute', zIndex: 99 },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    borderRadius: radius.control,
    paddingHorizontal: space.m,
    paddingVertical: space.s,
  },
  text: { flexShrink: 1 },
  tail: { marginLeft: space.l, marginTop: -1 },
});
