import { toId, toRecord, toText } from '../../../core/values/json';
import type { RegionInfo } from '../../places/model';
import type { HouseId } from '../model/records';

/** What the pages for a new house have gathered; the three modes are keys of their answers. */
export interface NewHouse {
  name: string;
  /** The nation first. */
  region: RegionInfo[];
  address: string;
  longitude: number | string;
  latitude: number | string;
  powerMode: string;
  solarMode: string;
  batteryMode?: string | null;
  /** Key of a `PlantGridType`. */
  gridType?: string | null;
  nmi?: string | null;
  /** kWp. */
  capacity?: string | null;
  productionDate?: string | null;
  currency?: string | null;
}

export function toNewHouseBody(house: NewHouse, now: Date) {
  const [nation, ...levels] = house.region;
  const [level1 = null, level2 = null, level3 = null, level4 = null, level5 = null] = levels.map(
    ({ id }) => id,
  );
  return {
    finance: { constructionCost: null, currency: house.currency || 'EUR', mergeElectricPrice: null },
    metering: { theoryConsumeProportion: '' },
    station: {
      name: house.name,
      createdDate: now.toISOString(),
      startOperatingTime: house.productionDate || now.toISOString(),
      gridInterconnectionType: house.gridType,
      installedCapacity: house.capacity || '1',
      nmi: house.nmi ?? '',
      installationAzimuthAngle: '',
      installationTiltAngle: '',
      location: { address: house.address, lat: house.latitude, lng: house.longitude },
      region: {
        nationId: nation?.id,
        ...{ level1, level2, level3, level4, level5 },
        timezone: levels[0]?.timezone || nation?.timezone,
      },
      type: 'HOUSE_ROOF',
      powerMode: house.powerMode,
      pvSystemGenerationType: house.solarMode,
      hasBattery: house.batteryMode || null,
      valid: true,
    },
  };
}

export function readCreatedHouse(answer: unknown): { houseId: HouseId; houseName: string | null } {
  const { id, name } = toRecord(answer);
  const houseId = toId(id);
  if (!houseId) throw new Error('The service answered without the id of the new house.');
  return { houseId, houseName: toText(name) };
}
