import { ScrollView, StyleSheet, View } from 'react-native';
import { i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { space } from '@/core/theme/layout';
import { parseDeviceShownName } from '@/domain/device/model/deviceTypes';
import { SubmitButton } from '@/ui/controls/buttons';
import { Icon } from '@/ui/icons/Icon';
import { CoverModalView } from '@/ui/overlays/CoverModalView';
import { SheetCard } from '@/ui/overlays/SheetCard';
import { useAssets } from '@/ui/pictures/assets';
import { SubImage } from '@/ui/pictures/SubImage';
import { SubText } from '@/ui/text/SubText';
import type { MisplacedMeter } from './outputDevices';

interface MeterPositionSettingModalViewProps {
  /** Empty while the sheet is closed. */
  meters: MisplacedMeter[];
  onCancel(): void;
  onSetting(meter: MisplacedMeter): void;
}

/** Lists meters that do not measure the grid connection, with a link to their settings. */
export function MeterPositionSettingModalView({
  meters,
  onCancel,
  onSetting,
}: MeterPositionSettingModalViewProps) {
  const { appColor } = useUserInterfaceStyle();
  const { deviceSmartMeter } = useAssets();
  return (
    <CoverModalView visible={meters.length > 0} onCancel={onCancel}>
      <SheetCard label={i18nt('ms_output_power_14')}>
        <View style={styles.head}>
          <Icon name="tishi" color={appColor.status_error} />
          <SubText preset="headline" role="heading" style={styles.texts}>
            {i18nt('ms_output_power_14')}
          </SubText>
        </View>
        <SubText preset="note">{i18nt('ms_output_power_13')}</SubText>
        <ScrollView style={styles.list}>
          {meters.map((meter) => (
            <View key={meter.deviceId} style={styles.meter}>
              <SubImage source={deviceSmartMeter} style={styles.picture} resizeMode="contain" />
              <View style={styles.texts}>
                <SubText>{parseDeviceShownName({ ...meter, deviceType: 'METER' })}</SubText>
                <SubText preset="caption">{meter.deviceSn}</SubText>
              </View>
              <SubmitButton preset="text" title={i18nt('settings')} onPress={() => onSetting(meter)} />
            </View>
          ))}
        </ScrollView>
        <SubmitButton preset="secondary" title={i18nt('cancel')} onPress={onCancel} />
      </SheetCard>
    </CoverModalView>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: space.s, paddingTop: space.l },
  texts: { flex: 1 },
  list: { maxHeight: 300 },
  meter: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  picture: { width: 44, height: 44 },
});
