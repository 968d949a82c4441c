import { useRef, useState } from 'react';
import { HudUtil } from '../../../core/hud';
import { i18nt } from '../../../core/i18n';
import { navigateByRoot } from '../../../core/navigation/navigation';
import {
  isLinkedTo,
  isSameSerial,
  LINKED_DEVICES_MAX,
  type LinkedSerial,
  readRelation,
  removeDeviceFromListBySn,
  toLinkList,
  unlinkDevice,
} from '../../../domain/device/micro-storage/linking';
import { withLoadingShown } from '../../../domain/device/micro-storage/unlinking';
import { parseDeviceShownName } from '../../../domain/device/model/deviceTypes';
import { findGateway } from '../../../domain/device/model/gateways';
import type { LinkedDeviceRecord } from '../../../domain/device/model/records';
import type { SetUpDevice } from '../../../domain/device/setup/model';
import { useAsk } from '../../../store/hooks';
import { useAnswer } from '../../../store/useAnswer';
import type { ReplaceHandle } from './DeviceListReplaceModalView';
import { type HouseUnit, loadAccessories, loadUnits } from './houseDevices';
import { useLinkEntry } from './useLinkEntry';

/** A meter or socket is given to one of the house's units. */
export function useUnitChoice(child: SetUpDevice) {
  const { houseId, houseName, relation } = useLinkEntry(child);
  const ask = useAsk(houseId);
  const units = useAnswer(
    houseId === null ? null : String(houseId),
    async (load) => (houseId === null ? null : loadUnits(load, houseId)),
    { isKept: true },
  );
  const [chosen, choose] = useState<HouseUnit | null>(null);
  const replacing = useRef<ReplaceHandle>(null);

  async function findProduct(): Promise<string> {
    if (child.productId || houseId === null) return child.productId ?? '';
    const known = await loadAccessories(ask, houseId);
    return (known?.isSuccess && known.data.find((each) => isSameSerial(each, child))?.productId) || '';
  }

  /** True once nothing else serves the device. */
  async function leaveOtherUnit(unit: HouseUnit): Promise<boolean> {
    const other = relation.data?.linkedParentDeviceInfo;
    if (!relation.data || !other || isLinkedTo(relation.data, unit)) return true;
    const isAgreed = await HudUtil.ask({
      title: i18nt('device_link_25'),
      message: i18nt('device_link_21'),
      confirmText: i18nt('device_link_22'),
    });
    if (!isAgreed) return false;
    const isParted = await withLoadingShown(() => unlinkDevice(child, other));
    if (!isParted) HudUtil.showToast(i18nt('set_failed'));
    else await HudUtil.tell({ title: i18nt('notice_please'), message: i18nt('device_link_23') });
    relation.refresh();
    units.refresh();
    return false;
  }

  async function link(unit: HouseUnit, others: LinkedSerial[]): Promise<void> {
    const { gatewayId } = findGateway(unit);
    if (!unit.deviceId || !gatewayId || houseId === null || !(await leaveOtherUnit(unit))) return;
    const productId = await withLoadingShown(findProduct);
    navigateByRoot('DeviceLinkMainPage', {
      houseId,
      houseName,
      linkedParentDeviceInfo: { deviceId: unit.deviceId, gatewayId },
      linkedChildDeviceList: toLinkList([...others, { deviceSn: child.deviceSn, productId }]),
      childDeviceInfo: child,
    });
  }

  return {
    relation,
    units,
    chosen,
    choose: (unit: HouseUnit) => choose(chosen?.deviceSn === unit.deviceSn ? null : unit),
    replacing,
    canGoOn: chosen !== null && relation.state === 'ready' && !relation.isRefreshing,

    async goOn(): Promise<void> {
      if (!chosen) return;
      // Others may have linked devices since the page opened; the unit has to be told of them again.
      const now = await withLoadingShown(() => readRelation(chosen));
      if (!now.isSuccess) return HudUtil.showToast(i18nt('network_error_tips'));
      const others = removeDeviceFromListBySn(child, now.data.linkedChildDeviceList);
      if (others.length < LINKED_DEVICES_MAX) return link(chosen, others);
      replacing.current?.showPicker(parseDeviceShownName(chosen), others);
    },
    replace: (old: LinkedDeviceRecord, others: LinkedDeviceRecord[]) =>
      chosen && void link(chosen, removeDeviceFromListBySn(old, others)),
  };
}
