import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useUserInterfaceStyle } from '@/core/theme';
import { useDoubleTapGuard } from './DoubleTapGuard';

interface MaskProps {
  /** Called when people tap outside the content. */
  onPress?(): void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Dims the screen below and blocks its touches. */
export function Mask({ onPress, style, children }: MaskProps) {
  const { appColor } = useUserInterfaceStyle();
  useDoubleTapGuard(true);
  return (
    <View style={[StyleSheet.absoluteFill, { backgroundColor: appColor.basic_mask_layer }, style]}>
      {onPress && (
        <Pressable
          // Hidden from keyboards and screen readers, since a button does the same.
          aria-hidden
          tabIndex={-1}
          testID="beside"
          onPress={onPress}
          style={StyleSheet.absoluteFill}
        />
      )}
      {children}
    </View>
  );
}
