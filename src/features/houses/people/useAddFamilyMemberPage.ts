import { useState } from 'react';
import { EventNameType } from '@/config/EventNameType';
import { addFirebaseLogEvent } from '@/core/analytics';
import { HudUtil } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import { getFrontPage, returnTo } from '@/core/navigation/navigation';
import { useParams } from '@/core/navigation/params';
import { isSame } from '@/core/values/json';
import type { HouseId } from '@/domain/house/model/records';
import type { HouseRole } from '@/domain/house/model/roles';
import type { BusinessSearchRow, SearchMember } from '@/domain/house/people/model';
import { withFailureTold } from '@/net/client';
import { finish } from '@/store/finish';
import { useAppDispatch, useAsk } from '@/store/hooks';
import { invite } from './invite';
import { getMemberKind, type MemberKey } from './memberKinds';
import { chooseRole } from './oneRole';

declare module '@/core/navigation/params' {
  interface RouteParams {
    AddFamilyMemberPage: {
      houseId: HouseId;
      memberKey: MemberKey;
      roleType: HouseRole;
      /** Ids of those who can already see the house. */
      existIds: HouseId[];
    };
  }
}

export type FoundRow = SearchMember | BusinessSearchRow;
interface Found {
  keyword: string;
  rows: FoundRow[];
}

const relationOf = (row: FoundRow) =>
  'entityRel' in row ? row.entityRel : { id: row.entityId, roleId: row.roleId };

export function useAddFamilyMemberPage() {
  const { houseId, memberKey, roleType, existIds } = useParams('AddFamilyMemberPage');
  const { texts, requests, roles } = getMemberKind(memberKey);
  const ask = useAsk();
  const dispatch = useAppDispatch();
  const [keyword, setKeyword] = useState('');
  const [found, setFound] = useState<Found | null>(null);
  const [added, setAdded] = useState(existIds);

  // Phones add a blank to what people paste, and the service only finds exact addresses.
  const wanted = keyword.trim();
  const search = async () => {
    if (!wanted) return setFound(null);
    const answer = await ask(requests.search, { keyword: wanted, isShowLoading: true, ...withFailureTold });
    if (answer?.isSuccess) setFound({ keyword: wanted, rows: answer.data });
  };

  return {
    texts,
    keyword,
    setKeyword,
    search,
    pressSearch() {
      addFirebaseLogEvent(EventNameType.MINE_SHARE_FIND_BTN);
      return search();
    },
    rows: found?.rows,
    /** True if the results belong to the typed keyword. The next step is then to add one of them. */
    isFound: found?.keyword === wanted && found.rows.length > 0,
    isAdded: ({ id }: FoundRow) => added.some((each) => isSame(each, id)),
    async add({ id, name }: FoundRow) {
      if (!found || id === null) return;
      // The relation may have changed since the search.
      const asked = { keyword: found.keyword, isShowLoading: true, ...withFailureTold };
      const newest = await ask(requests.search, asked);
      if (!newest?.isSuccess) return;
      const row = newest.data.find((each) => isSame(each.id, id));
      const { id: entityId = null, roleId = null } = (row && relationOf(row)) ?? {};
      const relation = entityId === null ? null : { id: entityId, roleId };
      const choice = relation && {
        entityId: relation.id,
        present: Object.values(roles).find((role: HouseRole) => isSame(role.apiRoleId, roleId)) ?? null,
        wanted: roleType,
      };
      const role = choice
        ? await dispatch(chooseRole({ houseId, memberKey, name: name ?? found.keyword, ...choice }))
        : roleType;
      if (!role) return;
      const invitation = { houseId, memberKey, id, role, relation };
      const end = await finish(dispatch, (send) => invite(send, invitation));
      if (!end?.isSuccess) return;
      setAdded((others) => [...others, id]);
      const page = getFrontPage();
      await HudUtil.tell({
        titleIcon: 'Subtract',
        title: i18nt('member_add_finish'),
        confirmText: i18nt('member_i_know'),
      });
      // People may have opened a notification before they close the message.
      if (getFrontPage() === page) returnTo('FamilySharePage');
    },
  };
}
