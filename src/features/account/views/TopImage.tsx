import { Image, StyleSheet, useWindowDimensions } from 'react-native';
import { useAssets } from '../../../ui/assets';

const SHAPE = 342 / 190;

/** The house that welcomes people; takes at most `maxShare` of the height, so that the form stays in view. */
export function TopImage({ maxShare = 0.2 }: { maxShare?: number }) {
  const { loginBgImg } = useAssets();
  const { width, height } = useWindowDimensions();
  const imageHeight = Math.min(height * maxShare, (width - 32) / SHAPE);
  return (
    <Image
      source={loginBgImg}
      style={[styles.image, { height: imageHeight, width: imageHeight * SHAPE }]}
      resizeMode="contain"
    />
  );
}

const styles = StyleSheet.create({ image: { alignSelf: 'center' } });
