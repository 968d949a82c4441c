import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppConfig } from '@/config/AppConfig';
import { AlarmStatusType } from '@/config/enums';
import { i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { addAlphaToColor } from '@/core/theme/colors';
import { radius, space, TOUCH_SIZE } from '@/core/theme/layout';
import { parseDateTimeShownValue } from '@/core/values/dates';
import { labelled } from '@/core/values/texts';
import { parseAlertLevel } from '@/domain/device/alarms/levels';
import type { AlarmInfo } from '@/domain/device/alarms/model';
import { parseDeviceTypeDesc } from '@/domain/device/model/deviceTypes';
import { SubmitButton } from '@/ui/controls/buttons';
import { SubTouchableOpacity } from '@/ui/controls/SubTouchableOpacity';
import { Icon } from '@/ui/icons/Icon';
import { Card } from '@/ui/page/Card';
import { HorizontalDivideLine } from '@/ui/page/dividers';
import { CommonLoadingView } from '@/ui/states/loading';
import { SubText } from '@/ui/text/SubText';
import { type AlarmDevice, getDeviceTitle } from './filter';
import type { AlarmReading } from './useAlarmDetails';

export interface AlarmMontorItemViewProps {
  alarm: AlarmInfo;
  /** Fills in what the alarm does not say about its device. */
  device: AlarmDevice | undefined;
  /** Falls back to the alarm's own. */
  houseTimeZone: string | null;
  reading: AlarmReading | undefined;
  onToggle(alarm: AlarmInfo, isOpen: boolean): void;
  onRetry(alarm: AlarmInfo): void;
}

/** An alarm with its device and time; expanded, also what it means and what helps. */
export const AlarmMontorItemView = memo(
  ({ alarm, device, houseTimeZone, reading, onToggle, onRetry }: AlarmMontorItemViewProps) => {
    const { appColor } = useUserInterfaceStyle();
    const isOpen = reading?.isOpen ?? false;
    // The button must not move away while people reach for it.
    const isComing = reading?.isUnasked && reading.state === 'loading' && !reading.detail;
    const zone = houseTimeZone ?? alarm.timezone;
    const raised = {
      deviceName: alarm.deviceName || device?.deviceName || '',
      deviceSn: device?.deviceSn || alarm.deviceSn,
      deviceType: device?.deviceType || alarm.deviceType,
    };
    return (
      <Card isPadded={false}>
        <View style={styles.head}>
          <SubText preset="note" style={styles.device}>
            {parseDeviceTypeDesc(raised.deviceType)}
          </SubText>
          <LevelMark level={alarm.level} />
        </View>
        <HorizontalDivideLine style={styles.line} />
        <View style={styles.facts}>
          <SubText preset="headline">{alarm.alertName || AppConfig.NO_DATA_SHOW}</SubText>
          <SubText preset="note">{getDeviceTitle(raised)}</SubText>
          {!isOpen && <SubText preset="caption">{parseDateTimeShownValue(alarm.alertTime, zone)}</SubText>}
        </View>
        {isOpen && <Detail alarm={alarm} zone={zone} reading={reading} onRetry={() => onRetry(alarm)} />}
        {!isComing && (
          <SubTouchableOpacity
            interval={0}
            aria-expanded={isOpen}
            onPress={() => onToggle(alarm, !isOpen)}
            style={styles.bar}
          >
            <SubText preset="note" tone="accent">
              {i18nt(isOpen ? 'device_alarm_monitor_11' : 'device_alarm_monitor_10')}
            </SubText>
            <Icon name={isOpen ? 'spinner1shouqi' : 'spinner1zhankai'} size={16} color={appColor.mainTheme} />
          </SubTouchableOpacity>
        )}
      </Card>
    );
  },
);

function LevelMark({ level }: { level: number | null }) {
  const { appColor } = useUserInterfaceStyle();
  const { color, title } = parseAlertLevel(level);
  return (
    <SubText
      preset="caption"
      tone="strong"
      numberOfLines={1}
      style={[styles.level, { backgroundColor: addAlphaToColor(appColor[color], 15) }]}
    >
      <SubText preset="caption" color={appColor[color]}>
        {'●\u2009'}
      </SubText>
      {i18nt(title)}
    </SubText>
  );
}

const Fact = ({ label, children }: { label: string; children: ReactNode }) => (
  <View style={styles.fact}>
    <SubText preset="caption">{label}</SubText>
    {children}
  </View>
);

function getEnd({ alertTime, endTime, status }: AlarmInfo, zone: string | null): string {
  if (!alertTime) return AppConfig.NO_DATA_SHOW;
  if (status === AlarmStatusType.ING.key) return i18nt('device_alarm_monitor_6');
  return status === AlarmStatusType.RESTORED.key
    ? parseDateTimeShownValue(endTime, zone)
    : AppConfig.NO_DATA_SHOW;
}

function Detail({
  alarm,
  zone,
  reading,
  onRetry,
}: {
  alarm: AlarmInfo;
  zone: string | null;
  reading: AlarmReading | undefined;
  onRetry(): void;
}) {
  return (
    <View style={styles.detail}>
      <View style={styles.times}>
        <Fact label={i18nt('device_alarm_monitor_4')}>
          <SubText preset="note" tone="strong">
            {parseDateTimeShownValue(alarm.alertTime, zone)}
          </SubText>
        </Fact>
        <Fact label={i18nt('device_alarm_monitor_5')}>
          <SubText preset="note" tone="strong">
            {getEnd(alarm, zone)}
          </SubText>
        </Fact>
      </View>
      <Meaning reading={reading} onRetry={onRetry} />
    </View>
  );
}

const NO_DATA = 'device_alarm_monitor_8';

function Meaning({ reading, onRetry }: { reading: AlarmReading | undefined; onRetry(): void }) {
  // Known details stay visible while they load again, and if that fails.
  if (reading?.state === 'failed' && !reading.detail)
    return (
      <View style={styles.failure}>
        <SubText preset="note" style={styles.type}>
          {i18nt('network_error_tips')}
        </SubText>
        <SubmitButton preset="text" title={i18nt('retry')} onPress={onRetry} />
      </View>
    );
  if (!reading?.detail) return <CommonLoadingView size={24} />;
  const { description, reasons } = reading.detail;
  const [first] = reasons;
  return (
    <>
      <Fact label={i18nt('device_alarm_monitor_7')}>
        <SubText preset="note" tone="strong">
          {description || i18nt(NO_DATA)}
        </SubText>
      </Fact>
      <Fact label={i18nt('device_alarm_monitor_9')}>
        {first ? (
          <>
            <Cause label={i18nt('device_alarm_monitor_12')} text={first.reason} />
            <Cause label={i18nt('device_alarm_monitor_13')} text={first.solution} />
          </>
        ) : (
          <SubText preset="note" tone="strong">
            {i18nt(NO_DATA)}
          </SubText>
        )}
      </Fact>
    </>
  );
}

const Cause = ({ label, text }: { label: string; text: string | null }) => (
  <SubText preset="note" tone="strong">
    <SubText preset="note">{labelled(label)}</SubText>
    {text || i18nt(NO_DATA)}
  </SubText>
);

const styles = StyleSheet.create({
  head: {
    paddingHorizontal: space.l,
    paddingVertical: space.s,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: space.s,
  },
  device: { flexGrow: 1 },
  type: { flex: 1 },
  level: {
    flexShrink: 0,
    paddingHorizontal: space.s,
    paddingVertical: 1,
    borderRadius: radius.round,
    overflow: 'hidden',
  },
  line: { marginHorizontal: space.l },
  facts: { paddingHorizontal: space.l, paddingTop: space.m, gap: space.xs },
  detail: { paddingHorizontal: space.l, paddingTop: space.m, gap: space.m },
  times: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.xl, rowGap: space.m },
  fact: { gap: 2 },
  failure: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  bar: {
    minHeight: TOUCH_SIZE,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.xs,
  },
});
