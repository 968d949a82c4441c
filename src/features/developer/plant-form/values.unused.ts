import type { JsonRecord } from '@/core/values/json';
import { toNumber, toRecord, toText } from '@/core/values/json';
import { getPosition } from '@/domain/house/place/position';
import type { RegionInfo } from '@/domain/places/model';
import { fetchAreaInfoByLatLon } from '@/domain/places/regionApi';
import type { PlantFormField } from './fields';
import { type PlantFormValues, takeRegion } from './values';

/** Finds the region of a position, for forms that have none yet. */
export async function findPlantRegion({ region, location }: PlantFormValues): Promise<PlantFormValues> {
  if (region?.length || !location) return {};
  const { latitude, longitude } = location;
  const answer = await fetchAreaInfoByLatLon({ latitude, longitude });
  return answer.isSuccess && answer.data.length ? takeRegion(answer.data) : {};
}

/** Fields that have another name in the service's `station` record. */
const STATION_NAMES: Partial<Record<PlantFormField, string>> = {
  tiltAngle: 'installationTiltAngle',
  azimuthAngle: 'installationAzimuthAngle',
};
export const STATION_FIELDS = [
  'name',
  'installedCapacity',
  'type',
  'gridInterconnectionType',
  'powerType',
  'tiltAngle',
  'azimuthAngle',
  'stationImage',
  'ownerName',
  'contactPhone',
  'ownerCompany',
  'nmi',
] as const;
export const nameInStation = (field: PlantFormField): string => STATION_NAMES[field] ?? field;

/** Returns the form's values for an existing house. */
export function readPlantForm(house: JsonRecord, region: RegionInfo[]): PlantFormValues {
  const [station, finance, metering] = ['station', 'finance', 'metering'].map((part) =>
    toRecord(house[part]),
  );
  const { address, lat, lng } = toRecord(station?.['location']);
  return {
    ...Object.fromEntries(STATION_FIELDS.map((field) => [field, toText(station?.[nameInStation(field)])])),
    region,
    address: toText(address),
    location: getPosition({ latitude: toNumber(lat), longitude: toNumber(lng) }) ?? undefined,
    timezone: toText(toRecord(station?.['region'])['timezone']),
    startOperatingTime: toNumber(station?.['startOperatingTime']),
    currency: toText(finance?.['currency']),
    mergeElectricPrice: toText(finance?.['mergeElectricPrice']),
    constructionCost: toText(finance?.['constructionCost']),
    theoryConsumeProportion: toText(metering?.['theoryConsumeProportion']),
  };
}
