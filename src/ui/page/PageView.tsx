import type { ReactNode, Ref } from 'react';
import {
  type RefreshControlProps,
  ScrollView,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { useUserInterfaceStyle } from '../../core/theme';
import { space } from '../../core/theme/layout';
import { BottomRoom, KeyboardRoom } from './KeyboardRoom';

export interface PageViewProps {
  /** Stands above the content and does not scroll. */
  header?: ReactNode;
  /** Stands below the content and does not scroll: the button that a form ends in. */
  footer?: ReactNode;
  /** Off for pages that hold a list or a map of their own. */
  isScrolling?: boolean;
  /** While something on the page is dragged, the page itself must not follow the finger. */
  isStill?: boolean;
  /** The bar below a tab already keeps clear of the home gesture. */
  isTab?: boolean;
  refreshControl?: React.ReactElement<RefreshControlProps>;
  /** For pages that scroll by themselves. */
  scrollRef?: Ref<ScrollView>;
  /** Of the content. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** The ground of a screen: its colour, margins, distances, and room for the keyboard. */
export function PageView({
  header,
  footer,
  isScrolling = true,
  isStill = false,
  isTab = false,
  refreshControl,
  scrollRef,
  style,
  children,
}: PageViewProps) {
  const { appColor } = useUserInterfaceStyle();
  return (
    <KeyboardRoom style={{ backgroundColor: appColor.background_default }}>
      {header}
      {isScrolling ? (
        <ScrollView
          ref={scrollRef}
          contentContainerStyle={[styles.content, style]}
          scrollEnabled={!isStill}
          keyboardShouldPersistTaps="handled"
          refreshControl={refreshControl}
        >
          {children}
        </ScrollView>
      ) : (
        <View style={[styles.page, styles.content, style]}>{children}</View>
      )}
      {footer && <View style={styles.footer}>{footer}</View>}
      {!isTab && <BottomRoom />}
    </KeyboardRoom>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { padding: space.l, gap: space.m },
  footer: { padding: space.l, paddingTop: space.s, gap: space.s },
});
