import { EffectActions } from '../../../config/EffectActions';
import { parseDeviceLinkedInfo } from '../../../domain/device/micro-storage/linkedDevices';
import { DeviceBrandType, parseProductIdByModelAndType } from '../../../domain/device/model/brands';
import { DeviceType } from '../../../domain/device/model/deviceTypes';
import type { DeviceLinkRelation, DeviceListItem } from '../../../domain/device/model/records';
import {
  transformDeviceListFilterByTypeAndBrand,
  transformDeviceSn4DeviceList,
} from '../../../domain/device/transforms/deviceList';
import type { HouseId } from '../../../domain/house/model/records';
import { type Result, success } from '../../../store/effects';
import type { Asker } from '../../../store/hooks';

/** Without a relation it could not be read: nobody knows what the unit serves. */
export type HouseUnit = DeviceListItem & Partial<DeviceLinkRelation>;

const { BRIMWICK } = DeviceBrandType;
const { MICRO_STORAGE_IN_ONE, METER, SOCKET } = DeviceType;
const bySerial = (a: DeviceListItem, b: DeviceListItem) => (a.deviceSn ?? '').localeCompare(b.deviceSn ?? '');

async function withRelations(ask: Asker, units: DeviceListItem[]): Promise<HouseUnit[]> {
  const deviceIdList = units.flatMap(({ deviceId }) => deviceId ?? []);
  if (!deviceIdList.length) return units;
  const answer = await ask(EffectActions.REQUEST_DEVICE_LINKED_INFO, { deviceIdList });
  return answer?.isSuccess ? units.map((unit) => parseDeviceLinkedInfo(unit, answer.data)) : units;
}

/** Units recognise a device by its product as well; the service's list may lack it. */
async function withProducts(ask: Asker, devices: DeviceListItem[]): Promise<DeviceListItem[]> {
  const deviceSnList = devices.flatMap(({ deviceSn, productId }) => (productId ? [] : (deviceSn ?? [])));
  const [deviceSn] = deviceSnList;
  if (!deviceSn) return devices;
  const asked = { deviceSn, deviceSnList, isShowLoading: false };
  const answer = await ask(EffectActions.REQUEST_GET_DEVICE_INFO_HL, asked);
  const known = answer?.isSuccess ? answer.data : [];
  return devices.map((device) => {
    const model = known.find((each) => each.deviceSn === device.deviceSn)?.model;
    const productId = device.productId || parseProductIdByModelAndType(device.deviceType, model);
    return { ...device, productId };
  });
}

/** With what each of them serves. */
export async function loadUnits(ask: Asker, houseId: HouseId): Promise<Result<HouseUnit[]> | null> {
  const answer = await ask(EffectActions.REQUEST_DEVICE_LIST, { houseId });
  if (!answer?.isSuccess) return answer;
  const { deviceList } = answer.data;
  const units = transformDeviceListFilterByTypeAndBrand(deviceList, [MICRO_STORAGE_IN_ONE], BRIMWICK);
  return success((await withRelations(ask, units)).sort(bySerial));
}

/** Whatever a unit could serve: meters, then sockets. */
export async function loadAccessories(
  ask: Asker,
  houseId: HouseId,
): Promise<Result<DeviceListItem[]> | null> {
  const answer = await ask(EffectActions.REQUEST_DEVICE_LIST, { houseId });
  if (!answer?.isSuccess) return answer;
  const { deviceList } = answer.data;
  const accessories = transformDeviceListFilterByTypeAndBrand(deviceList, [METER, SOCKET], BRIMWICK, true);
  return success(await withProducts(ask, transformDeviceSn4DeviceList(accessories)));
}
