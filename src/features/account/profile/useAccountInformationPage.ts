import { EffectActions } from '@/config/EffectActions';
import { EventNameType } from '@/config/EventNameType';
import { addFirebaseLogEvent } from '@/core/analytics';
import { choosePicture, PhotoChooseType, type Picture } from '@/core/phone/pictures';
import { renewShown } from '@/core/useOnShow';
import { isNumeric } from '@/core/values/json';
import { getLoginAreaInfo } from '@/domain/account/session/loginMemory';
import { describePhone } from '@/domain/account/transforms';
import { useFreshUser } from '@/domain/account/useFreshUser';
import { withFailureTold } from '@/net/client';
import { success } from '@/store/effects';
import { useAppSelector, useAsk } from '@/store/hooks';
import { useAnswer } from '@/store/useAnswer';
import { useSavedUser } from './useSavedUser';

const AVATAR_SIZE = 400;

/** Accounts have either the id or the code of their country. */
function useRegionName(): string {
  const regArea = useAppSelector(({ user }) => user.regArea);
  const region = useAnswer<string>(
    String(regArea),
    async (ask) => {
      const area = regArea || (await getLoginAreaInfo()) || '';
      if (isNumeric(area)) {
        const found = await ask(EffectActions.REQUEST_REGION_INFO, { regionIds: { nationId: area } });
        return found?.isSuccess ? success(found.data[0]?.name ?? '') : found;
      }
      if (!area) return success('');
      const countries = await ask(EffectActions.REQUEST_ALL_COUNTRY_AREA_LIST, {});
      if (!countries?.isSuccess) return countries;
      return success(countries.data.find(({ code }) => code === area)?.name ?? '');
    },
    { isKept: true },
  );
  return region.data ?? '';
}

export function useAccountInformationPage() {
  const ask = useAsk();
  const user = useFreshUser();
  const updateSavedUser = useSavedUser();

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
