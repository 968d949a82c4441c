import { EffectActions } from '@/config/EffectActions';
import { EventNameType } from '@/config/EventNameType';
import type { TextKey } from '@/core/i18n';
import type { ColorName } from '@/core/theme/palettes';
import { HouseBusinessRoleType, HouseMemberRoleType, type HouseRole } from '@/domain/house/model/roles';

interface MemberKind {
  key: 0 | 1;
  roles: Record<'ADMIN' | 'MEMBER', HouseRole>;
  texts: Record<'chooseRole' | 'whom' | 'placeholder' | 'notRemoved', TextKey> & { unknown: TextKey[] };
  requests: Record<'search' | 'list' | 'changeRole' | 'remove', string>;
  removeEvent: EventNameType;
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
      unknown: ['member_search_empty', 'own_member_unknown'],
      notRemoved: 'delete_failed',
    },
    requests: {
      search: EffectActions.REQUEST_SEARCH_MEMBER,
      list: EffectActions.REQUEST_HOUSE_MEMBER_LIST,
      changeRole: EffectActions.REQUEST_MODIFY_MEMBER_ROLE,
      remove: EffectActions.REQUEST_DELETE_HOUSE_MEMBER,
    },
    removeEvent: EventNameType.MINE_SHARE_DELEME_BTN,
  },
  BUSINESS: {
    key: 1,
    roles: HouseBusinessRoleType,
    texts: {
      chooseRole: 'share_business_role_tips0',
      whom: 'invite_member_data2',
      placeholder: 'invite_member_data3',
      unknown: ['member_search_empty'],
      notRemoved: 'own_business_not_removed',
    },
    requests: {
      search: EffectActions.REQUEST_HOUSE_BUSINESS_LIST,
      list: EffectActions.REQUEST_HOUSE_RELATED_BUSINESSES_LIST,
      changeRole: EffectActions.REQUEST_MODIFY_RELATED_BUSINESSES_ROLE,
      remove: EffectActions.REQUEST_DELTE_BUSINESS_RELATION,
    },
    removeEvent: EventNameType.MINE_SHARE_UNSHARE_BTN,
  },
} as const satisfies Record<string, MemberKind>;
export type MemberKey = MemberKind['key'];

export const getMemberKind = (key: MemberKey) =>
  key === MemberKeyType.BUSINESS.key ? MemberKeyType.BUSINESS : MemberKeyType.MEMBER;

/** Colours by role key. Both kinds use the same keys. */
const COLORS: Record<number, ColorName> = {
  [HouseMemberRoleType.CREATOR.key]: 'mainTheme',
  [HouseMemberRoleType.ADMIN.key]: 'status_warning',
  [HouseMemberRoleType.MEMBER.key]: 'status_static',
};
export const getRoleColor = ({ key }: HouseRole): ColorName => COLORS[key] ?? 'status_static';
