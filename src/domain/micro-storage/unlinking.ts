import { HudUtil } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import type { DeviceListItem } from '@/domain/device/model/records';
import { success } from '@/store/effects';
import { tellFailure } from '@/store/finish';
import type { AppDispatch } from '@/store/state';
import { wait } from '@/store/waits';
import { checkIsRefused, readRelation } from './linking';
import { findUnitOf, unlinkDevices } from './linkOrders';

/**
 * Asks before a meter or socket leaves its battery unit. Returns the step that unlinks it, which does nothing for a
 * free device. Null: it stays, since people want that or no longer wait, or since its unit could not be read.
 */
export async function checkAndUnlinkChildDevice(
  dispatch: AppDispatch,
  device: DeviceListItem,
  /** Another phone may have deleted the device: the service then refuses to tell its links. */
  checkIsGone: () => Promise<boolean>,
): Promise<(() => Promise<void>) | null> {
  const stayFree = async () => {};
  if (!device.deviceId) return stayFree;
  const found = await wait(async () => {
    const relation = await readRelation(device);
    if (checkIsRefused(relation) && (await checkIsGone())) return success(null);
    return relation.isSuccess ? success(await findUnitOf(relation.data)) : relation;
  });
  if (!found) return null;
  if (!found.isSuccess) {
    void tellFailure('device_delete_failed');
    return null;
  }
  const unit = found.data;
  if (!unit) return stayFree;
  const question = {
    title: i18nt('notice_please'),
    message: i18nt('device_delete_linked_tips'),
    isDanger: true,
  };
  if (!(await HudUtil.ask(question))) return null;
  return () => dispatch(unlinkDevices([device], unit));
}
