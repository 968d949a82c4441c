import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { EffectActions } from '../../../config/EffectActions';
import { EventNameType } from '../../../config/EventNameType';
import { addFirebaseLogEvent } from '../../../core/analytics';
import { AlertButtonBarStyleType, AlertButtonType, HudUtil } from '../../../core/hud';
import { i18nt } from '../../../core/i18n';
import {
  checkIsNeedShowFontSetNewTipsInside,
  saveFontStandardTypeByLocal,
  saveHasShowFontSetNewTipsInside,
} from '../../../core/localFlags';
import { navigateByMerge } from '../../../core/navigation/navigation';
import { useResult } from '../../../core/navigation/results';
import { restartApp } from '../../../core/phone/restart';
import { saveLoginUserConfigInfo } from '../../../domain/account/session/loginMemory';
import { withFailureTold } from '../../../net/client';
import { useAsk } from '../../../store/hooks';
import { wait } from '../../../store/waits';
import { useLeaveGuard } from '../../../ui/leaving/useLeaveGuard';
import { type DisplayChoice, getDisplayInForce, isSameDisplay } from './displayChoices';

declare module '../../../core/navigation/params' {
  interface RouteParams {}
}

/** Changes take effect after saving, when the app restarts. */
export function useDisplaySettingPage() {
  const navigation = useNavigation();
  const ask = useAsk();
  const [inForce] = useState(getDisplayInForce);
  const [choice, setChoice] = useState(inForce);
  const [isNew, setNew] = useState(false);
  const pick = (change: Partial<DisplayChoice>) => setChoice({ ...choice, ...change });
  useResult('textSize', (fontType) => pick({ fontType }));

  useFocusEffect(
    useCallback(() => {
      void checkIsNeedShowFontSetNewTipsInside().then(setNew);
    }, []),
  );

  /** The service needs the ids of the stored settings. */
  const send = async (): Promise<boolean> => {
    const record = await ask(EffectActions.REQUEST_USER_SETTING, withFailureTold);
    if (!record?.isSuccess) return false;
    const { id, userId } = record.data;
    const { tempUnit, fontType, ...settings } = choice;
    const answer = await ask(EffectActions.REQUEST_SET_TEMP_UNIT, {
      ...settings,
      tempUnit: tempUnit.key,
      fontType: fontType.type,
      id,
      userId,
      ...withFailureTold,
    });
    if (!answer?.isSuccess) return false;
    await saveLoginUserConfigInfo({ ...settings, tempUnit, id, userId });
    await saveFontStandardTypeByLocal(fontType);
    return true;
  };
  const save = async () => {
    if (await wait(send)) await restartApp();
  };

  useLeaveGuard(!isSameDisplay(choice, inForce), (leave) =>
    HudUtil.showAlert({
      title: i18nt('display_settings_tips_1'),
      message: i18nt('display_settings_tips_2'),
      buttonBarStyle: AlertButtonBarStyleType.SAMPLE,
      onDismiss() {},
      actionList: [
        { title: i18nt('display_settings_tips_3'), type: AlertButtonType.CANCEL, onPress: leave },
        { title: i18nt('display_settings_tips_4'), type: AlertButtonType.CONFIRM, onPress: save },
      ],
    }),
  );

  return {
    choice,
    isNew,
    save,
    pickDecimalPoint: (decimalPointType: DisplayChoice['decimalPointType']) => pick({ decimalPointType }),
    pickTemperature(tempUnit: DisplayChoice['tempUnit']) {
      if (tempUnit === choice.tempUnit) return;
      const isCelsius = tempUnit.value === 'C';
      addFirebaseLogEvent(EventNameType[isCelsius ? 'MINE_DISPLAY_C_BTN' : 'MINE_DISPLAY_F_BTN']);
      pick({ tempUnit });
    },
    pickDateAndTime(change: Partial<Pick<DisplayChoice, 'dateDisplayType' | 'dateFormatType' | 'is24Hour'>>) {
      const { is24Hour } = { ...choice, ...change };
      addFirebaseLogEvent(EventNameType[is24Hour ? 'MINE_DISPLAY_TIME24_BTN' : 'MINE_DISPLAY_TIME12_BTN']);
      pick(change);
    },
    async openFontSize() {
      await saveHasShowFontSetNewTipsInside();
      navigateByMerge(navigation, 'FontSizeSettingsPage', { fontSizeType: choice.fontType });
    },
  };
}
