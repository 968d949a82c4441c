import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { EventNameType } from '@/config/EventNameType';
import { addFirebaseLogEvent } from '@/core/analytics';
import { i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { space } from '@/core/theme/layout';
import { labelled } from '@/core/values/texts';
import { CurrentHouseView } from '@/domain/house/current/CurrentHouseView';
import type { HouseId } from '@/domain/house/model/records';
import { TouchableIconFont } from '@/ui/controls/buttons';
import { Switcher } from '@/ui/controls/Switcher';
import { ExplainButton } from '@/ui/forms/ExplainButton';
import { AnswerPage } from '@/ui/page/AnswerPage';
import { Card, RowsCard, SectionTitle } from '@/ui/page/Card';
import { CommonLoadingView } from '@/ui/states/loading';
import { SubText } from '@/ui/text/SubText';
import { BUSINESS_OPERATIONS, EditShareInfoModalView, MEMBER_OPERATIONS } from './EditShareInfoModalView';
import { FamilyMemberCell } from './FamilyMemberCell';
import { useFamilySharePage } from './useFamilySharePage';

/** Lists everyone who can see the current house. */
export const FamilySharePage = () => (
  <CurrentHouseView>{(houseId) => <Shares houseId={houseId} />}</CurrentHouseView>
);

function Shares({ houseId }: { houseId: HouseId }) {
  const page = useFamilySharePage(houseId);
  const { creator, members, businesses, isOwner } = page;
  const rowsOf = ({ answer, openMenu }: typeof members) =>
    answer.data?.map((who) => (
      <FamilyMemberCell key={who.entityId} {...who} onEditPress={isOwner ? openMenu(who) : undefined} />
    ));
  return (
    <AnswerPage answer={page.answer}>
      {() => (
        <>
          <FamilyShareTitleBar
            title={i18nt('family_member')}
            onAddPress={isOwner ? members.add : undefined}
          />
          <Rows>{[creator && <FamilyMemberCell key="creator" {...creator} />, rowsOf(members)]}</Rows>

          <FamilyShareTitleBar
            title={i18nt('share_business_title')}
            onAddPress={isOwner && businesses.answer.data ? businesses.add : undefined}
          />
          <Rows>{[rowsOf(businesses)]}</Rows>
          {businesses.answer.state === 'loading' ? (
            <CommonLoadingView />
          ) : (
            isOwner && <Protection isOn={page.isProtected} onPress={page.toggleProtection} />
          )}

          <EditShareInfoModalView
            ref={members.menu}
            operationList={MEMBER_OPERATIONS}
            onOperationPress={members.operate}
          />
          <EditShareInfoModalView
            ref={businesses.menu}
            operationList={BUSINESS_OPERATIONS}
            onOperationPress={businesses.operate}
          />
        </>
      )}
    </AnswerPage>
  );
}

const Rows = ({ children }: { children: ReactNode[] }) =>
  children.flat().some(Boolean) ? <RowsCard>{children}</RowsCard> : null;

function FamilyShareTitleBar({ title, onAddPress }: { title: string; onAddPress?(): void }) {
  const { appColor } = useUserInterfaceStyle();
  return (
    <SectionTitle
      right={
        onAddPress && (
          <TouchableIconFont
            name="tianjiaricheng"
            label={labelled(i18nt('member_add_title'), title)}
            color={appColor.mainTheme}
            onPress={onAddPress}
            style={styles.add}
          />
        )
      }
    >
      {title}
    </SectionTitle>
  );
}

/** Switch that hides the house from businesses that only know the serial number of a device. */
function Protection({ isOn, onPress }: { isOn: boolean; onPress(): void }) {
  const title = i18nt('share_business_data2');
  return (
    <Card style={styles.protection}>
      <View style={styles.row}>
        <View style={styles.texts}>
          <SubText preset="caption">{i18nt('own_protection_from')}</SubText>
          <View style={styles.title}>
            <SubText style={styles.shrinking}>{title}</SubText>
            <ExplainButton
              title={title}
              text={i18nt('share_business_data3')}
              onPress={() => addFirebaseLogEvent(EventNameType.MINE_SHARE_DATASH_BTN)}
            />
          </View>
        </View>
        <Switcher on={isOn} label={title} onPress={onPress} />
      </View>
      <SubText preset="note">{i18nt(isOn ? 'own_protection_on' : 'own_protection_off')}</SubText>
    </Card>
  );
}

const styles = StyleSheet.create({
  add: { marginVertical: -space.s },
  protection: { marginTop: space.m, gap: space.s },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  texts: { flex: 1, gap: space.xs },
  title: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  shrinking: { flexShrink: 1 },
});
