import { HouseBusinessRoleType, HouseMemberRoleType, type HouseRole, listOf } from './roles';

export const getHouseMemberRoleList = (): HouseRole[] => listOf(HouseMemberRoleType);
export const getHouseBusinessRoleList = (): HouseRole[] => listOf(HouseBusinessRoleType);
