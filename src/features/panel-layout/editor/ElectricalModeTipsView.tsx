import { type Ref, useImperativeHandle, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { i18nt, type TextKey } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { space } from '@/core/theme/layout';
import { Icon } from '@/ui/icons/Icon';
import { CoverModalView } from '@/ui/overlays/CoverModalView';
import { SheetCard } from '@/ui/overlays/SheetCard';
import { SubText, TextWeight } from '@/ui/text/SubText';

const STEPS: { title: TextKey; texts: TextKey[] }[] = [
  { title: 'system_layout_electrical_tips1', texts: ['system_layout_electrical_tips2'] },
  {
    title: 'system_layout_electrical_tips3',
    texts: ['system_layout_electrical_tips4', 'system_layout_electrical_tips5'],
  },
];

export interface ElectricalModeTipsHandle {
  showTips(): void;
}

/** Explains how to draw connections. */
export function ElectricalModeTipsView({ ref }: { ref?: Ref<ElectricalModeTipsHandle> }) {
  const { appColor } = useUserInterfaceStyle();
  const [isShown, setShown] = useState(false);
  const close = () => setShown(false);
  useImperativeHandle(ref, () => ({ showTips: () => setShown(true) }));
  return (
    <CoverModalView visible={isShown} onCancel={close}>
      <SheetCard title={i18nt('system_layout_edit_opt_electrical_link')} onClose={close}>
        <ScrollView style={styles.scroll} contentContainerStyle={styles.steps}>
          <SubText preset="note">{i18nt('system_layout_electrical_tips0')}</SubText>
          {STEPS.map(({ title, texts }) => (
            <View key={title} style={styles.step}>
              <SubText weight={TextWeight.MEDIUM}>{i18nt(title)}</SubText>
              {texts.map((text) => (
                <SubText key={text}>{i18nt(text)}</SubText>
              ))}
            </View>
          ))}
          <View style={styles.hint}>
            <Icon name="about-fill" size={18} color={appColor.text_body} />
            <SubText preset="note" style={styles.text}>
              {i18nt('system_layout_electrical_tips6')}
            </SubText>
          </View>
        </ScrollView>
      </SheetCard>
    </CoverModalView>
  );
}

const styles = StyleSheet.create({
  scroll: { flexGrow: 0, flexShrink: 1 },
  steps: { gap: space.l },
  step: { gap: space.xs },
  hint: { flexDirection: 'row', gap: space.s },
  text: { flex: 1 },
});
