import { EffectActions } from '@/config/EffectActions';
import {
  transformDeviceListFilterByTypeAndBrand,
  transformDeviceSn4DeviceList,
} from '@/domain/device/list/transforms';
import { DeviceBrandType, parseProductIdByModelAndType } from '@/domain/device/model/brands';
import { DeviceType } from '@/domain/device/model/deviceTypes';
import type { DeviceListItem } from '@/domain/device/model/records';
import type { SetUpDevice } from '@/domain/device/setup/model';
import type { HouseId } from '@/domain/house/model/records';
import { isSameSerial, readRelation } from '@/domain/micro-storage/linking';
import { type Result, success } from '@/store/effects';
import type { Asker } from '@/store/hooks';

const { BRIMWICK } = DeviceBrandType;
const { MICRO_STORAGE_IN_ONE, METER, SOCKET } = DeviceType;
const bySerial = (a: DeviceListItem, b: DeviceListItem) => (a.deviceSn ?? '').localeCompare(b.deviceSn ?? '');

/** Returns all devices that can be linked to a unit: meters, then sockets. */
const findAccessories = (devices: DeviceListItem[]): DeviceListItem[] =>
  transformDeviceSn4DeviceList(
    transformDeviceListFilterByTypeAndBrand(devices, [METER, SOCKET], BRIMWICK, true),
  );

/** Adds missing product ids, which units need to recognise a device. */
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

export async function loadAccessories(
  ask: Asker,
  houseId: HouseId,
): Promise<Result<DeviceListItem[]> | null> {
  const answer = await ask(EffectActions.REQUEST_DEVICE_LIST, { houseId });
  return answer?.isSuccess
    ? success(await withProducts(ask, findAccessories(answer.data.deviceList)))
    : answer;
}

/** Loads the units of the house, and the meter or socket with its current unit. */
export async function loadUnitsFor(ask: Asker, houseId: HouseId, child: SetUpDevice) {
  const answer = await ask(EffectActions.REQUEST_DEVICE_LIST, { houseId });
  if (!answer?.isSuccess) return answer;
  const { deviceList } = answer.data;
  const inHouse = findAccessories(deviceList).filter((device) => isSameSerial(device, child));
  const [known] = child.productId ? inHouse : await withProducts(ask, inHouse);
  const device = {
    ...child,
    // The id is unknown right after the set-up.
    deviceId: child.deviceId ?? known?.deviceId ?? null,
    deviceType: child.deviceType ?? null,
    productId: child.productId || known?.productId,
    // Its unit reports through the same gateway, which the answer about links may leave out.
    gatewayId: known?.gatewayId,
    gatewaySn: known?.gatewaySn,
  };
  const relation = await readRelation(device);
  if (!relation.isSuccess) return relation;
  const units = transformDeviceListFilterByTypeAndBrand(deviceList, [MICRO_STORAGE_IN_ONE], BRIMWICK);
  return success({ units: units.sort(bySerial), child: relation.data });
}
