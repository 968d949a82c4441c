import { useState } from 'react';
import { EffectActions } from '../../../config/EffectActions';
import { EventNameType } from '../../../config/EventNameType';
import { addFirebaseLogEvent } from '../../../core/analytics';
import { HudUtil } from '../../../core/hud';
import { i18nt } from '../../../core/i18n';
import { returnTo } from '../../../core/navigation/navigation';
import { useParams } from '../../../core/navigation/params';
import { isSame, toRecord } from '../../../core/values/json';
import type { BusinessSearchRow, HouseId, SearchMember } from '../../../domain/house/model/records';
import type { HouseRole } from '../../../domain/house/model/roles';
import { withFailureTold } from '../../../net/client';
import { useAppDispatch, useAsk } from '../../../store/hooks';
import { getMemberKind, type MemberKey, MemberKeyType } from './memberKinds';
import { runSteps, type Send } from './runSteps';

declare module '../../../core/navigation/params' {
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

interface Invitation {
  houseId: HouseId;
  roleType: HouseRole;
  keyword: string;
  id: HouseId;
}

/** Search for a relation first: an earlier attempt may have created one before it failed. */
async function inviteMember(send: Send, { houseId, roleType, keyword, id }: Invitation) {
  const found = await send(EffectActions.REQUEST_SEARCH_MEMBER, { keyword }, 'own_share_no_role');
  const entityId = found.find((row) => isSame(row.id, id))?.entityId;
  await send(
    EffectActions.REQUEST_ADD_HOUSE_MEMBER,
    { houseId, memberId: id, roleType, entityId },
    (failed) => (toRecord(failed)['isRoleGiven'] ? 'own_share_not_open' : 'own_share_no_role'),
  );
}

async function inviteBusiness(send: Send, { houseId, roleType, keyword, id }: Invitation) {
  const found = await send(EffectActions.REQUEST_HOUSE_BUSINESS_LIST, { keyword }, 'own_share_no_role');
  const relation = found.find((row) => isSame(row.id, id))?.entityRel;
  const roleId = roleType.apiRoleId;
  const entityId =
    relation?.id && isSame(relation.roleId, roleId)
      ? relation.id
      : await send(
          EffectActions.REQUEST_SET_BUSINESS_ROLE,
          { businessId: id, entityId: relation?.id, roleId },
          'own_share_no_role',
        );
  await send(EffectActions.REQUEST_ADD_BUSINESS_RELATION, { houseId, entityId }, 'own_share_not_open');
}

export function useAddFamilyMemberPage() {
  const { houseId, memberKey, roleType, existIds } = useParams('AddFamilyMemberPage');
  const isBusiness = memberKey === MemberKeyType.BUSINESS.key;
  const ask = useAsk();
  const dispatch = useAppDispatch();
  const [keyword, setKeyword] = useState('');
  const [found, setFound] = useState<Found | null>(null);
  const [added, setAdded] = useState(existIds);

  const search = async () => {
    if (!keyword) return setFound(null);
    const type = isBusiness ? EffectActions.REQUEST_HOUSE_BUSINESS_LIST : EffectActions.REQUEST_SEARCH_MEMBER;
    const answer = await ask(type, { keyword, isShowLoading: true, ...withFailureTold });
    if (answer?.isSuccess) setFound({ keyword, rows: answer.data });
  };

  return {
    texts: getMemberKind(memberKey).texts,
    keyword,
    setKeyword,
    search,
    pressSearch() {
      addFirebaseLogEvent(EventNameType.MINE_SHARE_FIND_BTN);
      return search();
    },
    rows: found?.rows,
    /** True if the results belong to the typed keyword. The next step is then to add one of them. */
    isFound: found?.keyword === keyword && found.rows.length > 0,
    isAdded: ({ id }: FoundRow) => added.some((each) => isSame(each, id)),
    async add({ id }: FoundRow) {
      if (!found || id === null) return;
      const invite = isBusiness ? inviteBusiness : inviteMember;
      const invitation = { houseId, roleType, keyword: found.keyword, id };
      if (!(await runSteps(dispatch, (send) => invite(send, invitation)))) return;
      setAdded((others) => [...others, id]);
      await HudUtil.tell({
        titleIcon: 'Subtract',
        title: i18nt('member_add_finish'),
        confirmText: i18nt('member_i_know'),
      });
      returnTo('FamilySharePage');
    },
  };
}
