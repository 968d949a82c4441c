import { type StyleProp, View, type ViewStyle } from 'react-native';
import { setFontSize } from '../core/metrics';
import { useUserInterfaceStyle } from '../core/theme';
import { toInk } from './colors';
import { type GlyphName, glyphs } from './glyphs';
import type { IconComponent } from './ownGlyphs';

export interface GlyphProps {
  name: GlyphName;
  /** Width and height in design units; they follow the user's text size. */
  size?: number;
  /** The colour of texts unless given. */
  color?: string;
  style?: StyleProp<ViewStyle>;
}

/** A small sign beside a text or on a button. Screen readers skip it: the text or the button says what it means. */
export function Glyph({ name, size = 24, color, style }: GlyphProps) {
  const { appColor } = useUserInterfaceStyle();
  const Icon: IconComponent = glyphs[name];
  return (
    <View aria-hidden style={style}>
      <Icon size={Math.floor(setFontSize(size))} color={toInk(color ?? appColor.text_headline, appColor)} />
    </View>
  );
}
