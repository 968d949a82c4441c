import type { TextKey } from '@/core/i18n';

interface RoleRow {
  key: number;
  title: TextKey;
  /** Role id of the service. Creators have none. */
  apiRoleId?: number;
}

export const HouseMemberRoleType = {
  CREATOR: { key: 0, title: 'member_role_creator' },
  ADMIN: { key: 1, title: 'member_role_admin', apiRoleId: 10 },
  MEMBER: { key: 2, title: 'member_role_member', apiRoleId: 3 },
} satisfies Record<string, RoleRow>;

export const HouseBusinessRoleType = {
  CREATOR: { key: 0, title: 'member_role_creator' },
  ADMIN: { key: 1, title: 'member_role_admin', apiRoleId: 5 },
  MEMBER: { key: 2, title: 'member_role_member', apiRoleId: 4 },
} satisfies Record<string, RoleRow>;

export type HouseRole = RoleRow;
type Roles = Record<'CREATOR' | 'ADMIN' | 'MEMBER', HouseRole>;

export const listOf = ({ CREATOR, ADMIN, MEMBER }: Roles) => [CREATOR, ADMIN, MEMBER];

const findRole = (roles: Roles, roleId: unknown): HouseRole =>
  listOf(roles).find(({ apiRoleId }) => apiRoleId !== undefined && apiRoleId === roleId) ?? roles.MEMBER;
/** Finds the role of a relation. Unknown ids count as plain members. */
export const parseMemberRoleTypeById = (roleId: unknown): HouseRole => findRole(HouseMemberRoleType, roleId);
export const parseBusinessRoleTypeById = (roleId: unknown): HouseRole =>
  findRole(HouseBusinessRoleType, roleId);
