import { Image, StyleSheet, View } from 'react-native';
import { AppConfig } from '@/config/AppConfig';
import { scaleSize, WINDOW_HEIGHT } from '@/core/metrics';
import { useAssets } from '@/ui/pictures/assets';

/** Shown until the app knows its first page. */
export function LaunchView() {
  const { launchLogoImg } = useAssets();
  return (
    <View style={styles.page}>
      <Image source={launchLogoImg} style={styles.logo} resizeMode="contain" accessibilityLabel="QUORVEL" />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', backgroundColor: 'white' },
  logo: {
    width: scaleSize(200),
    height: scaleSize(129),
    marginTop: WINDOW_HEIGHT * 0.3,
    borderRadius: AppConfig.PLANT.PICTURE_RADIUS,
  },
});
