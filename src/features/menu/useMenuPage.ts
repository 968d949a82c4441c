import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { AppConfig } from '@/config/AppConfig';
import { EffectActions } from '@/config/EffectActions';
import { addFirebaseLogEvent } from '@/core/analytics';
import { HudUtil } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import { checkIsNeedShowFontSetNewTips, saveHasShowFontSetNewTips } from '@/core/localFlags';
import { navigateByMerge } from '@/core/navigation/navigation';
import { getIsSupportDebug } from '@/core/settings';
import { useFreshUser } from '@/domain/account/useFreshUser';
import { getOnlyHouseInfo } from '@/domain/house/current/currentHouse';
import type { HouseId } from '@/domain/house/model/records';
import { silent } from '@/net/client';
import { useAppDispatch, useAppSelector, useAsk } from '@/store/hooks';
import type { MenuRow } from './rows';

/** Milliseconds that the rows below the prices wait for them. */
const PATIENCE = 1500;

/**
 * Whether the current house supports dynamic prices. After a failed request the last answer for the house
 * stays. Null until it is known, so that no row is drawn that would then move.
 */
function useHasPrices(): boolean | null {
  const { houseId, permission } = useAppSelector(({ house }) => house);
  const ask = useAsk(houseId);
  const [answer, setAnswer] = useState<{ houseId: HouseId; isSupported: boolean }>();
  const dispatch = useAppDispatch();
  const isRightUnknown = permission === null;
  useFocusEffect(
    useCallback(() => {
      // The menu may open before Home has loaded the rights.
      if (houseId !== null && isRightUnknown) void dispatch(getOnlyHouseInfo(houseId, silent));
    }, [dispatch, houseId, isRightUnknown]),
  );
  useFocusEffect(
    useCallback(() => {
      if (houseId === null) return;
      const goOn = () =>
        setAnswer((last) => (last?.houseId === houseId ? last : { houseId, isSupported: false }));
      const timer = setTimeout(goOn, PATIENCE);
      void ask(EffectActions.REQUEST_IS_CAN_DYNAMIC_ELECTRICITY, { houseId }).then((result) => {
        if (result?.isSuccess) setAnswer({ houseId, isSupported: result.data });
        else if (result) goOn();
      });
      return () => clearTimeout(timer);
    }, [ask, houseId]),
  );
  if (houseId === null || permission?.isEditHouseEnable === false) return false;
  if (answer?.houseId !== houseId) return null;
  return answer.isSupported && Boolean(permission);
}

export function useMenuPage() {
  const navigation = useNavigation();
  const { id, name, avatar } = useFreshUser();
  const houseId = useAppSelector(({ house }) => house.houseId);
  const [isNewDisplaySetting, setNewDisplaySetting] = useState(false);

  useFocusEffect(
    useCallback(() => {
      if (AppConfig.IS_USE_CUSTOM_FONT_SIZE) {
        void checkIsNeedShowFontSetNewTips().then(setNewDisplaySetting);
      }
    }, []),
  );

  return {
    /** Null until the user is loaded. */
    name: name || (id === null ? null : i18nt('home_tab_menu_not_set_username')),
    avatar,
    isNewDisplaySetting,
    hasPrices: useHasPrices(),
    isDebug: getIsSupportDebug(),
    async open({ route, event, isOfHouse }: Pick<MenuRow, 'route' | 'event' | 'isOfHouse'>) {
      if (route === 'DisplaySettingPage') await saveHasShowFontSetNewTips();
      addFirebaseLogEvent(event);
      if (isOfHouse && houseId === null) HudUtil.showToast(i18nt('improve_house_info'));
      else navigateByMerge(navigation, route);
    },
  };
}
