import { StyleSheet, View } from 'react-native';
import { useUserInterfaceStyle } from '../../core/theme';
import { SubText } from '../SubText';
import type { ChartKind } from './geometry';

interface MarkProps {
  kind: ChartKind;
  /** All in pixels from the plot's top left corner. */
  x: number;
  dots: { key: string; color: string; y: number }[];
  height: number;
  /** Width of a bar's place. */
  slot: number;
  time: string;
  /** The furthest to the right that the time may reach. */
  end: number;
  fontSize: number;
}

const DOT = 10;
/** As wide as any time can be. */
const TIME = 120;

export function Mark({ kind, x, dots, height, slot, time, end, fontSize }: MarkProps) {
  const { appColor } = useUserInterfaceStyle();
  const middleOfTime = Math.min(x, end - (time.length * fontSize * 0.6) / 2 - 6);
  const at = (left: number, top = 0) => ({ transform: [{ translateX: left }, { translateY: top }] });
  return (
    <>
      {kind === 'bar' ? (
        <View
          style={[
            styles.slot,
            { height, width: slot, backgroundColor: appColor.basic_difference },
            at(x - slot / 2),
          ]}
        />
      ) : (
        <View style={[styles.line, { height, backgroundColor: appColor.text_supplementary }, at(x - 0.5)]} />
      )}
      {dots.map(({ key, color, y }) => (
        <View
          key={key}
          style={[
            styles.dot,
            { backgroundColor: color, borderColor: appColor.card_bg_1 },
            at(x - DOT / 2, y - DOT / 2),
          ]}
        />
      ))}
      <View style={[styles.time, at(middleOfTime - TIME / 2, height + 6)]}>
        <View style={[styles.pill, { backgroundColor: appColor.text_headline }]}>
          <SubText
            preset="caption"
            color={appColor.card_bg_1}
            numberOfLines={1}
            style={{ fontSize, lineHeight: fontSize * 1.4 }}
          >
            {time}
          </SubText>
        </View>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  line: { position: 'absolute', width: 1 },
  slot: { position: 'absolute', opacity: 0.08, borderRadius: 4 },
  dot: { position: 'absolute', width: DOT, height: DOT, borderRadius: DOT, borderWidth: 2 },
  time: { position: 'absolute', width: TIME, alignItems: 'center' },
  pill: { paddingHorizontal: 6, borderRadius: 6 },
});
