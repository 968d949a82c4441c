import { Platform, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { useUserInterfaceStyle } from '@/core/theme';
import { addAlphaToColor } from '@/core/theme/colors';

/** Opacity of the sky at each height, both in percent. At night only the part above the texts is dark. */
const FADES = {
  day: [
    [0, 45],
    [100, 0],
  ],
  night: [
    [0, 48],
    [25, 22],
    [100, 0],
  ],
} as const;

/** Position from the left and top in percent, and size. */
const STARS = [
  [5, 2, 2],
  [16, 12, 2],
  [30, 3, 3],
  [44, 10, 2],
  [55, 2, 2],
  [63, 7, 3],
  [74, 11, 2],
  [83, 3, 2],
  [94, 8, 3],
] as const;

/** Sky behind the energy flow. It fades into the page's colour. Place it before the content. */
export function SkyView({ isNight = false }: { isNight?: boolean }) {
  const { appColor } = useUserInterfaceStyle();
  const { height } = useWindowDimensions();
  const color = isNight ? appColor.chart_lndigo_5 : appColor.background_home_1;
  const stops = FADES[isNight ? 'night' : 'day'].map(
    ([place, strength]) => `${addAlphaToColor(color, strength)} ${place}%`,
  );
  const sky = toBackground(`linear-gradient(180deg, ${stops.join(', ')})`);
  return (
    <View style={[styles.sky, { height: height * 0.48 }, sky]}>
      {isNight &&
        STARS.map(([left, top, size]) => (
          <View
            key={left}
            style={[
              styles.star,
              {
                backgroundColor: appColor.white,
                left: `${left}%`,
                top: `${top}%`,
                width: size,
                height: size,
              },
            ]}
          />
        ))}
    </View>
  );
}

const toBackground = (image: string): ViewStyle =>
  Platform.OS === 'web' ? ({ backgroundImage: image } as ViewStyle) : { experimental_backgroundImage: image };

const styles = StyleSheet.create({
  sky: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'none' },
  star: { position: 'absolute', borderRadius: 2, opacity: 0.9 },
});
