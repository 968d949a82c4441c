import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';

/** A browser window cannot be turned, so what is in it is, while the window is upright. */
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
    // The browser would take movements along the turned chart for scrolling.
    touchAction: 'none',
  } as ViewStyle;
  return <View style={height > width ? turned : styles.page}>{children}</View>;
}

const styles = StyleSheet.create({ page: { flex: 1 } });
