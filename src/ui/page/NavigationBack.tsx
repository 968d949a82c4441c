import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { i18nt } from '@/core/i18n';
import { navigationRef, returnTo } from '@/core/navigation/navigation';
import type { AnyRoute } from '@/core/navigation/params';
import { useUserInterfaceStyle } from '@/core/theme';
import { space, TOUCH_SIZE } from '@/core/theme/layout';
import { SubTouchableOpacity } from '../controls/SubTouchableOpacity';
import { Icon } from '../icons/Icon';
import { SubText } from '../text/SubText';

export interface NavigationBackProps {
  /** Replaces the default action of going back. */
  onBack?(): void;
  /** Replaces the arrow by a text. */
  backTitle?: string;
  backButtonColor?: string;
  style?: StyleProp<ViewStyle>;
}

/** Returns to the screen in the route's `backTo`, or goes one step back. */
export function goBack(): void {
  const params = navigationRef.getCurrentRoute()?.params as { backTo?: AnyRoute } | undefined;
  if (params?.backTo) returnTo(params.backTo);
  else if (navigationRef.canGoBack()) navigationRef.goBack();
}

export function NavigationBack({ onBack = goBack, backTitle, backButtonColor, style }: NavigationBackProps) {
  const { appColor } = useUserInterfaceStyle();
  return (
    <SubTouchableOpacity
      aria-label={i18nt('back')}
      onPress={onBack}
      testID="back"
      style={[styles.button, style]}
    >
      {backTitle ? (
        <SubText>{backTitle}</SubText>
      ) : (
        <Icon name="fanhui" color={backButtonColor || appColor.text_headline} />
      )}
    </SubTouchableOpacity>
  );
}

const styles = StyleSheet.create({
  button: { minWidth: TOUCH_SIZE, minHeight: TOUCH_SIZE, paddingLeft: space.s, justifyContent: 'center' },
});
