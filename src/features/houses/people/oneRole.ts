import { AlertButtonType, HudUtil } from '@/core/hud';
import { i18nt, interpolate } from '@/core/i18n';
import { isSame } from '@/core/values/json';
import { listed } from '@/core/values/texts';
import { loadAndProtectHouses } from '@/domain/account/useHouseList';
import type { HouseId } from '@/domain/house/model/records';
import type { HouseRole } from '@/domain/house/model/roles';
import { silent } from '@/net/client';
import { request } from '@/store/hooks';
import type { AppDispatch } from '@/store/state';
import { wait } from '@/store/waits';
import { getMemberKind, type MemberKey } from './memberKinds';

interface Choice {
  /** The house for which the role is meant. */
  houseId: HouseId;
  memberKey: MemberKey;
  /** Id of the relation to the person or business, which has the present role. */
  entityId: HouseId;
  name: string | null;
  /** Null if the service has not told it. The other houses do. */
  present: HouseRole | null;
  wanted: HouseRole;
}
interface Other {
  name: string;
  role: HouseRole;
}

/** Installers share hundreds of houses. Asked for all at once, the last answers would come too late. */
const AT_ONCE = 10;
/** More names than people read. */
const ENOUGH = 50;

/** Finds the user's other houses that are shared through the same relation. Null if one could not be read. */
const findOthers =
  ({ houseId, memberKey, entityId }: Choice, waiting: AbortSignal) =>
  async (dispatch: AppDispatch): Promise<Other[] | null> => {
    const { list } = getMemberKind(memberKey).requests;
    const houses = await dispatch(loadAndProtectHouses(silent));
    if (!houses.isSuccess) return null;
    const others = houses.data.filter(
      (house) => house.permission.isShareHouseEnable && !isSame(house.houseId, houseId),
    );
    const sharing: Other[] = [];
    let next = 0;
    for (; next < others.length && sharing.length < ENOUGH; next += AT_ONCE) {
      const found = await Promise.all(
        others.slice(next, next + AT_ONCE).map(async (house) => {
          const shares = await request(dispatch, list, { houseId: house.houseId as HouseId, ...silent });
          if (!shares.isSuccess) return null;
          const share = shares.data.find((who) => isSame(who.entityId, entityId));
          return share ? [{ name: house.houseName ?? '', role: share.role }] : [];
        }),
      );
      if (waiting.aborted || found.includes(null)) return null;
      sharing.push(...found.flatMap((each) => each ?? []));
    }
    const [first] = sharing;
    return first && next < others.length ? [...sharing, { ...first, name: '…' }] : sharing;
  };

/**
 * The service keeps one role for each person and business, in all houses that one shares with them. If a new one would
 * change other houses, people decide which of the two applies. Resolves to null if they leave the question or the page.
 */
export const chooseRole =
  (choice: Choice) =>
  async (dispatch: AppDispatch): Promise<HouseRole | null> => {
    const { name, wanted } = choice;
    if (choice.present?.key === wanted.key) return wanted;
    const found = await wait(async (waiting) => ({ others: await dispatch(findOthers(choice, waiting)) }), {
      whenStopped: { others: null },
    });
    if (!found) return null;
    const { others } = found;
    const present = choice.present ?? others?.[0]?.role;
    if (others?.length === 0 || present?.key === wanted.key) return wanted;
    const names = listed(others?.map((other) => other.name) ?? []);
    const message =
      others && present
        ? `${interpolate(i18nt('own_role_elsewhere'), name, i18nt(present.title))}\n\n${names}`
        : interpolate(i18nt('own_role_unchecked'), name);
    return new Promise((choose) =>
      HudUtil.showAlert({
        title: i18nt('share_permission_title'),
        message,
        isOfPage: true,
        onDismiss: () => choose(null),
        actionList: [
          {
            title: i18nt(present?.title ?? 'cancel'),
            type: AlertButtonType.CANCEL,
            onPress: () => choose(present ?? null),
          },
          { title: i18nt(wanted.title), type: AlertButtonType.CONFIRM, onPress: () => choose(wanted) },
        ],
      }),
    );
  };
