import { SectionList, type SectionListProps, StyleSheet } from 'react-native';
import { space } from '../../../core/theme/layout';
import type { DeviceListItem } from '../../../domain/device/model/records';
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
  onTogglePress: DeviceListItemViewProps['onPress'];
}

/** In screens. More rows would be there at once when people scroll far, but each answer would redraw them all. */
const WINDOW_SIZE = 5;
const keyOf = ({ deviceId, deviceSn }: DeviceListItem, index: number) =>
  String(deviceId ?? `${deviceSn} ${index}`);

/** The devices of a house below the names of their types. */
export const DeviceSections = ({
  permission,
  onTogglePress,
  onItemPress,
  onMorePress,
  ...list
}: DeviceSectionsProps) => (
  <SectionList
    {...list}
    keyExtractor={keyOf}
    stickySectionHeadersEnabled
    windowSize={WINDOW_SIZE}
    contentContainerStyle={styles.content}
    renderSectionHeader={({ section: { group, isOpen } }) => (
      <DeviceListItemView group={group} isOpen={isOpen} onPress={onTogglePress} />
    )}
    renderItem={({ item, index, section }) => (
      <DeviceListItemItemView
        device={item}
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
