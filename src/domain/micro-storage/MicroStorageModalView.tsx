import { type Ref, useImperativeHandle, useState } from 'react';
import { View } from 'react-native';
import { i18nt, type TextKey } from '@/core/i18n';
import { space } from '@/core/theme/layout';
import { CoverModalView, ModalViewPostion } from '@/ui/overlays/CoverModalView';
import { DialogCard } from '@/ui/overlays/DialogCard';

export const MicroStorageModalType = {
  HEATING_TIPS: 'HEATING_TIPS',
  NOT_INITIALIZED: 'NOT_INITIALIZED',
  QUICK_REFRESH_TIPS: 'QUICK_REFRESH_TIPS',
} as const;
export type MicroStorageModalType = (typeof MicroStorageModalType)[keyof typeof MicroStorageModalType];

const TEXTS: Record<MicroStorageModalType, TextKey> = {
  HEATING_TIPS: 'device_micro_storage_39',
  NOT_INITIALIZED: 'device_micro_storage_61',
  QUICK_REFRESH_TIPS: 'micro_storage_quick_refresh_tips',
};

export interface MicroStorageModalHandle {
  show(kind: MicroStorageModalType, title?: string): void;
  dismiss(): void;
}

export interface MicroStorageModalViewProps {
  ref?: Ref<MicroStorageModalHandle>;
  /** Called after the button has closed the card, but not after a tap outside. */
  onConfirmPress?(kind: MicroStorageModalType): void;
}

/** Explains an icon or a switch on the home pages of devices. */
export function MicroStorageModalView({ ref, onConfirmPress }: MicroStorageModalViewProps) {
  const [isVisible, setVisible] = useState(false);
  const [{ kind, title }, setNotice] = useState<{ kind: MicroStorageModalType; title?: string }>({
    kind: MicroStorageModalType.HEATING_TIPS,
  });
  const dismiss = () => setVisible(false);
  useImperativeHandle(ref, () => ({
    show(nextKind, nextTitle) {
      setNotice({ kind: nextKind, title: nextTitle });
      setVisible(true);
    },
    dismiss,
  }));
  const confirm = () => {
    dismiss();
    onConfirmPress?.(kind);
  };
  return (
    <CoverModalView visible={isVisible} position={ModalViewPostion.Center} onCancel={dismiss}>
      <View style={{ paddingHorizontal: space.xl }}>
        <DialogCard
          title={title}
          message={i18nt(TEXTS[kind])}
          buttons={[{ title: i18nt('i_know'), onPress: confirm }]}
        />
      </View>
    </CoverModalView>
  );
}
