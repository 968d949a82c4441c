import { useState } from 'react';
import { View } from 'react-native';
import { EffectActions } from '../../../config/EffectActions';
import { EventNameType } from '../../../config/EventNameType';
import { addFirebaseLogEvent } from '../../../core/analytics';
import { i18nt } from '../../../core/i18n';
import { navigateByRoot, returnTo } from '../../../core/navigation/navigation';
import { useParams } from '../../../core/navigation/params';
import { space } from '../../../core/theme/layout';
import type { HouseId } from '../../../domain/house/model/records';
import type { HouseRole } from '../../../domain/house/model/roles';
import { withFailureTold } from '../../../net/client';
import { useAsk } from '../../../store/hooks';
import { FormPage } from '../../../ui/forms/FormPage';
import { SubText } from '../../../ui/text/SubText';
import { getMemberKind, type MemberKey, MemberKeyType } from './memberKinds';
import { RoleItemView } from './RoleItemView';

declare module '../../../core/navigation/params' {
  interface RouteParams {
    PickMemberRolePage: { houseId: HouseId; memberKey: MemberKey } & (
      | { entityId: HouseId; role: HouseRole }
      /** For a new member: ids of those who can already see the house. */
      | { existIds: HouseId[] }
    );
  }
}

/** Chooses the role of a member, before inviting them or later. */
export function PickMemberRolePage() {
  const params = useParams('PickMemberRolePage');
  const { houseId, memberKey } = params;
  const { roles, texts } = getMemberKind(memberKey);
  const ask = useAsk();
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
    const change =
      memberKey === MemberKeyType.BUSINESS.key
        ? EffectActions.REQUEST_MODIFY_RELATED_BUSINESSES_ROLE
        : EffectActions.REQUEST_MODIFY_MEMBER_ROLE;
    const answer = await ask(change, {
      entityId: params.entityId,
      roleType: role,
      isShowLoading: true,
      ...withFailureTold,
    });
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
      <SubText preset="note">{i18nt('own_share_role_everywhere')}</SubText>
    </FormPage>
  );
}
