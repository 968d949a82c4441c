import { useImperativeHandle, useState } from 'react';
import { View } from 'react-native';
import { type DialogSetOptions, dialogSetComponentRef } from '@/core/dialogs';
import { i18nt, interpolate } from '@/core/i18n';
import { getFrontPage } from '@/core/navigation/navigation';
import { useFrontPage } from '@/core/navigation/useFrontPage';
import { useUserInterfaceStyle } from '@/core/theme';
import { space } from '@/core/theme/layout';
import { useSecondsUntil } from '@/core/useSecondsUntil';
import { withRemark } from '@/core/values/texts';
import { Icon } from '../icons/Icon';
import { useCover } from '../page/Covered';
import { CommonLoadingView } from '../states/loading';
import { Cover } from './Cover';
import { DialogCard } from './DialogCard';

type Status = 'ing' | 'success' | 'failed';
const TEXTS = { ing: 'set_ing', success: 'set_success', failed: 'set_failed' } as const;

/** Seconds after which people can close the dialog, for devices that do not state their own time. */
const PATIENCE_SECONDS = 60;

interface Shown extends DialogSetOptions {
  /**
   * Screen on which it was opened. People who have left it, for instance through a notification, do not have to
   * wait.
   */
  page: string | undefined;
  status: Status;
  endsAt: number;
}

/** Shows the progress of a setting sent to a device. Open it with `DialogHelper`. */
export function DialogSetView() {
  const [latest, setShown] = useState<Shown | null>(null);
  const frontPage = useFrontPage();
  const shown = latest?.page === frontPage ? latest : null;
  const show =
    (status: Status) =>
    (options: DialogSetOptions = {}) =>
      setShown({
        ...options,
        page: getFrontPage(),
        status,
        endsAt: Date.now() + (options.totalSecond || PATIENCE_SECONDS) * 1000,
      });
  const hidden = () => setShown(null);
  useImperativeHandle(dialogSetComponentRef, () => ({
    showLoadingView: show('ing'),
    showSuccessView: show('success'),
    showFailedView: show('failed'),
    hidden,
  }));
  useCover(shown !== null);
  return (
    <Cover visible={shown !== null} position="center">
      {shown && <ProgressCard key={shown.endsAt} shown={shown} onClose={hidden} />}
    </Cover>
  );
}

function ProgressCard({ shown, onClose }: { shown: Shown; onClose(): void }) {
  const { appColor } = useUserInterfaceStyle();
  const { status, tips, totalSecond, nextText, nextCallback } = shown;
  const secondsLeft = useSecondsUntil(shown.endsAt);
  const isWaiting = status === 'ing' && secondsLeft > 0;
  const text = i18nt(TEXTS[status]);
  const countdown = interpolate(i18nt('own_seconds'), secondsLeft);
  const marks = {
    ing: <CommonLoadingView size={48} />,
    success: <Icon name="Subtract" size={56} color={appColor.status_success} />,
    failed: <Icon name="tishi" size={56} color={appColor.status_error} />,
  };
  const next = () => {
    onClose();
    if (status !== 'ing') nextCallback?.();
  };
  return (
    <View style={{ padding: space.xl }}>
      <DialogCard
        head={marks[status]}
        title={tips || (isWaiting && totalSecond ? withRemark(text, countdown) : text)}
        buttons={
          isWaiting
            ? []
            : [
                status === 'ing'
                  ? { title: i18nt('close'), preset: 'secondary', onPress: next }
                  : { title: nextText ?? i18nt('i_know'), onPress: next },
              ]
        }
      />
    </View>
  );
}
