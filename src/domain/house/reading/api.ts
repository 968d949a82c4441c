import { ApiConfig } from '@/config/ApiConfig';
import { PlantEnergyType } from '@/config/enums';
import { getLanguageCode4API } from '@/core/i18n';
import { fromPage } from '@/core/values/json';
import { get, getRequest, postRequest, withNetworkAlert } from '@/net/client';
import { path } from '@/net/path';
import { failure, type ReadHooks, type Result, success } from '@/store/effects';
import type { HouseListItem, HouseListResult, OfHouse } from '../model/records';
import { transformHouseBasicInfo, transformHouseDetailInfo, transformHouseList } from './transforms';

const { NGINX, SORT_DIRECTION, SORT_PROPERTY } = ApiConfig;
const { MAINTAIN } = NGINX;

const fetchHousePage = (page: number, hooks: ReadHooks) =>
  postRequest({
    url: `${MAINTAIN}/operating/station/v2/search`,
    params: {
      page,
      size: 1000,
      'order.direction': SORT_DIRECTION.ASC,
      'order.property': SORT_PROPERTY.NAME,
    },
    body: { powerTypeList: [PlantEnergyType.PV.key] },
    dataTransformer: fromPage(transformHouseList, page),
    ...hooks,
  });

/**
 * Installers can have more houses than one page holds. Fails as a whole: a missing house counts as deleted. While others
 * add houses, one can be on two pages.
 */
export async function fetchHouseList(hooks: ReadHooks): Promise<Result<HouseListResult>> {
  const houses = new Map<HouseListItem['houseId'], HouseListItem>();
  for (let page = 1; ; page++) {
    const answer = await fetchHousePage(page, hooks);
    if (!answer.isSuccess) return answer;
    const { total, list } = answer.data;
    const known = houses.size;
    for (const house of list) houses.set(house.houseId, house);
    // Without a right total, the first page without new ones is the end.
    const isEnd = houses.size === known || (total > 0 && houses.size >= total);
    if (isEnd) return success({ total, list: [...houses.values()] });
  }
}

/**
 * The service gives one answer for both: the house was deleted, or is no longer shared with the user. As an
 * `errorHandler` it leaves that to the page, which shows it.
 */
export const checkIsGone = (status: number, code?: string) => status === 403 && code === 'access_denied';

/** The data of a failure tells whether the house is gone. */
const readHouse =
  <Data>(call: typeof get, part: string, dataTransformer: (answer: unknown) => Data) =>
  async ({ houseId, errorHandler, ...hooks }: OfHouse & ReadHooks): Promise<Result<Data>> => {
    let isDeleted = false;
    const answer = await call({
      url: MAINTAIN + path`/station/${houseId}` + part,
      params: { language: getLanguageCode4API() },
      dataTransformer,
      errorHandler(status, code) {
        isDeleted = checkIsGone(status, code);
        return errorHandler?.(status, code);
      },
      ...withNetworkAlert,
      ...hooks,
    });
    return answer.isSuccess ? answer : failure({ isDeleted });
  };
const readBasicInfo = readHouse(get, '', transformHouseBasicInfo);
export const fetchHouseDetailInfo = readHouse(getRequest, '/detail', transformHouseDetailInfo);

/** Says nothing if the house is gone: the pages about it show that. */
export const fetchHouseBasicInfo = ({ errorHandler, ...asked }: OfHouse & ReadHooks) =>
  readBasicInfo({
    ...asked,
    errorHandler: (status, code) => checkIsGone(status, code) || errorHandler?.(status, code),
  });
