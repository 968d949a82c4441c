import { ApiConfig } from '@/config/ApiConfig';
import { fromList } from '@/core/values/json';
import { get, post } from '@/net/client';
import { path } from '@/net/path';
import type { FailureHooks, ReadHooks } from '@/store/effects';
import type { DeviceId } from '../model/records';
import { readMeterConfig, readMeterConfigStates } from './configTransforms';
import type { MeterConfig } from './model';

const { MAINTAIN } = ApiConfig.NGINX;
type InHouse = { houseId: DeviceId };
type OfDevice = InHouse & { deviceId: DeviceId };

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
