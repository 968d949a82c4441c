import { useEffect, useRef } from 'react';
import { AccessibilityInfo, Platform, StyleSheet, TextInput, View, type ViewProps } from 'react-native';
import { useIsCovered } from '../page/Covered';

interface DialogViewProps extends ViewProps {
  role?: 'dialog' | 'alertdialog' | 'menu';
  /** Name of the dialog, for screen readers. Menus need none. */
  label?: string;
}

/** Milliseconds until a dialog has come in. Before, phones find nothing there that they could read. */
const ARRIVAL = 400;

/** Root of all dialogs. Moves the focus of screen readers here. */
export function DialogView({ role = 'dialog', label, style, ...view }: DialogViewProps) {
  const ref = useRef<View>(null);
  const isCovered = useIsCovered();
  useEffect(() => {
    if (!isCovered) return;
    if (Platform.OS !== 'web') {
      const timer = setTimeout(() => {
        const isTyping = TextInput.State.currentlyFocusedInput();
        if (ref.current && !isTyping) AccessibilityInfo.sendAccessibilityEvent(ref.current, 'focus');
      }, ARRIVAL);
      return () => clearTimeout(timer);
    }
    const element = ref.current as unknown as HTMLElement;
    if (!element.contains(document.activeElement)) element.focus({ preventScroll: true });
  }, [isCovered]);
  return (
    <View
      ref={ref}
      role={role}
      aria-label={label}
      tabIndex={-1}
      // Phones would put its content beside it.
      collapsable={false}
      style={[styles.plain, style]}
      {...view}
    />
  );
}

const styles = StyleSheet.create({ plain: { outlineStyle: 'solid', outlineWidth: 0 } });
