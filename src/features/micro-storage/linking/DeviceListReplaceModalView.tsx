import { type Ref, useImperativeHandle, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { i18nt, interpolate } from '@/core/i18n';
import { space } from '@/core/theme/layout';
import type { LinkedDeviceRecord } from '@/domain/device/model/records';
import { LinkableDeviceRow } from '@/domain/device/nearby/LinkableDeviceRow';
import { SubmitButton } from '@/ui/controls/buttons';
import { RadioMark } from '@/ui/controls/RadioMark';
import { SubTouchableOpacity } from '@/ui/controls/SubTouchableOpacity';
import { CoverModalView } from '@/ui/overlays/CoverModalView';
import { SheetCard } from '@/ui/overlays/SheetCard';
import { SubText } from '@/ui/text/SubText';

export interface ReplaceHandle {
  showPicker(unitName: string, list: LinkedDeviceRecord[]): void;
}
interface DeviceListReplaceModalViewProps {
  ref: Ref<ReplaceHandle>;
  onReplaceAction(device: LinkedDeviceRecord, list: LinkedDeviceRecord[]): void;
}

/** Chooses the device to replace if a unit has reached its maximum. */
export function DeviceListReplaceModalView({ ref, onReplaceAction }: DeviceListReplaceModalViewProps) {
  const [isVisible, setVisible] = useState(false);
  const [{ unitName, list }, setShown] = useState<{ unitName: string; list: LinkedDeviceRecord[] }>({
    unitName: '',
    list: [],
  });
  const [chosenSn, choose] = useState<string | null>(null);
  const chosen = list.find(({ deviceSn }) => deviceSn && deviceSn === chosenSn);
  useImperativeHandle(ref, () => ({
    showPicker(name, devices) {
      setShown({ unitName: name, list: devices });
      setVisible(true);
    },
  }));
  const close = () => setVisible(false);
  const replace = () => {
    close();
    if (chosen) onReplaceAction(chosen, list);
  };
  return (
    <CoverModalView visible={isVisible} onCancel={close}>
      <SheetCard title={i18nt('device_link_24')} onClose={close}>
        <SubText preset="note">{interpolate(i18nt('device_link_19'), unitName)}</SubText>
        <ScrollView style={styles.list}>
          {list.map((device) => {
            const isChosen = device === chosen;
            return (
              <SubTouchableOpacity
                key={device.deviceId ?? device.deviceSn}
                role="radio"
                aria-checked={isChosen}
                interval={0}
                onPress={() => choose(isChosen ? null : device.deviceSn)}
              >
                <LinkableDeviceRow device={device}>
                  <RadioMark isOn={isChosen} />
                </LinkableDeviceRow>
              </SubTouchableOpacity>
            );
          })}
        </ScrollView>
        <View style={styles.buttons}>
          <SubmitButton title={i18nt('cancel')} preset="secondary" onPress={close} style={styles.button} />
          <SubmitButton
            title={i18nt('device_link_18')}
            enable={chosen !== undefined}
            onPress={replace}
            style={styles.button}
          />
        </View>
      </SheetCard>
    </CoverModalView>
  );
}

const styles = StyleSheet.create({
  list: { flexShrink: 1, marginHorizontal: -space.l },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: space.m },
  button: { flexGrow: 1, flexBasis: 120 },
});
