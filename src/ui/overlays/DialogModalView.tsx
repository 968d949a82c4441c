import { type Ref, useImperativeHandle, useState } from 'react';
import { View } from 'react-native';
import { i18nt } from '../../core/i18n';
import { useUserInterfaceStyle } from '../../core/theme';
import { space } from '../../core/theme/layout';
import { CoverModalView, ModalViewPostion } from './CoverModalView';
import { DialogCard } from './DialogCard';

export interface DialogModalHandle {
  show(): void;
}

export interface DialogModalViewProps {
  ref?: Ref<DialogModalHandle>;
  /** An empty text leaves the title out. */
  title?: string;
  /** The question. */
  tips?: string;
  cancle?: string;
  sure?: string;
  /** Warns by a sign and a red button; off for harmless questions. */
  isDialogStyle?: boolean;
  /** Each runs after the dialog has closed. */
  onSurePress?(): void;
  /** Also after a tap beside the dialog. */
  onCancelPress?(): void;
}

/** Asks before something happens; by default before signing out. */
export function DialogModalView({
  ref,
  title = i18nt('account_text7'),
  tips = i18nt('account_text8'),
  cancle = i18nt('cancel'),
  sure = i18nt('account_text9'),
  isDialogStyle = true,
  onSurePress,
  onCancelPress,
}: DialogModalViewProps) {
  const { appColor } = useUserInterfaceStyle();
  const [isVisible, setVisible] = useState(false);
  useImperativeHandle(ref, () => ({ show: () => setVisible(true) }), []);
  const closeThen = (callback?: () => void) => () => {
    setVisible(false);
    callback?.();
  };
  return (
    <CoverModalView
      visible={isVisible}
      position={ModalViewPostion.Center}
      onCancel={closeThen(onCancelPress)}
    >
      <View style={{ paddingHorizontal: space.xl }}>
        <DialogCard
          title={title}
          titleIcon={isDialogStyle ? 'alert' : undefined}
          titleIconColor={appColor.status_error}
          message={tips}
          buttons={[
            { title: cancle, preset: 'secondary', onPress: closeThen(onCancelPress) },
            { title: sure, preset: isDialogStyle ? 'danger' : 'primary', onPress: closeThen(onSurePress) },
          ]}
        />
      </View>
    </CoverModalView>
  );
}
