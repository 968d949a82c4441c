import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { i18nt } from '../../../core/i18n';
import { useUserInterfaceStyle } from '../../../core/theme';
import { TouchableIconFont } from '../../../ui/buttons';
import { Card, SectionTitle } from '../../../ui/Card';
import { CoverModalView, ModalViewPostion } from '../../../ui/CoverModalView';
import { DialogCard } from '../../../ui/DialogCard';
import { Glyph } from '../../../ui/Glyph';
import { space } from '../../../ui/layout';
import { SubText } from '../../../ui/SubText';
import { ValueText } from '../../../ui/ValueText';
import type { AccumulateItem } from '../model';

interface AccumulateDataViewProps {
  data: AccumulateItem[];
  /** Opens the house's settings, where its revenue per kWh is set. */
  onConfigPress?(): void;
}

/** What the house has done since it was built, and how that is reckoned. */
export const AccumulateDataView = memo(function AccumulateDataView({
  data,
  onConfigPress,
}: AccumulateDataViewProps) {
  const { appColor } = useUserInterfaceStyle();
  const [isExplained, setExplained] = useState(false);
  if (!data.length) return null;
  const close = () => setExplained(false);
  const openConfig = () => {
    close();
    onConfigPress?.();
  };
  const [before, after] = i18nt('report_accumulate_tips2').split('XX');
  return (
    <>
      <SectionTitle
        right={
          <TouchableIconFont
            name="Question"
            size={20}
            label={i18nt('report_accumulate_tips0')}
            color={appColor.text_supplementary}
            onPress={() => setExplained(true)}
          />
        }
      >
        {i18nt('report_accumulate')}
      </SectionTitle>
      <View style={styles.cards}>
        {data.map(({ key, icon, title, value }) => (
          <Card key={key} style={styles.card}>
            <View style={styles.title}>
              <Glyph name={icon} size={18} color={appColor.mainTheme} />
              <SubText preset="note" style={styles.name}>
                {i18nt(title)}
              </SubText>
            </View>
            <ValueText value={value} />
          </Card>
        ))}
      </View>
      <CoverModalView visible={isExplained} position={ModalViewPostion.Center} onCancel={close}>
        <View style={styles.dialog}>
          <DialogCard
            title={i18nt('report_accumulate_tips0')}
            buttons={[{ title: i18nt('i_know'), onPress: close }]}
          >
            <SubText preset="note">{i18nt('report_accumulate_tips1')}</SubText>
            <SubText preset="note">
              {before}
              {onConfigPress && (
                <SubText preset="note" tone="accent" role="link" onPress={openConfig}>
                  {i18nt('report_accumulate_tips5')}
                </SubText>
              )}
              {after}
            </SubText>
            <SubText preset="note">{i18nt('report_accumulate_tips3')}</SubText>
            <SubText preset="note">{i18nt('report_accumulate_tips4')}</SubText>
          </DialogCard>
        </View>
      </CoverModalView>
    </>
  );
});

const styles = StyleSheet.create({
  cards: { flexDirection: 'row', flexWrap: 'wrap', gap: space.m },
  card: { flexGrow: 1, flexBasis: '45%', gap: space.xs, justifyContent: 'space-between' },
  title: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  name: { flex: 1 },
  dialog: { paddingHorizontal: space.xl },
});
