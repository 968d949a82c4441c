import { HudUtil } from '../../core/hud';
import { i18nt } from '../../core/i18n';
import { showLoading } from '../../store/effects';
import type { DeviceListItem } from '../device/model/records';
import { readRelation, unlinkDevice } from './linking';

/** Shows the loading indicator while `work` is running. */
export async function withLoadingShown<Answer>(work: () => Promise<Answer>): Promise<Answer> {
  const hideLoading = showLoading();
  try {
    return await work();
  } finally {
    hideLoading();
  }
}

/**
 * Unlinks a meter or socket from its battery unit after a confirmation. `free`: the device is not linked any
 * more.
 */
export async function checkAndUnlinkChildDevice(
  device: DeviceListItem,
): Promise<'free' | 'cancelled' | 'failed'> {
  if (!device.deviceId) return 'free';
  const relation = await withLoadingShown(() => readRelation(device));
  if (!relation.isSuccess) return 'failed';
  const unit = relation.data.linkedParentDeviceInfo;
  if (!unit) return 'free';
  const question = {
    title: i18nt('notice_please'),
    message: i18nt('device_delete_linked_tips'),
    isDanger: true,
  };
  if (!(await HudUtil.ask(question))) return 'cancelled';
  return (await withLoadingShown(() => unlinkDevice(device, unit))) ? 'free' : 'failed';
}
