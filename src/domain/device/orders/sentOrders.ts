import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { isSame, toId, toNumber, toRecords, toText } from '../../../core/values/json';
import type { AppDispatch, RootState } from '../../../store/state';
import type { DeviceId } from '../model/records';

/** An order that the service has taken from this phone. */
export interface TakenOrder {
  houseId: DeviceId;
  deviceId: DeviceId;
  /** What it changes: a `StrategyType` key. */
  code: string;
  /** Of the service's record of it, if there is one. */
  recordId: DeviceId | null;
  /** How long the device may take. */
  timeoutSeconds: number | null;
}
/** The same until its sender knows how it ended. */
export interface SentOrder extends Omit<TakenOrder, 'timeoutSeconds'> {
  /** Nobody else who uses this phone ever hears of it. */
  userId: DeviceId | null;
  deviceName: string | null;
  /** ms */
  sentAt: number;
  /** From then on (ms) people are told that there is no answer yet; null once they know. */
  dueAt: number | null;
}
declare module '../../../store/state' {
  interface RootState {
    /** Null until the phone has said what it remembers. */
    sentOrders: SentOrder[] | null;
  }
}

const MODES = ['PERSONAL_USE', 'ELEC_COST', 'MIXED_OPTIMIZATION', 'PORTABLE_OUTDOOR'];
/** The last word on a setting counts: nobody waits for an earlier one any more. */
const isReplaced = (old: SentOrder, { deviceId, code }: SentOrder): boolean =>
  isSame(old.deviceId, deviceId) &&
  (old.code === code || [old.code, code].every((each) => MODES.includes(each)));

/** Stays when a session ends: its account may sign in again before the device has answered. */
export const sentOrdersSlice = createSlice({
  name: 'sentOrders',
  initialState: null as SentOrder[] | null,
  reducers: {
    recallOrders: (_state, { payload }: PayloadAction<SentOrder[]>) => payload,
    orderSent: (state, { payload }: PayloadAction<SentOrder>) => [
      ...(state ?? []).filter((old) => !isReplaced(old, payload)),
      payload,
    ],
    orderLate: (state, { payload }: PayloadAction<SentOrder>) =>
      (state ?? []).map((order) => (order.sentAt === payload.sentAt ? { ...order, dueAt: null } : order)),
    orderEnded: (state, { payload }: PayloadAction<SentOrder>) =>
      (state ?? []).filter(({ sentAt }) => sentAt !== payload.sentAt),
    /** Their account is being deleted. */
    forgetSender: (state, { payload }: PayloadAction<DeviceId | null>) =>
      (state ?? []).filter(({ userId }) => !isSame(userId, payload)),
  },
});
export const { recallOrders, orderSent, orderLate, orderEnded, forgetSender } = sentOrdersSlice.actions;

const USUAL_SECONDS = 180;
/** The service writes its verdict down a little after the device's time is up. */
const GRACE_SECONDS = 15;

/** From here on the order is followed, whatever its sender does meanwhile. */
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

/** What nobody could tell for a day will not be told any more. */
export const readSentOrders = (stored: unknown): SentOrder[] =>
  toRecords(stored).flatMap((row) => {
    const [houseId, deviceId, code] = [toId(row['houseId']), toId(row['deviceId']), toText(row['code'])];
    const sentAt = toNumber(row['sentAt']) ?? 0;
    if (houseId === null || deviceId === null || !code || Date.now() - sentAt > DAY_MS) return [];
    const [userId, recordId] = [toId(row['userId']), toId(row['recordId'])];
    const [deviceName, dueAt] = [toText(row['deviceName']), toNumber(row['dueAt'])];
    return [{ houseId, deviceId, code, recordId, userId, deviceName, sentAt, dueAt }];
  });
