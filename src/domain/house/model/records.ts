import type { PlantCommStatusType, PlantType } from '@/config/enums';
import type { JsonRecord } from '@/core/values/json';
import type { EquippedWithBatteryAnswer, PowerByGridAnswer, SolarUsageAnswer } from './answers';
import type { PlantGridType } from './gridTypes';
import type { HousePermissionInfo, HouseRights } from './permissions';
import type { HouseRole } from './roles';

/** The service sends ids as numbers and as texts. */
export type HouseId = string | number;

/** Ids of the areas in which a house lies, from the nation down. */
export interface HouseRegion {
  nationId: HouseId | null;
  level1: HouseId | null;
  level2: HouseId | null;
  level3: HouseId | null;
  level4: HouseId | null;
  level5: HouseId | null;
}

export interface HouseListItem extends HouseRights {
  houseId: HouseId | null;
  houseName: string | null;
  isFollowing: boolean;
  timezone: string;
  region: HouseRegion;
  gridType: PlantGridType;
  type: PlantType;
  networkStatus: PlantCommStatusType;
  /** Formatted for display. */
  createdDate: string | null;
  createdById: HouseId | null;
  permission: HousePermissionInfo;
}
export interface HouseListResult {
  total: number;
  list: HouseListItem[];
}

/** The user's answers about the house: `{}` until loaded, null if one is missing. */
interface HouseAnswers {
  powerByGridAnswer: Partial<PowerByGridAnswer> | null;
  solarUsageAnswer: Partial<SolarUsageAnswer> | null;
  equippedWithBatteryAnswer: Partial<EquippedWithBatteryAnswer> | null;
}
interface HousePlace {
  timezone: string;
  region: HouseRegion;
  address: string | null;
  latitude: number | null;
  longitude: number | null;
}

/** Basic record of a house. */
export interface HouseBasicInfo extends HouseAnswers, HousePlace, HouseRights {
  /** True if the house is hidden from businesses without a relation to it. */
  authOpen: boolean;
  gridType: PlantGridType;
  type: PlantType;
  name: string | null;
  createdById: HouseId | null;
  createdDate: string | null;
  lastModifiedDate: string | number | null;
}

export interface HousePrice {
  currency: string | null;
  /** Revenue per kWh: as the service sends it, and formatted. */
  priceOrigin: string | null;
  price: string | null;
}

export interface HouseDetailInfo extends HouseAnswers, HousePlace {
  name: string | null;
  powerMode: string | null;
  /** One of the four types that forms offer; `HouseInfo` has all nine. */
  gridType: PlantGridType;
  createdDate: string | null;
  /** Name of the creator, formatted for display. */
  createdBy: string | null;
  createdById: HouseId | null;
  totalRunningDayCount: number | null;
  /** The service's whole answer. Edits send it back with one part changed. */
  originData: JsonRecord;
  /** Null if an organisation created the house. */
  creatorInfo: { name: string | null; avatar: string | null; id: HouseId | null; role: HouseRole } | null;
  nmi: string | null;
  capacity: string | null;
  productionDate: Date | null;
  priceInfo: HousePrice;
}

/** The current house, as all screens read it. Nearly empty until it is loaded. */
export interface HouseInfo extends HouseAnswers, Partial<Omit<HouseBasicInfo, keyof HouseAnswers>> {
  detail?: HouseDetailInfo;
  priceInfo?: HousePrice;
  currency?: string | null;
  cityName?: string | null;
  /** Used if the house has no currency of its own. */
  cityCurrency?: string | null;
  /** Time of the newest live record, in seconds since 1970. */
  lastUpdateTime?: number;
}

export type OfHouse = { houseId: HouseId };
