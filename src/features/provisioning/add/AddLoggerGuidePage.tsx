import { StyleSheet } from 'react-native';
import { addFirebaseLogEvent } from '@/core/analytics';
import { i18nt, type TextKey } from '@/core/i18n';
import { space } from '@/core/theme/layout';
import { useAppSelector } from '@/store/hooks';
import { SubmitButton } from '@/ui/controls/buttons';
import { Card } from '@/ui/page/Card';
import { PageView } from '@/ui/page/PageView';
import { type AssetKey, useAssets } from '@/ui/pictures/assets';
import { SubImage } from '@/ui/pictures/SubImage';
import { SubText } from '@/ui/text/SubText';
import { openScanner } from './openScanner';

declare module '@/core/navigation/params' {
  interface RouteParams {
    AddLoggerGuidePage: { backTo?: AnyRoute };
  }
}

/** Shows where to find the label of a device. The scanner follows. */
export function AddLoggerGuidePage() {
  const houseId = useAppSelector(({ house }) => house.houseId);
  const houseName = useAppSelector(({ house }) => house.houseName);

  async function scan(): Promise<void> {
    addFirebaseLogEvent('house_add_sweep_btn');
    await openScanner({ deviceType: 'COLLECTOR', houseId, houseName });
  }

  return (
    <PageView
      header={
        <SubText preset="title" role="heading" style={styles.heading}>
          {i18nt('add_device_2')}
        </SubText>
      }
      footer={<SubmitButton title={i18nt('add_device_4')} onPress={scan} />}
    >
      <SubText tone="normal">{i18nt('add_device_3')}</SubText>
      <Place title="add_device_5" hint="add_device_6" picture="ic_guide_logger_outer" width={216} />
      <Place title="add_device_7" hint="add_device_8" picture="ic_guide_logger_inner" width={108} />
    </PageView>
  );
}

interface PlaceProps {
  title: TextKey;
  hint: TextKey;
  picture: AssetKey;
  width: number;
}
const Place = ({ title, hint, picture, width }: PlaceProps) => (
  <Card style={styles.place}>
    <SubText preset="headline">{i18nt(title)}</SubText>
    <SubText preset="note">{i18nt(hint)}</SubText>
    <SubImage source={useAssets()[picture]} style={[styles.picture, { width }]} resizeMode="contain" />
  </Card>
);

const styles = StyleSheet.create({
  heading: { paddingHorizontal: space.l, paddingTop: space.l },
  place: { gap: space.s },
  picture: { height: 100, alignSelf: 'center', marginTop: space.s },
});
