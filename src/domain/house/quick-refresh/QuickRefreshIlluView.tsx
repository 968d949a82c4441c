import { ScrollView, StyleSheet, View } from 'react-native';
import type { TextKey } from '@/core/i18n';
import { i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { space } from '@/core/theme/layout';
import { TouchableIconFont } from '@/ui/controls/buttons';
import { DialogView } from '@/ui/overlays/DialogView';
import { Frame } from '@/ui/overlays/FrameHost';
import { useCover } from '@/ui/page/Covered';
import { SafeAreaBottomView, SafeAreaTopView } from '@/ui/page/safeArea';
import { type AssetKey, useAssets } from '@/ui/pictures/assets';
import { SubImage } from '@/ui/pictures/SubImage';
import { SubText, TextWeight } from '@/ui/text/SubText';

const PICTURES: [caption: TextKey, picture: AssetKey][] = [
  ['quick_refresh_tips_2', 'quickRefreshIllu0'],
  ['quick_refresh_tips_1', 'quickRefreshIllu1'],
];
const ANSWERS: [question: TextKey, answer: TextKey][] = [
  ['quick_refresh_tips_19', 'quick_refresh_tips_20'],
  ['quick_refresh_tips_21', 'quick_refresh_tips_22'],
  ['quick_refresh_tips_23', 'quick_refresh_tips_24'],
];

export interface QuickRefreshIlluViewProps {
  isVisible: boolean;
  onClosePress(): void;
}

/** Full-screen explanation of the quick mode. */
export const QuickRefreshIlluView = ({ isVisible, onClosePress }: QuickRefreshIlluViewProps) =>
  isVisible ? (
    <Frame>
      <Explanation onClosePress={onClosePress} />
    </Frame>
  ) : null;

function Explanation({ onClosePress }: Pick<QuickRefreshIlluViewProps, 'onClosePress'>) {
  const { appColor } = useUserInterfaceStyle();
  const assets = useAssets();
  useCover(true, onClosePress);
  return (
    <DialogView
      label={i18nt('quick_refresh_tips_16')}
      style={[StyleSheet.absoluteFill, { backgroundColor: appColor.background_default }]}
    >
      <SafeAreaTopView />
      <View style={styles.head}>
        <SubText preset="headline" role="heading" style={styles.title}>
          {i18nt('quick_refresh_tips_16')}
        </SubText>
        <TouchableIconFont name="close1" label={i18nt('close')} onPress={onClosePress} />
      </View>
      <ScrollView contentContainerStyle={styles.content}>
        <SubText preset="title">{i18nt('quick_refresh_tips_17')}</SubText>
        <SubText>{i18nt('quick_refresh_tips_18')}</SubText>
        {PICTURES.map(([caption, picture]) => (
          <View key={picture} style={styles.block}>
            <SubText preset="note">{i18nt(caption)}</SubText>
            <SubImage source={assets[picture]} style={styles.picture} resizeMode="contain" />
          </View>
        ))}
        {ANSWERS.map(([question, answer]) => (
          <View key={question} style={styles.block}>
            <SubText weight={TextWeight.MEDIUM}>{i18nt(question)}</SubText>
            <SubText preset="note">{i18nt(answer)}</SubText>
          </View>
        ))}
        <SubText preset="note" tone="quiet">
          {i18nt('quick_refresh_tips_25')}
        </SubText>
        <SafeAreaBottomView />
      </ScrollView>
    </DialogView>
  );
}

const styles = StyleSheet.create({
  head: {
    minHeight: 56,
    paddingLeft: space.l,
    paddingRight: space.xs,
    flexDirection: 'row',
    alignItems: 'center',
  },
  title: { flex: 1 },
  content: { padding: space.l, paddingTop: space.s, gap: space.l },
  block: { gap: space.xs },
  picture: { width: '100%', height: 'auto', aspectRatio: 933 / 480, maxWidth: 480 },
});
