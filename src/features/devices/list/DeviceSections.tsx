import { useRef } from 'react';
import { type ScrollView, SectionList, type SectionListProps, StyleSheet, View } from 'react-native';
import { space } from '@/core/theme/layout';
import { parseDateTimeShownValue } from '@/core/values/dates';
import type { DeviceListItem } from '@/domain/device/model/records';
import { useAppSelector } from '@/store/hooks';
import { PageSightContext, usePageSight } from '@/ui/page/pageSight';
import { StaleLine } from '@/ui/states/StaleLine';
import { DeviceListItemItemView, type DeviceListItemItemViewProps } from './DeviceListItemItemView';
import { DeviceListItemView, type DeviceListItemViewProps } from './DeviceListItemView';
import type { DeviceSection } from './useDeviceSections';

interface DeviceSectionsProps
  extends Pick<
      SectionListProps<DeviceListItem, DeviceSection>,
      'refreshControl' | 'ListEmptyComponent' | 'ListFooterComponent'
    >,
    Pick<DeviceListItemItemViewProps, 'permission' | 'onItemPress' | 'onMorePress'> {
  sections: DeviceSection[];
  /** True if the last reports are outdated. */
  isOld: boolean;
  onRetry(): void;
  onTogglePress: DeviceListItemViewProps['onPress'];
}

/** Says how old the values are, in the local time of the house. */
function Age({ sections, onRetry }: Pick<DeviceSectionsProps, 'sections' | 'onRetry'>) {
  const timezone = useAppSelector(({ house }) => house.info.timezone);
  const times = sections.flatMap(({ group }) =>
    group.devices.map(({ collectionTime }) => collectionTime ?? 0),
  );
  const newest = Math.max(...times);
  return (
    <StaleLine time={newest > 0 ? parseDateTimeShownValue(newest, timezone) : undefined} onRetry={onRetry} />
  );
}

/**
 * In screen heights. A larger window would avoid gaps in fast scrolling, but every answer would re-render more
 * rows.
 */
const WINDOW_SIZE = 5;
const keyOf = ({ deviceId, deviceSn }: DeviceListItem, index: number) =>
  String(deviceId ?? `${deviceSn} ${index}`);

/** Devices of a house, grouped by type. */
export function DeviceSections({
  isOld,
  onRetry,
  permission,
  onTogglePress,
  onItemPress,
  onMorePress,
  ...list
}: DeviceSectionsProps) {
  const scroll = useRef<ScrollView>(null);
  const { start, sight } = usePageSight(0, scroll);
  return (
    <PageSightContext value={sight}>
      <SectionList
        {...list}
        ref={(sections) => {
          scroll.current = (sections?.getScrollResponder() ?? null) as ScrollView | null;
        }}
        keyExtractor={keyOf}
        stickySectionHeadersEnabled
        windowSize={WINDOW_SIZE}
        contentContainerStyle={styles.content}
        ListHeaderComponent={<View ref={start} />}
        renderSectionHeader={({ section: { group, isOpen } }) => (
          <DeviceListItemView group={group} isOpen={isOpen} isOld={isOld} onPress={onTogglePress} />
        )}
        renderItem={({ item, index, section }) => (
          <DeviceListItemItemView
            device={item}
            isOld={isOld}
            permission={permission}
            isLast={index === section.data.length - 1}
            onItemPress={onItemPress}
            onMorePress={onMorePress}
          />
        )}
      />
      {/* Below the list, so that no device moves when an update fails. */}
      {isOld && list.sections.length > 0 && (
        <View style={styles.age}>
          <Age sections={list.sections} onRetry={onRetry} />
        </View>
      )}
    </PageSightContext>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingHorizontal: space.l, paddingBottom: space.xl },
  age: { paddingHorizontal: space.l },
});
