import { Linking, Platform, StyleSheet, View } from 'react-native';
import { i18nt, interpolate, type TextKey } from '@/core/i18n';
import type { GrantedPermission } from '@/core/phone/permissionStates';
import { useUserInterfaceStyle } from '@/core/theme';
import { space } from '@/core/theme/layout';
import { SubmitButton } from '@/ui/controls/buttons';
import { Icon } from '@/ui/icons/Icon';
import type { IconName } from '@/ui/icons/icons';
import { RowsCard } from '@/ui/page/Card';
import { PageView } from '@/ui/page/PageView';
import { SubText } from '@/ui/text/SubText';
import { useSystemPermissionPage } from './useSystemPermissionPage';

interface Row {
  icon: IconName;
  title: TextKey;
  reason: TextKey;
}
const ROWS: Record<GrantedPermission, Row> = {
  location: { icon: 'weizhi2', title: 'permission_location', reason: 'permission_location_desc' },
  camera: { icon: 'shexiangtou', title: 'permission_camera', reason: 'permission_camera_desc' },
  readStorage: { icon: 'duqu', title: 'permission_read_storage', reason: 'permission_read_storage_desc' },
  writeStorage: { icon: 'xieru', title: 'permission_write_storage', reason: 'permission_write_storage_desc' },
  bluetooth: { icon: 'lanya', title: 'permission_bluetooth', reason: 'permission_bluetooth_desc' },
  phone: { icon: 'dianhua1', title: 'permission_phone', reason: 'permission_phone_desc' },
  bluetoothScan: {
    icon: 'bluetooth_scanning',
    title: 'permission_bluetooth_scan',
    reason: 'permission_bluetooth_scan_desc',
  },
  bluetoothConnect: {
    icon: 'bluetooth_connection',
    title: 'permission_bluetooth_connect',
    reason: 'permission_bluetooth_connect_desc',
  },
  nearbyWifiDevices: {
    icon: 'weizhi2',
    title: 'permission_nearly_device_title',
    reason: 'permission_nearly_device_desc',
  },
};

/** Lists the granted permissions and their purpose. */
export function SystemPermissionPage() {
  const { appColor } = useUserInterfaceStyle();
  const granted = useSystemPermissionPage();
  return (
    <PageView>
      {granted.length > 0 && (
        <RowsCard>
          {granted.map((name) => {
            const { icon, title, reason } = ROWS[name];
            return (
              <View key={name} style={styles.row}>
                <Icon name={icon} color={appColor.mainTheme} />
                <View style={styles.texts}>
                  <SubText>{i18nt(title)}</SubText>
                  <SubText preset="note" tone="quiet">
                    {i18nt(reason)}
                  </SubText>
                </View>
              </View>
            );
          })}
        </RowsCard>
      )}
      <SubText preset="note" tone="quiet" style={styles.tip}>
        {granted.length > 0
          ? i18nt('permission_tip_list')
          : interpolate(i18nt('system_permission29'), i18nt('app_name'))}
      </SubText>
      {/* Browsers keep their settings to themselves. */}
      {Platform.OS !== 'web' && (
        <SubmitButton
          preset="text"
          title={i18nt('go_to_system_setting')}
          onPress={() => Linking.openSettings()}
        />
      )}
    </PageView>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.m, padding: space.l },
  texts: { flex: 1, gap: space.xs },
  tip: { textAlign: 'center', marginTop: space.s },
});
