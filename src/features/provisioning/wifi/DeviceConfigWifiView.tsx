import { StyleSheet, View } from 'react-native';
import { addFirebaseLogEvent } from '@/core/analytics';
import { i18nt } from '@/core/i18n';
import { space, TOUCH_SIZE } from '@/core/theme/layout';
import { openWifiSettings } from '@/domain/device/nearby/phone';
import { Switcher } from '@/ui/controls/Switcher';
import { Field } from '@/ui/forms/Field';
import { SelectField } from '@/ui/forms/SelectField';
import { SubTextInput } from '@/ui/forms/SubTextInput';
import { SubText } from '@/ui/text/SubText';
import type { HomeWifi } from './useHomeWifi';

interface DeviceConfigWifiViewProps {
  wifi: HomeWifi;
  /** Frequency bands that the device supports. */
  bandText: string;
  onSubmit(): void;
}

/** Form for the Wi-Fi that the device will join. */
export function DeviceConfigWifiView({ wifi, bandText, onSubmit }: DeviceConfigWifiViewProps) {
  const { wifiSsid, wifiPassword, setWifiPassword, isNeedPassword } = wifi;
  const toggle = () => {
    addFirebaseLogEvent('device_passw_btn');
    wifi.togglePassword();
  };
  return (
    <View style={styles.fields}>
      <View style={styles.network}>
        <SelectField
          title={i18nt('device_network_settings_3')}
          value={wifiSsid}
          placeholder={i18nt('add_device_net_config_4')}
          isLeadingOn
          onPress={openWifiSettings}
        />
        <SubText preset="caption">{bandText}</SubText>
      </View>
      {isNeedPassword && (
        <Field title={i18nt('log_in_password')}>
          {/* Not masked: people compare it with a label, and no browser offers to keep it. */}
          <SubTextInput
            value={wifiPassword}
            onChangeText={setWifiPassword}
            placeholder={i18nt('add_device_net_config_5')}
            errorText={wifi.isPasswordAsked ? i18nt('add_device_net_config_5') : undefined}
            autoCapitalize="none"
            autoComplete="off"
            autoCorrect={false}
            spellCheck={false}
            // Without it, iPhones make quotes curly.
            keyboardType="ascii-capable"
            returnKeyType="next"
            onSubmitEditing={onSubmit}
          />
        </Field>
      )}
      <View style={styles.row}>
        <SubText style={styles.title}>{i18nt('add_device_net_config_6')}</SubText>
        <Switcher label={i18nt('add_device_net_config_6')} on={isNeedPassword} onPress={toggle} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  fields: { gap: space.l },
  network: { gap: space.xs },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m, minHeight: TOUCH_SIZE },
  title: { flex: 1 },
});
