import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useUserInterfaceStyle } from '../../core/theme';

interface MaskProps {
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Dims the screen beneath and takes every touch meant for it. */
export function Mask({ style, children }: MaskProps) {
  const { appColor } = useUserInterfaceStyle();
  return (
    <View style={[StyleSheet.absoluteFill, { backgroundColor: appColor.basic_mask_layer }, style]}>
      {children}
    </View>
  );
}
