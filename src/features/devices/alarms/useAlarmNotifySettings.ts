import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { EffectActions } from '@/config/EffectActions';
import { checkAndRequestPermissionNotifications } from '@/core/phone/permissions';
import {
  applyEdits,
  checkIsCanSave,
  type NotifyEdit,
  toNotifyRules,
} from '@/domain/device/alarms/notifyForm';
import { finish, StepFailure } from '@/store/finish';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { inTurn } from '@/store/turns';
import { useAnswer } from '@/store/useAnswer';

export function useAlarmNotifySettings() {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const id = useAppSelector(({ user }) => user.id);
  const name = useAppSelector(({ user }) => user.name);
  const stored = useAnswer('settings', (ask) => ask(EffectActions.REQUEST_ALERT_MESSAGE_SETTING, {}), {
    isKept: true,
  });
  const [edits, setEdits] = useState<NotifyEdit[]>([]);
  const form = stored.data && applyEdits(stored.data.setting, edits);

  // Without the phone's permission no notification would arrive.
  const isOn = form?.isOn ?? false;
  useEffect(() => {
    if (isOn) void checkAndRequestPermissionNotifications();
  }, [isOn]);

  /** Another phone may have changed the rest meanwhile. The service accepts only all rules together. */
  const save = async () => {
    const end = await finish(dispatch, (send) =>
      inTurn('notifications', async () => {
        const newest = await send(EffectActions.REQUEST_ALERT_MESSAGE_SETTING, {}, 'own_not_saved');
        const changed = applyEdits(newest.setting, edits);
        // Whoever sees them on would wait in vain for notifications that another phone has turned off.
        if (changed.isOn !== isOn || !checkIsCanSave(changed)) throw new StepFailure('own_not_saved');
        const setting = toNotifyRules(changed, { id, name });
        await send(EffectActions.REQUEST_UPDATE_ALERT_MESSAGE_SETTING, { setting }, 'own_not_saved');
      }),
    );
    if (!end?.isSuccess) stored.renew();
    else if (navigation.canGoBack()) navigation.goBack();
  };
  return { stored, form, change: (edit: NotifyEdit) => setEdits([...edits, edit]), save };
}
