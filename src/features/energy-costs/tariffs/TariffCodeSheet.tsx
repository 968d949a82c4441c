import { StyleSheet, View } from 'react-native';
import { i18nt, interpolate } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { radius, space } from '@/core/theme/layout';
import { SubmitButton } from '@/ui/controls/buttons';
import { CoverModalView } from '@/ui/overlays/CoverModalView';
import { SheetCard } from '@/ui/overlays/SheetCard';
import { SubText } from '@/ui/text/SubText';
import type { TariffCodeInfo } from './samples';

interface TariffCodeDetailViewProps {
  tariffCode: TariffCodeInfo;
  utilityName: string;
}

/** Shows the price of a kWh over the day and the monthly fee. */
export function TariffCodeDetailView({ tariffCode, utilityName }: TariffCodeDetailViewProps) {
  const { appColor } = useUserInterfaceStyle();
  const { basic, fixed } = tariffCode.tariff;
  return (
    <View style={styles.detail}>
      <View style={styles.names}>
        <SubText preset="note">{utilityName}</SubText>
        <SubText preset="headline">{tariffCode.title}</SubText>
      </View>
      <View>
        <SubText preset="figure" style={styles.middle}>
          {interpolate(i18nt('own_rate_per_kwh'), fixed)}
        </SubText>
        <View style={[styles.day, { backgroundColor: appColor.mainTheme }]} />
        <View style={styles.hours}>
          <SubText preset="caption">00:00</SubText>
          <SubText preset="caption">24:00</SubText>
        </View>
      </View>
      <SubText style={styles.middle}>{interpolate(i18nt('own_rate_basic_price'), basic)}</SubText>
    </View>
  );
}

interface DetailViewModalProps extends Partial<TariffCodeDetailViewProps> {
  visible: boolean;
  onCancel(): void;
  /** Without it the sheet has no confirm button. */
  onConfirm?(): void;
}

export function DetailViewModal({
  visible,
  tariffCode,
  utilityName = '',
  onCancel,
  onConfirm,
}: DetailViewModalProps) {
  return (
    <CoverModalView visible={visible} onCancel={onCancel}>
      <SheetCard title={i18nt('tariff_code_detail')}>
        {tariffCode && <TariffCodeDetailView tariffCode={tariffCode} utilityName={utilityName} />}
        {onConfirm && <SubmitButton title={i18nt('confirm_save')} onPress={onConfirm} />}
        <SubmitButton preset="text" title={i18nt('close')} onPress={onCancel} />
      </SheetCard>
    </CoverModalView>
  );
}

const styles = StyleSheet.create({
  detail: { gap: space.l },
  names: { gap: space.xs },
  middle: { textAlign: 'center' },
  day: { height: space.s, borderRadius: radius.round, marginVertical: space.s },
  hours: { flexDirection: 'row', justifyContent: 'space-between' },
});
