import { ApiConfig } from '@/config/ApiConfig';
import { getLanguageCode4API } from '@/core/i18n';
import { fromList, fromPage, toId } from '@/core/values/json';
import { deletingBy, get, post, remove } from '@/net/client';
import { path } from '@/net/path';
import type { FailureHooks, ReadHooks } from '@/store/effects';
import type { HouseId, OfHouse } from '../model/records';
import {
  transformHouseMemberList,
  transformHouseRelatedBusinessList,
  transformOmProviderListMergeByType,
} from './transforms';

const { MAINTAIN } = ApiConfig.NGINX;

// ---- Sharing with people and businesses ----

const everyone = () => ({ page: 1, size: 3000, language: getLanguageCode4API() });

export const fetchHouseMemberList = ({ houseId, ...hooks }: OfHouse & ReadHooks) =>
  get({
    url: MAINTAIN + path`/station/${houseId}/queryRelated/users`,
    params: everyone(),
    dataTransformer: fromPage(transformHouseMemberList),
    ...hooks,
  });

export const fetchHouseRelatedBusinessList = ({ houseId, ...hooks }: OfHouse & ReadHooks) =>
  get({
    url: MAINTAIN + path`/station/${houseId}/queryRelated/businesses`,
    params: everyone(),
    dataTransformer: fromPage(transformHouseRelatedBusinessList),
    ...hooks,
  });

interface Shares extends FailureHooks {
  houseIdList: HouseId[];
  entityRelIdList: HouseId[];
}
/** Shares houses with the people or businesses of the given relations. */
const share =
  (kind: 'user' | 'business') =>
  ({ houseIdList, entityRelIdList, ...hooks }: Shares) =>
    post({
      url: `${MAINTAIN}/station/addRelated/${kind}`,
      body: { stationIdList: houseIdList, entityRelIdList },
      ...hooks,
    });
export const fetchAddHouseMember = share('user');
export const fetchAddHouseBusiness = share('business');

interface Share extends FailureHooks {
  plantId: HouseId;
  /** Id of the relation. */
  entityId: HouseId;
}
const unshare =
  (kind: 'user' | 'business') =>
  ({ plantId, entityId, ...hooks }: Share) =>
    remove({
      url: MAINTAIN + path`/station/${plantId}/deleteRelated/${kind}/${entityId}`,
      body: {},
      ...hooks,
    });
export const removePlantRelatedUser = unshare('user');
export const removePlantRelatedBusiness = unshare('business');

// ---- Businesses that maintain a house. Each has a card ----

export const fetchHouseOmProviderList = ({
  houseId,
  isFromOuter,
  ...hooks
}: OfHouse & { isFromOuter?: boolean } & ReadHooks) =>
  get({
    url: MAINTAIN + path`/stationOrgRel/getList/${houseId}`,
    params: { language: getLanguageCode4API(), isSelf: isFromOuter ? '0' : '1' },
    dataTransformer: fromList(transformOmProviderListMergeByType),
    ...hooks,
  });

/** Answers with the id of the new card. */
export const fetchAddOmBusiness = ({
  houseId,
  businessId,
  ...hooks
}: OfHouse & { businessId: HouseId } & FailureHooks) =>
  post({
    url: `${MAINTAIN}/stationOrgRel/add`,
    body: { stationId: houseId, orgId: businessId },
    dataTransformer: toId,
    ...hooks,
  });

/** Grants or withdraws a business's access to the devices of the house. */
export const fetchAuthDeviceToBusiness = ({
  houseId,
  entityId,
  id,
  isAuth,
  ...hooks
}: OfHouse & { id: HouseId; entityId?: HouseId | null; isAuth: boolean } & FailureHooks) =>
  post({
    url: `${MAINTAIN}/stationOrgRel/auth`,
    body: { id, entityId, status: isAuth ? 1 : 0, stationId: houseId },
    ...hooks,
  });

/** Deletes, although the service wants a GET. */
export const fetchDeleteOmBusiness = ({ id, ...hooks }: { id: HouseId } & FailureHooks) =>
  deletingBy(get)({ url: MAINTAIN + path`/stationOrgRel/delete/${id}`, ...hooks });
