import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppConfig } from '@/config/AppConfig';
import { i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { space } from '@/core/theme/layout';
import type { ValueBean } from '@/core/values/units';
import type { WeatherItem } from '@/domain/house/place/model';
import { checkIsNight, type WeatherCode } from '@/domain/house/place/weather';
import { type AssetKey, useAssets } from '@/ui/pictures/assets';
import { SubImage } from '@/ui/pictures/SubImage';
import { SubText } from '@/ui/text/SubText';

const LOOKS: Record<WeatherCode, { name: Parameters<typeof i18nt>[0]; day: AssetKey; night?: AssetKey }> = {
  cloudy: { name: 'weather_desc_1', day: 'weatherCloudyImg', night: 'weatherCloudyNightImg' },
  sunny: { name: 'weather_desc_2', day: 'weatherSunnyImg', night: 'weatherMoonImg' },
  foggy: { name: 'weather_desc_3', day: 'weatherFoggyImg' },
  snow: { name: 'weather_desc_4', day: 'weatherSnowImg' },
  drizzle: { name: 'weather_desc_5', day: 'weatherDrizzleImg' },
  rainstorm: { name: 'weather_desc_6', day: 'weatherRainstormImg' },
  thunder: { name: 'weather_desc_7', day: 'weatherThunderImg' },
};

/** Rounded to whole degrees. */
const toDegrees = ({ value }: ValueBean) => Math.round(Number(value));

/** Shows the weather at the house. Hidden while it is unknown. */
export const WeatherView = memo(function WeatherView({
  weather,
  timezone,
}: {
  weather?: WeatherItem | null;
  timezone?: string;
}) {
  const { appColor } = useUserInterfaceStyle();
  const assets = useAssets();
  if (!weather) return null;
  const look = weather.weather && LOOKS[weather.weather];
  const picture =
    (look && ((checkIsNight(weather, timezone) && look.night) || look.day)) || 'weatherUnknowImg';
  const { temp } = weather;
  const extremes = [weather.tempMax, weather.tempMin];
  const range = extremes.every(({ isValid }) => isValid)
    ? extremes.map((extreme) => `${toDegrees(extreme)}°`).join(' / ')
    : '';
  return (
    <View style={styles.weather}>
      <SubImage
        source={assets[picture]}
        resizeMode="contain"
        style={styles.picture}
        aria-label={look ? i18nt(look.name) : undefined}
      />
      <SubText preset="note" tone="strong">
        {temp.isValid ? `${toDegrees(temp)}${temp.unit}` : AppConfig.NO_DATA_SHOW}
      </SubText>
      {range ? (
        <SubText preset="caption" color={appColor.text_body} style={styles.range}>
          {range}
        </SubText>
      ) : null}
    </View>
  );
});

const styles = StyleSheet.create({
  weather: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  picture: { width: 24, height: 24 },
  range: { marginLeft: space.xs },
});
