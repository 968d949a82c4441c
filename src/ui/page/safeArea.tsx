import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

interface SafeAreaProps {
  style?: StyleProp<ViewStyle>;
}

/** Keeps clear of the status bar or the camera. */
export const SafeAreaTopView = ({ style }: SafeAreaProps) => (
  <View style={[{ height: useSafeAreaInsets().top }, style]} />
);

/** Keeps clear of the bar for the home gesture. */
export const SafeAreaBottomView = ({ style }: SafeAreaProps) => (
  <View style={[{ height: useSafeAreaInsets().bottom }, style]} />
);
