/*
 * Renders a titled card with an add button and one row for each range, where a row joins a
 * RangeField with a delete icon and optional extra content. The card changes nothing itself.
 * Presses go up through RangeActions with the position of the row, and the parent answers with a
 * new list of ranges.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { space, TOUCH_SIZE } from '@/core/theme/layout';
import { labelled } from '@/core/values/texts';
import type { DayPlanPeriod } from '@/domain/micro-storage/plans/periods';
import { TouchableIconFont } from '@/ui/controls/buttons';
import { Card } from '@/ui/page/Card';
import { SubText } from '@/ui/text/SubText';
import type { TimeField } from './editing';
import { RangeField } from './RangeField';

export interface RangeActions {
  onAddPress(): void;
  /**
   * The index is the position in the ranges as they were rendered, so the owner has to apply it to
   * that same list in the same order.
   */
  onDeletePress(index: number): void;
  onTimeItemPress(index: number, field: TimeField): void;
}
interface RangesCardProps extends RangeActions {
  title: string;
  sign: ReactNode;
  /** Shown after the title. */
  explanation: ReactNode;
  ranges: DayPlanPeriod[];
  /** Adds further content to a range. */
  renderMore?(range: DayPlanPeriod, index: number): ReactNode;
}

/** Card with the ranges of a day for one purpose. */
export function RangesCard({
  title,
  sign,
  explanation,
  ranges,
  renderMore,
  onAddPress,
  onDeletePress,
  onTimeItemPress,
}: RangesCardProps) {
  const { appColor } = useUserInterfaceStyle();
  // Passing renderMore also switches the layout. Rows may then wrap, the times get a margin at
  // their right, and the part with the extra content grows too. Without it only the times grow,
  // which pushes the delete icon to the right end. Rows are keyed by index, so after a deletion
  // the later ranges move into the components of the rows before them; content from renderMore
  // should therefore draw its values from its arguments, not from state of its own.
  return (
    <Card style={styles.card}>
      <View style={styles.head}>
        {sign}
        <SubText preset="headline" role="heading" style={styles.title}>
          {title}
        </SubText>
        {explanation}
        <TouchableIconFont
          name="Abb-bliue"
          label={labelled(i18nt('ad_add'), title)}
          size={26}
          color={appColor.mainTheme}
          onPress={onAddPress}
          style={styles.add}
        />
      </View>
      {ranges.map((range, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a range is known by its place alone
        <View key={index} style={[styles.range, renderMore && styles.wrapping]}>
          <View style={[styles.growing, renderMore && styles.apart]}>
            <RangeField range={range} onPress={(field) => onTimeItemPress(index, field)} />
          </View>
          <View style={[styles.rest, renderMore && styles.growing]}>
            {renderMore?.(range, index)}
            <TouchableIconFont
              name="delete-red"
              label={labelled(i18nt('delete'), title)}
              size={20}
              color={appColor.text_supplementary}
              onPress={() => onDeletePress(index)}
            />
          </View>
        </View>
      ))}
    </Card>
  );
}

/**
 * In the head, the automatic left margin of the add button takes up the free width and holds the
 * button at the right end, while a long title shrinks instead of pushing it out.
 */
const styles = StyleSheet.create({
  // The icons at the right end have their own margins.
  card: { gap: space.s, paddingVertical: space.s, paddingRight: space.xs },
  head: { minHeight: TOUCH_SIZE, flexDirection: 'row', alignItems: 'center', gap: space.s },
  title: { flexShrink: 1 },
  add: { marginLeft: 'auto' },
  range: { flexDirection: 'row', alignItems: 'center', paddingBottom: space.xs },
  // With the largest type the other parts wrap below the times.
  wrapping: { flexWrap: 'wrap', rowGap: space.s },
  apart: { marginRight: space.m },
  rest: { flexDirection: 'row', alignItems: 'center' },
  growing: { flexGrow: 1 },
});
