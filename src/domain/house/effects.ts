import { EffectActions } from '@/config/EffectActions';
import { fetchAreaInfoByAreaId, getAllAreaCountryList } from '@/domain/places/regionApi';
import {
  every,
  type FailureHooks,
  failure,
  latest,
  type ReadHooks,
  type RequestsOf,
  send,
  success,
  watch,
} from '@/store/effects';
import {
  fetchAddHouse,
  fetchUpdateHouseAnswer,
  fetchUpdateHouseAuth,
  fetchUpdateHouseInfo,
} from './editing/api';
import { fetchHouseOtherFlowInfo, fetchHouseQuickRefreshState, startHouseQuickRefresh } from './live/api';
import { liveRequests } from './live/effects';
import { getHouseMergedRealtimeData } from './live/workers';
import type { HouseId, OfHouse } from './model/records';
import { getPlantLoggerNetworkingInfo } from './networking/api';
import {
  fetchAddHouseBusiness,
  fetchAddOmBusiness,
  fetchAuthDeviceToBusiness,
  fetchDeleteOmBusiness,
  fetchHouseMemberList,
  fetchHouseOmProviderList,
  fetchHouseRelatedBusinessList,
  removePlantRelatedBusiness,
  removePlantRelatedUser,
} from './people/api';
import { fetchExistedBusinessList } from './people/relations';
import { transformBusinessList } from './people/transforms';
import { addHouseMember, deleteHouse, modifyBusinessRole, setBusinessRole } from './people/workers';
import { transformHouseCityData, transformHouseCityDataByCode } from './place/transforms';
import { getWeather } from './place/workers';
import { fetchIsCanDynamicElectricity, getValidTemplateList } from './prices/api';
import { transformTariffTemplate } from './prices/transforms';
import { fetchHouseBasicInfo, fetchHouseDetailInfo, fetchHouseList } from './reading/api';
import { ofHouse, withIds } from './withIds';

type Relation = OfHouse & { entityId: HouseId } & FailureHooks;
const endRelation = (end: typeof removePlantRelatedUser) =>
  withIds(['houseId', 'entityId'], ({ houseId, ...rest }: Relation) => end({ plantId: houseId, ...rest }));

const saveWholeHouse = send(ofHouse(fetchUpdateHouseInfo));

const requests = {
  // Records
  [EffectActions.REQUEST_HOUSE_LIST]: latest(fetchHouseList),
  [EffectActions.REQUEST_HOUSE_INFO]: latest(ofHouse(fetchHouseBasicInfo)),
  [EffectActions.REQUEST_HOUSE_DETAIL_INFO]: latest(ofHouse(fetchHouseDetailInfo)),

  // Location
  [EffectActions.REQUEST_HOUSE_CITY]: latest(
    withIds(['cityId'], ({ cityId, ...hooks }: { cityId: HouseId } & ReadHooks) =>
      fetchAreaInfoByAreaId({ areaId: cityId, dataTransformer: transformHouseCityData, ...hooks }),
    ),
  ),
  [EffectActions.REQUEST_WEATHER]: latest(getWeather),

  // Live values
  ...liveRequests,
  [EffectActions.REQUEST_HOUSE_MERGED_REALTIME_DATE]: latest(ofHouse(getHouseMergedRealtimeData)),
  [EffectActions.REQUEST_HOUSE_OTHER_FLOW_INFO]: latest(ofHouse(fetchHouseOtherFlowInfo)),
  [EffectActions.REQUEST_HOUSE_QUICK_REFRESH_STATE]: latest(ofHouse(fetchHouseQuickRefreshState)),
  [EffectActions.REQUEST_START_QUICK_REFRESH]: every(ofHouse(startHouseQuickRefresh)),

  // Creating, editing, deleting
  [EffectActions.REQUEST_ADD_HOUSE]: send(fetchAddHouse),
  [EffectActions.REQUEST_UPDATE_HOUSE_AUTH]: send(ofHouse(fetchUpdateHouseAuth)),
  [EffectActions.REQUEST_UPDATE_HOUSE_ANSWER]: send(ofHouse(fetchUpdateHouseAnswer)),
  [EffectActions.REQUEST_UPDATE_HOUSE_NAME]: saveWholeHouse,
  [EffectActions.REQUEST_DELETE_HOUSE]: send(ofHouse(deleteHouse)),

  // People and businesses
  [EffectActions.REQUEST_HOUSE_MEMBER_LIST]: latest(ofHouse(fetchHouseMemberList)),
  [EffectActions.REQUEST_HOUSE_RELATED_BUSINESSES_LIST]: latest(ofHouse(fetchHouseRelatedBusinessList)),
  [EffectActions.REQUEST_ADD_HOUSE_MEMBER]: send(ofHouse(addHouseMember)),
  [EffectActions.REQUEST_DELETE_HOUSE_MEMBER]: send(endRelation(removePlantRelatedUser)),
  [EffectActions.REQUEST_HOUSE_BUSINESS_LIST]: latest(
    ({ keyword, ...hooks }: { keyword?: string } & ReadHooks) =>
      fetchExistedBusinessList({ keyword, dataTransformer: transformBusinessList, ...hooks }),
  ),
  [EffectActions.REQUEST_SET_BUSINESS_ROLE]: send(setBusinessRole),
  [EffectActions.REQUEST_MODIFY_RELATED_BUSINESSES_ROLE]: send(withIds(['entityId'], modifyBusinessRole)),
  [EffectActions.REQUEST_ADD_BUSINESS_RELATION]: send(
    withIds(['houseId', 'entityId'], ({ houseId, entityId, ...hooks }: Relation) =>
      fetchAddHouseBusiness({ houseIdList: [houseId], entityRelIdList: [entityId], ...hooks }),
    ),
  ),
  [EffectActions.REQUEST_DELTE_BUSINESS_RELATION]: send(endRelation(removePlantRelatedBusiness)),

  // Businesses that maintain the house
  [EffectActions.REQUEST_HOUSE_OM_PROVIDER_LIST]: latest(ofHouse(fetchHouseOmProviderList)),
  [EffectActions.REQUEST_ADD_OM_BUSINESS]: send(withIds(['houseId', 'businessId'], fetchAddOmBusiness)),
  [EffectActions.REQUEST_AUTH_DEVICE_TO_BUSINESS]: send(
    withIds(['houseId', 'id'], fetchAuthDeviceToBusiness),
  ),
  [EffectActions.REQUEST_DEL_OM_BUSINESS]: send(withIds(['id'], fetchDeleteOmBusiness)),

  // Prices and loggers
  [EffectActions.REQUEST_HOUSE_ELE_PRICE_TEMPLATE]: latest(
    ofHouse(async ({ houseId, ...hooks }: OfHouse & ReadHooks) => {
      const answer = await getValidTemplateList({ stationId: houseId, ...hooks });
      return answer.isSuccess ? success(transformTariffTemplate(answer.data)) : failure();
    }),
  ),
  [EffectActions.REQUEST_IS_CAN_DYNAMIC_ELECTRICITY]: latest(ofHouse(fetchIsCanDynamicElectricity)),
  [EffectActions.REQUEST_PLANT_COLLECTOR_NETWORKING_INFO]: latest(
    withIds(['plantId'], getPlantLoggerNetworkingInfo),
  ),

  // ---- Called by nothing yet ----

  [EffectActions.REQUEST_HOUSE_CITY_4_CODE]: latest(
    async ({ cityCode, ...rest }: { cityCode: string; keyword?: string } & ReadHooks) => {
      const answer = await getAllAreaCountryList(rest);
      return answer.isSuccess ? success(transformHouseCityDataByCode(answer.data, cityCode)) : failure();
    },
  ),
  [EffectActions.REQUEST_UPDATE_HOUSE_ADDRESS]: saveWholeHouse,
  [EffectActions.REQUEST_UPDATE_HOUSE_TIME_ZONE]: saveWholeHouse,
  [EffectActions.REQUEST_UPDATE_HOUSE_CAPACITY]: saveWholeHouse,
};

declare module '@/store/effects' {
  interface Requests extends RequestsOf<typeof requests> {}
}

export const watchHouseEffect = () => watch(requests);
