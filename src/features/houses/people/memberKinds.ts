import type { TextKey } from '../../../core/i18n';
import type { ColorName } from '../../../core/theme/palettes';
import {
  HouseBusinessRoleType,
  HouseMemberRoleType,
  type HouseRole,
} from '../../../domain/house/model/roles';

interface MemberKind {
  key: 0 | 1;
  roles: Record<'ADMIN' | 'MEMBER', HouseRole>;
  texts: Record<'chooseRole' | 'whom' | 'placeholder', TextKey>;
}

/** Kinds of members that a house can be shared with. */
export const MemberKeyType = {
  /** People. */
  MEMBER: {
    key: 0,
    roles: HouseMemberRoleType,
    texts: {
      chooseRole: 'member_role_tips0',
      whom: 'member_add_tips',
      placeholder: 'invite_member_data1',
    },
  },
  BUSINESS: {
    key: 1,
    roles: HouseBusinessRoleType,
    texts: {
      chooseRole: 'share_business_role_tips0',
      whom: 'invite_member_data2',
      placeholder: 'invite_member_data3',
    },
  },
} as const satisfies Record<string, MemberKind>;
export type MemberKey = MemberKind['key'];

export const getMemberKind = (key: MemberKey): MemberKind =>
  key === MemberKeyType.BUSINESS.key ? MemberKeyType.BUSINESS : MemberKeyType.MEMBER;

/** Colours by role key. Both kinds use the same keys. */
const COLORS: Record<number, ColorName> = {
  [HouseMemberRoleType.CREATOR.key]: 'mainTheme',
  [HouseMemberRoleType.ADMIN.key]: 'status_warning',
  [HouseMemberRoleType.MEMBER.key]: 'status_static',
};
export const getRoleColor = ({ key }: HouseRole): ColorName => COLORS[key] ?? 'status_static';
