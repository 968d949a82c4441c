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
  /** Set if this may be a second house that the same request has created. */
  twinOf?: HouseId | null;
  /** Lost when the app is closed. */
  house?: NewHouse;
}

const readSentHouses = (stored: unknown): Set<SentHouse> =>
  new Set(
    toRecords(stored).map(({ userId, name, former, sentAt, houseId, twinOf }) => ({
      userId: toId(userId),
      name: toText(name) ?? '',
      former: toList(former).flatMap((id) => toId(id) ?? []),
      sentAt: toNumber(sentAt) ?? 0,
      houseId: toId(houseId),
      twinOf: toId(twinOf),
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

/**
 * Call it once the house is protected. Browsers repeat a request by themselves if its connection ends without an
 * answer: the next list shows whether there is a second house.
 */
export async function settleSentHouse(sent: SentHouse): Promise<void> {
  const { houseId: twinOf, former } = sent;
  const houses = await load();
  if (twinOf && houses.delete(sent))
    houses.add({ ...sent, houseId: null, twinOf, former: [...former, twinOf] });
  await store();
}

/** Finds the house in the list, if it exists by now and still belongs to the user. */
export const findSentHouse = (sent: SentHouse, list: HouseListItem[]): HouseListItem | undefined =>
  list.find(
    ({ houseId, houseName, permission }) =>
      !permission.isFromOuter &&
      (sent.houseId
        ? isSame(houseId, sent.houseId)
        : houseName === sent.name && !sent.former.some((id) => isSame(id, houseId))),
  );

export const protectHouse =
  (houseId: HouseId) =>
  async (dispatch: AppDispatch): Promise<boolean> => {
    const asked = { houseId, ...silent };
    const answer = await request(dispatch, EffectActions.REQUEST_UPDATE_HOUSE_AUTH, {
      ...asked,
      isOpen: true,
    });
    if (answer.isSuccess || !answer.isLost) return answer.isSuccess;
    const house = await request(dispatch, EffectActions.REQUEST_HOUSE_INFO, asked);
    return house.isSuccess && house.data.authOpen;
  };

/** Milliseconds after which a house that is still missing from the list counts as never created, or deleted. */
const LATEST = 600_000;

function tellOf({ name, twinOf }: SentHouse): void {
  if (twinOf) void HudUtil.tell({ message: interpolate(i18nt('own_house_twice'), name) });
  else HudUtil.showToastLong(interpolate(i18nt('own_house_created'), name));
}

/** Protects all created houses that are still open to businesses, and tells those that people do not know of. */
export const protectSentHouses =
  (list: HouseListItem[]) =>
  async (dispatch: AppDispatch, getState: () => RootState): Promise<void> => {
    const isListed = (id?: HouseId | null) => list.some(({ houseId }) => isSame(houseId, id));
    for (const sent of await getSentHouses(getState().user.id)) {
      const houseId = findSentHouse(sent, list)?.houseId;
      if (houseId) {
        if (!sent.houseId) tellOf(sent);
        sent.houseId = houseId;
        await store();
        if (await dispatch(protectHouse(houseId))) await settleSentHouse(sent);
      } else if (isListed(sent.twinOf) || Date.now() - sent.sentAt > LATEST) await forgetSentHouses([sent]);
    }
  };
