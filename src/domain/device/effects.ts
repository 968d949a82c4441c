import { EffectActions } from '@/config/EffectActions';
import { LoadingViewType } from '@/core/hud';
import { ofHouse } from '@/domain/house/withIds';
import { every, latest, type RequestsOf, send, watch, withLoading } from '@/store/effects';
import { silentByDefault } from '@/store/silentByDefault';
import { fetchDeviceParamList } from './charts/api';
import {
  requestDeviceChart,
  requestDeviceHomeChart,
  requestMicroStorageChart,
  requestMicroStorageSimpleChart,
} from './charts/workers';
import {
  requestDeviceAgreeProtocol,
  requestDeviceProtocolAgreeResult,
  requestDeviceProtocolList,
  requestDeviceRevokeProtocol,
} from './consent/workers';
import { fetchSendFirmwareUpgrade } from './firmware/api';
import {
  requestDeviceFirmwareUpgradeState,
  requestDeviceFirmwareVersion,
  requestMultiDeviceFirmwareUpgradeState,
} from './firmware/workers';
import { requestDeviceMoreInfo, requestHouseDeviceHomeInfo } from './home/workers';
import { getModuleListInMicroInverter, modifyPlantDeviceName } from './list/api';
import { getHouseState } from './list/loadHouseWithDevices';
import { getDeviceListFastSimple, requestHouseDeviceList } from './list/workers';
import { getPlantBatchMeterConfigData } from './meter/api';
import {
  requestMeterConfigState,
  requestMeterConfiguredInfo,
  requestMeterSpecificationData,
  uploadMeterConfigData,
} from './meter/workers';
import { checkDeviceIsCanControl, checkMultipleDeviceIsCanControl } from './orders/workers';
import { fetchProuctBrandList } from './products/api';
import {
  getDeviceInfoBySnList4HL,
  requestDeviceModelBrand,
  requestGatewayConfigInfo4C,
} from './products/workers';
import {
  addDevice2House,
  addDevice2HouseV2,
  checkDeviceIsValidBySN,
  checkDeviceSnIsValid,
  deleteDeviceFromHouse,
  requestCheckDeviceAreaAvailable,
  requestCheckDevicePassword,
  requestDeviceLastFrame,
} from './setup/workers';
import {
  fetchDeviceFlowConfig,
  fetchDeviceQuickRefreshStatusData,
  fetchPartsConfig,
  getBatchDeviceDetailList,
  getDeviceCommInfo,
  getDeviceDetailInfo,
  getDeviceDetailInfoV2,
  getDeviceOriginalInfo,
  getDeviceServerTimestamp,
} from './values/api';
import { requestDeviceLinkedInfo } from './values/workers';

const requests = {
  // Lists and details
  [EffectActions.REQUEST_HOUSE_STATE]: latest(ofHouse(getHouseState)),
  [EffectActions.REQUEST_DEVICE_LIST]: latest(requestHouseDeviceList),
  [EffectActions.REQUEST_DEVICE_HOME_INFO]: latest(requestHouseDeviceHomeInfo),
  [EffectActions.REQUEST_DEVICE_DETAIL_INFO]: latest(getDeviceDetailInfo),
  [EffectActions.REQUEST_DEVICE_DETAIL_INFO_V2]: latest(getDeviceDetailInfoV2),
  [EffectActions.REQUEST_BATCH_DEVICE_DETAIL_LIST]: latest(getBatchDeviceDetailList),
  [EffectActions.REQUEST_DEVICE_COMM_INFO]: latest(silentByDefault(getDeviceCommInfo)),
  [EffectActions.REQUEST_DEVICE_MORE_INFO]: withLoading(latest(requestDeviceMoreInfo)),
  [EffectActions.REQUEST_DEVICE_QUICK_REFRESH_STATUS]: latest(
    silentByDefault(fetchDeviceQuickRefreshStatusData),
  ),
  [EffectActions.REQUEST_CHECK_DEVICE_CONTROL]: latest(checkDeviceIsCanControl),
  [EffectActions.REQUEST_EDIT_DEVICE_NAME]: withLoading(send(modifyPlantDeviceName)),

  // Adding and removing
  [EffectActions.REQUEST_GET_DEVICE_INFO_HL]: withLoading(latest(getDeviceInfoBySnList4HL)),
  [EffectActions.REQUEST_DEVICE_CONFIG_INFO]: withLoading(latest(requestGatewayConfigInfo4C)),
  [EffectActions.REQUEST_CHECK_DEVICE_PASSWORD]: withLoading(latest(requestCheckDevicePassword)),
  [EffectActions.REQUEST_CHECK_DEVICE_AREA_AVAILABLE]: withLoading(latest(requestCheckDeviceAreaAvailable)),
  [EffectActions.REQUEST_ADD_DEVICE_TO_HOUSE]: withLoading(every(addDevice2House)),
  [EffectActions.REQUEST_ADD_DEVICE_TO_HOUSE_V2]: withLoading(every(addDevice2HouseV2)),
  [EffectActions.REQUEST_DELETE_DEVICE_FROM_HOUSE]: withLoading(send(deleteDeviceFromHouse)),
  [EffectActions.REQUEST_DEVICE_SERVER_TIMESTAMP]: latest(getDeviceServerTimestamp),
  [EffectActions.REQUEST_DEVICE_LAST_FRAME]: latest(requestDeviceLastFrame),

  // Configuration
  [EffectActions.REQUEST_METER_CONFIG_INFO]: withLoading(latest(requestMeterSpecificationData)),
  [EffectActions.REQUEST_METER_CONFIGURED_INFO]: withLoading(latest(requestMeterConfiguredInfo)),
  [EffectActions.REQUEST_METER_CONFIGURED_STATE]: latest(requestMeterConfigState),
  [EffectActions.REQUEST_BATCH_METER_CONFIGURED_INFO]: latest(getPlantBatchMeterConfigData),
  [EffectActions.REQUEST_UPDATE_METER_CONFIG_INFO]: withLoading(send(uploadMeterConfigData)),
  [EffectActions.REQUEST_DEVICE_LINKED_INFO]: latest(requestDeviceLinkedInfo),
  [EffectActions.REQUEST_DEVICE_PARTS_CONFIG]: latest(fetchPartsConfig),
  [EffectActions.REQUEST_DEVICE_MODEL_BRAND_INFO]: latest(requestDeviceModelBrand),
  [EffectActions.REQUEST_DEVICE_FLOW_INFO]: latest(fetchDeviceFlowConfig),

  // Documents to accept
  [EffectActions.REQUEST_DEVICE_PROTOCOL_AGREE_RESULT]: latest(requestDeviceProtocolAgreeResult),
  [EffectActions.REQUEST_DEVICE_PROTOCOL_LIST]: latest(requestDeviceProtocolList),
  [EffectActions.REQUEST_DEVICE_AGREE_PROTOCOL]: send(requestDeviceAgreeProtocol),
  [EffectActions.REQUEST_DEVICE_REVOKE_PROTOCOL]: withLoading(
    send(requestDeviceRevokeProtocol),
    LoadingViewType.SETTING,
  ),

  // Charts
  [EffectActions.REQUEST_DEVICE_CHART_PARAM_LIST]: latest(silentByDefault(fetchDeviceParamList)),
  [EffectActions.REQUEST_DEVICE_HOME_CHART]: latest(requestDeviceHomeChart),
  [EffectActions.REQUEST_DEVICE_CHART]: latest(requestDeviceChart),
  [EffectActions.REQUEST_MS_DEVICE_CHART]: latest(requestMicroStorageSimpleChart),

  // Firmware
  [EffectActions.REQUEST_DEVICE_FIRMWARE_VERSION]: latest(requestDeviceFirmwareVersion),
  [EffectActions.REQUEST_DEVICE_FIRMWARE_UPGRADE_STATE]: latest(requestDeviceFirmwareUpgradeState),
  [EffectActions.REQUEST_DEVICE_MULTI_FIRMWARE_UPGRADE_STATE]: latest(requestMultiDeviceFirmwareUpgradeState),
  [EffectActions.REQUEST_DEVICE_FIRMWARE_UPGRADE]: send(fetchSendFirmwareUpgrade),

  // ---- Called by nothing yet ----

  // Lists and details
  [EffectActions.REQUEST_DEVICE_LIST_FAST_SIMPLE]: latest(silentByDefault(getDeviceListFastSimple)),
  [EffectActions.REQUEST_MODULE_LIST_4_MICRO_INVERTER]: latest(silentByDefault(getModuleListInMicroInverter)),
  [EffectActions.REQUEST_DEVICE_ORIGINAL_INFO]: latest(silentByDefault(getDeviceOriginalInfo)),
  [EffectActions.REQUEST_CHECK_DEVICE_LIST_CONTROL]: latest(checkMultipleDeviceIsCanControl),

  // Adding and removing
  [EffectActions.REQUEST_CHECK_DEVICE_SN]: withLoading(latest(checkDeviceSnIsValid)),
  [EffectActions.REQUEST_CHECK_DEVICE_VALID_BY_SN]: latest(checkDeviceIsValidBySN),
  [EffectActions.REQUEST_DEVICE_BRAND_LIST]: latest(fetchProuctBrandList),

  // Charts
  [EffectActions.REQUEST_MICRO_STORAGE_CHART]: latest(requestMicroStorageChart),
};

declare module '@/store/effects' {
  interface Requests extends RequestsOf<typeof requests> {}
}

export const watchDeviceEffect = () => watch(requests);
