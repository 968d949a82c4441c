import { toId } from '../../core/values/json';
import { silent } from '../../net/client';
import { type FailureHooks, failure, type ReadHooks, type Result, success } from '../../store/effects';
import { fetchNowWeatherInfoByLatLon } from '../places/regionApi';
import { fetchDeleteHouse } from './api/edits';
import type { OfHouse } from './api/houses';
import { fetchHouseFastRealtimeInfo, fetchHouseRealtimeInfo } from './api/live';
import { fetchAddHouseMember, removePlantRelatedBusiness } from './api/people';
import {
  fetchAddRelationTargetBusiness,
  fetchAddRelationTargetPerson,
  fetchModifyRelationTargetBusiness,
  fetchModifyRelationTargetPerson,
} from './api/relations';
import type { HouseRealtimeInfo } from './model/live';
import type { HouseId, WeatherItem } from './model/records';
import { HouseBusinessRoleType, HouseMemberRoleType, type HouseRole } from './model/roles';
import { transformCurrentWeatherData } from './transforms/places';

/** Workers that need more than one call. */

/** The fast record has the current values, the slow one the totals. */
export async function getHouseMergedRealtimeData(
  asked: OfHouse & ReadHooks,
): Promise<Result<HouseRealtimeInfo>> {
  const [slow, fast] = await Promise.all([fetchHouseRealtimeInfo(asked), fetchHouseFastRealtimeInfo(asked)]);
  if (!slow.isSuccess) return failure();
  return success({ ...slow.data, ...(fast.isSuccess && fast.data) });
}

export async function getWeather({
  latitude,
  longitude,
  signal,
}: { latitude?: number | null; longitude?: number | null } & ReadHooks): Promise<Result<WeatherItem | null>> {
  if (latitude == null || longitude == null) return failure(null);
  const dataTransformer = transformCurrentWeatherData;
  return fetchNowWeatherInfoByLatLon({ latitude, longitude, dataTransformer, signal, ...silent });
}

/** Deletes an own house. A shared one is only given back. */
export const deleteHouse = ({
  houseId,
  businessId,
  ...hooks
}: OfHouse & { businessId?: HouseId | null } & FailureHooks) =>
  businessId
    ? removePlantRelatedBusiness({ plantId: houseId, entityId: businessId, ...hooks })
    : fetchDeleteHouse({ houseId, ...hooks });

// ---- Sharing: create a relation with a role first, then attach the house to it ----

interface RoleFor extends FailureHooks {
  roleId: HouseId;
  targetEntityId: HouseId;
  /** Id of the existing relation, if any. */
  entityId?: HouseId | null;
}
/** Returns the id of the relation. */
const giveRole =
  (create: typeof fetchAddRelationTargetPerson, modify: typeof fetchModifyRelationTargetPerson) =>
  async ({ roleId, targetEntityId, entityId, ...hooks }: RoleFor): Promise<Result<HouseId>> => {
    if (!entityId && !targetEntityId) return failure(null);
    const answer = entityId
      ? await modify({ relationId: entityId, roleId, ...hooks })
      : await create({ roleId, targetEntityId, ...hooks });
    const relationId = entityId || toId(answer.data);
    return answer.isSuccess && relationId ? success(relationId) : failure();
  };
const giveRoleToPerson = giveRole(fetchAddRelationTargetPerson, fetchModifyRelationTargetPerson);
const giveRoleToBusiness = giveRole(fetchAddRelationTargetBusiness, fetchModifyRelationTargetBusiness);

const { ADMIN, MEMBER } = HouseBusinessRoleType;

/** The data of a failure tells whether the person already has the role and only the house is not shared yet. */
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
  const relation = await giveRoleToPerson({ roleId, targetEntityId: memberId, entityId, ...hooks });
  if (!relation.isSuccess) return failure();
  const shares = { houseIdList: [houseId], entityRelIdList: [relation.data] };
  const shared = await fetchAddHouseMember({ ...shares, ...hooks });
  return shared.isSuccess ? shared : failure({ isRoleGiven: true });
}

export const setBusinessRole = ({
  businessId,
  roleId = ADMIN.apiRoleId,
  ...rest
}: { businessId: HouseId; roleId?: HouseId; entityId?: HouseId | null } & FailureHooks) =>
  giveRoleToBusiness({ roleId, targetEntityId: businessId, ...rest });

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
