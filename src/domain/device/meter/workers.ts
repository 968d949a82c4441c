import { type FailureHooks, failure, type ReadHooks, type Result, success } from '@/store/effects';
import type { DeviceId } from '../model/records';
import { getMeterSpecification, getPlantMeterConfigData, saveConfigMeter } from './api';
import {
  createMeterConfig,
  readMeterSpecification,
  toConfigState,
  transformMeterConfigPageData,
  transformMeterConfiguredInfo,
} from './configTransforms';
import type { MeterConfigPageData, MeterConfigState, MeterConfiguredInfo, MeterCtData } from './model';

/** Workers for the current transformers of a meter. */

type Meter = { houseId: DeviceId; deviceId: DeviceId };

async function fetchMeter(meter: Meter & ReadHooks) {
  if (!meter.houseId || !meter.deviceId) return null;
  const [saved, specification] = await Promise.all([
    getPlantMeterConfigData(meter),
    getMeterSpecification(meter),
  ]);
  return {
    /** Undefined if there may be a configuration that this app cannot read. */
    config: saved.isSuccess ? saved.data : undefined,
    specification: specification.isSuccess ? readMeterSpecification(specification.data) : null,
  };
}

/**
 * Loads the configuration for editing. Fails instead of showing factory settings in place of an unread
 * configuration.
 */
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
