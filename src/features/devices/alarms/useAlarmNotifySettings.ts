import { useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { EffectActions } from '../../../config/EffectActions';
import { checkAndRequestPermissionNotifications } from '../../../core/phone/permissions';
import { type NotifyForm, readNotifyForm, toNotifyRules } from '../../../domain/device/alarms/notifyForm';
import { withFailureTold } from '../../../net/client';
import { useAppSelector, useAsk } from '../../../store/hooks';

export function useAlarmNotifySettings() {
  const ask = useAsk();
  const navigation = useNavigation();
  const id = useAppSelector(({ user }) => user.id);
  const name = useAppSelector(({ user }) => user.name);
  const [form, setForm] = useState<NotifyForm | null>(null);
  const [isFailed, setFailed] = useState(false);

  const load = useCallback(async () => {
    setFailed(false);
    const answer = await ask(EffectActions.REQUEST_ALERT_MESSAGE_SETTING, { isShowLoading: false });
    if (answer?.isSuccess) setForm(readNotifyForm(answer.data.setting));
    else if (answer) setFailed(true);
  }, [ask]);
  useEffect(() => void load(), [load]);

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
  return { form, setForm, isFailed, load, save };
}
