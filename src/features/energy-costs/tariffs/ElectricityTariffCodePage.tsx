import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { i18nt, type TextKey } from '@/core/i18n';
import { navigateByRoot } from '@/core/navigation/navigation';
import { space } from '@/core/theme/layout';
import { labelled } from '@/core/values/texts';
import { SubmitButton, TouchableIconFont } from '@/ui/controls/buttons';
import { Card } from '@/ui/page/Card';
import { PageView } from '@/ui/page/PageView';
import { SubText } from '@/ui/text/SubText';
import { EXPORT_RATE, findTariffCode } from './samples';
import { DetailViewModal } from './TariffCodeSheet';

/** Shows the house's rates for buying and selling electricity. */
export function ElectricityTariffCodePage() {
  const [isDetailOpen, setDetailOpen] = useState(false);
  return (
    <PageView>
      <CardView
        codeName="tariff_electricity_import_rate"
        onEditPress={() => navigateByRoot('SetElectricityTariffPolicyPage')}
      />
      <CardView
        codeName="tariff_electricity_export_rate"
        rate={EXPORT_RATE}
        onEditPress={() => navigateByRoot('SetElectricityTariffPolicyPage', EXPORT_RATE)}
        onDetailPress={() => setDetailOpen(true)}
      />
      <DescriptionView />
      <DetailViewModal
        visible={isDetailOpen}
        utilityName={EXPORT_RATE.utilityName}
        tariffCode={findTariffCode(EXPORT_RATE.tariffCode)}
        onCancel={() => setDetailOpen(false)}
      />
    </PageView>
  );
}

interface CardViewProps {
  codeName: TextKey;
  rate?: typeof EXPORT_RATE;
  onEditPress(): void;
  onDetailPress?(): void;
}
function CardView({ codeName, rate, onEditPress, onDetailPress }: CardViewProps) {
  const title = i18nt(codeName);
  return (
    <Card style={styles.card}>
      <View style={styles.head}>
        <SubText preset="note" style={styles.title}>
          {title}
        </SubText>
        <TouchableIconFont
          name="bianji"
          size={20}
          label={labelled(title, i18nt('edit'))}
          onPress={onEditPress}
        />
      </View>
      <SubText preset="headline">{rate?.tariffCode ?? i18nt('tariff_not_set')}</SubText>
      <SubText preset="note">
        {labelled(i18nt('tariff_utility_name'), rate?.utilityName ?? i18nt('tariff_not_set'))}
      </SubText>
      {rate && (
        <SubmitButton
          preset="secondary"
          title={i18nt('tariff_rate_structure_details')}
          onPress={onDetailPress}
          style={styles.details}
        />
      )}
    </Card>
  );
}

const DescriptionView = () => (
  <Card style={styles.card}>
    <SubText preset="headline">{i18nt('tariff_w_s_i_a_t')}</SubText>
    <SubText preset="note">{i18nt('tariff_d_e_r_m_o')}</SubText>
  </Card>
);

const styles = StyleSheet.create({
  card: { gap: space.s },
  head: { flexDirection: 'row', alignItems: 'center' },
  title: { flex: 1 },
  details: { marginTop: space.s },
});
