import { EffectActions } from '@/config/EffectActions';
import type { DeviceId } from '@/domain/device/model/records';
import { withFailureTold } from '@/net/client';
import {
  every,
  hooksOf,
  latest,
  type ReadHooks,
  type RequestsOf,
  type Result,
  send,
  success,
  watch,
  withLoading,
} from '@/store/effects';
import {
  type DrawingPhotoParam,
  generateSystemLayoutByDrawings,
  getDeviceDetailInfoOfSystemLayout,
  getDeviceGenerationOfSystemLayout,
  getDeviceListOfSystemLayout,
  getModuleListOfSystemLayout,
  getSystemLayoutElectricDevice,
  getSystemLayoutPhysicalDevice,
} from './api';
import { assembleElectricGroups, assemblePhysicalLayoutData } from './assembly';
import { addSnList2House, uploadAndRecogniseLayoutDrawings } from './drawings';
import { PhysicalMode, type SystemLayoutElectricGroup } from './model';
import {
  checkOptimizerExistInHouse,
  fetchOptimizerList,
  migrateOptimizerData,
  replaceOptimizer,
} from './optimizers';
import { savePlantSystemLayoutData } from './saving';

type OfPlant = { plantId: DeviceId };

async function requestPlan(
  asked: OfPlant & ReadHooks,
): Promise<Result<ReturnType<typeof assemblePhysicalLayoutData>>> {
  const answer = await getSystemLayoutPhysicalDevice(asked);
  return answer.isSuccess ? success(assemblePhysicalLayoutData(answer.data, PhysicalMode.NORMAL)) : answer;
}

async function requestWiring(asked: OfPlant & ReadHooks): Promise<Result<SystemLayoutElectricGroup[]>> {
  const answer = await getSystemLayoutElectricDevice(asked);
  return answer.isSuccess ? success(assembleElectricGroups(answer.data)) : answer;
}

type Search = OfPlant & { deviceSn?: string } & ReadHooks;

const requests = {
  // The plan
  [EffectActions.REQUEST_PLANT_SYSTEM_LAYOUT_PHYSICAL]: latest(requestPlan),
  [EffectActions.REQUEST_PLANT_SYSTEM_LAYOUT_ELECTRIC]: latest(requestWiring),
  [EffectActions.REQUEST_PLANT_SYSTEM_LAYOUT_DEVICE_GENERATION]: latest(getDeviceGenerationOfSystemLayout),
  [EffectActions.REQUEST_SYSTEM_LAYOUT_DEVICE_DETAIL]: withLoading(latest(getDeviceDetailInfoOfSystemLayout)),
  [EffectActions.REQUEST_SYSTEM_LAYOUT_MODULE_LIST]: latest(({ plantId, deviceSn, ...rest }: Search) =>
    getModuleListOfSystemLayout({ systemId: plantId, deviceSn, ...hooksOf(rest) }),
  ),
  [EffectActions.REQUEST_SYSTEM_LAYOUT_DEVICE_LIST]: latest(
    ({ plantId, deviceSn, deviceType, ...rest }: Search & { deviceType: number }) =>
      getDeviceListOfSystemLayout({ systemId: plantId, deviceSn, deviceType, ...hooksOf(rest) }),
  ),
  [EffectActions.REQUEST_SYSTEM_LAYOUT_DATA_SAVE]: withLoading(
    send(savePlantSystemLayoutData, ({ plantId }) => `roof ${plantId}`),
  ),
  [EffectActions.REQUEST_AUTO_GENERATE_LAYOUT]: withLoading(
    latest(
      ({
        houseId,
        drawingsList,
        ...rest
      }: { houseId: DeviceId; drawingsList: DrawingPhotoParam[] } & ReadHooks) =>
        generateSystemLayoutByDrawings({
          houseId,
          photoList: drawingsList,
          ...hooksOf(rest),
          ...withFailureTold,
        }),
    ),
  ),

  // Optimizers
  [EffectActions.REQUEST_UPLAOD_RECOGNISE_DRAWINGS]: every(uploadAndRecogniseLayoutDrawings),
  [EffectActions.REQUEST_ADD_SN_LIST_2_HOUSE]: withLoading(send(addSnList2House)),
  [EffectActions.REQUEST_OPTIMIZER_LIST]: latest(fetchOptimizerList),
  [EffectActions.REQUEST_ADD_OPTIMIZER]: send(replaceOptimizer),
  [EffectActions.REQUEST_MIGRATE_DATA]: send(migrateOptimizerData),

  // ---- Called by nothing yet ----

  [EffectActions.REQUEST_OPTIMIZER_EXIST_IN_HOUSE]: latest(checkOptimizerExistInHouse),
};

declare module '@/store/effects' {
  interface Requests extends RequestsOf<typeof requests> {}
}

export const watchLayoutEffect = () => watch(requests);
