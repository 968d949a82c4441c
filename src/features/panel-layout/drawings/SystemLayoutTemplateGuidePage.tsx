import { Image, type ImageSourcePropType, StyleSheet } from 'react-native';
import { i18nt } from '@/core/i18n';
import { navigateByRoot } from '@/core/navigation/navigation';
import { useParams } from '@/core/navigation/params';
import { radius, space } from '@/core/theme/layout';
import { getPunctuation } from '@/core/values/texts';
import type { HouseId } from '@/domain/house/model/records';
import { LayoutDrawingsType } from '@/domain/panel-layout/drawings';
import { SubmitButton } from '@/ui/controls/buttons';
import { Card } from '@/ui/page/Card';
import { PageView } from '@/ui/page/PageView';
import { useAssets } from '@/ui/pictures/assets';
import { SubText } from '@/ui/text/SubText';

declare module '@/core/navigation/params' {
  interface RouteParams {
    SystemLayoutTemplateGuidePage: { plantId: HouseId; backTo?: AnyRoute };
  }
}

const Picture = ({ source }: { source: ImageSourcePropType }) => (
  <Image source={source} resizeMode="contain" style={styles.picture} />
);

/** Explains how to prepare and photograph a drawing. */
export function SystemLayoutTemplateGuidePage() {
  const { plantId, backTo } = useParams('SystemLayoutTemplateGuidePage');
  const { blank } = getPunctuation();
  const { systemLayoutGuide1, systemLayoutGuide2 } = useAssets();
  const goOn = () =>
    navigateByRoot('OpLayoutDrawingsUplaodPage', {
      actionType: LayoutDrawingsType.SYSTEM_LAYOUT,
      plantId,
      backTo,
    });
  return (
    <PageView footer={<SubmitButton title={i18nt('system_layout_text_1')} onPress={goOn} />}>
      <Card style={styles.step}>
        <SubText preset="headline" role="heading">
          {i18nt('system_layout_text_16')}
        </SubText>
        <SubText preset="note">
          {i18nt('system_layout_text_17') + blank}
          <SubText preset="note" tone="warning">
            {i18nt('system_layout_text_18')}
          </SubText>
          {blank + i18nt('system_layout_text_19')}
        </SubText>
        <Picture source={systemLayoutGuide1} />
      </Card>
      <Card style={styles.step}>
        <SubText preset="headline" role="heading">
          {i18nt('system_layout_text_20')}
        </SubText>
        <SubText preset="note">{i18nt('system_layout_text_21')}</SubText>
        <Picture source={systemLayoutGuide2} />
      </Card>
    </PageView>
  );
}

const styles = StyleSheet.create({
  step: { gap: space.m },
  picture: { width: '100%', height: 'auto', aspectRatio: 343 / 162, borderRadius: radius.card },
});
