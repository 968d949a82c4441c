import { HudUtil } from '../../../core/hud';
import { i18nt } from '../../../core/i18n';
import { isSame } from '../../../core/values/json';
import { listed } from '../../../core/values/texts';
import { parseDeviceShownName } from '../../../domain/device/model/deviceTypes';
import type { DeviceId, DeviceLinkRelation } from '../../../domain/device/model/records';
import type { LinkedSerial } from '../../../domain/micro-storage/linking';
import { findUnitOf, unlinkDevice } from '../../../domain/micro-storage/linkOrders';
import { finish } from '../../../store/finish';
import { useAppDispatch } from '../../../store/hooks';

type Linked = LinkedSerial & DeviceLinkRelation & { deviceName?: string | null; deviceType?: unknown };

/** Meters and sockets serve one unit at a time. */
export function useParting() {
  const dispatch = useAppDispatch();

  /** Parts the devices from other units after a question. Resolves to true if they served none. */
  return async (devices: Linked[], unit: { deviceId: DeviceId | null }): Promise<boolean> => {
    const taken = devices.flatMap((device) => {
      const owner = findUnitOf(device);
      return owner && !isSame(owner.deviceId, unit.deviceId) ? [{ device, owner }] : [];
    });
    if (!taken.length) return true;
    const isAgreed = await HudUtil.ask({
      title: i18nt('device_link_25'),
      message: `${listed(taken.map(({ device }) => parseDeviceShownName(device)))}\n${i18nt('device_link_21')}`,
      confirmText: i18nt('device_link_22'),
    });
    if (!isAgreed) return false;
    const parted = await finish(dispatch, async () => {
      for (const { device, owner } of taken) await dispatch(unlinkDevice(device, owner));
    });
    if (parted?.isSuccess)
      await HudUtil.tell({ title: i18nt('notice_please'), message: i18nt('device_link_23') });
    return false;
  };
}
