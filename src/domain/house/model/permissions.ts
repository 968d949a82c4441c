import { ControlCodeType, PermissionType } from '@/config/enums';
import { isSame } from '@/core/values/json';

/** Relation that gives the user access to someone else's house. */
interface EntityRel {
  id: string | number | null;
  /** 1: shared by a business, 2: shared by a person. */
  sourceEntityType: string | number | null;
}
/** One right of the user's role in a shared house. */
interface RoleCodeEntry {
  code: string | null;
  isOn: unknown;
}
/** Rights fields, which both the list's rows and the house's record have. */
export interface HouseRights {
  entityRel: EntityRel | null;
  roleCode: RoleCodeEntry[];
}

const checkPlantIsFromOuter = (entityRel?: EntityRel | null): boolean => Boolean(entityRel?.id);
const isSharedBy = (sourceType: number) => (entityRel?: EntityRel | null) =>
  checkPlantIsFromOuter(entityRel) && isSame(entityRel?.sourceEntityType, sourceType);
const checkPlantIsFromBusiness = isSharedBy(1);
const checkPlantIsFromUser = isSharedBy(2);

const { FORBID, OUT_FORBID, PERMISSION_HALF, PERMISSION_ALL } = ControlCodeType;

/** Owners may do everything. Others need the right in their role. */
function checkIsHasPermission4C(
  code: string,
  roleCode?: RoleCodeEntry[] | null,
  entityRel?: EntityRel | null,
): boolean {
  if (!code) return true;
  if (code === FORBID) return false;
  if (!checkPlantIsFromOuter(entityRel)) return true;
  if (code === OUT_FORBID) return false;
  const isOn = roleCode?.find((entry) => entry.code === code)?.isOn;
  return isOn === true || isSame(isOn, PERMISSION_HALF) || isSame(isOn, PERMISSION_ALL);
}

/** The service's code for each right. */
const CODES = {
  isEditHouseEnable: PermissionType.OWN_HOUSE_EDIT,
  isSetHouseEnable: PermissionType.OWN_HOUSE_SET,
  isDeleteHouseEnable: OUT_FORBID,
  /** To decide who else sees the house. */
  isShareHouseEnable: OUT_FORBID,
  isDeviceListVisible: PermissionType.OWN_HOUSE_DEVICE,
  isAddDeviceEnable: PermissionType.OWN_HOUSE_DEVICE_ADD,
  isEditDeviceEnable: PermissionType.OWN_HOUSE_DEVICE_EDIT,
  isDeleteDeviceEnable: PermissionType.OWN_HOUSE_DEVICE_DELETE,
  isAlarmListVisible: PermissionType.OWN_HOUSE_ALERT,
  isHouseInfoVisible: PermissionType.OWN_HOUSE_ABOUT,
  isHouseLayoutVisible: PermissionType.OWN_HOUSE_SYSTEM_LAYOUT,
} as const;
type Right = keyof typeof CODES;

/** Rights of the signed-in user in a house, and who shared it with them. */
export type HousePermissionInfo = Record<Right | 'isFromOuter' | 'isFromBusiness' | 'isFromUser', boolean>;

export const transformHousePermissionInfo = ({ entityRel, roleCode }: HouseRights): HousePermissionInfo => ({
  ...(Object.fromEntries(
    Object.entries(CODES).map(([right, code]) => [right, checkIsHasPermission4C(code, roleCode, entityRel)]),
  ) as Record<Right, boolean>),
  isFromOuter: checkPlantIsFromOuter(entityRel),
  isFromBusiness: checkPlantIsFromBusiness(entityRel),
  isFromUser: checkPlantIsFromUser(entityRel),
});
