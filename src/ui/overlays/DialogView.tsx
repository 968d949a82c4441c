import { useImperativeHandle, useState } from 'react';
import { type DialogViewOptions, dialogComponentRef } from '../../core/dialogs';
import { AlertButtonType } from '../../core/hud';
import { i18nt } from '../../core/i18n';
import { useUserInterfaceStyle } from '../../core/theme';
import { space } from '../../core/theme/layout';
import { Icon } from '../icons/Icon';
import { useCover } from '../page/Covered';
import { type DialogButton, DialogCard } from './DialogCard';
import { Mask } from './Mask';

/** The app's general dialog, reached through `DialogHelper`. */
export function DialogView() {
  const { appColor } = useUserInterfaceStyle();
  const [options, setOptions] = useState<DialogViewOptions | null>(null);
  const hidden = () => setOptions(null);
  useImperativeHandle(dialogComponentRef, () => ({ show: (next = {}) => setOptions(next), hidden }));
  useCover(options !== null);
  if (!options) return null;

  const closeThen = (callback?: () => void) => () => {
    hidden();
    callback?.();
  };
  const { leftText, rightText, rightType, bigTitleIcon } = options;
  const buttons: DialogButton[] = [];
  if (leftText) {
    const preset = options.isShowDivider ? 'textQuiet' : 'secondary';
    buttons.push({ title: leftText, preset, onPress: closeThen(options.cancelCallback) });
  }
  if (rightText) {
    const isWarning = rightType === AlertButtonType.WARNING;
    const plain = isWarning ? 'textDanger' : 'text';
    const preset = options.isShowDivider ? plain : isWarning ? 'danger' : 'primary';
    buttons.push({ title: rightText, preset, onPress: closeThen(options.sureCallback) });
  }
  return (
    <Mask style={{ justifyContent: 'center', padding: space.xl }}>
      <DialogCard
        head={bigTitleIcon && <Icon name={bigTitleIcon} size={64} color={appColor.status_success} />}
        title={options.title ?? i18nt('notice_please')}
        titleIcon={options.showTitleIcon === false ? undefined : (options.titleIcon ?? 'tishi')}
        message={options.content}
        buttons={buttons}
        hasPlainButtons={options.isShowDivider}
      />
    </Mask>
  );
}
