import { type ImageSourcePropType, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { setFontSize } from '../../core/metrics';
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
  /** A short word behind the title, such as the phase "L3". */
  note?: string;
  /** How many devices the node stands for. */
  count?: number;
  onPress?(): void;
  /** Known where cards stand side by side: a long value then gets smaller and stays whole. */
  width?: number;
  /** Its place. */
  style?: StyleProp<ViewStyle>;
}

/** How wide digits and the signs between them are, in their font size; a unit brings a blank. */
const DIGIT = 0.64;
const SIGN = 0.4;
const getUnitWidth = (unit: string) => setFontSize(12) * (0.65 + 0.8 * unit.length);

/** The size of a value that has `room` for itself and its unit. */
function getValueSize({ value, unit }: ValueBean, room: number): number {
  const letters = [...String(value ?? '')];
  const width = letters.reduce((sum, letter) => sum + (/\d/.test(letter) ? DIGIT : SIGN), 0);
  return Math.min(setFontSize(22), Math.floor((room - getUnitWidth(unit)) / width));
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
  width,
  style,
}: FlowCardProps) {
  const { appColor } = useUserInterfaceStyle();
  // In large texts the pictures give way, on all cards alike.
  const pictureSize = width && width < 6.5 * setFontSize(22) ? SMALL_PICTURE : PICTURE;
  const valueStyle =
    width && value
      ? { fontSize: getValueSize(value, (width - 2 * space.m - space.s - pictureSize) / PULSE) }
      : undefined;
  const isResting = value !== undefined && !(value?.isValid && Number(value.value) !== 0);
  return (
    <Card
      isPadded={false}
      onPress={onPress}
      style={[styles.card, { width }, isResting && { backgroundColor: appColor.card_bg_indigo }, style]}
    >
      <View style={styles.texts}>
        <View style={styles.name}>
          <SubText preset="note">{title}</SubText>
          {note ? (
            <View style={[styles.note, { backgroundColor: appColor.card_bg_2 }]}>
              <SubText preset="caption">{note}</SubText>
            </View>
          ) : null}
        </View>
        {value !== undefined && (
          <AnimatedDisplayView
            triggerKey={updateTime}
            maxSize={PULSE}
            origin="left"
            childComponent={<ValueText value={value} style={valueStyle} />}
          />
        )}
      </View>
      <View>
        <SubImage source={picture} resizeMode="contain" style={{ width: pictureSize, height: pictureSize }} />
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

/** How much a value grows when a new one comes; it has room for that. */
const PULSE = 1.1;
const PICTURE = 48;
const SMALL_PICTURE = 32;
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
  name: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: space.s },
  note: { paddingHorizontal: space.s, borderRadius: radius.round },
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
