import { type ImageSourcePropType, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { setFontSize, setFontSizeForWords } from '@/core/metrics';
import { useUserInterfaceStyle } from '@/core/theme';
import { radius, space } from '@/core/theme/layout';
import type { ValueBean } from '@/core/values/units';
import { AnimatedDisplayView } from '../motion/AnimatedDisplayView';
import { Card } from '../page/Card';
import { SubImage } from '../pictures/SubImage';
import { SubText } from '../text/SubText';
import { ValueText } from '../text/ValueText';

export interface FlowCardProps {
  title: string;
  picture: ImageSourcePropType;
  /** Undefined for nodes that nothing measures. */
  value?: ValueBean | null;
  /** Time of the value. The figure pulses when it changes. */
  updateTime?: number;
  /** Short addition to the title, such as the phase "L3". */
  note?: string;
  /** Number of devices in this node. */
  count?: number;
  onPress?(): void;
  /** Width of the card, for cards side by side: long values are then shrunk to fit. */
  width?: number;
  /** For the position. */
  style?: StyleProp<ViewStyle>;
}

/** Widths of digits and of the signs between them, in multiples of the font size. The unit adds a space. */
const DIGIT = 0.64;
const SIGN = 0.4;
const getUnitWidth = (unit: string) => setFontSize(12) * (0.65 + 0.8 * unit.length);

/** Returns the font size at which the value fits into `room` with its unit. */
function getValueSize({ value, unit }: ValueBean, room: number): number {
  const letters = [...String(value ?? '')];
  const width = letters.reduce((sum, letter) => sum + (/\d/.test(letter) ? DIGIT : SIGN), 0);
  return Math.min(setFontSize(22), Math.floor((room - getUnitWidth(unit)) / width));
}

/** Node of an energy flow with its name and value. It is paler while no energy flows. */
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
  // With large type the pictures get smaller, on all cards alike.
  const pictureSize = width && width < 6.5 * setFontSize(22) ? SMALL_PICTURE : PICTURE;
  const room = width && width - 2 * space.m - space.s - pictureSize;
  const titleStyle = room ? { fontSize: setFontSizeForWords(14, title, room) } : undefined;
  const valueStyle = room && value ? { fontSize: getValueSize(value, room / PULSE) } : undefined;
  const isResting = value !== undefined && !(value?.isValid && Number(value.value) !== 0);
  return (
    <Card
      isPadded={false}
      onPress={onPress}
      style={[styles.card, { width }, isResting && { backgroundColor: appColor.card_bg_indigo }, style]}
    >
      <View style={styles.texts}>
        <View style={styles.name}>
          <SubText preset="note" style={titleStyle}>
            {title}
          </SubText>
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

/** Scale of the pulse when a new value comes. The layout leaves room for it. */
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
  // Fixed size, because the badge does not grow with the user's text size.
  digits: { fontSize: 12, lineHeight: 16 },
});
