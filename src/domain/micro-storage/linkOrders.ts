import { StorageKeys } from '@/config/StorageKeys';
import { i18nt } from '@/core/i18n';
import { StorageUtil } from '@/core/storage';
import { isSame } from '@/core/values/json';
import { labelled } from '@/core/values/texts';
import { DeviceType, parseDeviceShownName } from '@/domain/device/model/deviceTypes';
import { type BehindGateway, findGateway } from '@/domain/device/model/gateways';
import type { DeviceId, DeviceLinkRelation, LinkableDevice } from '@/domain/device/model/records';
import { DeviceStatus, parseDeviceStatus } from '@/domain/device/model/statuses';
import {
  executeAndCheckDeviceTimingTask,
  generateDeviceTimingTask,
  SceneOrderRuleType,
} from '@/domain/device/orders/timingTasks';
import { fetchFixDeviceLinkedInfo } from '@/domain/device/values/api';
import { silent } from '@/net/client';
import { untilLater } from '@/net/reachability';
import { failure, type Result, success } from '@/store/effects';
import { StepFailure } from '@/store/finish';
import type { AppDispatch, RootState } from '@/store/state';
import { inTurn } from '@/store/turns';
import { checkIsRefused, isIn, isLinkedTo, type LinkedSerial, readRelation, readRelations } from './linking';

/**
 * Changes which meters and sockets are linked to a battery unit. The unit always receives the whole list, and
 * unlinks every device that is missing from it. The service keeps the same list for all phones. So an order that has
 * begun goes on until both have it, also if its page, the network or the app is gone meanwhile.
 */

export interface LinkUnit {
  deviceId: DeviceId;
  /** Passes the orders on. */
  gatewayId: DeviceId;
}
/** What people have changed. All other devices stay linked, also those that others have linked meanwhile. */
export interface LinkChange {
  added: LinkedSerial[];
  removed: LinkedSerial[];
}
export interface LinkOrder {
  unit: LinkUnit;
  change: LinkChange;
  /** Account that has sent the order. Others may not change the unit. */
  userId: DeviceId | null;
  /** Milliseconds. */
  sentAt: number;
}

export const applyLinkChange = <Device extends LinkedSerial>(
  linked: Device[],
  { added, removed }: { added: Device[]; removed: LinkedSerial[] },
): Device[] => {
  const staying = linked.filter((device) => !isIn(removed, device));
  return [...staying, ...added.filter((device) => !isIn(staying, device))];
};

const toSerials = (devices: LinkedSerial[]): LinkedSerial[] =>
  devices.map(({ deviceId, deviceSn, productId }) => ({ deviceId, deviceSn, productId }));
/** The same for the same devices in any order. */
const toKey = (devices: LinkedSerial[]): string =>
  devices
    .map(({ deviceSn }) => deviceSn)
    .sort()
    .join();
const toEntries = (devices: LinkedSerial[]) =>
  devices.map(({ deviceSn, productId }) => ({ sn: deviceSn ?? undefined, product: productId ?? undefined }));

/** Orders that have not ended yet. */
let open: LinkOrder[] = [];
export function keepLinkOrders(orders: LinkOrder[]): void {
  open = orders;
  void StorageUtil.saveDataAsync(StorageKeys.LINK_ORDERS, orders.length ? orders : undefined);
}

const LIFE_MS = 60 * 60_000;
/** After an hour people have found another way, perhaps on another phone: then the app only looks how it has ended. */
export const isRecent = ({ sentAt }: LinkOrder): boolean => Date.now() - sentAt < LIFE_MS;
/** How often a unit gets the list anew, so that two phones or a deaf service do not keep it busy for an hour. */
const SENDINGS_MAX = 10;
/** So many refused readings in a row mean that the unit is gone, and not that the service has a moment's trouble. */
const REFUSALS_MAX = 3;

/** Returns the unit that a device serves, or is being linked to. Orders for a unit that is gone hold nothing. */
export async function findUnitOf(device: LinkedSerial & DeviceLinkRelation): Promise<BehindGateway | null> {
  for (const { unit } of open.filter((order) => isRecent(order) && isIn(order.change.added, device)))
    if (!checkIsRefused(await readRelation({ ...unit, deviceType: null }))) return unit;
  return device.linkedParentDeviceInfo;
}

const findKnown = (unit: BehindGateway, { device }: RootState) =>
  device.deviceList.find(({ deviceId }) => isSame(deviceId, unit.deviceId));
export const checkIsOffline =
  (unit: BehindGateway) =>
  (state: RootState): boolean =>
    parseDeviceStatus(findKnown(unit, state)?.deviceStatus) === DeviceStatus.OFFLINE;

/** Names a unit, and says if it is offline. Empty for one that is gone. */
export const describeUnit =
  (unit: BehindGateway) =>
  (state: RootState): string => {
    const known = findKnown(unit, state);
    if (!known) return '';
    const name = parseDeviceShownName(known);
    return checkIsOffline(unit)(state) ? labelled(name, i18nt(DeviceStatus.OFFLINE.title)) : name;
  };

/** Returns the devices that are linked now, and those that have to be. */
async function readLinks({ unit, change }: LinkOrder) {
  const own = { deviceId: unit.deviceId, deviceType: DeviceType.MICRO_STORAGE_IN_ONE.type };
  const added = change.added.map(({ deviceId = null }) => ({ deviceId, deviceType: null }));
  const answer = await readRelations<LinkableDevice>([own, ...added]);
  if (!answer.isSuccess) return answer;
  const [present, ...owners] = answer.data;
  const linked: LinkedSerial[] = present?.linkedChildDeviceList ?? [];
  // Somebody may have linked a device to another unit since: it stays there.
  const isFree = (owner?: DeviceLinkRelation) => !owner?.linkedParentDeviceInfo || isLinkedTo(owner, unit);
  const free = change.added.filter((_, index) => isFree(owners[index]));
  const wanted = applyLinkChange(linked, { ...change, added: free });
  const deviceList = toEntries(wanted);
  const isWhole = free.length === added.length;
  return success({ linked: toKey(linked), wanted: toKey(wanted), deviceList, isWhole });
}

/**
 * Brings the unit and then the service to the same list, after all earlier orders for the unit. A failure says
 * which unit it was; `isLost` if nobody knows how it has ended.
 */
export const carryOut =
  (order: LinkOrder, isResumed = false) =>
  async (_dispatch: AppDispatch, getState: () => RootState): Promise<Result<unknown>> => {
    const { unit, change } = order;
    /** Whether the unit may have carried out a list. The service then has to learn it, even if the unit refuses now. */
    let hasBegun = isResumed;
    let sendings = 0;
    let refusals = 0;
    const maySend = () => isRecent(order) && sendings < SENDINGS_MAX;
    const readLinked = async () => {
      const links = await readLinks(order);
      return links.isSuccess ? links.data.linked : null;
    };
    /** Resolves to false if the unit refuses or is gone, and to null if there is more to do. */
    const agree = async (): Promise<boolean | null> => {
      const links = await readLinks(order);
      refusals = checkIsRefused(links) ? refusals + 1 : 0;
      if (!links.isSuccess) return refusals < REFUSALS_MAX ? null : false;
      const { linked, wanted, deviceList, isWhole } = links.data;
      if (!maySend()) return linked === wanted ? isWhole : null;
      sendings += 1;
      const task = generateDeviceTimingTask({
        name: change.added.length ? '微储设备关联设备' : '微储设备解除关联设备',
        deviceId: unit.gatewayId,
        sceneType: SceneOrderRuleType.LINK_DEVICE,
        params: { deviceList },
      });
      const sent = await executeAndCheckDeviceTimingTask(task);
      hasBegun ||= sent.isSuccess || Boolean(sent.isLost);
      if (!sent.isSuccess) return hasBegun ? null : false;
      // The unit needs a while. Another phone may have changed the list meanwhile.
      if ((await readLinked()) !== linked) return null;
      await fetchFixDeviceLinkedInfo({ deviceId: unit.deviceId, deviceList, ...silent });
      return (await readLinked()) === wanted ? isWhole : null;
    };
    const end = await inTurn(`links of ${unit.deviceId}`, async () => {
      for (let attempts = 1; ; attempts += 1) {
        const isDone = await agree();
        // A phone that has slept for hours still needs some attempts until it has found the network.
        if (isDone !== null || (attempts >= 3 && !maySend())) return isDone;
        await untilLater(attempts - 1);
      }
    });
    keepLinkOrders(open.filter((each) => each !== order));
    return end
      ? success(end)
      : { isSuccess: false, isLost: end === null, reason: describeUnit(unit)(getState()) };
  };

const done = new WeakSet<LinkChange>();
/** Whether unit and service have taken over a change. Others may have changed the same links since. */
export const checkIsDone = (change: LinkChange): boolean => done.has(change);

/** Succeeds once both the unit and the service have the change. */
export const changeLinks =
  (device: BehindGateway, change: LinkChange) =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<Result<unknown>> => {
    const { deviceId } = device;
    const { gatewayId } = findGateway(device);
    if (!deviceId || !gatewayId) return failure();
    const order = {
      unit: { deviceId, gatewayId },
      change: { added: toSerials(change.added), removed: toSerials(change.removed) },
      userId: getState().user.id,
      sentAt: Date.now(),
    };
    keepLinkOrders([...open, order]);
    const end = await dispatch(carryOut(order));
    if (end.isSuccess) done.add(change);
    return end;
  };

/** A step of `finish`. */
export const unlinkDevices =
  (devices: LinkedSerial[], unit: BehindGateway) =>
  async (dispatch: AppDispatch): Promise<void> => {
    const end = await dispatch(changeLinks(unit, { added: [], removed: devices }));
    if (!end.isSuccess) throw new StepFailure('set_failed', end);
  };
