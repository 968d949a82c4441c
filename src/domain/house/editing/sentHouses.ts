import { EffectActions } from '@/config/EffectActions';
import { StorageKeys } from '@/config/StorageKeys';
import { HudUtil } from '@/core/hud';
import { i18nt, interpolate } from '@/core/i18n';
import { readStored, StorageUtil } from '@/core/storage';
import { isSame, toId, toList, toNumber, toRecords, toText } from '@/core/values/json';
import { silent } from '@/net/client';
import { request } from '@/store/hooks';
import type { AppDispatch, RootState } from '@/store/state';
import type { HouseId, HouseListItem } from '../model/records';
import type { NewHouse } from './newHouse';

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
  /** 0 before the first attempt. */
  sentAt: number;
  /** Set once people know that it exists. */
  houseId: HouseId | null;
  /** Lost when the app is closed. */
  house?: NewHouse;
}

const readSentHouses = (stored: unknown): Set<SentHouse> =>
  new Set(
    toRecords(stored).map(({ userId, name, former, sentAt, houseId }) => ({
      userId: toId(userId),
      name: toText(name) ?? '',
      former: toList(former).flatMap((id) => toId(id) ?? []),
      sentAt: toNumber(sentAt) ?? 0,
      houseId: toId(houseId),
    })),
  );

let loaded: Promise<Set<SentHouse>> | undefined;
const load = () => {
  loaded ??= readStored(StorageKeys.SENT_HOUSES, readSentHouses);
  return loaded;
};
async function store(): Promise<void> {
  const kept = [...(await load())].map(({ house: _, ...sent }) => sent);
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

/** Finds the house in the list, if it exists by now. */
export const findSentHouse = (sent: SentHouse, list: HouseListItem[]): HouseListItem | undefined =>
  list.find(({ houseId, houseName, permission }) =>
    sent.houseId
      ? isSame(houseId, sent.houseId)
      : houseName === sent.name && !permission.isFromOuter && !sent.former.some((id) => isSame(id, houseId)),
  );

export const protectHouse =
  (houseId: HouseId) =>
  async (dispatch: AppDispatch): Promise<boolean> => {
    const asked = { houseId, isOpen: true, ...silent };
    return (await request(dispatch, EffectActions.REQUEST_UPDATE_HOUSE_AUTH, asked)).isSuccess;
  };

/** Milliseconds after which a house that is still missing from the list counts as never created, or deleted. */
const LATEST = 600_000;

/** Protects all created houses that are still open to businesses, and tells those that people do not know of. */
export const protectSentHouses =
  (list: HouseListItem[]) =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<void> => {
    for (const sent of await getSentHouses(getState().user.id)) {
      const houseId = findSentHouse(sent, list)?.houseId;
      if (houseId) {
        if (!sent.houseId) HudUtil.showToastLong(interpolate(i18nt('own_house_created'), sent.name));
        sent.houseId = houseId;
        await store();
        if (await dispatch(protectHouse(houseId))) await forgetSentHouses([sent]);
      } else if (Date.now() - sent.sentAt > LATEST) await forgetSentHouses([sent]);
    }
  };
