import type { ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { useUserInterfaceStyle } from '@/core/theme';
import { BottomRoom, KeyboardRoom } from '../page/KeyboardRoom';

export interface WebGroundProps {
  /** Keeps the page above the keyboard. Not needed on iPhones. */
  needKeyboardAvoid?: boolean;
  children?: ReactNode;
}

/** Base of screens that show a web page. It ends above the phone's own bar, where nothing can be tapped. */
export function WebGround({ needKeyboardAvoid = Platform.OS === 'android', children }: WebGroundProps) {
  const { appColor } = useUserInterfaceStyle();
  const Room = needKeyboardAvoid ? KeyboardRoom : View;
  return (
    <Room style={[styles.page, { backgroundColor: appColor.bg_white }]}>
      {children}
      <BottomRoom />
    </Room>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
