import { type ReactNode, useRef, useState } from 'react';
import { KeyboardAvoidingView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useKeyboard } from '../forms/useKeyboard';
import { SafeAreaBottomView } from './safeArea';

/** Ends above the keyboard, wherever on the screen it begins. */
export function KeyboardRoom({ style, children }: { style?: StyleProp<ViewStyle>; children?: ReactNode }) {
  const frame = useRef<View>(null);
  // The view inside only knows its place in its parent, and would miss by the height of a header.
  const [top, setTop] = useState(0);
  return (
    <View
      ref={frame}
      style={[styles.room, style]}
      onLayout={() => frame.current?.measureInWindow((_x, y) => setTop(y))}
    >
      <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={top} style={styles.room}>
        {children}
      </KeyboardAvoidingView>
    </View>
  );
}

/** The phone's own bar takes room as long as the keyboard does not cover it. */
export const BottomRoom = () => (useKeyboard().isKeyboardShow ? null : <SafeAreaBottomView />);

const styles = StyleSheet.create({ room: { flex: 1 } });
