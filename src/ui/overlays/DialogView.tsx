import { useEffect, useRef } from 'react';
import { Platform, StyleSheet, View, type ViewProps } from 'react-native';
import { useIsCovered } from '../page/Covered';

interface DialogViewProps extends ViewProps {
  role?: 'dialog' | 'alertdialog' | 'menu';
  /** Name of the dialog, for screen readers. Menus need none. */
  label?: string;
}

/** Root of all dialogs. Moves the focus of screen readers here. */
export function DialogView({ role = 'dialog', label, style, ...view }: DialogViewProps) {
  const ref = useRef<View>(null);
  const isCovered = useIsCovered();
  useEffect(() => {
    if (!isCovered || Platform.OS !== 'web') return;
    const element = ref.current as unknown as HTMLElement;
    if (!element.contains(document.activeElement)) element.focus({ preventScroll: true });
  }, [isCovered]);
  return (
    <View ref={ref} role={role} aria-label={label} tabIndex={-1} style={[styles.plain, style]} {...view} />
  );
}

const styles = StyleSheet.create({ plain: { outlineStyle: 'solid', outlineWidth: 0 } });
