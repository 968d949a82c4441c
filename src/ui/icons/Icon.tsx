import { lazy, Suspense } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { scaleSize } from '@/core/metrics';
import { getGlobalFontType } from '@/core/settings';
import { useUserInterfaceStyle } from '@/core/theme';
import { toReadable } from '@/core/theme/colors';
import { type IconName, icons, loadMoreIcons } from './icons';
import type { DrawingProps } from './ownIcons';

export interface IconProps {
  name: IconName;
  /** Width and height in design units. They grow half as much as texts in larger text sizes. */
  size?: number;
  /** Default: the text colour. */
  color?: string;
  /** Background colour, if it is neither a card nor a field. Used for contrast. */
  ground?: string;
  style?: StyleProp<ViewStyle>;
}

/** For icons of early screens that are not loaded at the start. Later screens load all icons first. */
const LazyIcon = lazy(async () => {
  await loadMoreIcons().catch(() => {});
  return {
    default({ name, ...look }: DrawingProps & { name: IconName }) {
      const Drawing = icons[name];
      return Drawing && <Drawing {...look} />;
    },
  };
});

/**
 * A small icon beside a text or on a button. Screen readers skip it, so the text or button must be clear by
 * itself.
 */
export function Icon({ name, size = 24, color, ground, style }: IconProps) {
  const { appColor } = useUserInterfaceStyle();
  const side = scaleSize(size + getGlobalFontType().diff / 2);
  const look = {
    size: side,
    color: toReadable(color ?? appColor.text_headline, ground ?? appColor.button_grey),
  };
  const Drawing = icons[name];
  return (
    <View aria-hidden style={[{ minWidth: side, minHeight: side }, style]}>
      {Drawing ? (
        <Drawing {...look} />
      ) : (
        <Suspense fallback={null}>
          <LazyIcon name={name} {...look} />
        </Suspense>
      )}
    </View>
  );
}
