import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { buildSettings } from '@/config/buildSettings';
import { EventNameType } from '@/config/EventNameType';
import { addFirebaseLogEvent } from '@/core/analytics';
import {
  getAppPermissionIntroduceByLocal,
  getManualUrlByLocal,
  getPrivacyAgreementByLocal,
  getServiceAgreementByLocal,
  getThirdLibIntroduceByLocal,
} from '@/core/documents';
import { i18nt, type TextKey } from '@/core/i18n';
import { navigateByMerge } from '@/core/navigation/navigation';
import { getBuildName, getVersionNameWithV } from '@/core/phone/appInfo';
import { getIsSupportDebug } from '@/core/settings';
import { space } from '@/core/theme/layout';
import { labelled } from '@/core/values/texts';
import { MenuCellView } from '@/ui/controls/cells';
import { RowsCard } from '@/ui/page/Card';
import { PageView } from '@/ui/page/PageView';
import { useAssets } from '@/ui/pictures/assets';
import { SubImage } from '@/ui/pictures/SubImage';
import { SubText } from '@/ui/text/SubText';
import { openLink } from '@/ui/web/openLink';

const DOCUMENTS: { title: TextKey; event: EventNameType; getUrl(): string }[] = [
  { title: 'user_manual', event: EventNameType.MINE_ABOUT_USERMAN_TEXT, getUrl: getManualUrlByLocal },
  {
    title: 'service_agreement',
    event: EventNameType.MINE_ABOUT_SA1_TEXT,
    getUrl: getServiceAgreementByLocal,
  },
  {
    title: 'privacy_agreement',
    event: EventNameType.MINE_ABOUT_PP2_TEXT,
    getUrl: getPrivacyAgreementByLocal,
  },
  {
    title: 'third_lib_introduce',
    event: EventNameType.MINE_ABOUT_MFEST_TEXT,
    getUrl: getThirdLibIntroduceByLocal,
  },
  {
    title: 'app_permission_introduce',
    event: EventNameType.MINE_ABOUT_ILLU_TEXT,
    getUrl: getAppPermissionIntroduceByLocal,
  },
];

export function AboutPage() {
  const navigation = useNavigation();
  const { ic_about_logo } = useAssets();
  const log = (event: EventNameType, act: () => unknown) => () => {
    addFirebaseLogEvent(event);
    act();
  };
  return (
    <PageView style={styles.page}>
      <View style={styles.app}>
        <SubImage source={ic_about_logo} style={styles.logo} />
        <SubText preset="title">{i18nt('app_name')}</SubText>
        <SubText preset="note" tone="quiet">
          {labelled(i18nt('version'), getVersionNameWithV())}
        </SubText>
        {getIsSupportDebug() && (
          <SubText preset="caption">{`构建信息(非生产可见)：v${getBuildName()}`}</SubText>
        )}
      </View>
      <RowsCard>
        {DOCUMENTS.filter(({ getUrl }) => getUrl()).map(({ title, event, getUrl }) => (
          <MenuCellView
            key={title}
            leftTitle={i18nt(title)}
            onPress={log(event, () => openLink({ url: getUrl(), title: i18nt(title), navigation }))}
          />
        ))}
        <MenuCellView
          leftTitle={i18nt('system_permission_manager')}
          onPress={log(EventNameType.MINE_ABOUT_SYSTEM_TEXT, () =>
            navigateByMerge(navigation, 'SystemPermissionPage'),
          )}
        />
      </RowsCard>
      {buildSettings.feedbackEmail ? (
        <View style={styles.note}>
          <SubText preset="note" tone="quiet" selectable style={styles.text}>
            {i18nt('customer_feedback')}
          </SubText>
          <SubText preset="note" tone="quiet" selectable style={styles.text}>
            {labelled(i18nt('email'), buildSettings.feedbackEmail)}
          </SubText>
        </View>
      ) : null}
    </PageView>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  app: { alignItems: 'center', gap: space.xs, paddingVertical: space.l },
  logo: { width: 96, height: 96, marginBottom: space.s },
  // At the bottom if there is space.
  note: { flexGrow: 1, justifyContent: 'flex-end', paddingTop: space.l, gap: space.s },
  text: { textAlign: 'center' },
});
