import { AppConfig } from '@/config/AppConfig';
import { type LocationInfo, wrapperedLocation } from '@/core/phone/location';
import { checkAndRequestPermissionForLocation, checkLocationPermission } from '@/core/phone/permissions';
import { isLocationInChina, parseLocalByCountryCode, parseLocalByLanguage } from '@/core/values/regions';
import { failure, type Result, success } from '@/store/effects';
import { transformLocation2AMap } from './chinaMap';
import { requestLocationAddress } from './mapServices';
import type { PhonePosition } from './model';
import { fetchAreaInfoByLatLon } from './regionApi';

/** Time limit for finding country and address. The position is useful without them. */
const timeout = AppConfig.LOCATION.TIME_OUT;

async function findLocal({ latitude, longitude, local }: LocationInfo): Promise<number> {
  const areas = await fetchAreaInfoByLatLon({ latitude, longitude, timeout });
  const country = areas.isSuccess && areas.data.find(({ level }) => level === 1);
  if (country) return parseLocalByCountryCode(country.code);
  return local ?? parseLocalByLanguage();
}

interface Wanted {
  isNeedAddress?: boolean;
}
async function locate({
  isNeedAddress = AppConfig.LOCATION.IS_NEED_ADDRESS,
}: Wanted): Promise<Result<PhonePosition>> {
  const fix = await wrapperedLocation(isNeedAddress);
  const { latitude, longitude } = fix;
  const local = await findLocal(fix);
  const isInChina = isLocationInChina(local);
  let { address } = fix;
  if (isNeedAddress && !address) {
    const found = await requestLocationAddress({ latitude, longitude, isInChina, timeout });
    if (found.isSuccess) address = found.data.address;
  }
  const position = isInChina ? transformLocation2AMap(fix) : { latitude, longitude };
  return success({ ...position, local, address });
}

/**
 * Returns the phone's position after asking for the permission. Fails without permission, or if no position
 * comes in time.
 */
export const getPhoneLocation = async (wanted: Wanted = {}): Promise<Result<PhonePosition>> =>
  (await checkAndRequestPermissionForLocation()) ? locate(wanted).catch(failure) : failure();

/** The same without asking. Fails if the permission is missing. */
export const requestLocation = async (wanted: Wanted): Promise<Result<PhonePosition>> =>
  (await checkLocationPermission()) ? locate(wanted) : failure();
