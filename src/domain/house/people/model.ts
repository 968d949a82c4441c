import type { HouseId } from '../model/records';
import type { HouseRole } from '../model/roles';
import type { BusinessCategoryType } from './businesses';

/** A business that maintains the house's devices. */
export interface OmProviderItem {
  id: HouseId | null;
  orgId: HouseId | null;
  /** Id of the relation that gives the business access to the devices. */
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

/** A person or business that the house is shared with. */
export interface HouseMemberItem {
  id: HouseId | null;
  avatar: string | null;
  name: string | null;
  relatedTime: number | null;
  role: HouseRole;
  /** Id of the relation, needed to change or end it. */
  entityId: HouseId | null;
}

/** A search result: a business that the house can be shared with. */
export interface BusinessSearchRow {
  id: HouseId | null;
  name: string | null;
  logo: string | null;
  category: number | null;
  /** The user's existing relation to the business. */
  entityRel: { id: HouseId | null; roleId: HouseId | null } | null;
}

/** A search result: a person whom the house can be shared with. */
export interface SearchMember {
  id: string | number;
  name: string | null;
  email: string | null;
  phoneNumber: string | null;
  countryCode: string | null;
  avatar: string | null;
  /** Id and role of the relation to the signed-in user; null until there is one. */
  entityId: string | number | null;
  roleId: string | number | null;
}
