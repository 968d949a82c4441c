import { ApiConfig } from '@/config/ApiConfig';
import { getLanguageCode4API } from '@/core/i18n';
import { fromList } from '@/core/values/json';
import { get, post } from '@/net/client';
import type { FailureHooks, ReadHooks } from '@/store/effects';
import type { DeviceId } from '../model/records';
import { FIRMWARE_ORDER, transformDeviceFirmwareUpgradeState, transformDeviceVersion } from './transforms';

const { CTRL } = ApiConfig.NGINX;

export const fetchFirmwareVersion = ({ deviceId, ...hooks }: { deviceId: DeviceId } & ReadHooks) =>
  post({
    url: `${CTRL}/order/firmware/app/list/ota`,
    body: { deviceId, lan: getLanguageCode4API() },
    dataTransformer: fromList(transformDeviceVersion),
    ...hooks,
  });

/** Returns the state of the device's last upgrade order. */
export const fetchFirmwareState = ({ deviceId, ...hooks }: { deviceId: DeviceId } & ReadHooks) =>
  get({
    url: `${CTRL}/order/action/last`,
    params: { deviceId, language: getLanguageCode4API(), orderType: FIRMWARE_ORDER },
    dataTransformer: transformDeviceFirmwareUpgradeState,
    ...hooks,
  });

export const fetchSendFirmwareUpgrade = ({
  deviceId,
  categoryId,
  versionId,
  ...hooks
}: { deviceId: DeviceId; categoryId: DeviceId; versionId: DeviceId } & FailureHooks) =>
  post({
    url: `${CTRL}/order/action/upgrade/ota/send`,
    body: {
      deviceId,
      categoryId,
      id: versionId,
      checkMaxSeconds: 600,
      termType: process.env.EXPO_OS === 'ios' ? 'ios' : 'android',
    },
    ...hooks,
  });
