import { useState } from 'react';
import { Image, ImageBackground, type ImageProps, type ImageSourcePropType } from 'react-native';
import { useUserInterfaceStyle } from '../../core/theme';

type Source = ImageSourcePropType | null;
export interface SubImageProps extends Omit<ImageProps, 'source' | 'defaultSource'> {
  source?: Source;
  /** Shown when there is no source or it fails to load. */
  defaultUrl?: Source;
  /** Shown while the source loads, and when there is no other picture to fall back to. */
  defaultSource?: Source;
  /** Draws the picture in one colour. */
  hasDefaultTint?: boolean;
  /** That colour, the theme's unless given. */
  tintColor?: string;
}

/** A packaged picture is a number; a remote one counts by its address, since callers write a new record each time. */
const keyOf = (source?: Source) =>
  typeof source === 'object' && source && !Array.isArray(source) ? (source as { uri?: string }).uri : source;

function useImage({
  source,
  defaultUrl,
  defaultSource,
  hasDefaultTint,
  tintColor,
  onError,
  ...rest
}: SubImageProps) {
  const { appColor } = useUserInterfaceStyle();
  const [failed, setFailed] = useState<unknown>();
  const key = keyOf(source);
  const isShown = Boolean(key) && key !== failed;
  return {
    ...rest,
    source: (isShown ? source : (defaultUrl ?? defaultSource)) ?? undefined,
    tintColor: hasDefaultTint ? (tintColor ?? appColor.mainTheme) : undefined,
    onError: (event: Parameters<NonNullable<ImageProps['onError']>>[0]) => {
      setFailed(key);
      onError?.(event);
    },
  };
}

/** A picture that falls back to another one. Give `alt` where it says something that no text beside it does. */
export const SubImage = (props: SubImageProps) => (
  <Image {...useImage(props)} defaultSource={(props.defaultSource as number) ?? undefined} />
);

// ---- Called by nothing yet ----

export const SubImageBackground = (props: SubImageProps) => <ImageBackground {...useImage(props)} />;
