import { memo, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { shallowEqual } from 'react-redux';
import { AppConfig } from '@/config/AppConfig';
import { i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { radius, space, TOUCH_SIZE } from '@/core/theme/layout';
import { labelled } from '@/core/values/texts';
import { type DeviceOperation, getDeviceOperations } from '@/domain/device/list/operations';
import { parseDeviceShownName } from '@/domain/device/model/deviceTypes';
import type { DeviceListItem } from '@/domain/device/model/records';
import { DeviceStatusMark, NewDeviceMark } from '@/domain/device/status/DeviceStatusMark';
import type { HousePermissionInfo } from '@/domain/house/model/permissions';
import { SubTouchableOpacity } from '@/ui/controls/SubTouchableOpacity';
import { Icon } from '@/ui/icons/Icon';
import { type ControlFrame, measureControl } from '@/ui/overlays/OperationPopView';
import { SubText, TextWeight } from '@/ui/text/SubText';
import { ValueText } from '@/ui/text/ValueText';
import { getLivePower, getShownStatus } from './deviceGroups';

export interface DeviceListItemItemViewProps {
  device: DeviceListItem;
  permission: HousePermissionInfo | null;
  /** True for the last row of a card. */
  isLast: boolean;
  onItemPress(device: DeviceListItem): void;
  /** `frame` is the position of the button. The menu opens next to it. */
  onMorePress(device: DeviceListItem, operations: DeviceOperation[], frame: ControlFrame): void;
}

/** Fields that no row shows, but that change with every answer. */
const UNSEEN = { collectionTime: null, generation: null, generationTotal: null };
const toSeen = (device: DeviceListItem) => ({ ...device, ...UNSEEN });

/** Every answer creates new objects for hundreds of devices. Re-render only the rows that look different. */
const isSameRow = (last: DeviceListItemItemViewProps, next: DeviceListItemItemViewProps) =>
  shallowEqual(toSeen(last.device), toSeen(next.device)) &&
  (Object.keys(next) as (keyof typeof next)[]).every(
    (name) => name === 'device' || shallowEqual(last[name], next[name]),
  );

/** A device in the list: its state, its current power and a menu. */
export const DeviceListItemItemView = memo(
  ({ device, permission, isLast, onItemPress, onMorePress }: DeviceListItemItemViewProps) => {
    const { appColor } = useUserInterfaceStyle();
    const operations = useMemo(() => getDeviceOperations(device, permission), [device, permission]);
    const name = parseDeviceShownName(device);
    const content = <Facts device={device} name={name} />;
    return (
      <View
        style={[
          styles.row,
          { backgroundColor: appColor.card_bg_1 },
          isLast
            ? styles.last
            : { borderBottomWidth: StyleSheet.hairlineWidth, borderColor: appColor.card_line },
        ]}
      >
        {device.deviceId ? (
          <SubTouchableOpacity onPress={() => onItemPress(device)} style={styles.facts}>
            {content}
          </SubTouchableOpacity>
        ) : (
          <View style={styles.facts}>{content}</View>
        )}
        {operations.length > 0 && (
          <SubTouchableOpacity
            aria-label={labelled(i18nt('menu'), name)}
            onPress={(event) => measureControl(event, (frame) => onMorePress(device, operations, frame))}
            style={styles.more}
          >
            <Icon name="meanu-dot" size={20} color={appColor.text_supplementary} />
          </SubTouchableOpacity>
        )}
      </View>
    );
  },
  isSameRow,
);

function Facts({ device, name }: Pick<DeviceListItemItemViewProps, 'device'> & { name: string }) {
  const power = getLivePower(device);
  return (
    <>
      <View style={styles.name}>
        <SubText numberOfLines={2} weight={TextWeight.MEDIUM}>
          {name}
        </SubText>
        {device.newDevice === 1 && <NewDeviceMark />}
        {/* Never cut: devices that have just come often share their name. */}
        <SubText preset="caption">
          {labelled(i18nt('add_device_net_config_3'), device.deviceSn || AppConfig.NO_DATA_SHOW)}
        </SubText>
      </View>
      <View style={styles.state}>
        {power && <ValueText preset="figureSmall" value={power} />}
        <DeviceStatusMark status={getShownStatus(device)} />
      </View>
    </>
  );
}

// There are hundreds of rows, so keep the number of views low.
const styles = StyleSheet.create({
  row: { minHeight: 64, flexDirection: 'row', paddingLeft: space.l },
  last: { borderBottomLeftRadius: radius.card, borderBottomRightRadius: radius.card },
  facts: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingVertical: space.s,
    paddingRight: space.l,
  },
  name: { flex: 1, gap: 2 },
  state: { alignItems: 'flex-end', gap: 2 },
  more: { width: TOUCH_SIZE, alignItems: 'center', justifyContent: 'center', marginLeft: -space.s },
});
