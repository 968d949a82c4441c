import { type Ref, useImperativeHandle, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { AppConfig } from '@/config/AppConfig';
import { i18nt } from '@/core/i18n';
import { space } from '@/core/theme/layout';
import { SubTextInput } from '@/ui/forms/SubTextInput';
import { CoverModalView, ModalViewPostion } from '@/ui/overlays/CoverModalView';
import { DialogCard } from '@/ui/overlays/DialogCard';
import type { DeviceId } from '../model/records';

export interface DeviceEditNameHandle {
  show(deviceId: DeviceId, name: string): void;
  dismiss(): void;
}

export interface DeviceEditNameModalViewProps {
  ref?: Ref<DeviceEditNameHandle>;
  /** Called after the dialog has closed. The name is never blank. */
  onEdit(deviceId: DeviceId, name: string): void;
  onCancel?(): void;
}

/** Dialog for renaming a device. Only its buttons close it. */
export function DeviceEditNameModalView({ ref, onEdit, onCancel }: DeviceEditNameModalViewProps) {
  const [isVisible, setVisible] = useState(false);
  const [deviceId, setDeviceId] = useState<DeviceId | null>(null);
  const [name, setName] = useState('');
  const [isRefused, setRefused] = useState(false);
  const dismiss = () => setVisible(false);
  useImperativeHandle(ref, () => ({
    show(nextId, nextName) {
      setDeviceId(nextId);
      setName(nextName);
      setRefused(false);
      setVisible(true);
    },
    dismiss,
  }));

  const type = (text: string) => {
    setName(text);
    if (text.trim()) setRefused(false);
  };
  const cancel = () => {
    dismiss();
    onCancel?.();
  };
  const confirm = () => {
    Keyboard.dismiss();
    const given = name.trim();
    if (!given || deviceId === null) {
      setRefused(true);
      return;
    }
    dismiss();
    onEdit(deviceId, given);
  };
  return (
    <CoverModalView visible={isVisible} position={ModalViewPostion.TopCenter}>
      <View style={styles.place}>
        <DialogCard
          title={i18nt('device_detail_list_11')}
          buttons={[
            { title: i18nt('cancel'), preset: 'secondary', onPress: cancel },
            { title: i18nt('confirm'), onPress: confirm },
          ]}
        >
          <SubTextInput
            autoFocus
            value={name}
            onChangeText={type}
            placeholder={i18nt('device_detail_list_11')}
            maxLength={AppConfig.INPUT.TEXT_LENGTH_MAX}
            autoCapitalize="none"
            autoCorrect={false}
            autoComplete="off"
            onSubmitEditing={confirm}
            aria-invalid={isRefused}
            errorText={isRefused ? i18nt('smart_home_17') : undefined}
          />
        </DialogCard>
      </View>
    </CoverModalView>
  );
}

const styles = StyleSheet.create({ place: { paddingHorizontal: space.xl } });
