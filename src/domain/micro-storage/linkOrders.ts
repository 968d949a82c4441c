import { StorageKeys } from '../../config/StorageKeys';
import { HudUtil } from '../../core/hud';
import { i18nt } from '../../core/i18n';
import { getSession } from '../../core/session';
import { StorageUtil } from '../../core/storage';
import { isSame } from '../../core/values/json';
import { labelled } from '../../core/values/texts';
import { silent } from '../../net/client';
import { tryLater } from '../../net/reachability';
import { failure, type Result } from '../../store/effects';
import { StepFailure } from '../../store/finish';
import type { AppDispatch, RootState } from '../../store/state';
import { fetchFixDeviceLinkedInfo } from '../device/api/details';
import { DeviceType, parseDeviceShownName } from '../device/model/deviceTypes';
import { type BehindGateway, findGateway } from '../device/model/gateways';
import type { DeviceId, DeviceLinkRelation } from '../device/model/records';
import { DeviceStatus, parseDeviceAndHealthStatus } from '../device/model/statuses';
import {
  executeAndCheckDeviceTimingTask,
  generateDeviceTimingTask,
  SceneOrderRuleType,
} from '../device/orders/timingTasks';
import { isIn, type LinkedSerial, readRelation } from './linking';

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

/** Both changes in one. Where they differ, the later one counts. */
const join = (earlier: LinkChange, later: LinkChange): LinkChange => ({
  added: applyLinkChange(earlier.added, later),
  removed: applyLinkChange(earlier.removed, { added: later.removed, removed: later.added }),
});

const toSerials = (devices: LinkedSerial[]): LinkedSerial[] =>
  devices.map(({ deviceId, deviceSn, productId }) => ({ deviceId, deviceSn, productId }));
const toEntries = (devices: LinkedSerial[]) =>
  devices.map(({ deviceSn, productId }) => ({ sn: deviceSn ?? undefined, product: productId ?? undefined }));

/** Orders that have not ended yet, at most one for each unit. */
let open: LinkOrder[] = [];
export function keepLinkOrders(orders: LinkOrder[]): void {
  open = orders;
  void StorageUtil.saveDataAsync(StorageKeys.LINK_ORDERS, orders.length ? orders : undefined).catch(() => {});
}

const LIFE_MS = 60 * 60_000;
/** After an hour people have found another way, perhaps on another phone. */
export const isRecent = ({ sentAt }: LinkOrder): boolean => Date.now() - sentAt < LIFE_MS;
const getRecent = (): LinkOrder[] => open.filter(isRecent);

/** Returns the unit that a device serves, or is being linked to. */
export const findUnitOf = (device: LinkedSerial & DeviceLinkRelation): BehindGateway | null =>
  getRecent().find(({ change }) => isIn(change.added, device))?.unit ?? device.linkedParentDeviceInfo;

const isWanted = (order: LinkOrder): boolean => open.includes(order) && isRecent(order);

/** Repeats a request until it has succeeded or its order is not wanted any more. */
export async function insist<Data>(
  order: LinkOrder,
  ask: () => Promise<Result<Data>>,
): Promise<Result<Data>> {
  const session = getSession();
  for (let attempts = 0; isWanted(order); attempts += 1) {
    const answer = await ask();
    if (answer.isSuccess) return answer;
    await new Promise<void>((goOn) => tryLater(attempts, () => !session.aborted && goOn()));
  }
  return failure();
}

/** Resolves to false if the unit refuses, or if its answer comes too late. */
export async function carryOut(order: LinkOrder, linked: LinkedSerial[]): Promise<boolean> {
  const { unit, change } = order;
  const deviceList = toEntries(applyLinkChange(linked, change));
  const task = generateDeviceTimingTask({
    name: change.added.length ? '微储设备关联设备' : '微储设备解除关联设备',
    deviceId: unit.gatewayId,
    sceneType: SceneOrderRuleType.LINK_DEVICE,
    params: { deviceList },
  });
  const sent = await executeAndCheckDeviceTimingTask(task, { isWanted: () => isWanted(order) });
  const save = () => fetchFixDeviceLinkedInfo({ deviceId: unit.deviceId, deviceList, ...silent });
  const { isSuccess } = sent.isSuccess ? await insist(order, save) : sent;
  // A newer order for the unit has taken over the change.
  if (!open.includes(order)) return true;
  keepLinkOrders(open.filter((each) => each !== order));
  return isSuccess;
}

const done = new WeakSet<LinkChange>();
/** Whether unit and service have taken over a change. Others may have changed the same links since. */
export const checkIsDone = (change: LinkChange): boolean => done.has(change);

/** Resolves to true once both the unit and the service have the new list. If it cannot be read, nothing begins. */
export const changeLinks =
  (device: BehindGateway, change: LinkChange) =>
  async (_dispatch: AppDispatch, getState: () => RootState): Promise<boolean> => {
    const { deviceId } = device;
    const { gatewayId } = findGateway(device);
    if (!deviceId || !gatewayId) return false;
    const relation = await readRelation({ deviceId, deviceType: DeviceType.MICRO_STORAGE_IN_ONE.type });
    if (!relation.isSuccess) return false;
    const unit = { deviceId, gatewayId };
    const before = getRecent().find((order) => isSame(order.unit.deviceId, deviceId));
    const wanted = { added: toSerials(change.added), removed: toSerials(change.removed) };
    const order = {
      unit,
      change: before ? join(before.change, wanted) : wanted,
      userId: getState().user.id,
      sentAt: Date.now(),
    };
    keepLinkOrders([...getRecent().filter((each) => each !== before), order]);
    const isDone = await carryOut(order, relation.data.linkedChildDeviceList);
    if (isDone) done.add(change);
    return isDone;
  };

/** A step of `finish`: fails with the name of the unit, which may be offline. */
export const unlinkDevices =
  (devices: LinkedSerial[], unit: BehindGateway) =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<void> => {
    if (await dispatch(changeLinks(unit, { added: [], removed: devices }))) return;
    const known = getState().device.deviceList.find(({ deviceId }) => isSame(deviceId, unit.deviceId));
    const { commStatus } = parseDeviceAndHealthStatus(known?.deviceStatus);
    const name = parseDeviceShownName(known ?? unit);
    const reason = commStatus === DeviceStatus.OFFLINE ? labelled(name, i18nt(commStatus.title)) : name;
    throw new StepFailure('set_failed', { isSuccess: false, reason });
  };

/** For people who have left the page: the unit goes on without it. */
export const tellLinkRefusal = (): Promise<void> =>
  HudUtil.tell({ title: i18nt('device_link_0'), titleIcon: 'tishi', message: i18nt('device_link_12') });
