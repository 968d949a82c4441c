import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { i18nt } from '@/core/i18n';
import { setFontSize } from '@/core/metrics';
import { useUserInterfaceStyle } from '@/core/theme';
import { space, TOUCH_SIZE } from '@/core/theme/layout';
import { SubTouchableOpacity } from '@/ui/controls/SubTouchableOpacity';
import { Icon } from '@/ui/icons/Icon';
import { CoverModalView, ModalViewPostion } from '@/ui/overlays/CoverModalView';
import { DialogCard } from '@/ui/overlays/DialogCard';
import { Card, SectionTitle } from '@/ui/page/Card';
import { StaleLine } from '@/ui/states/StaleLine';
import { SubText } from '@/ui/text/SubText';
import { TextLink } from '@/ui/text/TextLink';
import { ValueOnItsWay } from '@/ui/text/ValueOnItsWay';
import { ValueText } from '@/ui/text/ValueText';
import type { AccumulateItem } from '../model';

interface AccumulateDataViewProps {
  data: AccumulateItem[];
  /** Set if the totals could not be loaded. */
  onRetry?(): void;
  /** Opens the settings of the house, where the revenue per kWh is set. */
  onConfigPress?(): void;
}

/** Width of a value with unit and symbol, in multiples of the font size. */
const FIGURE_WIDTH = 7.25;

/** Removes the last sentence, which mentions a link that is not available. */
const withoutLastSentence = (text: string) => text.replace(/[^.。]*$/, '');

/** Shows the totals since the house was commissioned, with an explanation. */
export const AccumulateDataView = memo(function AccumulateDataView({
  data,
  onRetry,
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
  const [before = '', after] = i18nt('report_accumulate_tips2').split('XX');
  return (
    <>
      <SubTouchableOpacity onPress={() => setExplained(true)} style={styles.header}>
        <SectionTitle right={<Icon name="Question" size={20} color={appColor.text_supplementary} />}>
          {i18nt('report_accumulate')}
        </SectionTitle>
      </SubTouchableOpacity>
      {onRetry && <StaleLine onRetry={onRetry} />}
      <View style={styles.cards}>
        {data.map(({ key, icon, title, value }) => (
          <Card
            key={key}
            isPadded={false}
            style={[styles.card, { minWidth: FIGURE_WIDTH * setFontSize(22) }]}
          >
            <SubText preset="note">{i18nt(title)}</SubText>
            <View style={styles.value}>
              <View style={styles.figure}>{value ? <ValueText value={value} /> : <ValueOnItsWay />}</View>
              <Icon name={icon} size={20} color={appColor.mainTheme} />
            </View>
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
              {onConfigPress ? before : withoutLastSentence(before)}
              {onConfigPress && (
                <TextLink preset="note" onPress={openConfig}>
                  {i18nt('report_accumulate_tips5').trimStart()}
                </TextLink>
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
  header: { minHeight: TOUCH_SIZE, justifyContent: 'flex-end' },
  cards: { flexDirection: 'row', flexWrap: 'wrap', gap: space.s },
  card: {
    flexGrow: 1,
    flexBasis: '45%',
    justifyContent: 'space-between',
    paddingVertical: space.s,
    paddingHorizontal: space.m,
  },
  value: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'flex-end',
    justifyContent: 'flex-end',
    gap: space.xs,
  },
  figure: { flexGrow: 1 },
  dialog: { paddingHorizontal: space.xl },
});
