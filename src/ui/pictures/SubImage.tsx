import { useEffect, useState } from 'react';
import { Image, type ImageProps, type ImageSourcePropType } from 'react-native';
import { useUserInterfaceStyle } from '@/core/theme';
import { onNetworkBack } from '@/net/reachability';

type Source = ImageSourcePropType | null;
export interface SubImageProps extends Omit<ImageProps, 'source' | 'defaultSource'> {
  source?: Source;
  /** Shown if there is no source, or if it fails to load. */
  defaultUrl?: Source;
  /** Shown while the source loads, and if `defaultUrl` is missing. */
  defaultSource?: Source;
  /** Draws the picture in one colour. */
  hasDefaultTint?: boolean;
  /** Default: the theme's colour. */
  tintColor?: string;
}

/** Compare remote pictures by address, because callers pass a new object each time. Packaged ones are numbers. */
const keyOf = (source?: Source) =>
  typeof source === 'object' && source && !Array.isArray(source) ? (source as { uri?: string }).uri : source;

export function useImage({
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
  // Tabs stay open, so a picture that had no network would be missing until the app is closed.
  useEffect(() => (failed ? onNetworkBack(() => setFailed(undefined)) : undefined), [failed]);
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

/** A picture with a fallback. Set `alt` if it says something that no text beside it does. */
export const SubImage = (props: SubImageProps) => (
  <Image {...useImage(props)} defaultSource={(props.defaultSource as number) ?? undefined} />
);
