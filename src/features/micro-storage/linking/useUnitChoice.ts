import { useRef, useState } from 'react';
import { HudUtil } from '../../../core/hud';
import { i18nt } from '../../../core/i18n';
import { navigateByRoot } from '../../../core/navigation/navigation';
import { parseDeviceShownName } from '../../../domain/device/model/deviceTypes';
import { findGateway } from '../../../domain/device/model/gateways';
import type { DeviceListItem, LinkedDeviceRecord } from '../../../domain/device/model/records';
import type { SetUpDevice } from '../../../domain/device/setup/model';
import {
  isLinkedTo,
  LINKED_DEVICES_MAX,
  type LinkedSerial,
  readRelation,
  removeDeviceFromListBySn,
  toLinkList,
  unlinkDevice,
} from '../../../domain/micro-storage/linking';
import { finish, StepFailure } from '../../../store/finish';
import { useAppDispatch } from '../../../store/hooks';
import { useAnswer } from '../../../store/useAnswer';
import { wait } from '../../../store/waits';
import type { ReplaceHandle } from './DeviceListReplaceModalView';
import { loadUnitsFor } from './houseDevices';
import { useLinkHouse } from './useLinkHouse';

/** Chooses a unit of the house for a meter or socket. */
export function useUnitChoice(entry: SetUpDevice) {
  const { houseId, houseName } = useLinkHouse();
  const dispatch = useAppDispatch();
  const choice = useAnswer(
    houseId === null ? null : `${houseId} ${entry.deviceSn}`,
    async (ask) => (houseId === null ? null : loadUnitsFor(ask, houseId, entry)),
    { isKept: true },
  );
  const child = choice.data?.child;
  const [chosen, choose] = useState<DeviceListItem | null>(null);
  const replacing = useRef<ReplaceHandle>(null);

  /** Resolves to true if the device is not linked to another unit any more. */
  async function leaveOtherUnit(unit: DeviceListItem): Promise<boolean> {
    const other = child?.linkedParentDeviceInfo;
    if (!other || isLinkedTo(child, unit)) return true;
    const isAgreed = await HudUtil.ask({
      title: i18nt('device_link_25'),
      message: i18nt('device_link_21'),
      confirmText: i18nt('device_link_22'),
    });
    if (!isAgreed) return false;
    const parted = await finish(dispatch, async () => {
      if (!(await unlinkDevice(child, other))) throw new StepFailure('set_failed');
    });
    if (parted?.isSuccess)
      await HudUtil.tell({ title: i18nt('notice_please'), message: i18nt('device_link_23') });
    choice.refresh();
    return false;
  }

  async function link(unit: DeviceListItem, others: LinkedSerial[]): Promise<void> {
    const { gatewayId } = findGateway(unit);
    if (!child || !unit.deviceId || !gatewayId || houseId === null || !(await leaveOtherUnit(unit))) return;
    navigateByRoot('DeviceLinkMainPage', {
      houseId,
      houseName,
      linkedParentDeviceInfo: { deviceId: unit.deviceId, gatewayId },
      linkedChildDeviceList: toLinkList([...others, child]),
      childDeviceInfo: child,
    });
  }

  return {
    choice,
    chosen,
    choose: (unit: DeviceListItem) => choose(chosen?.deviceSn === unit.deviceSn ? null : unit),
    replacing,
    /** If the current unit is unknown, the device could end up in two units. */
    canGoOn: chosen !== null && choice.state === 'ready' && !choice.isRefreshing,

    async goOn(): Promise<void> {
      if (!chosen) return;
      // Others may have linked devices meanwhile. The list must contain them.
      const now = await wait(() => readRelation(chosen));
      if (!now) return;
      if (!now.isSuccess) return HudUtil.showToast(i18nt('network_error_tips'));
      const others = removeDeviceFromListBySn(entry, now.data.linkedChildDeviceList);
      if (others.length < LINKED_DEVICES_MAX) return link(chosen, others);
      replacing.current?.showPicker(parseDeviceShownName(chosen), others);
    },
    replace: (old: LinkedDeviceRecord, others: LinkedDeviceRecord[]) =>
      chosen && void link(chosen, removeDeviceFromListBySn(old, others)),
  };
}
