import { type ReactNode, type RefObject, useRef } from 'react';
import {
  type RefreshControlProps,
  ScrollView,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { useUserInterfaceStyle } from '@/core/theme';
import { space } from '@/core/theme/layout';
import { Footer } from './Footer';
import { BottomRoom, KeyboardRoom } from './KeyboardRoom';
import { PageScrollContext, usePageScroll } from './scrollIntoView';

export interface PageViewProps {
  /** Fixed above the content. */
  header?: ReactNode;
  /** Fixed below the content, such as the submit button of a form. */
  footer?: ReactNode;
  /** Set it to false for pages that contain their own list or map. */
  isScrolling?: boolean;
  /** For tabs: the tab bar already leaves space for the home gesture. */
  isTab?: boolean;
  refreshControl?: React.ReactElement<RefreshControlProps>;
  /** For pages that control their scroll position. */
  scrollRef?: RefObject<ScrollView | null>;
  /** For forms: how often they were submitted. Each time, the first fault is told and scrolled to. */
  attempt?: number;
  /** Style of the content. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Base of all screens: background, margins, spacing, and space for the keyboard. */
export function PageView({
  header,
  footer,
  isScrolling = true,
  isTab = false,
  refreshControl,
  scrollRef,
  attempt = 0,
  style,
  children,
}: PageViewProps) {
  const { appColor } = useUserInterfaceStyle();
  const ownScroll = useRef<ScrollView>(null);
  const scroll = scrollRef ?? ownScroll;
  const { start, pageScroll } = usePageScroll(attempt, scroll);
  return (
    <KeyboardRoom style={{ backgroundColor: appColor.background_default }}>
      {header}
      {isScrolling ? (
        <ScrollView
          ref={scroll}
          contentContainerStyle={[styles.content, style]}
          keyboardShouldPersistTaps="handled"
          refreshControl={refreshControl}
          onTouchStart={() => {
            pageScroll.isTouched.current = true;
          }}
        >
          <View ref={start} style={styles.start} />
          <PageScrollContext value={pageScroll}>{children}</PageScrollContext>
        </ScrollView>
      ) : (
        <View style={[styles.page, styles.content, style]}>{children}</View>
      )}
      {footer && <Footer>{footer}</Footer>}
      {!isTab && <BottomRoom />}
    </KeyboardRoom>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { padding: space.l, gap: space.m },
  start: { position: 'absolute', top: 0 },
});
