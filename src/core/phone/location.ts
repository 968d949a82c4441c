import { requireNativeModule } from 'expo';
import { Platform } from 'react-native';
import { AppConfig } from '@/config/AppConfig';
import { withinTime } from '../withinTime';

/** One position of the phone, in WGS-84. */
export interface LocationInfo {
  latitude: number;
  longitude: number;
  /** 1 in mainland China, 2 elsewhere. Missing if the phone cannot tell. */
  local?: number;
  address?: string;
}

async function inTime<Value>(value: Promise<Value>): Promise<Value> {
  const found = await withinTime(value, AppConfig.LOCATION.TIME_OUT);
  if (found === undefined) throw new Error('The phone found no position in time.');
  return found;
}

/** Looks up the street address on the phone. Browsers cannot do it. */
async function findAddress(
  latitude: number,
  longitude: number,
): Promise<Pick<LocationInfo, 'address' | 'local'>> {
  if (Platform.OS === 'web') return {};
  const { reverseGeocodeAsync } = await import('expo-location');
  const [place] = await inTime(reverseGeocodeAsync({ latitude, longitude }));
  if (!place) return {};
  const { MAINLAND, ABROAD } = AppConfig.LOCAL;
  const parts = [place.city, place.district, place.street, place.streetNumber].filter(Boolean);
  return {
    address: place.formattedAddress || parts.join(' ') || undefined,
    local: place.isoCountryCode && (place.isoCountryCode === 'CN' ? MAINLAND : ABROAD).key,
  } as Pick<LocationInfo, 'address' | 'local'>;
}

/**
 * Android's users can switch off the location service for all apps. iPhones ask for it together with the
 * permission.
 */
export async function checkIsSupportLocation(): Promise<boolean> {
  if (Platform.OS !== 'android') return true;
  const { hasServicesEnabledAsync } = await import('expo-location');
  return hasServicesEnabledAsync();
}

interface Position {
  latitude: number;
  longitude: number;
}
interface SystemPosition {
  find(): Promise<Position>;
}
/** expo-location needs Google's services, which some Android phones do not have. */
const findBySystem = () => requireNativeModule<SystemPosition>('SystemPosition').find();

async function findPosition(): Promise<Position> {
  const { getCurrentPositionAsync, Accuracy } = await import('expo-location');
  try {
    // People have answered already. Right after that, Android may still call the location off.
    const asked = { accuracy: Accuracy.Balanced, mayShowUserSettingsDialog: false };
    return (await getCurrentPositionAsync(asked)).coords;
  } catch (error) {
    if (Platform.OS !== 'android') throw error;
    return findBySystem();
  }
}

/** Android asks people to switch the location on. Once they have answered, resolves to what can find the position. */
async function chooseFinder(): Promise<typeof findPosition> {
  if (Platform.OS !== 'android') return findPosition;
  const { enableNetworkProviderAsync } = await import('expo-location');
  return enableNetworkProviderAsync().then(
    () => findPosition,
    () => findBySystem,
  );
}

/** Browsers ask only when they look for a position, and people may take their time to answer. */
async function waitForPermission(): Promise<void> {
  if (Platform.OS !== 'web') return;
  const permission = await navigator.permissions?.query({ name: 'geolocation' });
  // Safari learned to tell it with iOS 16.
  if (permission?.state !== 'prompt') return;
  await new Promise((resolve) => {
    permission.onchange = resolve;
  });
}

/** Ask for the permission first. Fails if there is no position in time. */
export async function wrapperedLocation(
  isNeedAddress = AppConfig.LOCATION.IS_NEED_ADDRESS,
): Promise<LocationInfo> {
  const find = await chooseFinder();
  const position = find();
  await Promise.race([position, waitForPermission()]);
  const { latitude, longitude } = await inTime(position);
  if (!Number.isFinite(latitude) || !Number.isFinite(longitude))
    throw new Error('The phone found no position.');
  const address = isNeedAddress ? await findAddress(latitude, longitude).catch(() => ({})) : {};
  return { latitude, longitude, ...address };
}
