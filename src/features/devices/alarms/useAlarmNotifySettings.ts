import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { EffectActions } from '@/config/EffectActions';
import { checkAndRequestPermissionNotifications } from '@/core/phone/permissions';
import { type NotifyForm, readNotifyForm, toNotifyRules } from '@/domain/device/alarms/notifyForm';
import { withFailureTold } from '@/net/client';
import { success } from '@/store/effects';
import { useAppSelector, useAsk } from '@/store/hooks';
import { useAnswer } from '@/store/useAnswer';

export function useAlarmNotifySettings() {
  const ask = useAsk();
  const navigation = useNavigation();
  const id = useAppSelector(({ user }) => user.id);
  const name = useAppSelector(({ user }) => user.name);
  const stored = useAnswer(
    'settings',
    async (ask) => {
      const answer = await ask(EffectActions.REQUEST_ALERT_MESSAGE_SETTING, {});
      return answer?.isSuccess ? success(readNotifyForm(answer.data.setting)) : answer;
    },
    { isKept: true },
  );
  const [edited, setForm] = useState<NotifyForm>();
  const form = edited ?? stored.data;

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
  return { stored, form, setForm, save };
}
