import { silent } from '../../../net/client';
import { type FailureHooks, failure, type ReadHooks, type Result, success } from '../../../store/effects';
import {
  fetchAgreeProtocol,
  fetchProtocolAgreeResult,
  fetchProtocolList,
  fetchRevokeProtocol,
} from '../api/agreements';
import { fetchDeviceLinkedInfo } from '../api/details';
import { getMeterSpecification, getPlantMeterConfigData, saveConfigMeter } from '../api/houseDevices';
import { getGatewayConfigInfoByOpen } from '../api/setup';
import type { DeviceModelBrandInfo } from '../model/configuration';
import type { MeterConfigPageData, MeterConfigState, MeterConfiguredInfo, MeterCtData } from '../model/meter';
import type { DeviceId } from '../model/records';
import { transDeviceModelBrand } from '../transforms/configuration';
import {
  createMeterConfig,
  readMeterSpecification,
  toConfigState,
  transformMeterConfigPageData,
  transformMeterConfiguredInfo,
} from '../transforms/meterConfig';

// ---- The current transformers of a meter ----

type Meter = { houseId: DeviceId; deviceId: DeviceId };

async function fetchMeter(meter: Meter & ReadHooks) {
  if (!meter.houseId || !meter.deviceId) return null;
  const [saved, specification] = await Promise.all([
    getPlantMeterConfigData(meter),
    getMeterSpecification(meter),
  ]);
  return {
    /** Undefined when there may be one that this app cannot read. */
    config: saved.isSuccess ? saved.data : undefined,
    specification: specification.isSuccess ? readMeterSpecification(specification.data) : null,
  };
}

/** What the page for changing it begins with; never the factory's settings in place of unread ones. */
export async function requestMeterSpecificationData({
  isSmartMeter,
  ...meter
}: Meter & { isSmartMeter?: boolean } & ReadHooks): Promise<Result<MeterConfigPageData>> {
  const { config, specification } = (await fetchMeter(meter)) ?? {};
  if (config === undefined || !specification) return failure(null);
  return success(transformMeterConfigPageData(specification, config, isSmartMeter));
}

export async function requestMeterConfiguredInfo(
  meter: Meter & ReadHooks,
): Promise<Result<MeterConfiguredInfo>> {
  const { config, specification } = (await fetchMeter(meter)) ?? {};
  return config === undefined
    ? failure(null)
    : success(transformMeterConfiguredInfo(config, specification?.ctSpec));
}

export async function uploadMeterConfigData({
  systemType,
  ctDataList,
  ...meter
}: Meter & { systemType: string; ctDataList: MeterCtData[] } & FailureHooks): Promise<Result<unknown>> {
  const config = createMeterConfig(systemType, ctDataList);
  return config ? saveConfigMeter({ ...meter, config }) : failure(null);
}

export async function requestMeterConfigState(meter: Meter & ReadHooks): Promise<Result<MeterConfigState>> {
  const answer = await getPlantMeterConfigData(meter);
  if (!answer.isSuccess || answer.data === undefined) return failure();
  return success(toConfigState(answer.data));
}

// ---- Documents that a user accepts before a device is set up ----

const sceneCode = 'DEVICE_AUTH';
interface DeviceObject {
  deviceTypeKey: string;
  deviceBrand?: string | number | null;
  deviceModel?: string | null;
  houseId?: DeviceId | null;
}
type OwnDevice = DeviceObject & { deviceSn: string };
type Consent = OwnDevice & { protocolIdList: DeviceId[] };

/** Only documents that have changed ask for a new consent; a request that fails does not. */
export async function requestDeviceProtocolAgreeResult(
  device: OwnDevice & ReadHooks,
): Promise<Result<{ isAgreed: boolean }>> {
  let isChanged = false;
  const answer = await fetchProtocolAgreeResult({
    ...device,
    sceneCode,
    errorHandler(_status, code) {
      isChanged = code === 'VERSION_HAS_UPGRADED';
      return isChanged;
    },
  });
  return success({ isAgreed: answer.isSuccess ? answer.data : !isChanged });
}

export const requestDeviceProtocolList = (device: DeviceObject & { colorMode: string } & ReadHooks) =>
  fetchProtocolList({ ...device, sceneCode });

export const requestDeviceAgreeProtocol = (consent: Consent & FailureHooks) =>
  fetchAgreeProtocol({ ...consent, sceneCode });

/** Only the user who gave a consent can take it back. */
export async function requestDeviceRevokeProtocol(consent: Consent & FailureHooks): Promise<Result<unknown>> {
  let isWrongUser = false;
  const answer = await fetchRevokeProtocol({
    ...consent,
    sceneCode,
    errorHandler(_status, code) {
      isWrongUser = code === 'NOT_CURRENT_USER';
      return isWrongUser;
    },
  });
  return answer.isSuccess ? answer : failure({ isWrongUser });
}

// ---- Others ----

/** The answer goes through `transformLinkedDevice`. */
export async function requestDeviceLinkedInfo({
  deviceIdList,
  deviceType,
  signal,
}: { deviceIdList: DeviceId[]; deviceType?: number } & ReadHooks): Promise<Result<unknown>> {
  return deviceIdList.length
    ? fetchDeviceLinkedInfo({ deviceIdList, deviceType, signal, ...silent })
    : failure({});
}

export async function requestDeviceModelBrand({
  deviceSn,
  ...hooks
}: { deviceSn: string } & ReadHooks): Promise<Result<DeviceModelBrandInfo>> {
  const answer = await getGatewayConfigInfoByOpen({ gatewaySn: deviceSn, ...hooks });
  return answer.isSuccess ? success(transDeviceModelBrand(answer.data)) : failure(null);
}
