import { StyleSheet, View } from 'react-native';
import { scaleSize } from '@/core/metrics';
import { useUserInterfaceStyle } from '@/core/theme';
import { radius } from '@/core/theme/layout';
import { Pulse } from '@/ui/motion/Pulse';
import { useAssets } from '@/ui/pictures/assets';
import { SubImage } from '@/ui/pictures/SubImage';

const INNER = scaleSize(32);
const GROWTH = 1.5;
const SIZE = INNER * GROWTH ** 3;
/** From the outer to the inner circle. The inner one grows first. */
const CIRCLES = [
  { size: INNER * GROWTH ** 2, opacity: 0.1, delay: 800, duration: 800 },
  { size: INNER * GROWTH, opacity: 0.3, delay: 200, duration: 600 },
  { size: INNER, opacity: 0.1, delay: 0, duration: 200 },
];
const CYCLE = 1600;

/** Shown while a unit searches for nearby devices. */
export function DeviceDiscoveringAnimatedView() {
  const { appColor } = useUserInterfaceStyle();
  const { deviceConnectBrimwickMs } = useAssets();
  return (
    <View style={styles.area}>
      {CIRCLES.map(({ size, opacity, delay, duration }) => (
        <View key={size} style={styles.middle}>
          <Pulse scale={GROWTH} delay={delay} duration={duration} cycle={CYCLE}>
            <View
              style={{
                width: size,
                height: size,
                borderRadius: radius.round,
                opacity,
                backgroundColor: appColor.status_primary,
              }}
            />
          </Pulse>
        </View>
      ))}
      <View style={styles.middle}>
        <SubImage source={deviceConnectBrimwickMs} style={styles.picture} resizeMode="contain" />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { height: INNER * 1.75, width: INNER },
  area: { width: SIZE, height: SIZE },
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
