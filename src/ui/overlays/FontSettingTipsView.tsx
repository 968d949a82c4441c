import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppConfig } from '@/config/AppConfig';
import { addFirebaseLogEvent } from '@/core/analytics';
import { i18nt } from '@/core/i18n';
import { setFontSizeWithOutFontScale } from '@/core/metrics';
import { navigateByRoot } from '@/core/navigation/navigation';
import {
  checkIsNeedShowFontSetTips,
  getFontStandardTypeByLocal,
  saveHasShowFontSetTips,
} from '@/core/textSize';
import { useUserInterfaceStyle } from '@/core/theme';
import { space } from '@/core/theme/layout';
import { Icon } from '../icons/Icon';
import { useIsCovered } from '../page/Covered';
import { SubText } from '../text/SubText';
import { CoverModalView, ModalViewPostion } from './CoverModalView';
import { DialogCard } from './DialogCard';

const isDue = async () =>
  AppConfig.IS_USE_CUSTOM_FONT_SIZE &&
  (await checkIsNeedShowFontSetTips()) &&
  !(await getFontStandardTypeByLocal());

/** Tells people once that they can choose a larger text size, after all that is more important. */
export function FontSettingTipsView({ canOpen }: { canOpen: boolean }) {
  const { appColor } = useUserInterfaceStyle();
  const [isVisible, setVisible] = useState(false);
  useFocusEffect(
    useCallback(() => {
      let isHere = true;
      isDue().then((due) => isHere && setVisible(due));
      return () => {
        isHere = false;
        // The next tab says it, too.
        setVisible(false);
      };
    }, []),
  );
  // The last start dialog may come late. What people have opened meanwhile goes first.
  const isCovered = useIsCovered();
  const [isOpen, setOpen] = useState(false);
  const isTime = isVisible && canOpen;
  if (isOpen !== isTime && !(isTime && isCovered)) setOpen(isTime);
  const answer = (isWanted: boolean) => () => {
    setVisible(false);
    void saveHasShowFontSetTips();
    if (!isWanted) return;
    addFirebaseLogEvent('mine_prefer_text');
    navigateByRoot('DisplaySettingPage');
  };
  const sample = (size: number) => (
    <SubText style={{ fontSize: setFontSizeWithOutFontScale(size), lineHeight: size * 1.5 }}>Aa</SubText>
  );
  return (
    <CoverModalView visible={isOpen} position={ModalViewPostion.Center}>
      <View style={styles.place}>
        <DialogCard
          title={i18nt('font_settings_tips_1')}
          message={i18nt('font_settings_tips_2')}
          buttons={[
            { title: i18nt('font_settings_tips_5'), preset: 'secondary', onPress: answer(false) },
            { title: i18nt('font_settings_tips_4'), onPress: answer(true) },
          ]}
        >
          <View style={styles.samples} aria-hidden>
            {sample(24)}
            <Icon name="heisejiantou1" color={appColor.mainTheme} />
            {sample(56)}
          </View>
          <SubText preset="note" tone="quiet" style={styles.hint}>
            {i18nt('font_settings_tips_3')}
          </SubText>
        </DialogCard>
      </View>
    </CoverModalView>
  );
}

const styles = StyleSheet.create({
  place: { paddingHorizontal: space.xl },
  hint: { textAlign: 'center' },
  samples: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: space.xl },
});
