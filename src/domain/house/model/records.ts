import type { PlantCommStatusType, PlantType } from '../../../config/enums';
import type { JsonRecord } from '../../../core/values/json';
import type { ValueBean } from '../../../core/values/units';
import type { EquippedWithBatteryAnswer, PowerByGridAnswer, SolarUsageAnswer } from './answers';
import type { BusinessCategoryType } from './businesses';
import type { PlantGridType } from './gridTypes';
import type { HousePermissionInfo, HouseRights } from './permissions';
import type { HouseRole } from './roles';
import type { ChargeType, TemplateSource } from './tariffs';
import type { WeatherCode } from './weather';

/** The service sends ids as numbers and as texts. */
export type HouseId = string | number;

/** The areas in which a house lies, by their ids. */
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
  /** Ready to show. */
  createdDate: string | null;
  createdById: HouseId | null;
  permission: HousePermissionInfo;
}
export interface HouseListResult {
  total: number;
  list: HouseListItem[];
}

/** What the user has answered about the house; `{}` until it is loaded, null where an answer is missing. */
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

/** A house as its own record has it. */
export interface HouseBasicInfo extends HouseAnswers, HousePlace, HouseRights {
  /** Businesses without a relation to the house are kept out. */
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
  /** Revenue per kWh, as the service has it and as it shows. */
  priceOrigin: string | null;
  price: string | null;
}

export interface HouseDetailInfo extends HouseAnswers, HousePlace {
  name: string | null;
  powerMode: string | null;
  /** One of four; `HouseInfo` knows all nine. */
  gridType: PlantGridType;
  createdDate: string | null;
  /** Whoever created the house, ready to show. */
  createdBy: string | null;
  createdById: HouseId | null;
  totalRunningDayCount: number | null;
  /** The whole answer: an edit sends it back with one part changed. */
  originData: JsonRecord;
  /** None when an organisation created the house. */
  creatorInfo: { name: string | null; avatar: string | null; id: HouseId | null; role: HouseRole } | null;
  nmi: string | null;
  capacity: string | null;
  productionDate: Date | null;
  priceInfo: HousePrice;
}

/** The current house as all screens read it: nothing but the answers' empty places until it is loaded. */
export interface HouseInfo extends HouseAnswers, Partial<Omit<HouseBasicInfo, keyof HouseAnswers>> {
  detail?: HouseDetailInfo;
  priceInfo?: HousePrice;
  currency?: string | null;
  cityName?: string | null;
  /** Counts where the house has no currency of its own. */
  cityCurrency?: string | null;
  /** Seconds since 1970 of the newest live record. */
  lastUpdateTime?: number;
}

export interface HouseCityInfo {
  cityName: string | null;
  id: HouseId | null;
  longitude: number | null;
  latitude: number | null;
  currency: string | null;
  timezone: string | null;
}

export interface WeatherItem {
  /** Seconds since 1970. */
  datetime: number | null;
  sunrise: number | null;
  sunset: number | null;
  temp: ValueBean;
  tempMax: ValueBean;
  tempMin: ValueBean;
  weather: WeatherCode | null;
}

/** A business that looks after the house's devices. */
export interface OmProviderItem {
  id: HouseId | null;
  orgId: HouseId | null;
  /** The relation through which the business may reach the devices. */
  entityId: HouseId | null;
  name: string | null;
  logo: string | null;
  isDeviceAuthed: boolean;
  createdBy: HouseId | null;
  createDate: string;
  isDeleteEnable: boolean;
  type: BusinessCategoryType;
}
export type OmProviderListByType = Record<
  'retailerList' | 'manufacturerList' | 'installerList' | 'investorList',
  OmProviderItem[]
>;

/** A person or a business with whom the house is shared. */
export interface HouseMemberItem {
  id: HouseId | null;
  avatar: string | null;
  name: string | null;
  relatedTime: number | null;
  role: HouseRole;
  /** The relation: whoever changes or ends it needs its id. */
  entityId: HouseId | null;
}

/** A business to share a house with. */
export interface BusinessSearchRow {
  id: HouseId | null;
  name: string | null;
  logo: string | null;
  category: number | null;
  /** The user's relation to it, if there is one. */
  entityRel: { id: HouseId | null; roleId: HouseId | null } | null;
}

export interface TariffTemplateRef {
  id: HouseId | null;
  templateSource: TemplateSource;
  chargeType: ChargeType;
}
/** What the house sells and buys for. */
export interface HouseTariffTemplateInfo {
  sell?: TariffTemplateRef | null;
  buy?: TariffTemplateRef | null;
}

/** Someone to share a home with. */
export interface SearchMember {
  id: string | number;
  name: string | null;
  email: string | null;
  phoneNumber: string | null;
  countryCode: string | null;
  avatar: string | null;
  /** Id of the relation to the signed-in user; null until there is one. */
  entityId: string | number | null;
}
