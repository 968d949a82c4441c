import { type DateComponent, getDateComponent, getZeroClockTimestamp } from '@/core/values/dates';
import { toId, toRecord, toText } from '@/core/values/json';
import type { Position, RegionInfo } from '@/domain/places/model';
import type { HouseId } from '../model/records';
import { toLatLng } from '../place/position';

/** Values that the wizard for a new house has collected. The three modes are keys of answers. */
export interface NewHouse {
  name: string;
  /** From the nation down. */
  region: RegionInfo[];
  address: string;
  /** May be null: the position can be added later. */
  position: Position | null;
  powerMode: string;
  solarMode: string;
  batteryMode?: string | null;
  /** Key of a `PlantGridType`. */
  gridType?: string | null;
  nmi?: string | null;
  /** kWp. */
  capacity?: string | null;
  /** First day of operation; today by default. */
  productionDate?: DateComponent | null;
  currency?: string | null;
}

/** Converts a region for the service: the ids of its levels, and the time zone of the first one, or else the nation's. */
export function toRegionRecord([nation, ...levels]: RegionInfo[]) {
  const [level1 = null, level2 = null, level3 = null, level4 = null, level5 = null] = levels.map(
    ({ id }) => id,
  );
  return {
    nationId: nation?.id,
    level1,
    level2,
    level3,
    level4,
    level5,
    timezone: levels[0]?.timezone || nation?.timezone,
  };
}

export function toNewHouseBody(house: NewHouse, now: Date) {
  const region = toRegionRecord(house.region);
  const { year, month, day } = house.productionDate ?? getDateComponent(now, region.timezone);
  return {
    finance: { constructionCost: null, currency: house.currency || 'EUR', mergeElectricPrice: null },
    metering: { theoryConsumeProportion: '' },
    station: {
      name: house.name,
      createdDate: now.toISOString(),
      startOperatingTime: new Date(
        getZeroClockTimestamp(year, month, day, region.timezone) * 1000,
      ).toISOString(),
      gridInterconnectionType: house.gridType,
      installedCapacity: house.capacity || '1',
      nmi: house.nmi ?? '',
      installationAzimuthAngle: '',
      installationTiltAngle: '',
      location: { address: house.address, lat: null, lng: null, ...toLatLng(house.position) },
      region,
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
