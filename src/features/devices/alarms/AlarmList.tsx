import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { AlarmLevelType, AlarmStatusType, RefreshStateType } from '@/config/enums';
import { i18nt } from '@/core/i18n';
import { space } from '@/core/theme/layout';
import type { DeviceListItem } from '@/domain/device/model/records';
import { PulltoRefreshList } from '@/ui/page/PulltoRefreshList';
import { useAssets } from '@/ui/pictures/assets';
import { NoCardView } from '@/ui/states/NoCardView';
import { DefaultPageError } from '@/ui/states/PageScaffoldView';
import { AlarmMontorItemView } from './AlarmMontorItemView';
import type { AlarmDevice, AlarmFilter } from './filter';
import { useAlarmDetails } from './useAlarmDetails';
import { useAlarmList } from './useAlarmList';

export interface AlarmListProps {
  /** Remount the list to change it. */
  filter: AlarmFilter;
  /** Device of the alarms. Without an id, the alarms of all devices are shown. */
  device: AlarmDevice;
  deviceList: DeviceListItem[];
  /** For the times on the cards. Falls back to each alarm's own. */
  timeZone: string | null;
}

const Gap = () => <View style={styles.gap} />;

export function AlarmList({ filter, device, deviceList, timeZone }: AlarmListProps) {
  const { alarms, refreshState, refresh, loadMore } = useAlarmList(filter);
  const { readings, toggle, load } = useAlarmDetails(timeZone, alarms);
  const devices = useMemo(
    () => new Map(deviceList.map((each) => [String(each.deviceId), each])),
    [deviceList],
  );
  return (
    <PulltoRefreshList
      data={alarms}
      keyExtractor={({ id }) => `${id}_`}
      renderItem={({ item }) => (
        <AlarmMontorItemView
          alarm={item}
          device={device.deviceId ? device : devices.get(String(item.deviceId))}
          houseTimeZone={timeZone}
          reading={readings[String(item.id)]}
          onToggle={toggle}
          onRetry={load}
        />
      )}
      extraData={readings}
      refreshState={refreshState}
      onHeaderRefresh={refresh}
      onFooterRefresh={loadMore}
      // Loads the next page before anybody reaches the end.
      onEndReachedThreshold={2}
      // Cards are tall: rendering a few at a time keeps scrolling smooth.
      maxToRenderPerBatch={4}
      ItemSeparatorComponent={Gap}
      contentContainerStyle={styles.list}
      emptyDataComponent={<NoAlarms filter={filter} refreshState={refreshState} onRetry={refresh} />}
    />
  );
}

interface NoAlarmsProps {
  filter: AlarmFilter;
  refreshState: RefreshStateType;
  onRetry(): void;
}

function NoAlarms({ filter: { status, level }, refreshState, onRetry }: NoAlarmsProps) {
  const { no_alarm, noSearchDataImg } = useAssets();
  if (refreshState === RefreshStateType.Failure) return <DefaultPageError onRefresh={onRetry} />;
  if (refreshState === RefreshStateType.HeaderRefreshing)
    return <NoCardView isLoading tips={i18nt('refresh_loading')} />;
  // Ended alarms and those of one level do not tell whether all is well.
  return status === AlarmStatusType.RESTORED.key || level !== AlarmLevelType.ALL.key ? (
    <NoCardView image={noSearchDataImg} tips={i18nt('errorutils_41')} />
  ) : (
    <NoCardView image={no_alarm} tips={i18nt('device_alarm_list_3')} />
  );
}

const styles = StyleSheet.create({
  gap: { height: space.m },
  list: { paddingHorizontal: space.l },
});
