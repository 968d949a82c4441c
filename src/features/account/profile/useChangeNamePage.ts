import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { EffectActions } from '@/config/EffectActions';
import { i18nt } from '@/core/i18n';
import { useParams } from '@/core/navigation/params';
import { useAppSelector, useAsk } from '@/store/hooks';
import { useForm } from '@/ui/forms/useForm';
import { useSavedUser } from './useSavedUser';

declare module '@/core/navigation/params' {
  interface RouteParams {
    ChangeNamePage: { isChangeNickName?: boolean };
  }
}

const NICKNAME = {
  field: 'name',
  label: 'account_text44',
  changeTitle: 'account_text45',
  bindTitle: 'account_text46',
  request: EffectActions.REQUEST_EDIT_USER_NICK_NAME,
} as const;
/** Name for signing in. */
const USER_NAME = {
  field: 'username',
  label: 'account_text11',
  changeTitle: 'account_text18',
  bindTitle: 'account_text34',
  request: EffectActions.REQUEST_EDIT_USERNAME,
} as const;

export function useChangeNamePage() {
  const navigation = useNavigation();
  const params = useParams('ChangeNamePage');
  const { field, label, changeTitle, bindTitle, request } = params.isChangeNickName ? NICKNAME : USER_NAME;
  const ask = useAsk();
  const updateSavedUser = useSavedUser();
  const stored = useAppSelector(({ user }) => user[field]);
  const [title] = useState(i18nt(stored ? changeTitle : bindTitle));
  const { texts, propsOf, setFault, hooks } = useForm(
    { name: stored ?? '' },
    { USERNAME_FORMAT_ERROR: 'name', USERNAME_ALREADY_REGISTED: 'name' },
  );

  const save = async () => {
    Keyboard.dismiss();
    const name = texts.name.trim();
    if (!name) return setFault({ field: 'name', text: i18nt('account_text19') });
    const answer = await ask(request, { userName: name, isShowLoading: true, ...hooks });
    if (!answer?.isSuccess) return;
    updateSavedUser({ [field]: name });
    navigation.goBack();
  };

  return { title, label: i18nt(label), save, input: propsOf('name') };
}
