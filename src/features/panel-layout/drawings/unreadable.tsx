import { Image, StyleSheet, View } from 'react-native';
import { HudUtil } from '@/core/hud';
import { checkCurrentLanguageIsChinese, i18nt } from '@/core/i18n';
import { space } from '@/core/theme/layout';
import { useAssets } from '@/ui/pictures/assets';
import { SubText } from '@/ui/text/SubText';

function Advice() {
  const { drawings_scan_failed_zh, drawings_scan_failed_en } = useAssets();
  const example = checkCurrentLanguageIsChinese() ? drawings_scan_failed_zh : drawings_scan_failed_en;
  return (
    <View style={styles.advice}>
      <SubText preset="note">{i18nt('optimizer_layout_drawing_word_21')}</SubText>
      <Image source={example} resizeMode="contain" style={styles.picture} />
    </View>
  );
}

/** Says that a photo could not be read, and how to take a better one. */
export const tellUnreadable = (): Promise<void> =>
  HudUtil.tell({
    title: i18nt('optimizer_layout_drawing_word_20'),
    titleIcon: 'tishi',
    messageView: <Advice />,
  });

const styles = StyleSheet.create({
  advice: { gap: space.m },
  picture: { width: '100%', height: 'auto', aspectRatio: 286 / 217 },
});
