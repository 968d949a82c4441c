import { getLastValues } from '@/core/houseCache';
import { toNumber, toRecord } from '@/core/values/json';
import { useAppSelector } from '@/store/hooks';
import { SkyView } from '@/ui/page/SkyView';
import { checkIsNight, type SunTimes } from './weather';

/** Returns the sun times that Home has stored, if they belong to this time zone. */
function readSun(timezone: string | undefined): SunTimes | null {
  const { timezone: zone, sun } = toRecord(getLastValues());
  const { sunrise, sunset } = toRecord(sun);
  return zone === timezone ? { sunrise: toNumber(sunrise), sunset: toNumber(sunset) } : null;
}

/** The sky over the current house, by day or by night, as on Home. */
export function HouseSky() {
  const timezone = useAppSelector(({ house }) => house.info.timezone);
  return <SkyView isNight={checkIsNight(readSun(timezone), timezone)} />;
}
