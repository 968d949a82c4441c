import { EffectActions } from '@/config/EffectActions';
import type { TextKey } from '@/core/i18n';
import { isSame } from '@/core/values/json';
import { MeterPositionType } from '@/domain/device/meter/model';
import { DeviceType } from '@/domain/device/model/deviceTypes';
import type { DeviceId, LinkedDevice, LinkedDeviceInfo } from '@/domain/device/model/records';
import { transformLinkedDevice } from '@/domain/micro-storage/linkedDevices';
import { failure, type Result, success } from '@/store/effects';
import type { Asker } from '@/store/hooks';

interface Unit {
  houseId: DeviceId;
  deviceId: DeviceId;
}
/** A meter that does not measure the grid connection. */
export interface MisplacedMeter extends Pick<LinkedDevice, 'deviceId' | 'deviceSn'> {
  deviceName: string | null;
}
export interface OutputDevices extends LinkedDeviceInfo {
  misplacedMeters: MisplacedMeter[];
}

/** What is missing for a way of controlling the output. */
export type Lack = 'socket' | 'meter' | 'place';
export const LACKING: Record<Exclude<Lack, 'place'>, TextKey> = {
  socket: 'ms_output_power_11',
  meter: 'ms_output_power_12',
};
export function findLack(source: string, devices: OutputDevices): Lack | null {
  if (source === 'BASE_SOCKET') return devices.socketList.length ? null : 'socket';
  if (source !== 'BASE_METER') return null;
  if (!devices.meterList.length) return 'meter';
  return devices.misplacedMeters.length ? 'place' : null;
}

/** Loads the linked devices of a unit, and those of its meters that do not measure the grid connection. */
export async function loadOutputDevices(
  ask: Asker,
  { houseId, deviceId }: Unit,
): Promise<Result<OutputDevices> | null> {
  const deviceType = DeviceType.MICRO_STORAGE_IN_ONE.type;
  const group = await ask(EffectActions.REQUEST_DEVICE_LINKED_INFO, { deviceIdList: [deviceId], deviceType });
  if (!group?.isSuccess) return group && failure();
  const linked = transformLinkedDevice(group.data, deviceId);
  const idsOf = (meters: LinkedDevice[]) => meters.flatMap((meter) => meter.deviceId ?? []);
  const deviceIds = idsOf(linked.meterList);
  if (!deviceIds.length) return success({ ...linked, misplacedMeters: [] });

  const clamps = await ask(EffectActions.REQUEST_BATCH_METER_CONFIGURED_INFO, { houseId, deviceIds });
  if (!clamps?.isSuccess) return clamps && failure();
  // Meters without configuration are missing in the answer.
  const misplaced = linked.meterList.filter((meter) => {
    const known = clamps.data.find((each) => isSame(each.deviceId, meter.deviceId));
    return known?.ct1?.purpose !== MeterPositionType.UTILITY.key;
  });
  if (!misplaced.length) return success({ ...linked, misplacedMeters: [] });

  // Only loaded for their names.
  const details = await ask(EffectActions.REQUEST_BATCH_DEVICE_DETAIL_LIST, {
    houseId,
    deviceIds: idsOf(misplaced),
  });
  if (!details) return null;
  const names = details.isSuccess ? details.data : [];
  const misplacedMeters = misplaced.map(({ deviceId: id, deviceSn }) => ({
    deviceId: id,
    deviceSn,
    deviceName: names.find((each) => isSame(each.deviceId, id))?.name ?? null,
  }));
  return success({ ...linked, misplacedMeters });
}
