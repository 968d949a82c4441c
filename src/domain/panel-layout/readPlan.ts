import { isYes, type JsonRecord, toId, toList, toNumber, toRecord, toText } from '@/core/values/json';
import type { DeviceId } from '@/domain/device/model/records';

/** Reads the plan as the service stores it. */

export interface ServerLayoutItem {
  id: number;
  /** Id under which the phone sent it. */
  target: string | null;
  isPlace: boolean;
  isBound: boolean;
  deviceId: DeviceId | null;
  deviceSn: string | null;
  deviceType: string | null;
  deviceName: string | null;
  deviceIndex: number | null;
  xaxisIndex: number;
  yaxisIndex: number;
  parentDeviceType: string | null;
  parentId: DeviceId | null;
  parentSn: string | null;
  portNum: string | number | null;
  deviceLayoutGroupId: number | null;
}

export interface ServerLayoutGroup {
  id: number;
  target: string | null;
  groupType: string | null;
  xaxisIndex: number;
  yaxisIndex: number;
  rowNum: number;
  columnNum: number;
  installationAzimuthAngle: number;
  installationTiltAngle: number;
  installationDirection: string | null;
  physicalLayoutItemInfoList: ServerLayoutItem[];
}

export interface ServerPhysicalLayout {
  /** 0 for a house without a plan. */
  id: number;
  /** Sent back unchanged with every save. */
  lastModifiedDate: unknown;
  deviceLayoutGroupInfoList: ServerLayoutGroup[];
}

export interface ServerElectricLink {
  parentPhysicalLayoutItemDto: ServerLayoutItem | null;
  physicalLayoutItemDto: ServerLayoutItem;
  groupIndex: number;
}

const numberOf = (record: JsonRecord, field: string) => toNumber(record[field]) ?? 0;

function readItem(value: unknown): ServerLayoutItem {
  const item = toRecord(value);
  return {
    id: numberOf(item, 'id'),
    target: toText(item['target']),
    isPlace: isYes(item['placeholderFlag']),
    isBound: isYes(item['bindFlag']),
    deviceId: toId(item['deviceId']),
    deviceSn: toText(item['deviceSn']),
    deviceType: toText(item['deviceType']),
    deviceName: toText(item['deviceName']),
    deviceIndex: toNumber(item['deviceIndex']),
    xaxisIndex: numberOf(item, 'xaxisIndex'),
    yaxisIndex: numberOf(item, 'yaxisIndex'),
    parentDeviceType: toText(item['parentDeviceType']),
    parentId: toId(item['parentId']),
    parentSn: toText(item['parentSn']),
    portNum: toId(item['portNum']),
    deviceLayoutGroupId: toNumber(item['deviceLayoutGroupId']),
  };
}

function readGroup(value: unknown): ServerLayoutGroup {
  const group = toRecord(value);
  const items = group['physicalLayoutItemInfoList'];
  // Fail instead of showing the group as empty: the next save would delete its places.
  if (!Array.isArray(items)) throw new Error('The service sent a group without its places.');
  return {
    id: numberOf(group, 'id'),
    target: toText(group['target']),
    groupType: toText(group['groupType']),
    xaxisIndex: numberOf(group, 'xaxisIndex'),
    yaxisIndex: numberOf(group, 'yaxisIndex'),
    rowNum: numberOf(group, 'rowNum'),
    columnNum: numberOf(group, 'columnNum'),
    installationAzimuthAngle: numberOf(group, 'installationAzimuthAngle'),
    installationTiltAngle: numberOf(group, 'installationTiltAngle'),
    installationDirection: toText(group['installationDirection']),
    physicalLayoutItemInfoList: items.map(readItem),
  };
}

export function readPhysicalLayout(answer: unknown): ServerPhysicalLayout {
  const layout = toRecord(answer);
  return {
    id: numberOf(layout, 'id'),
    lastModifiedDate: layout['lastModifiedDate'] ?? null,
    deviceLayoutGroupInfoList: toList(layout['deviceLayoutGroupInfoList']).map(readGroup),
  };
}

/** Null for a place that was deleted: the service may still list its wires. */
function readWiredItem(value: unknown): ServerLayoutItem | null {
  const item = readItem(value);
  return item.id ? item : null;
}

/** One inner list per connection. */
export const readElectricLayout = (answer: unknown): ServerElectricLink[][] =>
  toList(answer).map((connection) =>
    toList(connection).flatMap((each) => {
      const link = toRecord(each);
      const physicalLayoutItemDto = readWiredItem(link['physicalLayoutItemDto']);
      if (!physicalLayoutItemDto) return [];
      return {
        parentPhysicalLayoutItemDto: readWiredItem(link['parentPhysicalLayoutItemDto']),
        physicalLayoutItemDto,
        groupIndex: toNumber(link['groupIndex']) ?? 0,
      };
    }),
  );

/** A plan made from photographed drawings, if they could be read. */
export interface GeneratedLayout {
  recognitionResult: boolean;
  physicalInfoDto: ServerPhysicalLayout | null;
}
export function readGeneratedLayout(answer: unknown): GeneratedLayout {
  const { recognitionResult, physicalInfoDto } = toRecord(answer);
  return {
    recognitionResult: isYes(recognitionResult),
    physicalInfoDto: physicalInfoDto == null ? null : readPhysicalLayout(physicalInfoDto),
  };
}

// ---- Devices that can be placed ----

export interface LayoutDeviceChoice {
  deviceId: DeviceId | null;
  deviceSn: string | null;
  deviceName: string | null;
  /** Key or number of a device type. */
  deviceType: string | number | null;
}
const readChoice = (value: unknown): LayoutDeviceChoice => {
  const device = toRecord(value);
  return {
    deviceId: toId(device['deviceId']),
    deviceSn: toText(device['deviceSn']),
    deviceName: toText(device['deviceName']),
    deviceType: toId(device['deviceType']),
  };
};

/** Reads the devices of all systems of a house. */
export const readDeviceChoices = (answer: unknown): LayoutDeviceChoice[] =>
  toList(answer).flatMap((system) => toList(toRecord(system)['deviceList']).map(readChoice));

export interface LayoutModuleChoice extends LayoutDeviceChoice {
  pvShowName: string | null;
  /** Input of the inverter. */
  pvPortNum: string | number | null;
}
/** An inverter with the modules connected to it. */
export interface LayoutDeviceWithModules extends LayoutDeviceChoice {
  stationDeviceSnListDto: LayoutModuleChoice[];
}
export const readDevicesWithModules = (answer: unknown): LayoutDeviceWithModules[] =>
  toList(answer).map((each) => ({
    ...readChoice(each),
    stationDeviceSnListDto: toList(toRecord(each)['stationDeviceSnListDto']).map((module) => ({
      ...readChoice(module),
      pvShowName: toText(toRecord(module)['pvShowName']),
      pvPortNum: toId(toRecord(module)['pvPortNum']),
    })),
  }));

// ---- Values ----

/** Power of the house at one moment. */
export interface LayoutPowerPoint {
  /** Seconds since 1970. */
  dateTime: number | null;
  /** W. */
  generationPower: string | number | null;
  seq: string | number | null;
}
export const readPowerPoints = (answer: unknown): LayoutPowerPoint[] =>
  toList(answer).map((each) => {
    const { dateTime, generationPower, seq } = toRecord(each);
    return { dateTime: toNumber(dateTime), generationPower: toId(generationPower), seq: toId(seq) };
  });

/**
 * Power of each device at one moment, in W, by id. A day has tens of thousands of values, so they are only read
 * when shown.
 */
export interface LayoutPowerSequence {
  seq: string | number | null;
  powerMap: JsonRecord;
}
export const readPowerSequences = (answer: unknown): LayoutPowerSequence[] =>
  toList(answer).map((each) => {
    const { seq, powerMap } = toRecord(each);
    return { seq: toId(seq), powerMap: toRecord(powerMap) };
  });

/** Yield of a device in a period, in kWh. */
export interface DeviceGenerationValue {
  id: DeviceId | null;
  genValue: number | null;
}
export const readGenerationValues = (answer: unknown): DeviceGenerationValue[] =>
  toList(answer).map((each) => {
    const { id, genValue } = toRecord(each);
    return { id: toId(id), genValue: toNumber(genValue) };
  });

/** Live values of a device. */
export interface LayoutDeviceValues {
  productId: string | null;
  /** V, A, W and °C. */
  dv: string | null;
  dc: string | null;
  dp: string | null;
  temperature: string | null;
  status: number | null;
}
export function readDeviceValues(answer: unknown): LayoutDeviceValues {
  const { productId, dv, dc, dp, temperature, status } = toRecord(answer);
  return {
    productId: toText(productId),
    dv: toText(dv),
    dc: toText(dc),
    dp: toText(dp),
    temperature: toText(temperature),
    status: toNumber(status),
  };
}
