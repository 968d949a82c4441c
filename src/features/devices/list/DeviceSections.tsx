import { useRef } from 'react';
import { type ScrollView, SectionList, type SectionListProps, StyleSheet, View } from 'react-native';
import { space } from '@/core/theme/layout';
import type { DeviceListItem } from '@/domain/device/model/records';
import { PageScrollContext, usePageScroll } from '@/ui/page/scrollIntoView';
import { DeviceListItemItemView, type DeviceListItemItemViewProps } from './DeviceListItemItemView';
import { DeviceListItemView, type DeviceListItemViewProps } from './DeviceListItemView';
import { DevicesAge } from './DevicesAge';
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
  const { start, pageScroll } = usePageScroll(0, scroll);
  return (
    <DevicesAge devices={list.sections.flatMap(({ group }) => group.devices)} isOld={isOld} onRetry={onRetry}>
      <PageScrollContext value={pageScroll}>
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
      </PageScrollContext>
    </DevicesAge>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingHorizontal: space.l, paddingBottom: space.xl },
});
