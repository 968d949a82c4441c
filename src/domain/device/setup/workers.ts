import { toRecord, toText } from '@/core/values/json';
import type { HumanPass } from '@/domain/cloud/human-check/humanCheck';
import { silent } from '@/net/client';
import { hasDots, path } from '@/net/path';
import { type FailureHooks, failure, hooksOf, type ReadHooks, type Result, success } from '@/store/effects';
import { isUncertain } from '@/store/lateWrites';
import { forgetConnecting } from '../list/connecting';
import type { DeviceId } from '../model/records';
import { checkDeviceStaticInfo } from '../products/api';
import {
  addGateway2Plant,
  addGateway2PlantV2,
  checkGatewayIsAvailableByArea,
  checkGatewayIsCanAdd,
  checkGatewayIsCanAddV2,
  checkGatewaySnIsValid,
  fetchCheckDevicePassword,
  getDeviceLastFrame,
  removeDevice2Plant,
  removeDevice2PlantInHL,
} from './api';
import type { AddDeviceObjections, AddDeviceResult, LastFrame, NewDevice } from './model';

export const checkDeviceSnIsValid = async ({
  deviceSn,
  signal,
}: { deviceSn?: string | null } & ReadHooks): Promise<Result<unknown>> =>
  deviceSn ? checkGatewaySnIsValid({ gatewaySn: deviceSn, signal, ...silent }) : failure(null);

export const checkDeviceIsValidBySN = async ({
  deviceSn,
  ...asked
}: Partial<Parameters<typeof checkDeviceStaticInfo>[0]>): Promise<Result<unknown>> =>
  deviceSn ? checkDeviceStaticInfo({ deviceSn, ...asked }) : failure(false);

interface Password {
  deviceSn: string;
  devicePassword: string;
  productId?: string | null;
}
export async function requestCheckDevicePassword({
  deviceSn,
  devicePassword,
  productId,
  signal,
}: Password & ReadHooks): Promise<Result<true>> {
  const answer = await fetchCheckDevicePassword({ deviceSn, devicePassword, productId, signal, ...silent });
  return answer.isSuccess && answer.data ? success(true) : failure(answer.data);
}

type Degrees = number | string | null | undefined;

/** Only a clear refusal by the service blocks the set-up. */
export async function requestCheckDeviceAreaAvailable({
  deviceSn,
  latitude,
  longitude,
  signal,
}: { deviceSn: string; latitude: Degrees; longitude: Degrees } & ReadHooks): Promise<
  Result<{ isSupportInArea: boolean }>
> {
  const isMissing = (degrees: Degrees) => degrees == null || degrees === '';
  if (isMissing(latitude) || isMissing(longitude)) return success({ isSupportInArea: true });
  const answer = await checkGatewayIsAvailableByArea({
    gatewaySn: deviceSn,
    latitude: Number(latitude),
    longitude: Number(longitude),
    signal,
    ...silent,
  });
  return success({ isSupportInArea: !answer.isSuccess || answer.data });
}

export async function requestDeviceLastFrame({
  deviceSnList = [],
  ...hooks
}: { deviceSnList?: string[] } & ReadHooks): Promise<Result<LastFrame[]>> {
  return deviceSnList.length ? getDeviceLastFrame({ deviceSnList, ...hooks }) : failure(null);
}

// ---- Adding to a house ----

type Objection = keyof AddDeviceObjections;

const refuse = (deviceSn: string, objection?: Objection) =>
  failure({ deviceSn, deviceId: null, ...(objection && { [objection]: true }) });

const toRegistration = ({ houseId, deviceSn, deviceBrand, childDeviceType, replaceId }: NewDevice) => ({
  houseId,
  deviceType: childDeviceType && childDeviceType.type >= 0 ? childDeviceType.type : null,
  brand: deviceBrand?.id || deviceBrand?.type,
  registerItems: [
    {
      autoDiscovery: true as const,
      sn: deviceSn,
      replaceId,
      subDeviceIds: [],
      modelId: deviceBrand?.code,
    },
  ],
});

const refusals = new Map<string | null | undefined, Objection>([
  ['BIND_GATEWAY_FAILED1', 'deviceNotExist'],
  ['BIND_GATEWAY_FAILED2', 'deviceSnInvalid'],
  ['SECRET_ERROR', 'needCheckPassword'],
  ['SN_OR_REGION_VALIDATE_ERROR', 'notSupportInArea'],
  ['GATEWAY_EXISTED', 'addedByOther'],
  ['AUTO_DISCOVERY_GATEWAY_EXISTED', 'addedByOther'],
]);

/**
 * Returns null if the device was refused. Browsers repeat a request whose connection is cut: the first one may have
 * added the device that the second one finds in a house.
 */
async function findAdded(
  { houseId, deviceSn }: NewDevice,
  answer: Result<string[]>,
): Promise<string[] | null> {
  if (answer.isSuccess) return answer.data;
  if (refusals.get(toText(toRecord(answer.data)['code'])) !== 'addedByOther') return null;
  const check = await checkGatewayIsCanAdd({ houseId, gatewaySn: deviceSn, ...silent });
  return check.isSuccess && check.data.existed ? [deviceSn] : null;
}

/** A device that is added anew may have lost its network. */
async function endAdding(device: NewDevice, [added]: string[]): Promise<AddDeviceResult> {
  const deviceSn = added || device.deviceSn;
  await forgetConnecting([deviceSn, device.deviceSn]);
  const { deviceBrand, deviceModel, productId } = device;
  return { deviceSn, deviceId: null, deviceBrand, deviceModel, productId };
}

/** For what comes before the device is added: without an answer, that has failed, and cannot have worked. */
const checkHooksOf = ({ errorHandler, fetchErrorHandler }: FailureHooks): FailureHooks => ({
  errorHandler: (status, code) => errorHandler?.(isUncertain(status) ? 500 : status, code),
  fetchErrorHandler: (handled, error, isNetworkError) =>
    fetchErrorHandler?.(handled, error, isNetworkError, false),
});

export async function addDevice2House(device: NewDevice & FailureHooks): Promise<Result<AddDeviceResult>> {
  const { houseId, deviceSn } = device;
  if (!houseId || !deviceSn) return failure(null);
  const check = await checkGatewayIsCanAdd({ houseId, gatewaySn: deviceSn, ...checkHooksOf(device) });
  if (!check.isSuccess) return refuse(deviceSn);
  if (check.data.addedByOther) return refuse(deviceSn, 'addedByOther');
  if (check.data.existed) return refuse(deviceSn, 'existedInPlant');
  if (device.isAbandoned?.()) return refuse(deviceSn);
  const answer = await addGateway2Plant({ ...toRegistration(device), ...hooksOf(device) });
  const added = await findAdded(device, answer);
  return added ? success(await endAdding(device, added)) : refuse(deviceSn);
}

interface NewProtectedDevice extends NewDevice {
  devicePassword?: string | null;
  isCheckDeviceCanAdd?: boolean;
  /** Result of the last human check. */
  awscInfo?: HumanPass | null;
}

const findings = new Map<string | null, Objection>([
  ['failed1', 'deviceNotExist'],
  ['failed2', 'deviceSnInvalid'],
]);
const NEEDS_PASSWORD = 'failed3';

/** Returns null if the device can be added. */
async function findRefusal(device: NewProtectedDevice & FailureHooks): Promise<Result<never> | null> {
  const { houseId, deviceSn, devicePassword, awscInfo } = device;
  const hooks = checkHooksOf(device);
  let isHumanWanted = false;
  const check = await checkGatewayIsCanAddV2({
    houseId,
    gatewaySn: deviceSn,
    awscInfo,
    ...hooks,
    errorHandler(status, code) {
      isHumanWanted = status === 429;
      return isHumanWanted || hooks.errorHandler?.(status, code);
    },
  });
  if (!check.isSuccess) return refuse(deviceSn, isHumanWanted ? 'needCheckAwsc' : undefined);
  const { addedByOther, existed, codeMsg } = check.data;
  if (addedByOther) return refuse(deviceSn, 'addedByOther');
  if (existed) return refuse(deviceSn, 'existedInPlant');
  const objection = findings.get(codeMsg);
  if (objection) return refuse(deviceSn, objection);
  if (codeMsg !== NEEDS_PASSWORD) return null;
  if (!devicePassword) return refuse(deviceSn, 'needCheckPassword');
  const answer = await fetchCheckDevicePassword({ deviceSn, devicePassword, ...hooks });
  if (!answer.isSuccess) return refuse(deviceSn);
  return answer.data ? null : refuse(deviceSn, 'needCheckPassword');
}

/** Checks the device, then its password, then adds it. Returns the first problem. */
export async function addDevice2HouseV2(
  device: NewProtectedDevice & FailureHooks,
): Promise<Result<AddDeviceResult>> {
  const { houseId, deviceSn, devicePassword, childDeviceType, isCheckDeviceCanAdd = true } = device;
  if (!houseId) return failure(null);
  // The client would not send it, and people would read that the service is down.
  const isForged = hasDots(path`/${deviceSn}`);
  if (isForged || !/\w/.test(deviceSn)) return refuse(deviceSn, 'deviceSnInvalid');
  const refused = isCheckDeviceCanAdd ? await findRefusal(device) : null;
  if (refused) return refused;
  if (device.isAbandoned?.()) return refuse(deviceSn);
  let objection: Objection | undefined;
  const answer = await addGateway2PlantV2({
    ...toRegistration(device),
    devicePassword,
    fetchErrorHandler: device.fetchErrorHandler,
    errorHandler(status, code) {
      objection = status === 412 ? refusals.get(code) : undefined;
      return Boolean(objection) || device.errorHandler?.(status, code);
    },
  });
  const added = await findAdded(device, answer);
  return added
    ? success({ ...(await endAdding(device, added)), devicePassword, childDeviceType })
    : refuse(deviceSn, objection);
}

/** `isUseHL`: devices of the partner brand use another call, one at a time. */
export async function deleteDeviceFromHouse({
  houseId,
  deviceIds,
  isUseHL = false,
  ...hooks
}: { houseId: DeviceId; deviceIds: DeviceId[]; isUseHL?: boolean } & FailureHooks): Promise<Result<unknown>> {
  const [deviceId] = deviceIds;
  if (!deviceId) return failure(null);
  return isUseHL
    ? removeDevice2PlantInHL({ houseId, deviceId, ...hooks })
    : removeDevice2Plant({ houseId, deviceIds, ...hooks });
}
