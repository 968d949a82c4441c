import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { EventNameType } from '@/config/EventNameType';
import { addFirebaseLogEvent } from '@/core/analytics';
import { AlertButtonBarStyleType, AlertButtonType, HudUtil } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import { checkIsNeedShowFontSetNewTipsInside, saveHasShowFontSetNewTipsInside } from '@/core/localFlags';
import { navigateByMerge } from '@/core/navigation/navigation';
import { useResult } from '@/core/navigation/results';
import { restartApp } from '@/core/phone/restart';
import { saveFontStandardTypeByLocal } from '@/core/textSize';
import { savePreferences } from '@/domain/account/preferences';
import { finish, type Send, StepFailure } from '@/store/finish';
import { useAppDispatch } from '@/store/hooks';
import { useLeaveGuard } from '@/ui/leaving/useLeaveGuard';
import { type DisplayChoice, getSavedDisplay, isSameDisplay, keepSavedDisplay } from './displayChoices';

/** Whoever has gone on to something else may have entered something there. */
async function askToRestart() {
  const question = { message: i18nt('own_display_saved'), confirmText: i18nt('system_theme_set_7') };
  if (await HudUtil.ask(question)) await restartApp();
}

/** Changes take effect after saving, when the app restarts. */
export function useDisplaySettingPage() {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const saved = getSavedDisplay();
  const [change, setChange] = useState<Partial<DisplayChoice>>({});
  const choice = { ...saved, ...change };
  const [isNew, setNew] = useState(false);
  const pick = (picked: Partial<DisplayChoice>) => setChange({ ...change, ...picked });
  useResult('textSize', (fontType) => pick({ fontType }));

  useFocusEffect(
    useCallback(() => {
      void checkIsNeedShowFontSetNewTipsInside().then(setNew);
    }, []),
  );

  const save = async () => {
    const steps = async (send: Send) => {
      await savePreferences(send, change);
      const isStored = await saveFontStandardTypeByLocal(choice.fontType);
      const kept = isStored ? choice : { ...choice, fontType: saved.fontType };
      keepSavedDisplay(kept);
      if (!isSameDisplay(kept, choice)) throw new StepFailure('own_not_saved');
    };
    const end = await finish(dispatch, steps, askToRestart);
    if (end?.isSuccess) await restartApp();
  };

  useLeaveGuard(!isSameDisplay(choice, saved) && change, (leave) =>
    HudUtil.showAlert({
      title: i18nt('display_settings_tips_1'),
      message: i18nt('display_settings_tips_2'),
      buttonBarStyle: AlertButtonBarStyleType.SAMPLE,
      isOfPage: true,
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
    pickDateAndTime(picked: Partial<Pick<DisplayChoice, 'dateDisplayType' | 'dateFormatType' | 'is24Hour'>>) {
      const { is24Hour } = { ...choice, ...picked };
      addFirebaseLogEvent(EventNameType[is24Hour ? 'MINE_DISPLAY_TIME24_BTN' : 'MINE_DISPLAY_TIME12_BTN']);
      pick(picked);
    },
    async openFontSize() {
      await saveHasShowFontSetNewTipsInside();
      navigateByMerge(navigation, 'FontSizeSettingsPage', { fontSizeType: choice.fontType });
    },
  };
}
