import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { i18nt } from '@/core/i18n';
import { space } from '@/core/theme/layout';
import { SubmitButton } from '@/ui/controls/buttons';
import { PageView } from '@/ui/page/PageView';
import { useAssets } from '@/ui/pictures/assets';
import { SubText } from '@/ui/text/SubText';
import { DeviceGuideItemView } from './DeviceGuideItemView';

const PLACES = [
  ['ic_qr_code_collect_rod', 'device_qr_code_1'],
  ['ic_qr_code_collect_rail', 'device_qr_code_2'],
  ['ic_qr_code_rf_gateway', 'device_qr_code_3'],
  ['ic_qr_code_anti_backflow_box', 'device_qr_code_4'],
  ['ic_qr_code_smart_meter', 'device_qr_code_5'],
] as const;

/** Shows where to find the code on each kind of device. */
export function QRCodeHelpPage() {
  const navigation = useNavigation();
  const assets = useAssets();
  return (
    <PageView
      footer={
        <SubmitButton title={i18nt('qr_code_help_1')} icon="saoma" onPress={() => navigation.goBack()} />
      }
    >
      <SubText preset="title" role="heading">
        {i18nt('qr_code_help_2')}
      </SubText>
      <View style={styles.places}>
        {PLACES.map(([picture, name]) => (
          <DeviceGuideItemView key={name} name={i18nt(name)} imageSource={assets[picture]} />
        ))}
      </View>
      <SubText preset="note">{i18nt('qr_code_help_3')}</SubText>
    </PageView>
  );
}

const styles = StyleSheet.create({
  places: { flexDirection: 'row', flexWrap: 'wrap', gap: space.m },
});
