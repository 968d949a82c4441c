import { type ReactNode, type RefObject, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { space } from '@/core/theme/layout';
import { useIsScreenShown } from '../leaving/useIsScreenShown';

/** The footer of the page in front. Messages stand above it. */
export const shownFooter: RefObject<View | null> = { current: null };

/** Stays below the content of a page, such as the submit button of a form. */
export function Footer({ children }: { children: ReactNode }) {
  const own = useRef<View>(null);
  const isShown = useIsScreenShown();
  useEffect(() => {
    if (!isShown) return;
    const { current } = own;
    shownFooter.current = current;
    return () => {
      if (shownFooter.current === current) shownFooter.current = null;
    };
  }, [isShown]);
  return (
    <View ref={own} style={styles.footer}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  footer: { padding: space.l, paddingTop: space.s, gap: space.s },
});
