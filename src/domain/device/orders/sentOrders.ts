import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { isSame, toId, toNumber, toRecords, toText } from '@/core/values/json';
import { accountCancelled } from '@/domain/account/slice';
import type { AppDispatch, RootState } from '@/store/state';
import type { DeviceId } from '../model/records';

/** An order from this phone that the service has accepted. */
export interface TakenOrder {
  houseId: DeviceId;
  deviceId: DeviceId;
  /** Kind of the order, a key of `StrategyType`. */
  code: string;
  /** Id of the service's record, if there is one. */
  recordId: DeviceId | null;
  /** Time that the device may take. */
  timeoutSeconds: number | null;
}
/** An order whose result the user does not know yet. */
export interface SentOrder extends Omit<TakenOrder, 'timeoutSeconds'> {
  /** Account that sent the order. Other users of the phone are not told about it. */
  userId: DeviceId | null;
  deviceName: string | null;
  /** Milliseconds. */
  sentAt: number;
  /** Time in ms at which people are told that there is no answer. Null once that has happened. */
  dueAt: number | null;
}
/** `late`: the order may still be carried out, but it is unlikely. `unknown`: it has ended, and nothing tells how. */
export type OrderResult = 'success' | 'failed' | 'late' | 'unknown';
export interface ToldOrder {
  order: SentOrder;
  result: OrderResult;
}
declare module '@/store/state' {
  interface RootState {
    /** Null until the stored orders are loaded. */
    sentOrders: SentOrder[] | null;
  }
}

const MODES = ['PERSONAL_USE', 'ELEC_COST', 'MIXED_OPTIMIZATION', 'PORTABLE_OUTDOOR'];
/** Only the newest order for a setting counts: earlier ones are no longer followed. */
const isReplaced = (old: SentOrder, { deviceId, code }: SentOrder): boolean =>
  isSame(old.deviceId, deviceId) &&
  (old.code === code || [old.code, code].every((each) => MODES.includes(each)));

/** Not cleared when signing out: people may sign in again before the device has answered. */
export const sentOrdersSlice = createSlice({
  name: 'sentOrders',
  initialState: null as SentOrder[] | null,
  reducers: {
    recallOrders: (_state, { payload }: PayloadAction<SentOrder[]>) => payload,
    orderSent: (state, { payload }: PayloadAction<SentOrder>) => [
      ...(state ?? []).filter((old) => !isReplaced(old, payload)),
      payload,
    ],
    /** The user has been told the result. A late order may still end. */
    orderTold: (state, { payload: { order, result } }: PayloadAction<ToldOrder>) =>
      (state ?? []).flatMap((each) => {
        if (each.sentAt !== order.sentAt) return [each];
        return result === 'late' ? [{ ...each, dueAt: null }] : [];
      }),
  },
  extraReducers: (builder) =>
    builder.addCase(accountCancelled, (state, { payload }) =>
      state?.filter(({ userId }) => !isSame(userId, payload)),
    ),
});
export const { recallOrders, orderSent, orderTold } = sentOrdersSlice.actions;

const USUAL_SECONDS = 180;
/** The service records the result shortly after the device's time is up. */
const GRACE_SECONDS = 15;
/** Time after which people are told that a device has not answered, unless the service names another. */
export const USUAL_PATIENCE_MS = (USUAL_SECONDS + GRACE_SECONDS) * 1000;

/** Follows an order until it has ended, even if the user leaves the page. */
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
