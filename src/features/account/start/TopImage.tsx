import { Image, StyleSheet, useWindowDimensions } from 'react-native';
import { useAssets } from '@/ui/pictures/assets';

const SHAPE = 342 / 190;
const FORM_HEIGHT = 400;

/**
 * Picture of a house on the start screens. `share` is its part of the height; on short screens it is smaller to
 * leave space for the form.
 */
export function TopImage({ share }: { share: number }) {
  const { loginBgImg } = useAssets();
  const { width, height } = useWindowDimensions();
  const imageHeight = Math.min((height - FORM_HEIGHT) * share, (width - 32) / SHAPE);
  return (
    <Image
      source={loginBgImg}
      style={[styles.image, { height: imageHeight, width: imageHeight * SHAPE }]}
      resizeMode="contain"
    />
  );
}

const styles = StyleSheet.create({ image: { alignSelf: 'center' } });
