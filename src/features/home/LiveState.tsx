import { StyleSheet, View } from 'react-native';
import { i18nt, type TextKey } from '@/core/i18n';
import { getDisplayDateFormatter } from '@/core/settings';
import { useUserInterfaceStyle } from '@/core/theme';
import { addAlphaToColor } from '@/core/theme/colors';
import { space } from '@/core/theme/layout';
import { parseDateTimeShownValue } from '@/core/values/dates';
import type { HouseRealtimeInfo } from '@/domain/house/live/model';
import { Icon } from '@/ui/icons/Icon';
import { SubText } from '@/ui/text/SubText';
import { isLate, isOfToday } from './live';

export interface LiveStateProps {
  live?: HouseRealtimeInfo;
  timezone?: string;
  /** Says why the service cannot be reached. */
  outage?: TextKey;
}

/** Says whether the values are live, or else shows their time at the house. */
export function LiveState({ live, timezone, outage }: LiveStateProps) {
  const { appColor } = useUserInterfaceStyle();
  const { HH_mm, YYYY_MM_DD_HH_mm } = getDisplayDateFormatter();
  const time =
    live?.lastUpdateTime && timezone
      ? parseDateTimeShownValue(
          live.lastUpdateTime,
          timezone,
          isOfToday(live, timezone) ? HH_mm : YYYY_MM_DD_HH_mm,
        )
      : '';
  const isLive = live !== undefined && !isLate(live);
  const state = outage ?? (isLive ? 'device_online' : 'home_update_time');
  if (!live && !outage) return <View style={styles.state} />;
  const { status_error, status_success, text_tips } = appColor;
  const color = outage ? status_error : isLive ? status_success : text_tips;
  return (
    <View role="status" style={styles.state}>
      {outage === 'net_connect_failed_tips' ? (
        <Icon name="offlline" size={16} color={color} />
      ) : (
        <View style={[styles.halo, { backgroundColor: addAlphaToColor(color, 20) }]}>
          <View style={[styles.dot, { backgroundColor: color }]} />
        </View>
      )}
      <SubText preset="note" color={outage ? color : appColor.text_subtitle} style={styles.text}>
        {live && !live.lastUpdateTime && !outage
          ? i18nt('no_data')
          : [i18nt(state), time].filter(Boolean).join(' · ')}
      </SubText>
    </View>
  );
}

const styles = StyleSheet.create({
  state: {
    flexGrow: 1,
    flexShrink: 1,
    minHeight: 24,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
  },
  halo: { width: 16, height: 16, borderRadius: 8, alignItems: 'center', justifyContent: 'center' },
  dot: { width: 8, height: 8, borderRadius: 4 },
  text: { flexShrink: 1, fontVariant: ['tabular-nums'] },
});
