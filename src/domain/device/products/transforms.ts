import { parseJson, toId, toList, toNumber, toRecord, toText } from '@/core/values/json';
import type { DeviceBrand } from '../model/brands';
import { parseDeviceType } from '../model/deviceTypes';
import { checkGatewayIsQMTMiniByModel } from '../model/gateways';
import type { AutoDiscoveryInfo, DeviceModel, DeviceModelBrandInfo, GatewayConfigInfo } from './model';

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

/** Converts the details of a serial number to the records that screens pass on. */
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

/** Returns the product models by serial number. The service sends the list as JSON text. */
export const readDeviceModels = (answer: unknown): Record<string, string> =>
  Object.fromEntries(
    toList(parseJson(answer) ?? answer).flatMap((each) => {
      const { deviceSn, model } = toRecord(each);
      const [serial, name] = [toText(deviceSn), toText(model)];
      return serial && name ? [[serial, name] as const] : [];
    }),
  );
