import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppConfig } from '@/config/AppConfig';
import { i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { radius, space } from '@/core/theme/layout';
import { labelled } from '@/core/values/texts';
import { SubmitButton } from '@/ui/controls/buttons';
import { SubTouchableOpacity } from '@/ui/controls/SubTouchableOpacity';
import { Icon } from '@/ui/icons/Icon';
import { Card } from '@/ui/page/Card';
import { HorizontalDivideLine } from '@/ui/page/dividers';
import { useAssets } from '@/ui/pictures/assets';
import { SubImage } from '@/ui/pictures/SubImage';
import { DefaultPageError } from '@/ui/states/PageScaffoldView';
import { SubText, TextWeight } from '@/ui/text/SubText';
import { parseDeviceType, parseDeviceTypeDesc } from '../model/deviceTypes';
import type { DeviceCommInfo, DeviceCommItem } from '../model/records';

interface ConnectedDevicesProps {
  /** Undefined if the request failed. */
  commInfo?: DeviceCommInfo;
  onRetry?(): void;
  onItemPress?(child: DeviceCommItem): void;
}

/** A logger may have hundreds of devices. Show a few first, so that the content below stays within reach. */
const FIRST_ROWS = 10;

/** Lists the devices behind a logger, each followed by its own children. */
export function ConnectedDevices({ commInfo, onRetry, onItemPress }: ConnectedDevicesProps) {
  const { childDeviceList = [] } = commInfo ?? {};
  const [isOpen, setOpen] = useState(false);
  return (
    <Card isPadded={false} style={styles.card}>
      <SubText preset="headline" role="heading" style={styles.title}>
        {i18nt('device_home_6')}
      </SubText>
      {!commInfo && <DefaultPageError onRefresh={onRetry} />}
      {commInfo && childDeviceList.length === 0 && (
        <SubText preset="note" tone="quiet" style={styles.none}>
          {i18nt('no_connect_device')}
        </SubText>
      )}
      {childDeviceList.slice(0, isOpen ? undefined : FIRST_ROWS).map((child, place) => (
        <View key={`${child.deviceId} ${child.sn}`}>
          {place > 0 && <HorizontalDivideLine style={styles.line} />}
          <ConnectedDevice child={child} onPress={onItemPress && (() => onItemPress(child))} />
        </View>
      ))}
      {childDeviceList.length > FIRST_ROWS && (
        <SubmitButton
          preset="text"
          title={i18nt(isOpen ? 'device_alarm_monitor_11' : 'device_alarm_monitor_10')}
          onPress={() => setOpen(!isOpen)}
        />
      )}
    </Card>
  );
}

function ConnectedDevice({ child, onPress }: { child: DeviceCommItem; onPress?(): void }) {
  const { appColor } = useUserInterfaceStyle();
  const assets = useAssets();
  const { deviceId, deviceName, sn } = child;
  const isOpening = Boolean(onPress && deviceId);
  return (
    <SubTouchableOpacity disabled={!isOpening} onPress={onPress} style={styles.row}>
      <View style={[styles.ground, { backgroundColor: appColor.button_grey }]}>
        <SubImage
          source={assets[parseDeviceType(deviceName).icon]}
          resizeMode="contain"
          style={styles.picture}
        />
      </View>
      <View style={styles.texts}>
        <SubText weight={TextWeight.MEDIUM}>{parseDeviceTypeDesc(deviceName)}</SubText>
        <SubText preset="caption" numberOfLines={2}>
          {labelled(i18nt('add_device_net_config_3'), sn || AppConfig.NO_DATA_SHOW)}
        </SubText>
      </View>
      {isOpening && <Icon name="huisejiantou1" size={18} color={appColor.text_tips} />}
    </SubTouchableOpacity>
  );
}

const styles = StyleSheet.create({
  card: { paddingBottom: space.xs },
  title: { paddingHorizontal: space.l, paddingTop: space.l, paddingBottom: space.xs },
  none: { padding: space.l, textAlign: 'center' },
  line: { marginHorizontal: space.l },
  row: {
    minHeight: 64,
    paddingVertical: space.s,
    paddingHorizontal: space.l,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
  },
  ground: { padding: space.xs, borderRadius: radius.control },
  picture: { width: 36, height: 36 },
  texts: { flex: 1 },
});
