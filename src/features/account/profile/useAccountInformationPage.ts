import { useCallback, useEffect, useState } from 'react';
import { EffectActions } from '@/config/EffectActions';
import { EventNameType } from '@/config/EventNameType';
import { addFirebaseLogEvent } from '@/core/analytics';
import { choosePicture, PhotoChooseType, type Picture } from '@/core/phone/pictures';
import { renewShown, useOnShow } from '@/core/useOnShow';
import { isNumeric } from '@/core/values/json';
import { getLoginAreaInfo, renameLogin } from '@/domain/account/session/loginMemory';
import { updateUser } from '@/domain/account/slice';
import { describePhone } from '@/domain/account/transforms';
import { silent, withFailureTold, withNetworkAlert } from '@/net/client';
import { useAppDispatch, useAppSelector, useAsk } from '@/store/hooks';
import { useSavedUser } from './useSavedUser';

const AVATAR_SIZE = 400;

/** Accounts have either the id or the code of their country. */
function useRegionName(): string {
  const ask = useAsk();
  const regArea = useAppSelector(({ user }) => user.regArea);
  const [name, setName] = useState('');
  useEffect(() => {
    void (async () => {
      const area = regArea || (await getLoginAreaInfo()) || '';
      if (isNumeric(area)) {
        const answer = await ask(EffectActions.REQUEST_REGION_INFO, {
          regionIds: { nationId: area },
          ...silent,
        });
        if (answer?.isSuccess) setName(answer.data[0]?.name ?? '');
      } else if (area) {
        const answer = await ask(EffectActions.REQUEST_ALL_COUNTRY_AREA_LIST, silent);
        if (answer?.isSuccess) setName(answer.data.find(({ code }) => code === area)?.name ?? '');
      }
    })();
  }, [ask, regArea]);
  return name;
}

export function useAccountInformationPage() {
  const dispatch = useAppDispatch();
  const ask = useAsk();
  const user = useAppSelector((state) => state.user);
  const updateSavedUser = useSavedUser();

  useOnShow(
    useCallback(
      async (byItself: boolean) => {
        const hooks = byItself ? silent : withNetworkAlert;
        const answer = await ask(EffectActions.REQUEST_LOGIN_USER_INFO, hooks);
        if (!answer?.isSuccess) return;
        dispatch(updateUser(answer.data));
        await renameLogin(answer.data);
      },
      [ask, dispatch],
    ),
  );

  const saveAvatar = async ({ path, mime }: Picture) => {
    const answer = await ask(EffectActions.REQUEST_EDIT_USER_AVATAR, {
      path,
      fileType: mime,
      isShowLoading: true,
      ...withFailureTold,
    });
    if (answer?.isSuccess) updateSavedUser({ avatar: answer.data.url });
    else if (answer?.isLost) renewShown();
  };

  const { phone, phoneAreaCode } = user;
  return {
    user,
    phone: phone && describePhone(phone, phoneAreaCode),
    regionName: useRegionName(),
    changeAvatar() {
      addFirebaseLogEvent(EventNameType.MINE_ACCOUNT_AVATAR_TEXT);
      choosePicture({
        width: AVATAR_SIZE,
        height: AVATAR_SIZE,
        onChoose: (source) =>
          addFirebaseLogEvent(
            source === PhotoChooseType.CAMERA
              ? EventNameType.MINE_ACCOUNT_PHOTO_BTN
              : EventNameType.MINE_ACCOUNT_ALBUM_BTN,
          ),
        onPicked: saveAvatar,
      });
    },
  };
}
