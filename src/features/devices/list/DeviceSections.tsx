import { SectionList, type SectionListProps, StyleSheet } from 'react-native';
import { space } from '../../../core/theme/layout';
import { parseDateTimeShownValue } from '../../../core/values/dates';
import type { DeviceListItem } from '../../../domain/device/model/records';
import { useAppSelector } from '../../../store/hooks';
import { StaleLine } from '../../../ui/states/StaleLine';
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
  /** What they last said is no longer of now. */
  isOld: boolean;
  onRetry(): void;
  onTogglePress: DeviceListItemViewProps['onPress'];
}

/** Of when the devices' values are, by the clocks of their house. */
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

/** In screens. More rows would be there at once when people scroll far, but each answer would redraw them all. */
const WINDOW_SIZE = 5;
const keyOf = ({ deviceId, deviceSn }: DeviceListItem, index: number) =>
  String(deviceId ?? `${deviceSn} ${index}`);

/** The devices of a house below the names of their types. */
export const DeviceSections = ({
  isOld,
  onRetry,
  permission,
  onTogglePress,
  onItemPress,
  onMorePress,
  ...list
}: DeviceSectionsProps) => (
  <SectionList
    {...list}
    ListHeaderComponent={
      isOld && list.sections.length > 0 ? <Age sections={list.sections} onRetry={onRetry} /> : null
    }
    keyExtractor={keyOf}
    stickySectionHeadersEnabled
    windowSize={WINDOW_SIZE}
    contentContainerStyle={styles.content}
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
);

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingHorizontal: space.l, paddingBottom: space.xl },
});
