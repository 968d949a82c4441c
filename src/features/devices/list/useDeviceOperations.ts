import { useCallback, useRef } from 'react';
import { EffectActions } from '@/config/EffectActions';
import { addFirebaseLogEvent } from '@/core/analytics';
import { HudUtil } from '@/core/hud';
import { i18nt, type TextKey } from '@/core/i18n';
import { navigateByRoot } from '@/core/navigation/navigation';
import { isSame } from '@/core/values/json';
import { withinTime } from '@/core/withinTime';
import { navToNativeDeviceCtrlModule } from '@/domain/device/home/routing';
import type { DeviceEditNameHandle } from '@/domain/device/list/DeviceEditNameModalView';
import {
  checkDeviceOperation,
  type DeviceOperation,
  getOperationEvent,
} from '@/domain/device/list/operations';
import { checkDeviceIsAccessory } from '@/domain/device/model/brands';
import { parseDeviceShownName } from '@/domain/device/model/deviceTypes';
import type { DeviceId, DeviceListItem } from '@/domain/device/model/records';
import { setUpWifi } from '@/domain/device/setup/wifiSetUp';
import { checkAndUnlinkChildDevice } from '@/domain/micro-storage/unlinking';
import { silent } from '@/net/client';
import { finish, type Send } from '@/store/finish';
import { request, useAppDispatch, useAppSelector, useAsk } from '@/store/hooks';
import type { ControlFrame, OperationPopHandle } from '@/ui/overlays/OperationPopView';
import { askToRemove } from './askToRemove';
import { findRemoval } from './removal';

type Entry = DeviceOperation & { device: DeviceListItem };
/** On a weak network people have already waited for the answer itself. */
const CHECKS_WITHIN_MS = 5000;

/** Actions of a device's menu. The rights are checked when an action starts. */
export function useDeviceOperations(
  houseId: DeviceId,
  refresh: (byItself: boolean) => Promise<void>,
  backTo?: 'DeviceDetailListPage',
) {
  const ask = useAsk(houseId);
  const dispatch = useAppDispatch();
  const houseName = useAppSelector(({ house }) => house.houseName);
  const permission = useAppSelector(({ house }) => house.permission);
  const deviceList = useAppSelector(({ device }) => device.deviceList);
  const menu = useRef<OperationPopHandle<Entry>>(null);
  const nameDialog = useRef<DeviceEditNameHandle>(null);

  const openMenu = useCallback(
    (device: DeviceListItem, operations: DeviceOperation[], frame: ControlFrame) =>
      menu.current?.showOperation(
        frame,
        operations.map((operation) => ({ ...operation, device })),
      ),
    [],
  );

  /**
   * The list then shows what was done, also if people have stopped waiting or the answer got lost. `finish` has already
   * told that there is no network.
   */
  const change = async (steps: (send: Send) => Promise<unknown>, whenDone: TextKey) => {
    const end = await finish(dispatch, (send) => steps(send).finally(() => void refresh(true)));
    if (end?.isSuccess) HudUtil.showToast(i18nt(whenDone));
  };

  const rename = async (deviceId: DeviceId, name: string) => {
    const device = deviceList.find((each) => isSame(each.deviceId, deviceId));
    if (!device || !checkDeviceOperation('EditDevice', device, permission)) return;
    const asked = { houseId, deviceId, name };
    await change(
      (send) => send(EffectActions.REQUEST_EDIT_DEVICE_NAME, asked, 'device_edit_failed'),
      'device_edit_success',
    );
  };

  const remove = async (device: DeviceListItem) => {
    const { targetId, isUseHL, leaving } = findRemoval(device, deviceList);
    if (!(await askToRemove(leaving)) || !targetId) return;
    // The service refuses what the browser has sent twice, or another phone has done.
    const checkIsDone = async () => {
      const asking = request(dispatch, EffectActions.REQUEST_DEVICE_LIST, { houseId, ...silent });
      const answer = await withinTime(asking, CHECKS_WITHIN_MS);
      const isLeaving = ({ deviceId }: DeviceListItem) =>
        leaving.some((each) => isSame(each.deviceId, deviceId));
      return answer?.isSuccess === true && !answer.data.deviceList.some(isLeaving);
    };
    const isAccessory = checkDeviceIsAccessory(device.deviceType, { type: device.brand });
    const unlink = isAccessory
      ? await checkAndUnlinkChildDevice(dispatch, device, checkIsDone)
      : async () => {};
    if (!unlink) return void refresh(true);
    const asked = { houseId, deviceIds: [targetId], isUseHL, checkIsDone };
    await change(async (send) => {
      await unlink();
      await send(EffectActions.REQUEST_DELETE_DEVICE_FROM_HOUSE, asked, 'device_delete_failed');
    }, 'device_delete_success');
  };

  const actions: Record<DeviceOperation['key'], (device: DeviceListItem) => unknown> = {
    ControlDevice: ({ productId, deviceId }) =>
      deviceId && navToNativeDeviceCtrlModule({ productId, deviceId, siteId: houseId }),
    ConfigDevice: (device) => setUpWifi(ask, device, { houseId, houseName }, backTo),
    ConfigMeter: ({ deviceId, deviceSn, deviceName, brand }) =>
      navigateByRoot('MeterConfigPage', {
        houseId,
        deviceId,
        deviceSn,
        deviceName,
        deviceBrand: { type: brand },
      }),
    EditDevice: (device) => {
      // Unnamed devices show their type. Remove its soft hyphens, which do not belong into a name.
      const name = parseDeviceShownName(device).replaceAll('\u00ad', '');
      if (device.deviceId) nameDialog.current?.show(device.deviceId, name);
    },
    DeleteDevice: remove,
  };
  const operate = ({ key, device }: Entry) => {
    addFirebaseLogEvent(getOperationEvent(key));
    if (checkDeviceOperation(key, device, permission)) void actions[key](device);
  };

  return { menu, nameDialog, openMenu, operate, rename };
}
