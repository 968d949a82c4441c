import { Dimensions, Platform } from 'react-native';
import { AppConfig } from '@/config/AppConfig';
import { buildSettings } from '@/config/buildSettings';
import { TABLET_WIDTH } from '../metrics';
import { getAppFlavor, nativeApp } from '../native/nativeApp';
import { getVersionName } from './version';

const ANDROID_12 = 31;
const ANDROID_13 = 33;

function readPhone() {
  if (Platform.OS === 'android') {
    const { Brand, Model, Release } = Platform.constants;
    return { brand: Brand, model: Model, system: 'Android', version: Release };
  }
  if (Platform.OS === 'ios') {
    const { systemName, osVersion } = Platform.constants;
    return {
      brand: 'Apple',
      model: Platform.isPad ? 'iPad' : 'iPhone',
      system: systemName,
      version: osVersion,
    };
  }
  const agent = globalThis.navigator?.userAgent ?? '';
  const [, browser = 'Browser', version = ''] = /(Edg|Firefox|Chrome|Safari)\/([\d.]+)/.exec(agent) ?? [];
  return { brand: 'Web', model: browser, system: 'Web', version };
}

// ---- The installed app ----

export const getVersionNameWithV = (): string => `V${getVersionName()}`;

/** Name of the build, shown to testers. */
export const getBuildName = (): string => {
  const { APP_BUILD_TIME } = globalThis as { APP_BUILD_TIME?: string };
  return `${getVersionName()}_${APP_BUILD_TIME || buildSettings.buildTime || AppConfig.NO_DATA_SHOW}`;
};

// ---- The phone ----

export const getSystemVersion = (): string => readPhone().version;

export function getSystemDeviceBrandModel(): string {
  const { brand, model } = readPhone();
  return `${brand}+${model}`;
}

export function getSystemDeviceVersion(): string {
  const { system, version } = readPhone();
  return `${system}${version}`;
}

export function checkIsTablet(): boolean {
  if (Platform.OS === 'ios') return Platform.isPad;
  const { width, height } = Dimensions.get('screen');
  return Platform.OS === 'android' && Math.min(width, height) >= TABLET_WIDTH;
}

export const checkIsAndroid12 = (): boolean => Platform.OS === 'android' && Platform.Version >= ANDROID_12;
export const checkIsAndroid13 = (): boolean => Platform.OS === 'android' && Platform.Version >= ANDROID_13;

/** Native animations stutter on the first Android 12, and browsers have none. */
export const checkIsUseNativeDriver = (): boolean =>
  Platform.OS !== 'web' && !(Platform.OS === 'android' && Platform.constants.Release === '12');

// ---- App store of the Android build ----

export const checkIsGoogleChannel = async (): Promise<boolean> =>
  Platform.OS === 'android' && (await nativeApp.getChannelValue()) === 'googleplay';

/** Two app stores do not allow insurance offers. */
export const checkIsCanShowInsurance = async (): Promise<boolean> =>
  Platform.OS !== 'android' || !/^(huawei|xiaomi)$/i.test(await nativeApp.getChannelValue());

/**
 * Whether the app has to offer updates itself. Google Play installs them automatically, and browsers always run the
 * newest build: only the demo shows there what phones would.
 */
export const checkIsNeedAppUpgrade4Auto = async (): Promise<boolean> =>
  Platform.OS === 'web' ? (await getAppFlavor()) !== 'release' : !(await checkIsGoogleChannel());
