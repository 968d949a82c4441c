import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { i18nt, type TextKey } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { radius, space } from '@/core/theme/layout';
import { SubmitButton } from '@/ui/controls/buttons';
import { DialogView } from '@/ui/overlays/DialogView';
import { Frame } from '@/ui/overlays/FrameHost';
import { useCover } from '@/ui/page/Covered';
import { SubText } from '@/ui/text/SubText';
import { type EditOption, EditorToolbar } from './EditorToolbar';

const STEPS: readonly { key: EditOption; title: TextKey; content: TextKey }[] = [
  { key: 'add', title: 'system_layout_guide_title0', content: 'system_layout_guide_content0' },
  { key: 'edit', title: 'system_layout_guide_title1', content: 'system_layout_guide_content1' },
  { key: 'delete', title: 'system_layout_guide_title2', content: 'system_layout_guide_content2' },
  { key: 'bind', title: 'system_layout_guide_title3', content: 'system_layout_guide_content3' },
  { key: 'unbind', title: 'system_layout_guide_title4', content: 'system_layout_guide_content4' },
  { key: 'line', title: 'system_layout_guide_title5', content: 'system_layout_guide_content5' },
];

/** Explains the toolbar button by button. The back key leaves the page, and the guide comes again next time. */
export function SystemLayoutGuideView({ onClose }: { onClose(isClosed: true): void }) {
  const { appColor } = useUserInterfaceStyle();
  const { height } = useWindowDimensions();
  const [step, setStep] = useState(0);
  const navigation = useNavigation();
  useCover(true, () => navigation.goBack());
  const { key, title, content } = STEPS[step]!;
  const isLast = step === STEPS.length - 1;
  const close = () => onClose(true);
  return (
    <Frame>
      <DialogView label={i18nt(title)} style={[StyleSheet.absoluteFill, styles.page]}>
        <View style={[styles.card, { backgroundColor: appColor.card_bg_pop }]}>
          <SubText preset="headline" role="heading">
            {i18nt(title)}
          </SubText>
          <ScrollView key={key} style={[styles.content, { maxHeight: height * 0.4 }]}>
            <SubText preset="note">{i18nt(content)}</SubText>
          </ScrollView>
          <View style={styles.buttons}>
            <SubmitButton
              preset="secondary"
              title={i18nt(isLast ? 'system_layout_guide_button2' : 'system_layout_guide_button0')}
              onPress={isLast ? () => setStep(0) : close}
            />
            <SubmitButton
              title={i18nt(isLast ? 'system_layout_guide_button3' : 'system_layout_guide_button1')}
              onPress={isLast ? close : () => setStep(step + 1)}
            />
          </View>
        </View>
        <EditorToolbar actions={{}} explained={key} />
      </DialogView>
    </Frame>
  );
}

const styles = StyleSheet.create({
  page: { justifyContent: 'flex-end', backgroundColor: '#00000060' },
  card: { margin: space.m, marginBottom: space.s, padding: space.l, gap: space.m, borderRadius: radius.card },
  content: { flexGrow: 0 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: space.m },
});
