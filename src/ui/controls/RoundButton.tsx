import { StyleSheet } from 'react-native';
import { useUserInterfaceStyle } from '@/core/theme';
import { radius, TOUCH_SIZE } from '@/core/theme/layout';
import type { IconName } from '../icons/icons';
import { TouchableIconFont, type TouchableIconFontProps } from './buttons';

/** A round icon button for canvases and maps. */
export function RoundButton(props: Omit<TouchableIconFontProps, 'name'> & { name: IconName }) {
  const { appColor } = useUserInterfaceStyle();
  return (
    <TouchableIconFont
      size={22}
      {...props}
      style={[styles.button, { backgroundColor: appColor.card_bg_1 }, props.style]}
    />
  );
}

const styles = StyleSheet.create({
  button: {
    width: TOUCH_SIZE,
    height: TOUCH_SIZE,
    borderRadius: radius.round,
    boxShadow: '0 2px 8px #1F252C1A',
  },
});
