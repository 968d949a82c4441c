import { useEffect, useRef, useState } from 'react';
import { HudUtil } from '../../../core/hud';
import { i18nt } from '../../../core/i18n';
import { navigateByRoot } from '../../../core/navigation/navigation';
import { type BehindGateway, findGateway } from '../../../domain/device/model/gateways';
import type { DeviceListItem, LinkedDeviceRecord } from '../../../domain/device/model/records';
import type { SetUpDevice } from '../../../domain/device/setup/model';
import {
  findNearbyDevices,
  isSameSerial,
  LINKED_DEVICES_MAX,
  type LinkedSerial,
  readRelation,
  removeDeviceFromListBySn,
  toLinkList,
} from '../../../domain/micro-storage/linking';
import { failure, success } from '../../../store/effects';
import { useAnswer } from '../../../store/useAnswer';
import { wait } from '../../../store/waits';
import { loadAccessories } from './houseDevices';
import { useLinkHouse } from './useLinkHouse';

export type Selected = LinkedDeviceRecord | DeviceListItem;
const NONE: Selected[] = [];

export const isIn = (list: LinkedSerial[], device: LinkedSerial): boolean =>
  list.some((each) => isSameSerial(each, device));

/** Applies the user's changes to the latest list: others may have linked or unlinked devices meanwhile. */
export const applyChoice = (selected: Selected[], seen: Selected[], now: Selected[]): Selected[] => [
  ...now.filter((device) => isIn(selected, device) || !isIn(seen, device)),
  ...selected.filter((device) => !isIn(seen, device) && !isIn(now, device)),
];

/** Returns the nearby devices that belong to the house, with their details from the unit. */
const findInHouse = (found: LinkedSerial[], devices: DeviceListItem[]): DeviceListItem[] =>
  found.flatMap(({ deviceSn, productId }) => {
    const known = devices.find((device) => isSameSerial(device, { deviceSn }));
    return known ? { ...known, productId: productId || known.productId } : [];
  });

/** Chooses the meters and sockets for a unit. */
export function useDeviceSelection(unit: SetUpDevice & BehindGateway) {
  const { houseId, houseName } = useLinkHouse();
  const { deviceId = null, deviceType = null } = unit;
  const { gatewayId } = findGateway(unit);
  const askRelation = () => readRelation({ ...unit, deviceId, deviceType });
  const relation = useAnswer(deviceId ? String(deviceId) : null, askRelation, { isKept: true });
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

  const linked: Selected[] = relation.data?.linkedChildDeviceList ?? NONE;
  const [edited, setEdited] = useState<Selected[]>();
  const selected = edited ?? linked;

  return {
    relation,
    nearby,
    selected,
    isLinked: (device: LinkedSerial) => isIn(linked, device),
    isSelected: (device: LinkedSerial) => isIn(selected, device),
    add: (device: DeviceListItem) => setEdited([...selected, device]),
    remove: (device: Selected) => setEdited(removeDeviceFromListBySn(device, selected)),
    /** An empty list unlinks all devices. It must never come from a failed request. */
    canGoOn: relation.data !== undefined && gatewayId !== null,

    async goOn(): Promise<void> {
      const now = await wait(askRelation);
      if (!now) return;
      if (!now.isSuccess) return HudUtil.showToast(i18nt('network_error_tips'));
      const wanted = applyChoice(selected, linked, now.data.linkedChildDeviceList);
      if (wanted.length > LINKED_DEVICES_MAX) return HudUtil.showToast(i18nt('device_link_24'));
      if (!deviceId || !gatewayId || houseId === null) return;
      navigateByRoot('DeviceLinkMainPage', {
        houseId,
        houseName,
        linkedParentDeviceInfo: { deviceId, gatewayId },
        linkedChildDeviceList: toLinkList(wanted),
      });
    },
  };
}
