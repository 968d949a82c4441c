import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { useUserInterfaceStyle } from '@/core/theme';
import { radius, space } from '@/core/theme/layout';

const ARM = 32;
const THICK = 4;
/** Larger than any screen. */
const FAR = 2000;
const CORNERS: ViewStyle[] = [
  { top: 0, left: 0, borderTopWidth: THICK, borderLeftWidth: THICK, borderTopLeftRadius: radius.card },
  { top: 0, right: 0, borderTopWidth: THICK, borderRightWidth: THICK, borderTopRightRadius: radius.card },
  {
    bottom: 0,
    left: 0,
    borderBottomWidth: THICK,
    borderLeftWidth: THICK,
    borderBottomLeftRadius: radius.card,
  },
  {
    bottom: 0,
    right: 0,
    borderBottomWidth: THICK,
    borderRightWidth: THICK,
    borderBottomRightRadius: radius.card,
  },
];

/** Frame for the label. Everything around it is dimmed. */
export function ScanFrame({ side, children }: { side: number; children?: ReactNode }) {
  const { appColor } = useUserInterfaceStyle();
  return (
    <View style={[styles.frame, { width: side, height: side }]}>
      <View style={styles.dimmed} />
      {CORNERS.map((corner, position) => (
        <View
          // biome-ignore lint/suspicious/noArrayIndexKey: the four never change
          key={position}
          style={[styles.corner, corner, { borderColor: appColor.scanBorderColor }]}
        />
      ))}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {
    padding: space.l,
    justifyContent: 'center',
  },
  // iPhones would paint a shadow, or a border of a view that does not clip, as a picture of 500 MB.
  dimmed: {
    position: 'absolute',
    top: -FAR,
    right: -FAR,
    bottom: -FAR,
    left: -FAR,
    borderWidth: FAR,
    borderRadius: FAR + radius.card,
    borderColor: '#00000080',
    overflow: 'hidden',
    pointerEvents: 'none',
  },
  corner: { position: 'absolute', width: ARM, height: ARM },
});
