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
 * A house that may have been created and is not protected yet. Until then any business that knows a serial number can
 * see it. The phone remembers it, because the answer may get lost or the app may be closed before it is protected.
 * All attempts of one wizard to create a house share one note.
 */
export interface SentHouse {
  /** The account that creates it. */
  userId: HouseId | null;
  name: string;
  /** Ids of the houses that the account already had. */
  former: HouseId[];
  sentAt: number;
  /** Null until the service has reported it. */
  houseId: HouseId | null;
  /** True once people know that it exists. */
  isTold: boolean;
  /** Lost when the app is closed. */
  house?: NewHouse;
}

const readSentHouses = (stored: unknown): Set<SentHouse> =>
  new Set(
    toRecords(stored).map(({ userId, name, former, sentAt, houseId, isTold }) => ({
      userId: toId(userId),
      name: toText(name) ?? '',
      former: toList(former).flatMap((id) => toId(id) ?? []),
      sentAt: toNumber(sentAt) ?? 0,
      houseId: toId(houseId),
      isTold: isTold === true,
    })),
  );

let loaded: Promise<Set<SentHouse>> | undefined;
const load = () => {
  loaded ??= readStored(StorageKeys.SENT_HOUSES, readSentHouses);
  return loaded;
};
async function store(): Promise<void> {
  const kept = [...(await load())].map(({ house: _, ...sent }) => sent);
  // If the phone cannot store it, the list lasts until the app is closed.
  await StorageUtil.saveDataAsync(StorageKeys.SENT_HOUSES, kept.length ? kept : undefined);
}

export const getSentHouses = async (userId: HouseId | null): Promise<SentHouse[]> =>
  [...(await load())].filter((sent) => isSame(sent.userId, userId));

export async function noteSentHouse(sent: SentHouse): Promise<void> {
  (await load()).add(sent);
  await store();
}
export async function forgetSentHouses(ended: SentHouse[]): Promise<void> {
  const houses = await load();
  for (const sent of ended) houses.delete(sent);
  await store();
}

/** Returns what an account has sent, each with its house if the list has it by now. */
export async function findSentHouses(
  userId: HouseId | null,
  list: Pick<HouseListItem, 'houseId' | 'houseName' | 'permission'>[],
): Promise<SentHouse[]> {
  const mine = await getSentHouses(userId);
  for (const sent of mine)
    sent.houseId ??=
      list.find(
        ({ houseId, houseName, permission }) =>
          houseName === sent.name &&
          !permission.isFromOuter &&
          !sent.former.some((id) => isSame(id, houseId)),
      )?.houseId ?? null;
  return mine;
}

/** Returns false if it failed. The phone then goes on trying. */
export const protectHouse =
  (sent: SentHouse) =>
  async (dispatch: AppDispatch): Promise<boolean> => {
    if (!(await load()).has(sent)) return true;
    const asked = { houseId: sent.houseId, isOpen: true, ...silent };
    const answer = await request(dispatch, EffectActions.REQUEST_UPDATE_HOUSE_AUTH, asked);
    if (answer.isSuccess) await forgetSentHouses([sent]);
    return answer.isSuccess;
  };

/** Milliseconds after which a house that is still missing from the list counts as never created, or deleted. */
const LATEST = 600_000;

/** Protects all created houses that are still open to businesses, and tells those that people do not know of. */
export const protectSentHouses =
  (list: HouseListItem[]) =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<void> => {
    for (const sent of await findSentHouses(getState().user.id, list)) {
      const isThere = list.some(({ houseId }) => isSame(houseId, sent.houseId));
      if (isThere) {
        if (!sent.isTold) HudUtil.showToastLong(interpolate(i18nt('own_house_created'), sent.name));
        sent.isTold = true;
        await store();
        await dispatch(protectHouse(sent));
      } else if (Date.now() - sent.sentAt > LATEST) await forgetSentHouses([sent]);
    }
  };
