import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

interface SafeAreaProps {
  style?: StyleProp<ViewStyle>;
}

/** Leaves space for the status bar or camera. */
export const SafeAreaTopView = ({ style }: SafeAreaProps) => (
  <View style={[{ height: useSafeAreaInsets().top }, style]} />
);

/** Leaves space for the home gesture. */
export const SafeAreaBottomView = ({ style }: SafeAreaProps) => (
  <View style={[{ height: useSafeAreaInsets().bottom }, style]} />
);
