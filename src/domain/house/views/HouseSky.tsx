import { getLastValues } from '../../../core/houseCache';
import { isSame, toNumber, toRecord } from '../../../core/values/json';
import { useAppSelector } from '../../../store/hooks';
import { SkyView } from '../../../ui/page/SkyView';
import type { HouseId } from '../model/records';
import { checkIsNight, type SunTimes } from '../model/weather';

/** Returns the sun times that Home has stored, if they belong to this house. */
function readSun(houseId: HouseId | null): SunTimes | null {
  const { houseId: id, sun } = toRecord(getLastValues());
  const { sunrise, sunset } = toRecord(sun);
  return isSame(id, houseId) ? { sunrise: toNumber(sunrise), sunset: toNumber(sunset) } : null;
}

/** The sky over the current house, by day or by night, as on Home. */
export function HouseSky() {
  const houseId = useAppSelector(({ house }) => house.houseId);
  const timezone = useAppSelector(({ house }) => house.info.timezone);
  return <SkyView isNight={checkIsNight(readSun(houseId), timezone ?? undefined)} />;
}
