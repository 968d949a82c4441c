import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useUserInterfaceStyle } from '../../core/theme';

interface MaskProps {
  /** Runs after a tap beside the content. */
  onPress?(): void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Dims the screen beneath and takes every touch meant for it. */
export function Mask({ onPress, style, children }: MaskProps) {
  const { appColor } = useUserInterfaceStyle();
  return (
    <View style={[StyleSheet.absoluteFill, { backgroundColor: appColor.basic_mask_layer }, style]}>
      {onPress && (
        <Pressable
          // Its buttons do the same for keyboards and screen readers.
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
