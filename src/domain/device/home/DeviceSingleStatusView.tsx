import type { StyleProp, ViewStyle } from 'react-native';
import type { ZoneName } from '@/core/values/dates';
import type { MeterConfiguredInfo } from '../meter/model';
import { DeviceType, parseDeviceType } from '../model/deviceTypes';
import type { DeviceCommInfo, DeviceHomeInfo } from '../model/records';
import { ActivePower } from './ActivePower';
import { ConnectedDevices } from './ConnectedDevices';
import { DeviceHomeView } from './DeviceHomeView';
import { FiguresCard } from './FiguresCard';
import { checkIsFresh } from './freshness';
import {
  BATTERY,
  type DeviceHomeKind,
  getShownFigures,
  INVERTER,
  LOGGER,
  METER,
  MICRO_INVERTER,
} from './homeKinds';
import { InstallationSites } from './InstallationSites';

const KINDS: DeviceHomeKind[] = [LOGGER, INVERTER, METER, MICRO_INVERTER, BATTERY];

interface DeviceSingleStatusViewProps {
  device: DeviceHomeInfo;
  /** For meters. */
  configInfo?: MeterConfiguredInfo | null;
  /** For loggers. */
  commInfo?: DeviceCommInfo | null;
  houseTimeZone?: ZoneName;
  onControlPress?(): void;
  onAlarmPress?(): void;
  containerStyle?: StyleProp<ViewStyle>;
}

/** Shows a device's home screen inside another page. On the kit's page only. */
export function DeviceSingleStatusView({
  device,
  configInfo,
  commInfo,
  houseTimeZone,
  onControlPress,
  onAlarmPress,
  containerStyle,
}: DeviceSingleStatusViewProps) {
  const type = parseDeviceType(device.deviceType ?? DeviceType.METER.key);
  const kind = KINDS.find((each) => each.type === type);
  if (!kind) return null;
  const collectionTime = device[kind.timeOf ?? 'collectionTime'];
  const isFresh = checkIsFresh({ ...device, collectionTime }, kind);
  return (
    <DeviceHomeView
      device={device}
      picture={kind.type.icon}
      timezone={houseTimeZone || device.timeZone}
      reportTime={isFresh ? collectionTime : null}
      entries={[{ icon: 'Group', title: 'device_remote_control', onPress: onControlPress }]}
      onAlarmPress={onAlarmPress}
      containerStyle={containerStyle}
    >
      <FiguresCard figures={getShownFigures(kind, device, houseTimeZone)} isFresh={isFresh} />
      {kind === METER && <ActivePower featureData={device.featureData} isFresh={isFresh} />}
      {kind === METER && <InstallationSites configInfo={configInfo} />}
      {kind === LOGGER && commInfo && <ConnectedDevices commInfo={commInfo} />}
    </DeviceHomeView>
  );
}
