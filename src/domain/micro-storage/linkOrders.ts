import { StorageKeys } from '../../config/StorageKeys';
import { HudUtil } from '../../core/hud';
import { i18nt } from '../../core/i18n';
import { pause } from '../../core/session';
import { StorageUtil } from '../../core/storage';
import { isSame } from '../../core/values/json';
import { silent } from '../../net/client';
import { failure, type Result } from '../../store/effects';
import type { AppDispatch, RootState } from '../../store/state';
import { fetchFixDeviceLinkedInfo } from '../device/api/details';
import { DeviceType } from '../device/model/deviceTypes';
import { type BehindGateway, findGateway } from '../device/model/gateways';
import type { DeviceId } from '../device/model/records';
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

const toSerials = (devices: LinkedSerial[]): LinkedSerial[] =>
  devices.map(({ deviceSn, productId }) => ({ deviceSn, productId }));
const toEntries = (devices: LinkedSerial[]) =>
  devices.map(({ deviceSn, productId }) => ({ sn: deviceSn ?? undefined, product: productId ?? undefined }));

/** Orders that have not ended yet, oldest first. */
let open: LinkOrder[] = [];
export function keepLinkOrders(orders: LinkOrder[]): void {
  open = orders;
  void StorageUtil.saveDataAsync(StorageKeys.LINK_ORDERS, orders.length ? orders : undefined).catch(() => {});
}
const isOfUnit = (order: LinkOrder, { deviceId }: LinkUnit) => isSame(order.unit.deviceId, deviceId);

const AGAIN_MS = 2000;
const SELDOM_MS = 60_000;
/** Repeats a request, ever more seldom, until it has succeeded or is not needed any more. */
export async function insist<Data>(
  ask: () => Promise<Result<Data>>,
  isNeeded = () => true,
): Promise<Data | undefined> {
  for (let time = AGAIN_MS; isNeeded(); time = Math.min(1.5 * time, SELDOM_MS)) {
    const answer = await ask();
    if (answer.isSuccess) return answer.data;
    await pause(time);
  }
  return undefined;
}

export const readLinked = async ({ deviceId }: LinkUnit) =>
  readRelation({ deviceId, deviceType: DeviceType.MICRO_STORAGE_IN_ONE.type });

/** Resolves to false if the unit refuses. */
export async function carryOut(order: LinkOrder, linked: LinkedSerial[]): Promise<boolean> {
  const { unit } = order;
  // The service does not know yet what earlier orders have changed.
  const changes = open.filter((each) => isOfUnit(each, unit)).map(({ change }) => change);
  const deviceList = toEntries(changes.reduce<LinkedSerial[]>(applyLinkChange, linked));
  const task = generateDeviceTimingTask({
    name: order.change.added.length ? '微储设备关联设备' : '微储设备解除关联设备',
    deviceId: unit.gatewayId,
    sceneType: SceneOrderRuleType.LINK_DEVICE,
    params: { deviceList },
  });
  const { isSuccess } = await executeAndCheckDeviceTimingTask(task, {
    patienceMs: Number.POSITIVE_INFINITY,
  });
  const isOpen = () => open.includes(order);
  if (isSuccess)
    await insist(() => fetchFixDeviceLinkedInfo({ deviceId: unit.deviceId, deviceList, ...silent }), isOpen);
  // A list contains the changes of all orders before it. A later one may have ended first.
  const isDone = (each: LinkOrder, index: number) =>
    each === order || (isSuccess && isOfUnit(each, unit) && index < open.indexOf(order));
  if (isOpen()) keepLinkOrders(open.filter((each, index) => !isDone(each, index)));
  return isSuccess;
}

/** Resolves to true once both the unit and the service have the new list. If it cannot be read, nothing begins. */
export const changeLinks =
  (device: BehindGateway, { added, removed }: LinkChange) =>
  async (_dispatch: AppDispatch, getState: () => RootState): Promise<boolean> => {
    const { deviceId } = device;
    const { gatewayId } = findGateway(device);
    const relation = deviceId && gatewayId ? await readLinked({ deviceId, gatewayId }) : failure();
    if (!deviceId || !gatewayId || !relation.isSuccess) return false;
    const unit = { deviceId, gatewayId };
    const change = { added: toSerials(added), removed: toSerials(removed) };
    const order = { unit, change, userId: getState().user.id, sentAt: Date.now() };
    keepLinkOrders([...open, order]);
    return carryOut(order, relation.data.linkedChildDeviceList);
  };

export const unlinkDevice = (device: LinkedSerial, unit: BehindGateway) =>
  changeLinks(unit, { added: [], removed: [device] });

/** For people who have left the page: the unit goes on without it. */
export const tellLinkRefusal = (): Promise<void> =>
  HudUtil.tell({ title: i18nt('device_link_0'), titleIcon: 'tishi', message: i18nt('device_link_12') });
