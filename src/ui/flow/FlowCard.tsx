import { type ImageSourcePropType, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useUserInterfaceStyle } from '../../core/theme';
import { radius, space } from '../../core/theme/layout';
import type { ValueBean } from '../../core/values/units';
import { AnimatedDisplayView } from '../motion/AnimatedDisplayView';
import { Card } from '../page/Card';
import { SubImage } from '../pictures/SubImage';
import { SubText } from '../text/SubText';
import { ValueText } from '../text/ValueText';

export interface FlowCardProps {
  title: string;
  picture: ImageSourcePropType;
  /** Left out for a node that nothing measures. */
  value?: ValueBean | null;
  /** When the value was measured: it pulses when a new one comes. */
  updateTime?: number;
  /** A short word under the value, such as the phase "L3". */
  note?: string;
  /** How many devices the node stands for. */
  count?: number;
  onPress?(): void;
  /** Its place and width. */
  style?: StyleProp<ViewStyle>;
}

/** A node of an energy flow with its name and value; it steps back while no energy flows there. */
export function FlowCard({
  title,
  picture,
  value,
  updateTime,
  note,
  count = 0,
  onPress,
  style,
}: FlowCardProps) {
  const { appColor } = useUserInterfaceStyle();
  const isResting = value !== undefined && !(value?.isValid && Number(value.value) !== 0);
  return (
    <Card
      isPadded={false}
      onPress={onPress}
      style={[styles.card, isResting && { backgroundColor: appColor.card_bg_indigo }, style]}
    >
      <View style={styles.texts}>
        <SubText preset="note">{title}</SubText>
        {value !== undefined && (
          <AnimatedDisplayView triggerKey={updateTime} childComponent={<ValueText value={value} />} />
        )}
        {note ? (
          <View style={[styles.note, { backgroundColor: appColor.card_bg_2 }]}>
            <SubText preset="caption">{note}</SubText>
          </View>
        ) : null}
      </View>
      <View>
        <SubImage source={picture} resizeMode="contain" style={styles.picture} />
        {count > 0 && (
          <View style={[styles.count, { backgroundColor: appColor.chart_lndigo_6 }]}>
            <SubText preset="caption" style={[styles.digits, { color: appColor.white }]}>
              {count}
            </SubText>
          </View>
        )}
      </View>
    </Card>
  );
}

const COUNT = 18;
const styles = StyleSheet.create({
  card: {
    minHeight: 68,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingVertical: space.s,
    paddingHorizontal: space.m,
  },
  texts: { flex: 1, alignItems: 'flex-start' },
  note: { paddingHorizontal: space.s, borderRadius: radius.round },
  picture: { width: 48, height: 48 },
  count: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    minWidth: COUNT,
    height: COUNT,
    paddingHorizontal: space.xs,
    borderRadius: COUNT / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
  // The badge has room for this size alone, whatever the user has chosen for texts.
  digits: { fontSize: 12, lineHeight: 16 },
});
