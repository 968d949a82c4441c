import { ApiConfig } from '../../../config/ApiConfig';
import { PlantEnergyType } from '../../../config/enums';
import { getLanguageCode4API } from '../../../core/i18n';
import { fromPage } from '../../../core/values/json';
import { get, getRequest, postRequest, withNetworkAlert } from '../../../net/client';
import { path } from '../../../net/path';
import { failure, type ReadHooks, type Result } from '../../../store/effects';
import type { HouseBasicInfo, HouseId } from '../model/records';
import { transformHouseBasicInfo, transformHouseDetailInfo, transformHouseList } from '../transforms/houses';

const { NGINX, SORT_DIRECTION, SORT_PROPERTY } = ApiConfig;
const { MAINTAIN } = NGINX;

export type OfHouse = { houseId: HouseId };

export const fetchHouseList = ({ page = 1, ...hooks }: { page?: number } & ReadHooks) =>
  postRequest({
    url: `${MAINTAIN}/operating/station/v2/search`,
    params: {
      page,
      size: 1000,
      'order.direction': SORT_DIRECTION.ASC,
      'order.property': SORT_PROPERTY.NAME,
    },
    body: { powerTypeList: [PlantEnergyType.PV.key] },
    dataTransformer: fromPage(transformHouseList),
    ...hooks,
  });

/** The data of a failure tells whether the house has been deleted. Pages show that in their own way. */
export async function fetchHouseBasicInfo({
  houseId,
  errorHandler,
  ...hooks
}: OfHouse & ReadHooks): Promise<Result<HouseBasicInfo>> {
  let isDeleted = false;
  const answer = await get({
    url: MAINTAIN + path`/station/${houseId}`,
    params: { language: getLanguageCode4API() },
    dataTransformer: transformHouseBasicInfo,
    errorHandler(status, code) {
      isDeleted = status === 403 && code === 'access_denied';
      return isDeleted || errorHandler?.(status, code);
    },
    ...withNetworkAlert,
    ...hooks,
  });
  return answer.isSuccess ? answer : failure({ isDeleted });
}

export const fetchHouseDetailInfo = ({ houseId, ...hooks }: OfHouse & ReadHooks) =>
  getRequest({
    url: MAINTAIN + path`/station/${houseId}/detail`,
    params: { language: getLanguageCode4API() },
    dataTransformer: transformHouseDetailInfo,
    ...withNetworkAlert,
    ...hooks,
  });
