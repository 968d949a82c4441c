import { Platform, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { useUserInterfaceStyle } from '../../core/theme';
import { addAlphaToColor } from '../../core/theme/colors';

/** The sky over the first screens, fading into the colour of the page. Stands before the page's content. */
export function SkyView() {
  const { appColor } = useUserInterfaceStyle();
  const { height } = useWindowDimensions();
  const sky = `linear-gradient(180deg, ${addAlphaToColor(appColor.background_home_1, 45)}, ${addAlphaToColor(appColor.background_home_1, 0)})`;
  return <View style={[styles.sky, { height: height * 0.48 }, toBackground(sky)]} />;
}

const toBackground = (image: string): ViewStyle =>
  Platform.OS === 'web' ? ({ backgroundImage: image } as ViewStyle) : { experimental_backgroundImage: image };

const styles = StyleSheet.create({
  sky: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'none' },
});
