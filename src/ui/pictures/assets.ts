import type { ImageSourcePropType } from 'react-native';
import { UserInterfaceStyleType, useUserInterfaceStyle } from '../../core/theme';

export type Pictures<Key extends string> = Record<Key, () => ImageSourcePropType>;

/**
 * The pictures are drawn in `artwork/`, where their sizes stand too: the files hold three pixels for each
 * unit, so a view always says how large it shows one. A few serve both styles from one folder. Each is looked up
 * when it is first shown. Here stand those of the first screens; `moreAssets.ts` brings all others.
 */
const lightAssets = {
  loginBgImg: () => require('../../resources/assets/ic_login_bg.png'),
  flowSolarImg: () => require('../../resources/assets/ic_flow_solar.png'),
  flowBatteryImg: () => require('../../resources/assets/ic_flow_battery.png'),
  flowLoad1Img: () => require('../../resources/assets/ic_flow_load1.png'),
  flowGridImg: () => require('../../resources/assets/ic_flow_grid.png'),
  flowUpsImg: () => require('../../resources/assets/ic_flow_ups.png'),
  flowGenerationImg: () => require('../../resources/assets/ic_flow_generation.png'),
  flowSmartloadImg: () => require('../../resources/assets/ic_flow_smartload.png'),
  flowMicroInverterImg: () => require('../../resources/assets/ic_flow_micro_inverter.png'),
  flowInverterImg: () => require('../../resources/assets/ic_flow_inverter.png'),
  launchLogoImg: () => require('../../resources/assets/ic_launch_logo.png'),
  icon_notice_normal: () => require('../../resources/assets/icon_notice_normal.png'),
  icon_notice_om: () => require('../../resources/assets/icon_notice_om.png'),
  icon_notice_upgrade: () => require('../../resources/assets/icon_notice_upgrade.png'),
  sunny: () => require('../../resources/assets/sunny.png'),
  weatherCloudyImg: () => require('../../resources/assets/weather_cloudy.png'),
  weatherDrizzleImg: () => require('../../resources/assets/weather_drizzle.png'),
  weatherFoggyImg: () => require('../../resources/assets/weather_foggy.png'),
  weatherRainstormImg: () => require('../../resources/assets/weather_rainstorm.png'),
  weatherSnowImg: () => require('../../resources/assets/weather_snow.png'),
  weatherSunnyImg: () => require('../../resources/assets/weather_sunny.png'),
  weatherThunderImg: () => require('../../resources/assets/weather_thunder.png'),
  weatherCloudyNightImg: () => require('../../resources/assets/weather_cloudy_night.png'),
  weatherMoonImg: () => require('../../resources/assets/weather_moon.png'),
  weatherUnknowImg: () => require('../../resources/assets/weather_unknow.png'),
  device_list_empty: () => require('../../resources/assets/device_list_empty.png'),
  noFamilyContentHouse: () => require('../../resources/assets/no_family_content_house.png'),
  noFamilyContentShadow: () => require('../../resources/assets/no_family_content_shadow.png'),
  iconRocket: () => require('../../resources/assets/ic_rocket.png'),
  networkErrorImg: () => require('../../resources/assets/network_error.png'),
  plantListEmpyt: () => require('../../resources/assets/ic_plant_list_empty.png'),
  quickRefreshRocket: () => require('../../resources/assets/quick_refresh_rocket.png'),
  quickRefreshIllu0: () => require('../../resources/assets/quick_refresh_illu_0.png'),
  quickRefreshIllu1: () => require('../../resources/assets/quick_refresh_illu_1.png'),
} satisfies Pictures<string>;

const darkAssets: Pictures<keyof typeof lightAssets> = {
  loginBgImg: () => require('../../resources/assets_dark/ic_login_bg.png'),
  flowSolarImg: () => require('../../resources/assets_dark/ic_flow_solar.png'),
  flowBatteryImg: () => require('../../resources/assets_dark/ic_flow_battery.png'),
  flowLoad1Img: () => require('../../resources/assets_dark/ic_flow_load1.png'),
  flowGridImg: () => require('../../resources/assets_dark/ic_flow_grid.png'),
  flowUpsImg: () => require('../../resources/assets_dark/ic_flow_ups.png'),
  flowGenerationImg: () => require('../../resources/assets_dark/ic_flow_generation.png'),
  flowSmartloadImg: () => require('../../resources/assets_dark/ic_flow_smartload.png'),
  flowMicroInverterImg: () => require('../../resources/assets_dark/ic_flow_micro_inverter.png'),
  flowInverterImg: () => require('../../resources/assets_dark/ic_flow_inverter.png'),
  launchLogoImg: () => require('../../resources/assets_dark/ic_launch_logo.png'),
  icon_notice_normal: () => require('../../resources/assets_dark/icon_notice_normal.png'),
  icon_notice_om: () => require('../../resources/assets_dark/icon_notice_om.png'),
  icon_notice_upgrade: () => require('../../resources/assets_dark/icon_notice_upgrade.png'),
  sunny: () => require('../../resources/assets_dark/sunny.png'),
  weatherCloudyImg: () => require('../../resources/assets_dark/weather_cloudy.png'),
  weatherDrizzleImg: () => require('../../resources/assets_dark/weather_drizzle.png'),
  weatherFoggyImg: () => require('../../resources/assets_dark/weather_foggy.png'),
  weatherRainstormImg: () => require('../../resources/assets_dark/weather_rainstorm.png'),
  weatherSnowImg: () => require('../../resources/assets_dark/weather_snow.png'),
  weatherSunnyImg: () => require('../../resources/assets_dark/weather_sunny.png'),
  weatherThunderImg: () => require('../../resources/assets_dark/weather_thunder.png'),
  weatherCloudyNightImg: () => require('../../resources/assets_dark/weather_cloudy_night.png'),
  weatherMoonImg: () => require('../../resources/assets_dark/weather_moon.png'),
  weatherUnknowImg: () => require('../../resources/assets_dark/weather_unknow.png'),
  device_list_empty: () => require('../../resources/assets_dark/device_list_empty.png'),
  noFamilyContentHouse: () => require('../../resources/assets_dark/no_family_content_house.png'),
  noFamilyContentShadow: () => require('../../resources/assets_dark/no_family_content_shadow.png'),
  iconRocket: () => require('../../resources/assets_dark/ic_rocket.png'),
  networkErrorImg: () => require('../../resources/assets_dark/network_error.png'),
  plantListEmpyt: () => require('../../resources/assets_dark/ic_plant_list_empty.png'),
  quickRefreshRocket: () => require('../../resources/assets_dark/quick_refresh_rocket.png'),
  quickRefreshIllu0: () => require('../../resources/assets_dark/quick_refresh_illu_0.png'),
  quickRefreshIllu1: () => require('../../resources/assets_dark/quick_refresh_illu_1.png'),
};

export type AssetKey = keyof typeof lightAssets | keyof typeof import('./moreAssets').lightAssets;
export type AssetMap = Record<AssetKey, ImageSourcePropType>;

const lookUp = (table: Partial<Pictures<AssetKey>>) =>
  new Proxy(table, { get: (_, key) => table[key as AssetKey]?.() }) as unknown as AssetMap;
const light = lookUp(lightAssets);
const dark = lookUp(darkAssets);

/** Adds all others, which no first screen has to wait for. */
export async function loadMoreAssets(): Promise<void> {
  const more = await import('./moreAssets');
  Object.assign(lightAssets, more.lightAssets);
  Object.assign(darkAssets, more.darkAssets);
}

/** The pictures of the current style, by key. */
export function useAssets(): AssetMap {
  const { userInterfaceStyle } = useUserInterfaceStyle();
  return userInterfaceStyle === UserInterfaceStyleType.DARK ? dark : light;
}
