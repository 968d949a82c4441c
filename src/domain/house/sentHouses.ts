import { EffectActions } from '../../config/EffectActions';
import { StorageKeys } from '../../config/StorageKeys';
import { HudUtil } from '../../core/hud';
import { i18nt, interpolate } from '../../core/i18n';
import { readStored, StorageUtil } from '../../core/storage';
import { isSame, toId, toList, toNumber, toRecords, toText } from '../../core/values/json';
import { silent } from '../../net/client';
import { request } from '../../store/hooks';
import type { AppDispatch, RootState } from '../../store/state';
import type { HouseId, HouseListItem } from './model/records';
import type { NewHouse } from './transforms/newHouse';

/**
 * A house that was created but is not protected yet. Until then any business that knows a serial number can see
 * it. The phone remembers such houses, because the answer may get lost or the app may be closed before they are
 * protected.
 */
export interface SentHouse {
  /** The account that created it. */
  userId: HouseId | null;
  name: string;
  /** Ids of the houses that the account already had. */
  former: HouseId[];
  sentAt: number;
  /** Null until the service has reported it. */
  houseId: HouseId | null;
  /** Lost when the app is closed. */
  house?: NewHouse;
  /** True once the house is protected, or was never created. */
  isSettled?: boolean;
  /** True once people know that it exists. */
  isTold?: boolean;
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
  // If the phone cannot store it, the list lasts until the app is closed.
  await StorageUtil.saveDataAsync(StorageKeys.SENT_HOUSES, kept);
}

/** Remembers a house. Call it before the request that creates the house. */
export async function noteSentHouse(sent: SentHouse): Promise<void> {
  (await load()).push(sent);
  await store();
}
async function settle(sent: SentHouse): Promise<void> {
  if (sent.isSettled) return;
  sent.isSettled = true;
  await store();
}
/** Call it when an account has been cancelled. */
export async function forgetSentHouses(userId: HouseId | null): Promise<void> {
  loaded = Promise.resolve((await load()).filter((sent) => !isSame(sent.userId, userId)));
  await store();
}
/** Forgets protected houses, so that a new one may have the same name. */
export async function forgetSettledHouses(): Promise<void> {
  const left = (await load()).filter(({ isSettled }) => !isSettled);
  loaded = Promise.resolve(left);
}

/** Returns what an account has created, each with its house if the list has it by now. */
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

/** Returns false if it failed. The phone then goes on trying whenever it loads the list. */
export const protectHouse =
  (sent: SentHouse) =>
  async (dispatch: AppDispatch): Promise<boolean> => {
    if (sent.isSettled) return true;
    const asked = { houseId: sent.houseId, isOpen: true, ...silent };
    const answer = await request(dispatch, EffectActions.REQUEST_UPDATE_HOUSE_AUTH, asked);
    if (answer.isSuccess) await settle(sent);
    return answer.isSuccess;
  };

/** Milliseconds after which a house that is still missing from the list counts as never created, or deleted. */
const LATEST = 600_000;

/** If the answer came late or got lost, nobody knows yet that the house exists. */
function tellOnce(sent: SentHouse): void {
  if (sent.isTold || sent.isSettled) return;
  sent.isTold = true;
  HudUtil.showToastLong(interpolate(i18nt('own_house_created'), sent.name));
}

/** Protects all created houses that are still open to businesses. */
export const protectSentHouses =
  (list: HouseListItem[]) =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<void> => {
    for (const sent of await findSentHouses(getState().user.id, list)) {
      const isThere = list.some(({ houseId }) => houseId !== null && isSame(houseId, sent.houseId));
      if (isThere) {
        tellOnce(sent);
        await dispatch(protectHouse(sent));
      } else if (Date.now() - sent.sentAt > LATEST) await settle(sent);
    }
  };

/** Whether this account has houses that are not protected yet. */
export const hasOpenHouses = async (userId: HouseId | null): Promise<boolean> =>
  (await load()).some((sent) => !sent.isSettled && isSame(sent.userId, userId));
