import { type AppColor, DarkAppColor, LightAppColor } from './palettes';

export interface UserInterfaceStyle {
  key: 'light' | 'dark';
  appColor: AppColor;
}

export const UserInterfaceStyleType = {
  LIGHT: { key: 'light', appColor: LightAppColor },
  DARK: { key: 'dark', appColor: DarkAppColor },
} satisfies Record<string, UserInterfaceStyle>;

export const APP_COLOR_SCHEME = 'appColorScheme';

export const DarkThemeConfig = {
  /** False: the app always uses the light theme, regardless of stored settings and the phone. */
  isDarkThemeEnable: false,
  /** With dark styling enabled: follow the phone's scheme (on) or the stored choice (off). */
  isAutoDark: false,
};
