import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { isSame, toId, toNumber, toRecords, toText } from '../../../core/values/json';
import type { AppDispatch, RootState } from '../../../store/state';
import type { DeviceId } from '../model/records';
import type { OrderNews } from './orderNews';

/** An order that the service has taken from this phone. */
export interface TakenOrder {
  houseId: DeviceId;
  deviceId: DeviceId;
  /** What it changes: a `StrategyType` key. */
  code: string;
  /** The service's record of the order, if there is one. */
  recordId: DeviceId | null;
  /** How long the device may take. */
  timeoutSeconds: number | null;
}
/** An order whose sender does not yet know how it ended. */
export interface SentOrder extends Omit<TakenOrder, 'timeoutSeconds'> {
  /** Who sent it. Nobody else who uses this phone hears of it. */
  userId: DeviceId | null;
  deviceName: string | null;
  /** ms */
  sentAt: number;
  /** When (ms) to tell people that there is still no answer; null once they have been told. */
  dueAt: number | null;
}
export interface ToldOrder {
  order: SentOrder;
  news: OrderNews;
}
declare module '../../../store/state' {
  interface RootState {
    /** Null until the stored orders have been read. */
    sentOrders: SentOrder[] | null;
  }
}

const MODES = ['PERSONAL_USE', 'ELEC_COST', 'MIXED_OPTIMIZATION', 'PORTABLE_OUTDOOR'];
/** Only the newest order for a setting counts: earlier ones are no longer followed. */
const isReplaced = (old: SentOrder, { deviceId, code }: SentOrder): boolean =>
  isSame(old.deviceId, deviceId) &&
  (old.code === code || [old.code, code].every((each) => MODES.includes(each)));

/** Survives signing out: people may sign in again before the device has answered. */
export const sentOrdersSlice = createSlice({
  name: 'sentOrders',
  initialState: null as SentOrder[] | null,
  reducers: {
    recallOrders: (_state, { payload }: PayloadAction<SentOrder[]>) => payload,
    orderSent: (state, { payload }: PayloadAction<SentOrder>) => [
      ...(state ?? []).filter((old) => !isReplaced(old, payload)),
      payload,
    ],
    /** Its sender has been told. One that is late may still end. */
    orderTold: (state, { payload: { order, news } }: PayloadAction<ToldOrder>) =>
      (state ?? []).flatMap((each) => {
        if (each.sentAt !== order.sentAt) return [each];
        return news === 'late' ? [{ ...each, dueAt: null }] : [];
      }),
    /** For accounts that are deleted. */
    forgetSender: (state, { payload }: PayloadAction<DeviceId | null>) =>
      (state ?? []).filter(({ userId }) => !isSame(userId, payload)),
  },
});
export const { recallOrders, orderSent, orderTold, forgetSender } = sentOrdersSlice.actions;

const USUAL_SECONDS = 180;
/** The service records the result shortly after the device's time is up. */
const GRACE_SECONDS = 15;

/** Follows an order until it has ended, whatever its sender does meanwhile. */
export const followOrder =
  ({ timeoutSeconds, ...order }: TakenOrder) =>
  (dispatch: AppDispatch, getState: () => RootState): void => {
    const { user, device } = getState();
    const known = device.deviceList.find(({ deviceId }) => isSame(deviceId, order.deviceId));
    const sentAt = Date.now();
    const dueAt = sentAt + ((timeoutSeconds ?? USUAL_SECONDS) + GRACE_SECONDS) * 1000;
    dispatch(orderSent({ ...order, userId: user.id, deviceName: known?.deviceName ?? null, sentAt, dueAt }));
  };

const DAY_MS = 24 * 60 * 60_000;

/** Orders older than a day are dropped. */
export const readSentOrders = (stored: unknown): SentOrder[] =>
  toRecords(stored).flatMap((row) => {
    const [houseId, deviceId, code] = [toId(row['houseId']), toId(row['deviceId']), toText(row['code'])];
    const sentAt = toNumber(row['sentAt']) ?? 0;
    if (houseId === null || deviceId === null || !code || Date.now() - sentAt > DAY_MS) return [];
    const [userId, recordId] = [toId(row['userId']), toId(row['recordId'])];
    const [deviceName, dueAt] = [toText(row['deviceName']), toNumber(row['dueAt'])];
    return [{ houseId, deviceId, code, recordId, userId, deviceName, sentAt, dueAt }];
  });
