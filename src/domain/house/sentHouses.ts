import { EffectActions } from '../../config/EffectActions';
import { StorageKeys } from '../../config/StorageKeys';
import { readStored, StorageUtil } from '../../core/storage';
import { isSame, toId, toList, toNumber, toRecords, toText } from '../../core/values/json';
import { silent } from '../../net/client';
import { request } from '../../store/hooks';
import type { AppDispatch, RootState } from '../../store/state';
import type { HouseId, HouseListItem } from './model/records';
import type { NewHouse } from './transforms/newHouse';

/**
 * Until it is protected, any business that knows a serial number can see a house. The answer to its creation may
 * get lost and the app may be closed, so the phone remembers each house that it has asked for until that is done.
 */
export interface SentHouse {
  /** Who has asked for it. */
  userId: HouseId | null;
  name: string;
  /** Those that existed before. */
  former: HouseId[];
  sentAt: number;
  /** Null until the service has told it. */
  houseId: HouseId | null;
  /** Known as long as the app runs. */
  house?: NewHouse;
  /** It is protected, or was never made. */
  isSettled?: boolean;
}

const readSentHouses = (stored: unknown): SentHouse[] =>
  toRecords(stored).map(({ userId, name, former, sentAt, houseId }) => ({
    userId: toId(userId),
    name: toText(name) ?? '',
    former: toList(former).flatMap((id) => toId(id) ?? []),
    sentAt: toNumber(sentAt) ?? 0,
    houseId: toId(houseId),
  }));

let loaded: Promise<SentHouse[]> | undefined;
const load = () => {
  loaded ??= readStored(StorageKeys.SENT_HOUSES, readSentHouses);
  return loaded;
};
async function store(): Promise<void> {
  const left = (await load()).filter(({ isSettled }) => !isSettled);
  const kept = left.length ? left.map(({ house: _, ...sent }) => sent) : undefined;
  // A phone that cannot store it knows it until the app is closed.
  await StorageUtil.saveDataAsync(StorageKeys.SENT_HOUSES, kept).catch(() => {});
}

/** Before a house is asked for. */
export async function noteSentHouse(sent: SentHouse): Promise<void> {
  (await load()).push(sent);
  await store();
}
export async function settle(sent: SentHouse): Promise<void> {
  sent.isSettled = true;
  await store();
}
/** Another house may bear the name of one that people know to be there. */
export async function forgetSettledHouses(): Promise<void> {
  const left = (await load()).filter(({ isSettled }) => !isSettled);
  loaded = Promise.resolve(left);
}

/** What an account has asked for, each with its house if that is in the list by now. */
export async function findSentHouses(
  userId: HouseId | null,
  list: Pick<HouseListItem, 'houseId' | 'houseName' | 'permission'>[],
): Promise<SentHouse[]> {
  const mine = (await load()).filter((sent) => isSame(sent.userId, userId));
  for (const sent of mine) {
    const others = [...sent.former, ...mine.map(({ houseId }) => houseId)];
    sent.houseId ??=
      list.find(
        ({ houseId, houseName, permission }) =>
          houseName === sent.name && !permission.isFromOuter && !others.some((id) => isSame(id, houseId)),
      )?.houseId ?? null;
  }
  return mine;
}

export const protectHouse = (houseId: HouseId) => async (dispatch: AppDispatch) => {
  const asked = { houseId, isOpen: true, ...silent };
  return (await request(dispatch, EffectActions.REQUEST_UPDATE_HOUSE_AUTH, asked)).isSuccess;
};

/** A house (ms) that is not in the list by then was never made, or has been deleted. */
const LATEST = 600_000;

/** Protects whatever has been created and is still open. */
export const protectSentHouses =
  (list: HouseListItem[]) =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<void> => {
    for (const sent of await findSentHouses(getState().user.id, list)) {
      if (sent.isSettled) continue;
      const isThere = list.some(({ houseId }) => isSame(houseId, sent.houseId));
      const isDone =
        isThere && sent.houseId !== null
          ? await dispatch(protectHouse(sent.houseId))
          : Date.now() - sent.sentAt > LATEST;
      if (isDone) await settle(sent);
    }
  };

/** Whether somebody must go on looking for a house of this account. */
export const hasOpenHouses = async (userId: HouseId | null): Promise<boolean> =>
  (await load()).some((sent) => !sent.isSettled && isSame(sent.userId, userId));
