import { lazy, Suspense } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { scaleSize } from '../../core/metrics';
import { getGlobalFontType } from '../../core/settings';
import { useUserInterfaceStyle } from '../../core/theme';
import { toInk } from '../../core/theme/colors';
import { type GlyphName, glyphs, loadMoreGlyphs } from './glyphs';
import type { IconProps } from './ownGlyphs';

export interface GlyphProps {
  name: GlyphName;
  /** Width and height in design units; they grow half as much as texts when people choose larger ones. */
  size?: number;
  /** The colour of texts unless given. */
  color?: string;
  style?: StyleProp<ViewStyle>;
}

/** Screens that come late bring all signs along; this is for what needs one of them before. */
const LateIcon = lazy(async () => {
  await loadMoreGlyphs().catch(() => {});
  return {
    default({ name, ...look }: IconProps & { name: GlyphName }) {
      const Icon = glyphs[name];
      return Icon && <Icon {...look} />;
    },
  };
});

/** A small sign beside a text or on a button. Screen readers skip it: the text or the button says what it means. */
export function Glyph({ name, size = 24, color, style }: GlyphProps) {
  const { appColor } = useUserInterfaceStyle();
  const side = scaleSize(size + getGlobalFontType().diff / 2);
  const look = { size: side, color: toInk(color ?? appColor.text_headline, appColor) };
  const Icon = glyphs[name];
  return (
    <View aria-hidden style={[{ minWidth: side, minHeight: side }, style]}>
      {Icon ? (
        <Icon {...look} />
      ) : (
        <Suspense fallback={null}>
          <LateIcon name={name} {...look} />
        </Suspense>
      )}
    </View>
  );
}
