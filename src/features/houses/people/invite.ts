import { EffectActions } from '@/config/EffectActions';
import { isSame } from '@/core/values/json';
import type { HouseId } from '@/domain/house/model/records';
import type { HouseRole } from '@/domain/house/model/roles';
import type { Send } from '@/store/finish';
import { getMemberKind, type MemberKey, MemberKeyType } from './memberKinds';

export interface Invitation {
  houseId: HouseId;
  memberKey: MemberKey;
  /** Id of the person or business. */
  id: HouseId;
  role: HouseRole;
  /** The relation that there is already. The service does not always tell its role. */
  relation: { id: HouseId; roleId: HouseId | null } | null;
}

async function share(send: Send, { houseId, memberKey, id, role, relation }: Invitation): Promise<void> {
  const failed = 'own_share_not_open';
  let entityId = relation?.id;
  if (memberKey === MemberKeyType.MEMBER.key) {
    const member = { houseId, memberId: id, roleType: role, entityId };
    await send(EffectActions.REQUEST_ADD_HOUSE_MEMBER, member, failed);
    return;
  }
  entityId ??= await send(
    EffectActions.REQUEST_SET_BUSINESS_ROLE,
    { businessId: id, roleId: role.apiRoleId },
    failed,
  );
  await send(EffectActions.REQUEST_ADD_BUSINESS_RELATION, { houseId, entityId }, failed);
}

/**
 * Shares a house. A role that others have already applies to other houses, too: it changes last, so that a failed
 * invitation leaves it as it was.
 */
export async function invite(send: Send, invitation: Invitation): Promise<void> {
  const { houseId, memberKey, role, relation } = invitation;
  if (!relation) return share(send, invitation);
  const { requests } = getMemberKind(memberKey);
  // An earlier attempt may have stopped half-way.
  const shares = await send(requests.list, { houseId }, 'own_share_not_open');
  if (!shares.some(({ entityId }) => isSame(entityId, relation.id))) await share(send, invitation);
  // Unknown roles look like "Member", but may allow more.
  if (!isSame(role.apiRoleId, relation.roleId))
    await send(requests.changeRole, { entityId: relation.id, roleType: role }, 'own_share_old_role');
}
