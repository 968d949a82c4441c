import { useMemo, useState } from 'react';
import { FlatList, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { i18nt } from '@/core/i18n';
import { setFontSize } from '@/core/metrics';
import { useUserInterfaceStyle } from '@/core/theme';
import { radius, space, TOUCH_SIZE } from '@/core/theme/layout';
import { isSame } from '@/core/values/json';
import { transformDeviceListMergeByType4Alarm } from '@/domain/device/list/transforms';
import {
  checkDeviceIsVirtual,
  DeviceType,
  getDeviceTypeDesc,
  getPlantAlarmSupportedDeviceTypeList,
  parseDeviceShownName,
  parseDeviceType,
} from '@/domain/device/model/deviceTypes';
import type { DeviceListItem } from '@/domain/device/model/records';
import { current } from '@/ui/controls/adjustable';
import { SubTouchableOpacity } from '@/ui/controls/SubTouchableOpacity';
import { Icon } from '@/ui/icons/Icon';
import { DropDownPopModalView } from '@/ui/overlays/CoverModalView';
import { DialogView } from '@/ui/overlays/DialogView';
import { HorizontalDivideLine } from '@/ui/page/dividers';
import { SubText, TextWeight } from '@/ui/text/SubText';
import { ALL_DEVICES, type AlarmDevice } from './filter';

export interface AlarmDevicePickerModalViewProps {
  visible: boolean;
  topMargin: number;
  deviceList: DeviceListItem[];
  selected: AlarmDevice;
  onItemPress(device: AlarmDevice): void;
  onCancel(): void;
}

/** Picks the device whose alarms to show: types on the left, their devices on the right. */
export const AlarmDevicePickerModalView = ({
  deviceList,
  selected,
  onItemPress,
  ...cover
}: AlarmDevicePickerModalViewProps) => (
  <DropDownPopModalView {...cover}>
    <Columns deviceList={deviceList} selected={selected} onItemPress={onItemPress} />
  </DropDownPopModalView>
);

function Columns({
  deviceList,
  selected,
  onItemPress,
}: Pick<AlarmDevicePickerModalViewProps, 'deviceList' | 'selected' | 'onItemPress'>) {
  const { appColor } = useUserInterfaceStyle();
  const { height } = useWindowDimensions();
  const [shownType, setShownType] = useState(() => parseDeviceType(selected.deviceType));
  const groups = useMemo(
    // Without an id the service would answer for all devices.
    () => transformDeviceListMergeByType4Alarm(deviceList.filter((device) => !checkDeviceIsVirtual(device))),
    [deviceList],
  );
  const types = getPlantAlarmSupportedDeviceTypeList().filter(({ key }) => groups[key]?.length);
  const isAll = !selected.deviceId && shownType === DeviceType.NONE;
  return (
    <DialogView
      label={i18nt('device_alarm_monitor_2')}
      style={[
        styles.columns,
        { height: Math.min(height * 0.6, HEIGHT), backgroundColor: appColor.card_bg_1 },
      ]}
    >
      <ScrollView
        style={[styles.types, { backgroundColor: appColor.card_bg_2, width: setFontSize(TYPES_WIDTH) }]}
      >
        <TypeRow
          title={i18nt('device_alarm_monitor_2')}
          isOn={isAll}
          onPress={() => onItemPress(ALL_DEVICES)}
        />
        {types.map((type) => (
          <TypeRow
            key={type.key}
            title={getDeviceTypeDesc(type)}
            isOn={type === shownType}
            onPress={() => setShownType(type)}
          />
        ))}
      </ScrollView>
      <FlatList
        // Starts at the top for each type.
        key={shownType.key}
        style={styles.devices}
        data={groups[shownType.key] ?? []}
        keyExtractor={({ deviceSn }, index) => `${deviceSn} ${index}`}
        ItemSeparatorComponent={HorizontalDivideLine}
        renderItem={({ item }) => (
          <DeviceRow
            device={item}
            isOn={isSame(item.deviceId, selected.deviceId)}
            onPress={() => onItemPress(item)}
          />
        )}
      />
    </DialogView>
  );
}

interface RowProps {
  isOn: boolean;
  onPress(): void;
}

function TypeRow({ title, isOn, onPress }: RowProps & { title: string }) {
  const { appColor } = useUserInterfaceStyle();
  return (
    <SubTouchableOpacity
      interval={0}
      {...current(isOn)}
      onPress={onPress}
      style={[styles.row, isOn && { backgroundColor: appColor.card_bg_1 }]}
    >
      <SubText
        preset="note"
        tone={isOn ? 'accent' : 'normal'}
        weight={isOn ? TextWeight.MEDIUM : TextWeight.NORMAL}
      >
        {title}
      </SubText>
    </SubTouchableOpacity>
  );
}

function DeviceRow({ device, isOn, onPress }: RowProps & { device: DeviceListItem }) {
  const { appColor } = useUserInterfaceStyle();
  return (
    <SubTouchableOpacity
      role="radio"
      aria-checked={isOn}
      onPress={onPress}
      style={[styles.row, styles.device]}
    >
      <View style={styles.texts}>
        <SubText
          preset="note"
          tone={isOn ? 'accent' : 'strong'}
          weight={isOn ? TextWeight.MEDIUM : TextWeight.NORMAL}
        >
          {parseDeviceShownName(device)}
        </SubText>
        <SubText preset="caption">{device.deviceSn}</SubText>
      </View>
      {isOn && <Icon name="danxuan" size={20} color={appColor.mainTheme} />}
    </SubTouchableOpacity>
  );
}

const HEIGHT = 432;
/** Wide enough for the longest type name. */
const TYPES_WIDTH = 140;
const styles = StyleSheet.create({
  columns: {
    marginHorizontal: space.l,
    flexDirection: 'row',
    borderRadius: radius.card,
    overflow: 'hidden',
  },
  types: { flexGrow: 0, flexShrink: 0, maxWidth: '50%' },
  devices: { flex: 1 },
  row: { minHeight: TOUCH_SIZE + space.xs, padding: space.s, paddingLeft: space.m, justifyContent: 'center' },
  device: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: space.l },
  texts: { flex: 1, gap: 2 },
});
