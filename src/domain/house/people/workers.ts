import { toId } from '@/core/values/json';
import { type FailureHooks, failure, type Result, success } from '@/store/effects';
import { fetchDeleteHouse } from '../editing/api';
import type { HouseId, OfHouse } from '../model/records';
import { HouseBusinessRoleType, HouseMemberRoleType, type HouseRole } from '../model/roles';
import { fetchAddHouseMember, removePlantRelatedBusiness } from './api';
import {
  fetchAddRelationTargetBusiness,
  fetchAddRelationTargetPerson,
  fetchModifyRelationTargetBusiness,
} from './relations';

/** Deletes an own house. A shared one is only given back. */
export const deleteHouse = ({
  houseId,
  businessId,
  ...hooks
}: OfHouse & { businessId?: HouseId | null } & FailureHooks) =>
  businessId
    ? removePlantRelatedBusiness({ plantId: houseId, entityId: businessId, ...hooks })
    : fetchDeleteHouse({ houseId, ...hooks });

// ---- Sharing: houses are attached to a relation, whose role applies to all of them ----

const { ADMIN, MEMBER } = HouseBusinessRoleType;

/** Shares a house with a person. Their role is for a new relation; an existing one keeps its own. */
export async function addHouseMember({
  houseId,
  memberId,
  roleType,
  entityId,
  ...hooks
}: OfHouse & { memberId: HouseId; roleType: HouseRole; entityId?: HouseId | null } & FailureHooks): Promise<
  Result<unknown>
> {
  const roleId = roleType.apiRoleId ?? HouseMemberRoleType.MEMBER.apiRoleId;
  if (!entityId && !memberId) return failure(null);
  const relation = entityId
    ? success(entityId)
    : await fetchAddRelationTargetPerson({ roleId, targetEntityId: memberId, ...hooks });
  if (!relation.isSuccess || !relation.data) return failure();
  return fetchAddHouseMember({ houseIdList: [houseId], entityRelIdList: [relation.data], ...hooks });
}

/** Returns the id of the relation. */
export async function setBusinessRole({
  businessId,
  roleId = ADMIN.apiRoleId,
  entityId,
  ...hooks
}: { businessId: HouseId; roleId?: HouseId; entityId?: HouseId | null } & FailureHooks): Promise<
  Result<HouseId>
> {
  if (!entityId && !businessId) return failure(null);
  const answer = entityId
    ? await fetchModifyRelationTargetBusiness({ relationId: entityId, roleId, ...hooks })
    : await fetchAddRelationTargetBusiness({ roleId, targetEntityId: businessId, ...hooks });
  const relationId = entityId || toId(answer.data);
  return answer.isSuccess && relationId ? success(relationId) : failure();
}

export const modifyBusinessRole = ({
  entityId,
  roleType,
  ...hooks
}: { entityId: HouseId; roleType: HouseRole } & FailureHooks) =>
  fetchModifyRelationTargetBusiness({
    relationId: entityId,
    roleId: roleType.apiRoleId ?? MEMBER.apiRoleId,
    ...hooks,
  });
