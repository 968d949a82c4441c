import { ApiConfig } from '@/config/ApiConfig';
import { fromList, isYes, toList, toRecord, toText } from '@/core/values/json';
import type { HumanPass } from '@/domain/cloud/human-check/humanCheck';
import { toHumanFields } from '@/domain/cloud/human-check/humanCheck';
import { get, post, remove } from '@/net/client';
import { path } from '@/net/path';
import type { FailureHooks, ReadHooks } from '@/store/effects';
import type { DeviceId } from '../model/records';
import { readLastFrames } from './transforms';

/** Calls for setting up devices by serial number. */

const { DEVICE_CONFIG, MAINTAIN } = ApiConfig.NGINX;

/** Returns when devices last reported. */
export const getDeviceLastFrame = ({ deviceSnList, ...hooks }: { deviceSnList: string[] } & ReadHooks) =>
  post({
    url: `${DEVICE_CONFIG}/mix/last-frame`,
    body: deviceSnList,
    dataTransformer: fromList(readLastFrames),
    ...hooks,
  });

export const checkGatewayIsAvailableByArea = ({
  gatewaySn,
  latitude,
  longitude,
  ...hooks
}: { gatewaySn: string; latitude: number; longitude: number } & ReadHooks) =>
  post({
    url: `${DEVICE_CONFIG}/mix/config/available-zone-check`,
    body: { latitude, longitude, sn: gatewaySn },
    dataTransformer: isYes,
    ...hooks,
  });

export const fetchCheckDevicePassword = ({
  deviceSn,
  devicePassword,
  productId,
  ...hooks
}: { deviceSn: string; devicePassword: string; productId?: string | null } & ReadHooks) =>
  post({
    url: `${DEVICE_CONFIG}/mix/certification/verify`,
    body: { sn: deviceSn, secret: devicePassword, productId },
    dataTransformer: isYes,
    ...hooks,
  });

type InHouse = { houseId: DeviceId };
type OfDevice = InHouse & { deviceId: DeviceId };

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
