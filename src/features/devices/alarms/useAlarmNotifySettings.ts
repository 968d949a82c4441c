import { useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { EffectActions } from '../../../config/EffectActions';
import { checkAndRequestPermissionNotifications } from '../../../core/phone/permissions';
import { type NotifyForm, readNotifyForm, toNotifyRules } from '../../../domain/device/alarms/notifyForm';
import { silent, withFailureTold } from '../../../net/client';
import { useRetry } from '../../../net/useRetry';
import { useAppSelector, useAsk } from '../../../store/hooks';

export function useAlarmNotifySettings() {
  const ask = useAsk();
  const navigation = useNavigation();
  const id = useAppSelector(({ user }) => user.id);
  const name = useAppSelector(({ user }) => user.name);
  const [form, setForm] = useState<NotifyForm | null>(null);
  const [failedAt, setFailedAt] = useState<number | null>(null);

  const load = useCallback(
    async (byItself = false) => {
      if (!byItself) setFailedAt(null);
      const asked = { isShowLoading: false, ...(byItself && silent) };
      const answer = await ask(EffectActions.REQUEST_ALERT_MESSAGE_SETTING, asked);
      if (answer) setFailedAt(answer.isSuccess ? null : Date.now());
      if (answer?.isSuccess) setForm(readNotifyForm(answer.data.setting));
    },
    [ask],
  );
  useEffect(() => void load(), [load]);
  useRetry(failedAt, load);

  // Without the phone's permission no notification would arrive.
  const isOn = form?.isOn ?? false;
  useEffect(() => {
    if (isOn) void checkAndRequestPermissionNotifications();
  }, [isOn]);

  const save = async () => {
    if (!form) return;
    const setting = toNotifyRules(form, { id, name });
    const answer = await ask(EffectActions.REQUEST_UPDATE_ALERT_MESSAGE_SETTING, {
      setting,
      ...withFailureTold,
    });
    if (answer?.isSuccess && navigation.canGoBack()) navigation.goBack();
  };
  return { form, setForm, isFailed: failedAt !== null, load, save };
}
