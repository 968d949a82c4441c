import { useEffect, useRef, useState } from 'react';
import { HudUtil } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import { navigateByRoot } from '@/core/navigation/navigation';
import { isSame } from '@/core/values/json';
import { type BehindGateway, findGateway } from '@/domain/device/model/gateways';
import type { DeviceListItem, LinkedDeviceRecord } from '@/domain/device/model/records';
import type { SetUpDevice } from '@/domain/device/setup/model';
import {
  findNearbyDevices,
  isIn,
  isSameSerial,
  LINKED_DEVICES_MAX,
  type LinkedSerial,
  readRelation,
  readRelations,
  removeDeviceFromListBySn,
} from '@/domain/micro-storage/linking';
import { applyLinkChange, checkIsDone } from '@/domain/micro-storage/linkOrders';
import { failure, success } from '@/store/effects';
import { useAnswer } from '@/store/useAnswer';
import { wait } from '@/store/waits';
import { loadAccessories } from './houseDevices';
import { useLinkHouse } from './useLinkHouse';
import { useParting } from './useParting';

export type Selected = LinkedDeviceRecord | DeviceListItem;
const NONE: Selected[] = [];
const UNCHANGED = { added: NONE, removed: NONE };

/** Returns the nearby devices that belong to the house, with their details from the unit. */
const findInHouse = (found: LinkedSerial[], devices: DeviceListItem[]): DeviceListItem[] =>
  found.flatMap(({ deviceSn, productId }) => {
    const known = devices.find((device) => isSameSerial(device, { deviceSn }));
    return known ? { ...known, productId: productId || known.productId } : [];
  });

/** Chooses the meters and sockets for a unit. */
export function useDeviceSelection(entry: SetUpDevice & BehindGateway) {
  const { houseId, houseName } = useLinkHouse();
  const { deviceId = null, deviceType = null } = entry;
  const unit = { ...entry, deviceId, deviceType };
  const { gatewayId } = findGateway(unit);
  const [change, setChange] = useState(UNCHANGED);
  // People who come back to correct their choice have to see what is linked now.
  const relation = useAnswer(deviceId ? String(deviceId) : null, async () => {
    const isDone = checkIsDone(change);
    const answer = await readRelation(unit);
    if (isDone && answer.isSuccess) setChange((present) => (present === change ? UNCHANGED : present));
    return answer;
  });
  const leaving = useRef<AbortController>(null);
  useEffect(() => {
    const page = new AbortController();
    leaving.current = page;
    return () => page.abort();
  }, []);
  const nearby = useAnswer(
    houseId === null ? null : `${houseId} ${deviceId}`,
    async (ask) => {
      const accessories = houseId === null ? null : await loadAccessories(ask, houseId);
      // Only devices of the house can be linked. Without any, skip the search.
      if (!accessories?.isSuccess || !accessories.data.length) return accessories;
      const found = gatewayId ? await findNearbyDevices(gatewayId, leaving.current?.signal) : failure();
      return found.isSuccess ? success(findInHouse(found.data, accessories.data)) : found;
    },
    { isKept: true },
  );
  const found = nearby.data ?? [];
  const owners = useAnswer(found.map((device) => device.deviceSn).join() || null, () => readRelations(found));

  const linked: Selected[] = relation.data?.linkedChildDeviceList ?? NONE;
  const selected = applyLinkChange(linked, change);
  const part = useParting();

  return {
    relation,
    nearby,
    selected,
    isLinked: (device: LinkedSerial) => isIn(linked, device),
    isSelected: (device: LinkedSerial) => isIn(selected, device),
    /** Returns the other unit that a device serves. */
    findOwner: (device: LinkedSerial) => {
      const owner = owners.data?.find((each) => isSameSerial(each, device))?.linkedParentDeviceInfo;
      return owner && !isSame(owner.deviceId, deviceId) ? owner : undefined;
    },
    add: (device: Selected) =>
      setChange(({ added, removed }) => ({
        added: [...removeDeviceFromListBySn(device, added), device],
        removed: removeDeviceFromListBySn(device, removed),
      })),
    remove: (device: Selected) =>
      setChange(({ added, removed }) => ({
        added: removeDeviceFromListBySn(device, added),
        removed: [...removed, device],
      })),
    /** An empty list unlinks all devices. It must never come from a failed request. */
    canGoOn: relation.data !== undefined && gatewayId !== null,

    async goOn(): Promise<void> {
      const now = await wait(() => readRelations([unit, ...change.added]));
      if (!now) return;
      if (!now.isSuccess) return HudUtil.showToast(i18nt('network_error_tips'));
      const [own, ...added] = now.data;
      const wanted = applyLinkChange<LinkedSerial>(own?.linkedChildDeviceList ?? [], change);
      if (wanted.length > LINKED_DEVICES_MAX) return HudUtil.showToast(i18nt('device_link_24'));
      if (!deviceId || !gatewayId || houseId === null) return;
      if (!(await part(added, unit))) return owners.renew();
      navigateByRoot('DeviceLinkMainPage', {
        houseId,
        houseName,
        linkedParentDeviceInfo: { deviceId, gatewayId },
        change,
      });
    },
  };
}
