import { HudUtil } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import { isSame } from '@/core/values/json';
import { listed } from '@/core/values/texts';
import { parseDeviceShownName } from '@/domain/device/model/deviceTypes';
import type { BehindGateway } from '@/domain/device/model/gateways';
import type { DeviceId, DeviceLinkRelation } from '@/domain/device/model/records';
import type { LinkedSerial } from '@/domain/micro-storage/linking';
import { findUnitOf, unlinkDevices } from '@/domain/micro-storage/linkOrders';
import { finish } from '@/store/finish';
import { useAppDispatch } from '@/store/hooks';
import { wait } from '@/store/waits';

type Linked = LinkedSerial & DeviceLinkRelation & { deviceName?: string | null; deviceType?: unknown };

/** Returns the other units that the devices serve, each with its devices. */
async function findOwners(devices: Linked[], unit: { deviceId: DeviceId | null }) {
  const owners = new Map<string, { owner: BehindGateway; own: Linked[] }>();
  for (const device of devices) {
    const owner = await findUnitOf(device);
    if (!owner || isSame(owner.deviceId, unit.deviceId)) continue;
    const key = String(owner.deviceId);
    owners.set(key, { owner, own: [...(owners.get(key)?.own ?? []), device] });
  }
  return [...owners.values()];
}

/** Meters and sockets serve one unit at a time. */
export function useParting() {
  const dispatch = useAppDispatch();

  /** Parts the devices from other units after a question. Resolves to true if they served none. */
  return async (devices: Linked[], unit: { deviceId: DeviceId | null }): Promise<boolean> => {
    const owners = await wait(() => findOwners(devices, unit));
    if (!owners) return false;
    if (!owners.length) return true;
    const names = owners.flatMap(({ own }) => own.map((device) => parseDeviceShownName(device)));
    const isAgreed = await HudUtil.ask({
      title: i18nt('device_link_25'),
      message: `${listed(names)}\n${i18nt('device_link_21')}`,
      confirmText: i18nt('device_link_22'),
    });
    if (!isAgreed) return false;
    const parted = await finish(dispatch, async () => {
      for (const { owner, own } of owners) await dispatch(unlinkDevices(own, owner));
    });
    if (parted?.isSuccess)
      await HudUtil.tell({ title: i18nt('notice_please'), message: i18nt('device_link_23') });
    return false;
  };
}
