import { useRef, useState } from 'react';
import { HudUtil } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import { navigateByRoot } from '@/core/navigation/navigation';
import { parseDeviceShownName } from '@/domain/device/model/deviceTypes';
import { findGateway } from '@/domain/device/model/gateways';
import type { DeviceListItem, LinkedDeviceRecord } from '@/domain/device/model/records';
import type { SetUpDevice } from '@/domain/device/setup/model';
import {
  LINKED_DEVICES_MAX,
  type LinkedSerial,
  readRelation,
  removeDeviceFromListBySn,
} from '@/domain/micro-storage/linking';
import { useAnswer } from '@/store/useAnswer';
import { wait } from '@/store/waits';
import type { ReplaceHandle } from './DeviceListReplaceModalView';
import { loadUnitsFor } from './houseDevices';
import { useLinkHouse } from './useLinkHouse';
import { useParting } from './useParting';

/** Chooses a unit of the house for a meter or socket. */
export function useUnitChoice(entry: SetUpDevice) {
  const { houseId, houseName } = useLinkHouse();
  // People who come back to correct their choice have to see which unit it serves now.
  const choice = useAnswer(houseId === null ? null : `${houseId} ${entry.deviceSn}`, async (ask) =>
    houseId === null ? null : loadUnitsFor(ask, houseId, entry),
  );
  const { child, units = [] } = choice.data ?? {};
  const [tapped, setTapped] = useState<DeviceListItem | null>(null);
  // Somebody may have deleted the unit since.
  const chosen = units.find(({ deviceId }) => deviceId === tapped?.deviceId) ?? null;
  const replacing = useRef<ReplaceHandle>(null);
  const part = useParting();

  async function link(unit: DeviceListItem, removed: LinkedSerial[] = []): Promise<void> {
    const { deviceId } = unit;
    const { gatewayId } = findGateway(unit);
    if (!child || !deviceId || !gatewayId || houseId === null) return;
    const now = await wait(() => readRelation(child));
    if (!now) return;
    if (!now.isSuccess) return HudUtil.showToast(i18nt('network_error_tips'));
    if (!(await part([now.data], unit))) return choice.renew();
    navigateByRoot('DeviceLinkMainPage', {
      houseId,
      houseName,
      linkedParentDeviceInfo: { deviceId, gatewayId },
      change: { added: [child], removed },
      childDeviceInfo: child,
    });
  }

  return {
    choice,
    chosen,
    choose: (unit: DeviceListItem) => setTapped(chosen?.deviceId === unit.deviceId ? null : unit),
    replacing,
    canGoOn: chosen !== null && child !== undefined,

    async goOn(): Promise<void> {
      if (!chosen) return;
      const now = await wait(() => readRelation(chosen));
      if (!now) return;
      if (!now.isSuccess) return HudUtil.showToast(i18nt('network_error_tips'));
      const others = removeDeviceFromListBySn(entry, now.data.linkedChildDeviceList);
      if (others.length < LINKED_DEVICES_MAX) return link(chosen);
      replacing.current?.showPicker(parseDeviceShownName(chosen), others);
    },
    replace: (old: LinkedDeviceRecord) => chosen && void link(chosen, [old]),
  };
}
