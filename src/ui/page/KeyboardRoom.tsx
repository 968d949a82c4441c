import { type ReactNode, useRef, useState } from 'react';
import { KeyboardAvoidingView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useKeyboard } from '../forms/useKeyboard';
import { SafeAreaBottomView } from './safeArea';

/** A view that ends above the keyboard, wherever it starts. */
export function KeyboardRoom({ style, children }: { style?: StyleProp<ViewStyle>; children?: ReactNode }) {
  const frame = useRef<View>(null);
  // Measure the frame on the screen: the view inside only knows its position in its parent, which lacks the
  // height of the header.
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

/** Space for the phone's own bar. Not needed while the keyboard covers it. */
export const BottomRoom = () => (useKeyboard().isKeyboardShow ? null : <SafeAreaBottomView />);

const styles = StyleSheet.create({ room: { flex: 1 } });
