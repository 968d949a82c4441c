import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useUserInterfaceStyle } from '@/core/theme';

interface LineProps {
  style?: StyleProp<ViewStyle>;
}

/** Line between the rows of a card. Separate cards and sections by space. */
export function HorizontalDivideLine({ style }: LineProps) {
  const { appColor } = useUserInterfaceStyle();
  return <View style={[styles.horizontal, { backgroundColor: appColor.card_line }, style]} />;
}

export function VerticalDivideLine({ style }: LineProps) {
  const { appColor } = useUserInterfaceStyle();
  return <View style={[styles.vertical, { backgroundColor: appColor.card_line }, style]} />;
}

const styles = StyleSheet.create({
  horizontal: { height: StyleSheet.hairlineWidth, alignSelf: 'stretch' },
  vertical: { width: StyleSheet.hairlineWidth, alignSelf: 'stretch' },
});
