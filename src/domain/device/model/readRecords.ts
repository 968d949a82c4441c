import { toSeconds } from '@/core/values/dates';
import { isRecord, isYes, toId, toList, toNumber, toRecord, toText } from '@/core/values/json';
import type {
  DeviceDesireStatus,
  DeviceDetailInfo,
  DeviceListItem,
  DevicePushRecord,
  DeviceRealStatus,
  ParamCategory,
  ParamField,
} from './records';

/**
 * Converts answers to the records that all screens use. Fields of an unexpected type count as missing; unknown
 * fields are kept.
 */

const readField = (value: unknown): ParamField => {
  const { key, storageName, value: shown, orgValue, unit } = toRecord(value);
  return {
    key: toText(key) ?? '',
    storageName: toText(storageName) ?? '',
    value: toText(shown),
    orgValue: toText(orgValue),
    unit: toText(unit) ?? '',
  };
};

export const readCategories = (value: unknown): ParamCategory[] =>
  toList(value).map((each) => {
    const { name, tag, fieldList } = toRecord(each);
    return { name: toText(name) ?? '', tag: toText(tag) ?? '', fieldList: toList(fieldList).map(readField) };
  });

function readRealStatus(value: unknown): DeviceRealStatus | null {
  if (!isRecord(value)) return null;
  const { collectionTime, functionCode, executeStatus, data, extend, refreshStatus } = value;
  return {
    collectionTime: toSeconds(collectionTime),
    functionCode: toText(functionCode),
    executeStatus: toNumber(executeStatus),
    data: readCategories(data),
    extend: toText(extend),
    refreshStatus: isYes(refreshStatus),
  };
}

function readDesireStatus(value: unknown): DeviceDesireStatus | null {
  if (!isRecord(value)) return null;
  const { functionCode, data } = value;
  return { functionCode: toText(functionCode), data: readCategories(data) };
}

export function readDevicePush(value: unknown): DevicePushRecord {
  const { deviceId, collectionTime, realStatus, desireStatus } = toRecord(value);
  return {
    deviceId: toId(deviceId),
    collectionTime: toSeconds(collectionTime),
    realStatus: readRealStatus(realStatus),
    desireStatus: readDesireStatus(desireStatus),
  };
}

export function readDeviceDetail(value: unknown): DeviceDetailInfo {
  const record = toRecord(value);
  return {
    ...record,
    ...readDevicePush(record),
    deviceSn: toText(record['deviceSn']),
    name: toText(record['name']),
    type: toId(record['type']),
    parDeviceId: toId(record['parDeviceId']),
    parDeviceSn: toText(record['parDeviceSn']),
    productId: toText(record['productId']),
    deviceState: toId(record['deviceState']),
    timeZone: toText(record['timeZone']),
    paramCategoryList: readCategories(record['paramCategoryList']),
    configModule: toText(record['configModule']),
  };
}

export function readDeviceListItem(value: unknown): DeviceListItem {
  const record = toRecord(value);
  return {
    ...record,
    deviceId: toId(record['deviceId']) || null,
    deviceSn: toText(record['deviceSn']),
    deviceName: toText(record['deviceName']),
    deviceType: toId(record['deviceType']),
    deviceStatus: toId(record['deviceStatus']),
    productId: toText(record['productId']),
    brand: toNumber(record['brand']),
    gatewaySn: toText(record['gatewaySn']),
    gatewayId: toId(record['gatewayId']),
    parentSn: toText(record['parentSn']),
    parentId: toId(record['parentId']),
    communicationMode: toText(record['communicationMode']),
    newDevice: toNumber(record['newDevice']),
    featureData: toText(record['featureData']),
    generationPower: toNumber(record['generationPower']),
    generation: toNumber(record['generation']),
    generationTotal: toNumber(record['generationTotal']),
    collectionTime: toSeconds(record['collectionTime']),
    gatewayCommunicationMode: null,
    gatewayProductId: null,
    supportControl: false,
    hasNoNetwork: false,
    model: null,
  };
}
