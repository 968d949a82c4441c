import { parseJson, toId, toList, toNumber, toRecord, toText } from '../../../core/json';
import type { DeviceBrand } from '../model/brands';
import type {
  AutoDiscoveryInfo,
  DeviceFirmwareVersion,
  DeviceModel,
  DeviceModelBrandInfo,
  DeviceProtocol,
  FirmwareUpgradeProgress,
  GatewayConfigInfo,
  LastFrame,
} from '../model/configuration';
import { parseDeviceType } from '../model/deviceTypes';
import { checkGatewayIsQMTMiniByModel } from '../model/gateways';
import { FirmwareUpgradeState } from '../model/statuses';

export const readAutoDiscoveryList = (answer: unknown): AutoDiscoveryInfo[] =>
  toList(answer).map((each) => {
    const record = toRecord(each);
    const extend = toRecord(record['extend']);
    return {
      deviceSn: toText(record['deviceSn']),
      deviceType: toId(record['deviceType']),
      childDeviceType: toId(record['childDeviceType']),
      brandId: toNumber(record['brandId']),
      brandCode: toText(record['brandCode']),
      brandName: toText(record['brandName']),
      brandUrl: toText(record['brandUrl']),
      model: toText(record['model']),
      modelUrl: toText(record['modelUrl']),
      goodsModel: toText(record['goodsModel']),
      deviceCode: toText(record['deviceCode']),
      productId: toText(record['productId']),
      extend: {
        safeCheckImg: toText(extend['safeCheckImg']),
        networkingImg2: toText(extend['networkingImg2']),
      },
    };
  });

/** The brand and the model of a discovered device, as the records that screens hand on. */
export const toDeviceBrand = (info: AutoDiscoveryInfo): DeviceBrand => ({
  id: info.brandId,
  type: info.brandId,
  key: info.brandCode,
  code: info.deviceCode,
  name: info.brandName,
  url: info.brandUrl,
});
export const toDeviceModel = (info: AutoDiscoveryInfo): DeviceModel => ({
  productModel: info.model,
  goodsModel: info.goodsModel,
  url: info.modelUrl,
});

export function readGatewayConfig(answer: unknown): GatewayConfigInfo {
  const record = toRecord(answer);
  const model = toText(record['model']);
  return {
    deviceSn: toText(record['deviceSn']),
    deviceType: toId(record['deviceType']),
    brand: toId(record['brand']),
    model,
    communicationMode: toText(record['communicationMode']),
    networkingConfig: toNumber(record['networkingConfig']),
    localCommMode: toText(record['localCommMode']),
    extend1: toNumber(record['extend1']),
    wifiFrequency: toNumber(record['wifiFrequency']),
    hardwareVersion: toText(record['hardwareVersion']),
    initFirmwareVersion: toText(record['initFirmwareVersion']),
    instructions: toList(record['instructions']).map(toRecord),
    isQmtMini: checkGatewayIsQMTMiniByModel(model),
  };
}

export const transDeviceModelBrand = ({
  brand,
  deviceSn,
  model,
  deviceType,
}: GatewayConfigInfo): DeviceModelBrandInfo => ({
  deviceBrand: brand,
  deviceSn,
  deviceModel: model,
  deviceType: parseDeviceType(deviceType),
});

export const transformDeviceProtocolList = (answer: unknown): DeviceProtocol[] =>
  toList(answer).map((each) => {
    const { id, title, link, content } = toRecord(each);
    return { id: toId(id), title: toText(title), link: toText(link), content: toText(content) };
  });

export const readLastFrames = (answer: unknown): LastFrame[] =>
  toList(answer).map((each) => {
    const { deviceSn, timestamp } = toRecord(each);
    return { deviceSn: toText(deviceSn), timestamp: toNumber(timestamp) };
  });

/** Serial number to product model. The service sends the list as JSON text. */
export const readDeviceModels = (answer: unknown): Record<string, string> =>
  Object.fromEntries(
    toList(parseJson(answer) ?? answer).flatMap((each) => {
      const { deviceSn, model } = toRecord(each);
      return deviceSn && model ? [[toText(deviceSn), toText(model)]] : [];
    }),
  );

/** A value that can be drawn over time. */
export interface DeviceChartParam {
  storageName: string;
  name: string;
  unit: string;
}
/** The service sends them alone or by category. */
export const readChartParams = (answer: unknown): DeviceChartParam[] =>
  toList(answer).flatMap((each) => {
    const { fieldList, storageName, name, key, unit } = toRecord(each);
    if (Array.isArray(fieldList)) return readChartParams(fieldList);
    const code = toText(storageName);
    return code ? [{ storageName: code, name: toText(name ?? key) ?? '', unit: toText(unit) ?? '' }] : [];
  });

// ---- Firmware ----

export const transformDeviceVersion = (answer: unknown): DeviceFirmwareVersion[] =>
  toList(answer).map((each) => {
    const record = toRecord(each);
    const needUpgrade = toNumber(record['needUpgrade']);
    return {
      versionId: toId(record['id']),
      versionKey: toText(record['versionKey']),
      newestVersion: toText(record['version']),
      currentVersion: toText(record['currentVersion']),
      categoryId: toId(record['categoryId']),
      categoryName: toText(record['categoryName']),
      categoryRemark: toText(record['categoryRemark']),
      needUpgrade,
      hasNewVersion: needUpgrade === 1,
    };
  });

/** The parts of a device and of its gateway as one list: what is new in either counts. */
export function joinDeviceVersions(versions: Record<string, DeviceFirmwareVersion[]>) {
  const allVersionList = Object.values(versions).flat();
  return { allVersionList, newVersionList: allVersionList.filter(({ hasNewVersion }) => hasNewVersion) };
}

/** The `orderType` of orders to upgrade the firmware. */
export const FIRMWARE_ORDER = 2;

/** Where the last order to upgrade stands; idle when there is none or it was called off. */
export function transformDeviceFirmwareUpgradeState(answer: unknown): FirmwareUpgradeProgress {
  const { orderId, orderType, status, progressLogs, versionKey } = toRecord(answer);
  const state = toNumber(status);
  const { IDLE, CANCELED } = FirmwareUpgradeState;
  if (!toId(orderId) || toNumber(orderType) !== FIRMWARE_ORDER || state === null || state === CANCELED) {
    return { state: IDLE };
  }
  const [newest] = toList(progressLogs);
  const progress = toNumber(toRecord(newest)['currentProgress']) ?? 0;
  return { state, progress: Math.trunc(progress), versionKey: toText(versionKey) };
}
