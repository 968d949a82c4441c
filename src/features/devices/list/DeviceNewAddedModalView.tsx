import { type Ref, useImperativeHandle, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { radius, space } from '@/core/theme/layout';
import { checkDeviceIsCanMeterConfig, parseDeviceShownName } from '@/domain/device/model/deviceTypes';
import type { DeviceListItem } from '@/domain/device/model/records';
import { SubmitButton } from '@/ui/controls/buttons';
import { CoverModalView } from '@/ui/overlays/CoverModalView';
import { SheetCard } from '@/ui/overlays/SheetCard';
import { HorizontalDivideLine } from '@/ui/page/dividers';
import { SubText } from '@/ui/text/SubText';

export interface DeviceNewAddedHandle {
  show(): void;
  dismiss(): void;
  isShowing(): boolean;
}

export interface DeviceNewAddedModalViewProps {
  ref?: Ref<DeviceNewAddedHandle>;
  title?: string;
  /** Set it for users who may edit devices. They are led to new meters, which must be configured. */
  editDeviceEnable?: boolean;
  deviceList?: DeviceListItem[];
  /** Called after the sheet has closed, with the device that needs attention first. */
  onPress?(device: DeviceListItem | undefined): void;
  /** Called when people tap outside the sheet. */
  onCancel?(): void;
}

/** Lists the devices that the service has found in the house. */
export function DeviceNewAddedModalView({
  ref,
  title = i18nt('device_new_added_tite'),
  editDeviceEnable = false,
  deviceList = [],
  onPress,
  onCancel,
}: DeviceNewAddedModalViewProps) {
  const { appColor } = useUserInterfaceStyle();
  const { height } = useWindowDimensions();
  const [isVisible, setVisible] = useState(false);
  useImperativeHandle(ref, () => ({
    show: () => setVisible(true),
    dismiss: () => setVisible(false),
    isShowing: () => isVisible,
  }));
  const meter = editDeviceEnable
    ? deviceList.find(({ deviceType }) => checkDeviceIsCanMeterConfig(deviceType))
    : undefined;
  const closeThen = (callback?: () => void) => () => {
    setVisible(false);
    callback?.();
  };
  return (
    <CoverModalView visible={isVisible} onCancel={closeThen(onCancel)}>
      <SheetCard title={title}>
        <SubText preset="note">
          {i18nt(meter ? 'device_new_added_content_2' : 'device_new_added_content_1')}
        </SubText>
        {deviceList.length > 0 && (
          <ScrollView style={[styles.list, { maxHeight: height * 0.3, borderColor: appColor.card_line }]}>
            {deviceList.map((device, position) => (
              <View key={`${device.deviceSn} ${device.deviceId}`}>
                {position > 0 && <HorizontalDivideLine />}
                <View style={styles.device}>
                  <SubText preset="note" tone="strong" numberOfLines={1} style={styles.name}>
                    {parseDeviceShownName(device)}
                  </SubText>
                  <SubText preset="caption">{device.deviceSn}</SubText>
                </View>
              </View>
            ))}
          </ScrollView>
        )}
        <SubmitButton
          title={i18nt(meter ? 'device_new_added_action_2' : 'device_new_added_action_1')}
          onPress={closeThen(() => onPress?.(meter ?? deviceList[0]))}
        />
      </SheetCard>
    </CoverModalView>
  );
}

const styles = StyleSheet.create({
  list: { flexGrow: 0, borderWidth: StyleSheet.hairlineWidth, borderRadius: radius.control },
  device: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingHorizontal: space.m,
    paddingVertical: space.s,
  },
  name: { flex: 1 },
});
