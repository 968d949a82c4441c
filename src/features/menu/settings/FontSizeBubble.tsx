import { StyleSheet, View } from 'react-native';
import { setFontSizeWithCustomFont } from '@/core/metrics';
import type { FontStandard } from '@/core/settings';
import { useUserInterfaceStyle } from '@/core/theme';
import { toReadable } from '@/core/theme/colors';
import { radius, space } from '@/core/theme/layout';
import { TriangleView } from '@/ui/overlays/TriangleView';
import { SubText } from '@/ui/text/SubText';

/** Returns the text style for a font size, whichever one is active. */
export function getSampleStyle(fontSizeType: FontStandard) {
  const fontSize = setFontSizeWithCustomFont(14, fontSizeType);
  return { fontSize, lineHeight: Math.round(fontSize * 1.4) };
}

interface FontSizeBubbleProps {
  text: string;
  fontSizeType: FontStandard;
  /** For messages by the user: at the right, in the theme's colour. */
  isOwn?: boolean;
}

/** Chat bubble with text in the given size. */
export function FontSizeBubble({ text, fontSizeType, isOwn }: FontSizeBubbleProps) {
  const { appColor } = useUserInterfaceStyle();
  const color = isOwn ? toReadable(appColor.mainTheme, appColor.basic_white) : appColor.card_bg_1;
  return (
    <View style={[styles.row, isOwn && styles.own]}>
      <TriangleView color={color} direction={isOwn ? 'right' : 'left'} />
      <View style={[styles.bubble, { backgroundColor: color }]}>
        <SubText tone={isOwn ? 'inverse' : 'strong'} style={getSampleStyle(fontSizeType)}>
          {text}
        </SubText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  own: { flexDirection: 'row-reverse' },
  bubble: { maxWidth: '70%', padding: space.m, borderRadius: radius.card, marginHorizontal: -1 },
});
