import { ApiConfig } from '@/config/ApiConfig';
import { AppConfig } from '@/config/AppConfig';
import { fromList, isYes, toList, toRecord, toText, toYesOrNo } from '@/core/values/json';
import { type HumanPass, toHumanFields } from '@/domain/cloud/human-check/humanCheck';
import { get, getRequest, post, remove } from '@/net/client';
import { path } from '@/net/path';
import type { FailureHooks, ReadHooks } from '@/store/effects';
import { readMeterConfig, readMeterConfigStates } from '../meter/configTransforms';
import type { MeterConfig } from '../meter/model';
import type { DeviceId } from '../model/records';

/** Calls that list, add, remove and rename the devices of a house. */

const { MAINTAIN, STATION } = ApiConfig.NGINX;

type InHouse = { houseId: DeviceId };
type OfDevice = InHouse & { deviceId: DeviceId };

// ---- Lists, whose answers are read by `transformDeviceListSortByType` ----

export const getPlantDeviceListFastNoType = ({
  houseId,
  systemId,
  isNeedVirtualDevice = AppConfig.IS_SUPPORT_DEVICE_BRAND,
  ...hooks
}: InHouse & { systemId?: DeviceId | null; isNeedVirtualDevice?: boolean } & ReadHooks) =>
  getRequest({
    url: MAINTAIN + path`/fast/device/NoDeviceType/${houseId}/device-list`,
    params: { systemId, isNeedVirtualDevice },
    dataTransformer: fromList(toList),
    ...hooks,
  });

export const getPlantDeviceListFast = ({
  houseId,
  systemId,
  deviceType,
  deviceStatus,
  ...hooks
}: InHouse & {
  systemId?: DeviceId | null;
  deviceType: string | number;
  deviceStatus?: string | number | null;
} & ReadHooks) =>
  getRequest({
    url: MAINTAIN + path`/fast/device/${houseId}/device-list`,
    params: { deviceType, deviceStatus, systemId },
    dataTransformer: fromList(toList),
    ...hooks,
  });

export const getModuleListInMicroInverter = ({
  houseId,
  systemId,
  deviceId,
  ...hooks
}: OfDevice & { systemId?: DeviceId | null } & ReadHooks) =>
  get({
    url: MAINTAIN + path`/operating/station/${houseId}/microInverter/pvmodule/list`,
    params: { systemId, microInverterId: deviceId },
    dataTransformer: fromList(toList),
    ...hooks,
  });

// ---- Adding and removing ----

/** Reads the checks of a serial number before the device is added to a house. */
function readFindings(answer: unknown) {
  const { existed, addedByOther, codeMsg } = toRecord(answer);
  return { existed: isYes(existed), addedByOther: isYes(addedByOther), codeMsg: toText(codeMsg) };
}
type ToAdd = InHouse & { gatewaySn: string };

export const checkGatewayIsCanAdd = ({ houseId, gatewaySn, ...hooks }: ToAdd & ReadHooks) =>
  get({
    url: MAINTAIN + path`/operating/station/${houseId}/device/gateway/${gatewaySn}`,
    dataTransformer: readFindings,
    ...hooks,
  });

/** The service may require a human check first. */
export function checkGatewayIsCanAddV2({
  houseId,
  gatewaySn,
  awscInfo,
  ...hooks
}: ToAdd & { awscInfo?: HumanPass | null } & ReadHooks) {
  const body = toHumanFields(awscInfo);
  return post({
    url: MAINTAIN + path`/operating/station/${houseId}/device/gateway/post/${gatewaySn}`,
    params: { verificationType: body.token ? 'ali' : body.googleResponse ? 'google' : null },
    body,
    dataTransformer: readFindings,
    ...hooks,
  });
}

export const checkGatewaySnIsValid = ({ gatewaySn, ...hooks }: { gatewaySn: string } & ReadHooks) =>
  get({ url: MAINTAIN + path`/power/system/device/gateway/check/${gatewaySn}`, ...hooks });

interface RegisterItem {
  autoDiscovery: true;
  sn: string;
  replaceId?: DeviceId | null;
  subDeviceIds: DeviceId[];
  modelId?: string | null;
}
/** The serial numbers that the service has added. */
const readAdded = (answer: unknown) => toList(answer).flatMap((sn) => toText(sn) ?? []);
interface Registration extends InHouse, FailureHooks {
  deviceType: number | null;
  brand?: string | number | null;
  registerItems: RegisterItem[];
}
export const addGateway2Plant = ({ houseId, deviceType, brand, registerItems, ...hooks }: Registration) =>
  post({
    url: MAINTAIN + path`/power/system/${houseId}/gateway`,
    params: { deviceType, brand },
    body: registerItems,
    dataTransformer: fromList(readAdded),
    ...hooks,
  });

export const addGateway2PlantV2 = ({
  houseId,
  devicePassword,
  deviceType,
  brand,
  registerItems,
  ...hooks
}: Registration & { devicePassword?: string | null }) =>
  post({
    url: MAINTAIN + path`/power/system/${houseId}/v2/gateway`,
    params: { deviceType, brand },
    body: { registerItems, secret: devicePassword },
    dataTransformer: fromList(readAdded),
    ...hooks,
  });

export const removeDevice2Plant = ({
  houseId,
  deviceIds,
  ...hooks
}: InHouse & { deviceIds: DeviceId[] } & FailureHooks) =>
  remove({ url: MAINTAIN + path`/power/system/${houseId}/device`, body: deviceIds, ...hooks });

/** Removes a device of the partner's brand. These can only be removed one at a time. */
export const removeDevice2PlantInHL = ({ houseId, deviceId, ...hooks }: OfDevice & FailureHooks) =>
  remove({ url: MAINTAIN + path`/power/system/hearthLoom/${houseId}/device`, body: deviceId, ...hooks });

export const modifyPlantDeviceName = ({
  houseId,
  systemId,
  deviceId,
  name,
  ...hooks
}: OfDevice & { systemId?: DeviceId | null; name: string } & FailureHooks) =>
  post({
    url: MAINTAIN + path`/power/system/${houseId}/device/${deviceId}`,
    body: { name, systemId },
    ...hooks,
  });

// ---- Configuration ----

export const getPlantMeterConfigData = ({ houseId, deviceId, ...hooks }: OfDevice & ReadHooks) =>
  get({
    url: MAINTAIN + path`/power/system/${houseId}/meter/${deviceId}/config`,
    dataTransformer: readMeterConfig,
    ...hooks,
  });

/** Returns the number of current transformers, and the systems they support. */
export const getMeterSpecification = ({ houseId, deviceId, ...hooks }: OfDevice & ReadHooks) =>
  get({ url: MAINTAIN + path`/power/system/${houseId}/meter/${deviceId}/spec`, ...hooks });

export const saveConfigMeter = ({
  houseId,
  deviceId,
  config,
  ...hooks
}: OfDevice & { config: MeterConfig } & FailureHooks) =>
  post({ url: MAINTAIN + path`/power/system/${houseId}/meter/${deviceId}/config`, body: config, ...hooks });

export const getPlantBatchMeterConfigData = ({
  houseId,
  deviceIds,
  ...hooks
}: InHouse & { deviceIds: DeviceId[] } & ReadHooks) =>
  post({
    url: MAINTAIN + path`/power/system/${houseId}/meter/config-list`,
    body: deviceIds,
    dataTransformer: fromList(readMeterConfigStates),
    ...hooks,
  });

/** Whether the accessories of the device are enabled. */
export const fetchPartsConfig = ({
  houseId,
  deviceId,
  productId,
  ...hooks
}: OfDevice & { productId?: string | null } & ReadHooks) =>
  post({
    url: MAINTAIN + path`/operating/station/${houseId}/device-config`,
    body: { deviceId, productId },
    dataTransformer: (answer: unknown) => ({ isOn: isYes(toRecord(answer)['accessoryStatus']) }),
    ...hooks,
  });

// ---- Called by nothing yet ----

/** Returns the type numbers of the devices in a house. */
export const getPlantDeviceTypeList = ({
  houseId,
  systemId = '',
  ...hooks
}: InHouse & { systemId?: DeviceId } & ReadHooks) =>
  get({
    url: MAINTAIN + path`/fast/device/${houseId}/device-types`,
    params: { systemId },
    dataTransformer: fromList(toList),
    ...hooks,
  });

/** The same for all houses of the user. */
export const getMonitorDeviceTypeList = (hooks: ReadHooks = {}) =>
  get({ url: `${STATION}/station/device-types`, dataTransformer: fromList(toList), ...hooks });

export const checkPlantHasMeterUnconfigured = ({ houseId, ...hooks }: InHouse & ReadHooks) =>
  get({
    url: MAINTAIN + path`/power/system/${houseId}/meter/unconfigured`,
    dataTransformer: toYesOrNo,
    ...hooks,
  });
