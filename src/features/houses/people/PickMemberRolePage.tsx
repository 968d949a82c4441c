import { useState } from 'react';
import { View } from 'react-native';
import { EventNameType } from '@/config/EventNameType';
import { addFirebaseLogEvent } from '@/core/analytics';
import { i18nt } from '@/core/i18n';
import { navigateByRoot, returnTo } from '@/core/navigation/navigation';
import { useParams } from '@/core/navigation/params';
import { space } from '@/core/theme/layout';
import type { HouseId } from '@/domain/house/model/records';
import type { HouseRole } from '@/domain/house/model/roles';
import { withFailureTold } from '@/net/client';
import { useAppDispatch, useAsk } from '@/store/hooks';
import { FormPage } from '@/ui/forms/FormPage';
import { SubText } from '@/ui/text/SubText';
import { getMemberKind, type MemberKey } from './memberKinds';
import { chooseRole } from './oneRole';
import { RoleItemView } from './RoleItemView';

declare module '@/core/navigation/params' {
  interface RouteParams {
    PickMemberRolePage: { houseId: HouseId; memberKey: MemberKey } & (
      | { entityId: HouseId; role: HouseRole; name: string | null }
      /** For a new member: ids of those who can already see the house. */
      | { existIds: HouseId[] }
    );
  }
}

/** Chooses the role of a member, before inviting them or later. */
export function PickMemberRolePage() {
  const params = useParams('PickMemberRolePage');
  const { houseId, memberKey } = params;
  const { roles, texts, requests } = getMemberKind(memberKey);
  const ask = useAsk();
  const dispatch = useAppDispatch();
  const [role, setRole] = useState('role' in params ? params.role : roles.MEMBER);

  const choose = (chosen: HouseRole, event: EventNameType) => () => {
    addFirebaseLogEvent(event);
    setRole(chosen);
  };
  const goOn = async () => {
    if ('existIds' in params) {
      navigateByRoot('AddFamilyMemberPage', {
        houseId,
        memberKey,
        existIds: params.existIds,
        roleType: role,
      });
      return;
    }
    const { entityId, name, role: present } = params;
    const choice = { houseId, memberKey, entityId, name, present, wanted: role };
    const roleType = await dispatch(chooseRole(choice));
    if (!roleType) return;
    const request = { entityId, roleType, isShowLoading: true, ...withFailureTold };
    const answer = await ask(requests.changeRole, request);
    if (answer?.isSuccess) returnTo('FamilySharePage');
  };
  return (
    <FormPage submitText={i18nt('confirm')} onSubmit={goOn}>
      <SubText preset="headline">{i18nt(texts.chooseRole)}</SubText>
      <View role="radiogroup" aria-label={i18nt('share_permission_title')} style={{ gap: space.m }}>
        <RoleItemView
          role={roles.MEMBER}
          icon="renyuan"
          tips={i18nt('member_role_tips1')}
          isChosen={role.key === roles.MEMBER.key}
          onPress={choose(roles.MEMBER, EventNameType.MINE_SHARE_MEMBER_BTN)}
        />
        <RoleItemView
          role={roles.ADMIN}
          icon="guanlirenyuan"
          tips={i18nt('member_role_tips2')}
          isChosen={role.key === roles.ADMIN.key}
          onPress={choose(roles.ADMIN, EventNameType.MINE_SHARE_ADMIN_BTN)}
        />
      </View>
    </FormPage>
  );
}
