import { StyleSheet, View } from 'react-native';
import { i18nt, type TextKey } from '@/core/i18n';
import { navigateByRoot } from '@/core/navigation/navigation';
import { useUserInterfaceStyle } from '@/core/theme';
import { space } from '@/core/theme/layout';
import { MenuCellView } from '@/ui/controls/cells';
import { Icon } from '@/ui/icons/Icon';
import { Card, RowsCard, SectionTitle } from '@/ui/page/Card';
import { PageView } from '@/ui/page/PageView';
import { SafeAreaTopView } from '@/ui/page/safeArea';
import { AvatarView } from '@/ui/pictures/AvatarView';
import { DefaultPageLoading } from '@/ui/states/PageScaffoldView';
import { SubText } from '@/ui/text/SubText';
import { ValueOnItsWay } from '@/ui/text/ValueOnItsWay';
import { DeveloperRows } from './DeveloperRows';
import { PriceCard } from './PriceCard';
import { houseRows, type MenuRow, serviceRows } from './rows';
import { useMenuPage } from './useMenuPage';

/** Menu with the account, the house, the settings and help. */
export function MenuPage() {
  const { appColor } = useUserInterfaceStyle();
  const { name, avatar, isNewDisplaySetting, hasPrices, isDebug, open } = useMenuPage();

  const renderBlock = (caption: TextKey, rows: MenuRow[]) => (
    <>
      <SectionTitle>{i18nt(caption)}</SectionTitle>
      <RowsCard>
        {rows.map((row) => (
          <MenuCellView
            key={row.route}
            leftIcon={row.icon}
            leftTitle={row.getTitle()}
            rightValue={row.getValue?.()}
            isNew={row.route === 'DisplaySettingPage' && isNewDisplaySetting}
            onPress={() => open(row)}
          />
        ))}
      </RowsCard>
    </>
  );

  return (
    <PageView isTab header={<Title />} style={styles.page}>
      <Card onPress={() => navigateByRoot('FamilyAccountPage')} style={styles.person}>
        <AvatarView url={avatar} size={52} />
        <View style={styles.names}>
          {name === null ? (
            <ValueOnItsWay width={120} />
          ) : (
            <SubText preset="headline" numberOfLines={2}>
              {name}
            </SubText>
          )}
          <SubText preset="note" tone="quiet">
            {i18nt('account_text2')}
          </SubText>
        </View>
        <Icon name="huisejiantou1" size={18} color={appColor.text_tips} />
      </Card>
      {renderBlock('home_info_title', houseRows)}
      {hasPrices === null ? (
        <DefaultPageLoading />
      ) : (
        <>
          {hasPrices && <PriceCard onPress={() => open({ route: 'DynamicElectricityPage' })} />}
          {renderBlock('menu_service_1', serviceRows)}
          {isDebug && <DeveloperRows />}
        </>
      )}
    </PageView>
  );
}

const Title = () => (
  <>
    <SafeAreaTopView />
    <View style={styles.title}>
      <SubText preset="title" role="heading">
        {i18nt('home_tab_menu_title')}
      </SubText>
    </View>
  </>
);

const styles = StyleSheet.create({
  title: { minHeight: 52, paddingHorizontal: space.l, justifyContent: 'center' },
  page: { paddingTop: 0, paddingBottom: space.xl },
  person: { flexDirection: 'row', alignItems: 'center', gap: space.l },
  names: { flex: 1, gap: space.xs },
});
