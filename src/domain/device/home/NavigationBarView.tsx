import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppConfig } from '@/config/AppConfig';
import { i18nt } from '@/core/i18n';
import { space } from '@/core/theme/layout';
import { TouchableIconFont } from '@/ui/controls/buttons';
import { NavigationBack } from '@/ui/page/NavigationBack';
import { SafeAreaTopView } from '@/ui/page/safeArea';
import { SubText } from '@/ui/text/SubText';
import type { DeviceStatusRow } from '../model/statuses';
import { ConnectionSign } from './DeviceHead';

interface NavigationBarViewProps {
  title: string;
  sn?: string | null;
  /** Connection state. Undefined until the device's data are loaded. */
  status?: DeviceStatusRow;
  /** Buttons on the right. */
  children?: ReactNode;
}

/** Header of home screens that draw their own: device name and buttons. */
export const NavigationBarView = ({ title, sn, status, children }: NavigationBarViewProps) => (
  <>
    <SafeAreaTopView />
    <View style={styles.header}>
      <NavigationBack />
      <View style={styles.who}>
        <View style={styles.name}>
          <SubText preset="headline" role="heading" numberOfLines={2} style={styles.nameText}>
            {title}
          </SubText>
          {status && <ConnectionSign status={status} />}
        </View>
        <SubText preset="caption" selectable>
          {sn || AppConfig.NO_DATA_SHOW}
        </SubText>
      </View>
      {children}
    </View>
  </>
);

interface WayButtonProps {
  /** The button is hidden without it. */
  onPress?(): void;
}
export const StatisticsButton = ({ onPress }: WayButtonProps) =>
  onPress && (
    <TouchableIconFont
      name="a-NavigationBar-tongji"
      label={i18nt('device_micro_storage_29')}
      onPress={onPress}
    />
  );
export const SettingsButton = ({ onPress }: WayButtonProps) =>
  onPress && (
    <TouchableIconFont name="a-NavigationBar-setting" label={i18nt('menu_set_1')} onPress={onPress} />
  );

const styles = StyleSheet.create({
  header: {
    minHeight: 56,
    paddingVertical: space.s,
    flexDirection: 'row',
    alignItems: 'center',
    paddingRight: space.xs,
  },
  who: { flex: 1, alignItems: 'center' },
  name: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  nameText: { flexShrink: 1, textAlign: 'center' },
});
