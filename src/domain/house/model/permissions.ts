import { ControlCodeType, PermissionType } from '../../../config/enums';
import { isSame } from '../../../core/values/json';

/** The relation through which a user sees a house that belongs to someone else. */
interface EntityRel {
  id: string | number | null;
  /** 1 a business has shared the house, 2 a person. */
  sourceEntityType: string | number | null;
}
/** One right of the role that a shared house gives its user. */
interface RoleCodeEntry {
  code: string | null;
  isOn: unknown;
}
/** Whatever bears the rights to a house: its row in the list, its record. */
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

/** Who owns a house may do everything there; everyone else what their role grants. */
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

/** What each right of `HousePermissionInfo` is called by the service. */
const CODES = {
  isEditHouseEnable: PermissionType.OWN_HOUSE_EDIT,
  isSetHouseEnable: PermissionType.OWN_HOUSE_SET,
  isDeleteHouseEnable: OUT_FORBID,
  isDeviceListVisible: PermissionType.OWN_HOUSE_DEVICE,
  isAddDeviceEnable: PermissionType.OWN_HOUSE_DEVICE_ADD,
  isEditDeviceEnable: PermissionType.OWN_HOUSE_DEVICE_EDIT,
  isDeleteDeviceEnable: PermissionType.OWN_HOUSE_DEVICE_DELETE,
  isAlarmListVisible: PermissionType.OWN_HOUSE_ALERT,
  isHouseInfoVisible: PermissionType.OWN_HOUSE_ABOUT,
  isHouseLayoutVisible: PermissionType.OWN_HOUSE_SYSTEM_LAYOUT,
} as const;
type Right = keyof typeof CODES;

/** What the signed-in user may do with a house, and how they came to it. */
export type HousePermissionInfo = Record<Right | 'isFromOuter' | 'isFromBusiness' | 'isFromUser', boolean>;

export const transformHousePermissionInfo = ({ entityRel, roleCode }: HouseRights): HousePermissionInfo => ({
  ...(Object.fromEntries(
    Object.entries(CODES).map(([right, code]) => [right, checkIsHasPermission4C(code, roleCode, entityRel)]),
  ) as Record<Right, boolean>),
  isFromOuter: checkPlantIsFromOuter(entityRel),
  isFromBusiness: checkPlantIsFromBusiness(entityRel),
  isFromUser: checkPlantIsFromUser(entityRel),
});
