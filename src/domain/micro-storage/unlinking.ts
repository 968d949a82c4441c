import { HudUtil } from '../../core/hud';
import { i18nt } from '../../core/i18n';
import { finish, StepFailure, tellFailure } from '../../store/finish';
import type { AppDispatch } from '../../store/state';
import { wait } from '../../store/waits';
import type { DeviceListItem } from '../device/model/records';
import { readRelation } from './linking';
import { findUnitOf, unlinkDevice } from './linkOrders';

/**
 * Unlinks a meter or socket from its battery unit after a confirmation. `free`: the device is not linked any
 * more. `cancelled`: people do not want it, or no longer wait for it. Failures have been told.
 */
export async function checkAndUnlinkChildDevice(
  dispatch: AppDispatch,
  device: DeviceListItem,
): Promise<'free' | 'cancelled' | 'failed'> {
  if (!device.deviceId) return 'free';
  const relation = await wait(() => readRelation(device));
  if (!relation) return 'cancelled';
  if (!relation.isSuccess) {
    void tellFailure('device_delete_failed');
    return 'failed';
  }
  const unit = findUnitOf(relation.data);
  if (!unit) return 'free';
  const question = {
    title: i18nt('notice_please'),
    message: i18nt('device_delete_linked_tips'),
    isDanger: true,
  };
  if (!(await HudUtil.ask(question))) return 'cancelled';
  const parted = await finish(dispatch, async () => {
    if (!(await dispatch(unlinkDevice(device, unit)))) throw new StepFailure('set_failed');
  });
  if (!parted) return 'cancelled';
  return parted.isSuccess ? 'free' : 'failed';
}
