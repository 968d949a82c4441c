import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { i18nt, type TextKey } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { radius, space } from '@/core/theme/layout';
import { parseDateTimeShownValue, parseTimeZoneShownValue, type ZoneName } from '@/core/values/dates';
import { MenuCellView } from '@/ui/controls/cells';
import { Icon } from '@/ui/icons/Icon';
import type { IconName } from '@/ui/icons/icons';
import { Card, RowsCard } from '@/ui/page/Card';
import { DefaultPageError } from '@/ui/states/PageScaffoldView';
import { SubText } from '@/ui/text/SubText';
import { DeviceStatus, parseDeviceAndHealthStatus } from '../model/statuses';
import { OfflineLine } from '../status/OfflineLine';
import { DeviceHead, type DeviceHeadProps } from './DeviceHead';

/** A row that leads from a device's home screen to another page. */
export interface DeviceEntry {
  icon: IconName;
  title: TextKey;
  /** Without it the row is not drawn. */
  onPress?(): void;
  /** Adds a red dot. */
  hasNews?: boolean;
}

export interface DeviceHomeViewProps extends DeviceHeadProps {
  entries?: DeviceEntry[];
  /** Time of the values in seconds since 1970. Undefined if they are too old to show. */
  reportTime?: number | null;
  /** Time of the last report, however old. */
  lastReportTime?: number | null;
  timezone?: ZoneName;
  /** State of the values. */
  state?: 'loading' | 'ready' | 'failed' | 'stale';
  onRetry?(): void;
  containerStyle?: StyleProp<ViewStyle>;
  /** Cards with the device's values. */
  children?: ReactNode;
}

/**
 * The frame for home screens of devices that only report: head, cards, rows that lead on, time of the values.
 * Meters and sockets, which take orders, have `SmartDeviceHomeView`.
 */
export function DeviceHomeView({
  entries = [],
  reportTime,
  lastReportTime = reportTime,
  timezone,
  state = 'ready',
  onRetry,
  containerStyle,
  children,
  ...head
}: DeviceHomeViewProps) {
  const ways = entries.filter(({ onPress }) => onPress);
  const { deviceStatus, hasNoNetwork } = head.device;
  const { commStatus } = parseDeviceAndHealthStatus(deviceStatus, hasNoNetwork);
  return (
    <View style={[styles.view, containerStyle]}>
      <DeviceHead {...head} />
      <OfflineLine status={commStatus} time={lastReportTime} timezone={timezone} />
      {state === 'failed' ? (
        <Card>
          <DefaultPageError onRefresh={onRetry} />
        </Card>
      ) : (
        children
      )}
      {ways.length > 0 && (
        <RowsCard>
          {ways.map(({ icon, title, hasNews, onPress }) => (
            <MenuCellView
              key={title}
              leftIcon={icon}
              leftTitle={i18nt(title)}
              rightView={hasNews ? <NewsDot /> : undefined}
              onPress={onPress}
            />
          ))}
        </RowsCard>
      )}
      {Boolean(reportTime) && commStatus !== DeviceStatus.OFFLINE && (
        <ReportTime time={reportTime} timezone={timezone} />
      )}
    </View>
  );
}

function NewsDot() {
  const { appColor } = useUserInterfaceStyle();
  return (
    <View
      role="img"
      aria-label={i18nt('new')}
      style={[styles.dot, { backgroundColor: appColor.status_error }]}
    />
  );
}

/** Shows when values were measured. */
export function ReportTime({ time, timezone }: { time?: number | null; timezone?: ZoneName }) {
  const { appColor } = useUserInterfaceStyle();
  return (
    <View style={styles.time}>
      <Icon name="shijian" size={16} color={appColor.text_supplementary} />
      <SubText preset="caption">
        {parseDateTimeShownValue(time, timezone) + parseTimeZoneShownValue(timezone)}
      </SubText>
    </View>
  );
}

const styles = StyleSheet.create({
  view: { gap: space.m },
  dot: { width: 8, height: 8, borderRadius: radius.round },
  time: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
    padding: space.xs,
  },
});
