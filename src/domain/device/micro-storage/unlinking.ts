import { HudUtil } from '../../../core/hud';
import { i18nt } from '../../../core/i18n';
import { isSame } from '../../../core/values/json';
import { silent } from '../../../net/client';
import { showLoading } from '../../../store/effects';
import { fetchDeviceLinkedInfo, fetchFixDeviceLinkedInfo } from '../api/details';
import type { DeviceLinkRelation, DeviceListItem, LinkableDevice } from '../model/records';
import { parseDeviceLinkedInfo } from './linkedDevices';
import { executeAndCheckDeviceTimingTask, generateDeviceTimingTask, SceneOrderRuleType } from './timingTasks';

async function readRelation(device: LinkableDevice): Promise<DeviceLinkRelation | null> {
  if (!device.deviceId) return null;
  const answer = await fetchDeviceLinkedInfo({ deviceIdList: [device.deviceId], ...silent });
  return answer.isSuccess ? parseDeviceLinkedInfo(device, answer.data) : null;
}

/** Shows the loading indicator while it works. */
async function withLoadingShown<Answer>(work: () => Promise<Answer>): Promise<Answer> {
  const hideLoading = showLoading();
  try {
    return await work();
  } finally {
    hideLoading();
  }
}

/** The unit of a linked meter or socket, and what it goes on serving without that device. */
async function findLink(device: DeviceListItem) {
  const relation = await readRelation(device);
  if (!relation) return 'failed';
  const unit = relation.linkedParentDeviceInfo;
  if (!unit?.deviceId) return 'free';
  const ofUnit = await readRelation(unit);
  if (!ofUnit) return 'failed';
  const staying = ofUnit.linkedChildDeviceList.filter(({ deviceSn }) => !isSame(deviceSn, device.deviceSn));
  return {
    unitId: unit.deviceId,
    deviceList: staying.map(({ deviceSn, productId }) => ({
      sn: deviceSn ?? undefined,
      product: productId ?? undefined,
    })),
  };
}

/**
 * Parts a meter or socket from the micro-storage unit that serves it, once the user agrees. It is free when
 * nothing links it (any more).
 */
export async function checkAndUnlinkChildDevice(
  device: DeviceListItem,
  signal?: AbortSignal,
): Promise<'free' | 'cancelled' | 'failed'> {
  const { deviceId, deviceSn, gatewayId } = device;
  if (!deviceId || !deviceSn || !gatewayId) return 'free';
  const link = await withLoadingShown(() => findLink(device));
  if (typeof link === 'string') return link;
  const question = {
    title: i18nt('notice_please'),
    message: i18nt('device_delete_linked_tips'),
    isDanger: true,
  };
  if (!(await HudUtil.ask(question))) return 'cancelled';

  const { unitId, deviceList } = link;
  return withLoadingShown(async () => {
    const task = generateDeviceTimingTask({
      name: '微储设备解除关联设备',
      deviceId: gatewayId,
      sceneType: SceneOrderRuleType.LINK_DEVICE,
      params: { deviceList },
    });
    const answer = await executeAndCheckDeviceTimingTask(task, signal);
    if (!answer.isSuccess) return 'failed';
    await fetchFixDeviceLinkedInfo({ deviceId: unitId, deviceList, ...silent });
    return 'free';
  });
}
