import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';

/** Browser windows cannot be rotated, so the content is rotated in portrait windows. */
export function FullLandscapeView({ children }: { children: ReactNode }) {
  const { width, height } = useWindowDimensions();
  const inset = (width - height) / 2;
  const turned = {
    position: 'absolute',
    width: height,
    height: width,
    left: inset,
    top: -inset,
    transform: [{ rotate: '90deg' }],
    // Otherwise browsers would treat movements along the rotated chart as scrolling.
    touchAction: 'none',
  } as ViewStyle;
  return <View style={height > width ? turned : styles.page}>{children}</View>;
}

const styles = StyleSheet.create({ page: { flex: 1 } });
