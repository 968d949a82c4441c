import { Platform } from 'react-native';
import { ApiConfig, DataCenterType } from '@/config/ApiConfig';
import {
  type ApiEnvironment,
  ApiEnvironmentList,
  type ApiInfo,
  createApiInfo,
  type DomainType,
} from '@/config/apiEnvironments';
import { getDemoCloud } from '@/config/demoCloud';
import { StorageKeys } from '@/config/StorageKeys';
import { getDataCenterDomain } from './dataCenter';
import { getCurrentLanguage, getLanguageCode4API } from './i18n';
import { getAppFlavor } from './native/nativeApp';
import { restartApp } from './phone/restart';
import { getGlobalApi, setGlobalApi } from './settings';
import { StorageUtil } from './storage';
import { clearToken, getAccessToken } from './tokens';

/** Only the build flavour decides: a release is never in debug mode. */
export const checkDebugEnable = async (): Promise<boolean> => (await getAppFlavor()) === 'test';

export async function getCurrentApiEnvironment(): Promise<ApiEnvironment> {
  const { PRODUCT } = ApiEnvironmentList;
  if (!(await checkDebugEnable())) return PRODUCT;
  const key = await StorageUtil.loadDataAsync(StorageKeys.API_ENVIRONMENT_KEY);
  if (!key) await StorageUtil.saveDataAsync(StorageKeys.API_ENVIRONMENT_KEY, PRODUCT.key);
  return Object.values(ApiEnvironmentList).find((environment) => environment.key === key) ?? PRODUCT;
}

const findApi = async (environment: ApiEnvironment, domainType: DomainType): Promise<ApiInfo> =>
  createApiInfo(environment, domainType, await getAppFlavor(), getDemoCloud());

/** Switches to the environment's addresses for a data centre. */
export async function saveCurrentApi(environment: ApiEnvironment, domainType: DomainType): Promise<ApiInfo> {
  const api = await findApi(environment, domainType);
  setGlobalApi(api);
  return api;
}

/** Returns the address of the demo cloud if the app uses it. Releases never do. */
export async function findDemoCloud(): Promise<string | null> {
  if ((await getAppFlavor()) === 'release') return null;
  const address = getDemoCloud();
  return (await getCurrentApiInfo()).hostPort.startsWith(address) ? address : null;
}

/** Throws, with the name of the setting, if a release build lacks the address of a data centre. */
export async function checkAddresses(): Promise<void> {
  if ((await getAppFlavor()) !== 'release') return;
  for (const { domainType } of Object.values(DataCenterType))
    createApiInfo(ApiEnvironmentList.PRODUCT, domainType, 'release', '');
}

export const getCurrentApiInfo = async (): Promise<ApiInfo> =>
  getGlobalApi() ?? saveCurrentApi(await getCurrentApiEnvironment(), getDataCenterDomain());

/** The addresses of the data centre that is not the current one. */
export async function getOtherApiInfo(): Promise<ApiInfo> {
  const { CHINA, OVERSEA } = DataCenterType;
  const { domainType } = getDataCenterDomain() === CHINA.domainType ? OVERSEA : CHINA;
  return findApi(await getCurrentApiEnvironment(), domainType);
}

/** Ends the session first, so that its token never reaches the hosts of the other environment. */
export async function saveApiEnvironment(environment: ApiEnvironment): Promise<void> {
  await clearToken();
  await StorageUtil.saveDataAsync(StorageKeys.API_ENVIRONMENT_KEY, environment.key);
  await saveCurrentApi(environment, getDataCenterDomain());
  await restartApp();
}

const withQuery = (address: string, query: Record<string, string | number>) =>
  `${address}?${new URLSearchParams(Object.entries(query).map(([key, value]) => [key, String(value)]))}`;

export async function getRechargeUrl({ userId, dcKey }: { userId?: string | number | null; dcKey?: string }) {
  const token = await getAccessToken();
  if (!token || !userId || !dcKey) return null;
  return withQuery((await getCurrentApiInfo()).chargePort, {
    userId,
    platformType: dcKey === 'CHINA' ? 16 : 20,
    quorvel3Token: token,
    language: getLanguageCode4API(),
    mdc: dcKey,
  });
}

export async function getInsuranceUrl({ userId }: { userId?: string | number | null }) {
  const token = await getAccessToken();
  if (!token || !userId) return null;
  return withQuery((await getCurrentApiInfo()).insurancePort, {
    userId,
    platformType: 3,
    proPlatform: 1,
    quorvel3Token: token,
  });
}

/** Address of the remote control page of a device; null without a token. */
export async function getDeviceControlUrl(device: {
  deviceId: string | number;
  productId: string | null;
  siteId: string | number;
}): Promise<string | null> {
  const token = await getAccessToken();
  if (!token) return null;
  return withQuery((await getCurrentApiInfo()).deviceControlPort, {
    useMode: 'independentPageWithPreference',
    platform: ApiConfig.SYSTEM.DEVICE_CONTRL_PLATFORM,
    deviceId: device.deviceId,
    productId: device.productId ?? '',
    stationId: device.siteId,
    language: getLanguageCode4API(),
    token,
  });
}

/** Address of the firmware page of a device. */
export async function getFirmwareUpgradeUrl(deviceId: string | number): Promise<string> {
  const termType = Platform.OS === 'ios' ? 'ios' : 'android';
  const query = { deviceId, language: getCurrentLanguage(), termType };
  return `${withQuery((await getCurrentApiInfo()).h5FirmwareUpgrade, query)}#/mobile`;
}
