import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { i18nt } from '../../../core/i18n';
import { setFontSize } from '../../../core/metrics';
import { type AppColor, useUserInterfaceStyle } from '../../../core/theme';
import { currencyUnitCovert, UnitType, unitConvert } from '../../../core/units';
import { Card } from '../../../ui/Card';
import { space } from '../../../ui/layout';
import { getTextStyle, SubText, type TextPreset } from '../../../ui/SubText';
import { ValueText } from '../../../ui/ValueText';
import type { HouseKind } from '../../house/model/kinds';
import type { HouseRealtimeInfo } from '../../house/model/live';
import { getDailyCards } from '../dailyCards';
import { isOfToday } from '../live';

export interface DailyCardsProps {
  /** Until it is known, empty cards keep the place. */
  kind?: HouseKind;
  live?: HouseRealtimeInfo;
  timezone?: string;
  /** As it is shown beside sums. */
  currency?: string;
}

/** What the day has brought so far; the sums of another day are none. */
export function DailyCards({ kind, live, timezone, currency }: DailyCardsProps) {
  const { appColor } = useUserInterfaceStyle();
  const today = live && isOfToday(live, timezone) ? live : {};
  if (!kind) return <EmptyCards />;
  const cards = getDailyCards(kind).map(({ periodTitle, rtApiKey, chartColor, unit }) => {
    const value = today[rtApiKey as 'useValue'];
    const isMoney = unit?.key === UnitType.CURRENCY.key;
    const color = appColor[chartColor as keyof AppColor] as string;
    return {
      name: (
        <View style={styles.title}>
          {/* Money flows along no line of the diagram, whose colours these are. */}
          {!isMoney && <View style={[styles.dot, { backgroundColor: color }]} />}
          <SubText preset="note" style={styles.name}>
            {i18nt(periodTitle?.DAY ?? '')}
          </SubText>
        </View>
      ),
      value: (
        <ValueText
          value={isMoney ? currencyUnitCovert({ value, currency }) : unitConvert({ value, type: unit })}
        />
      ),
    };
  });
  return <Cards cards={cards} />;
}

/** Two in a row, as long as their words fit. */
function Cards({ cards }: { cards: { name: ReactNode; value: ReactNode }[] }) {
  const { width } = useWindowDimensions();
  const isPaired = (width - 2 * space.l - space.s) / 2 > 9 * setFontSize(14);
  return (
    <View style={styles.cards}>
      {cards.map(({ name, value }, place) => {
        const isWide = !isPaired || (place === 0 && cards.length % 2 === 1);
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: the cards of a house never change places
          <Card key={place} isPadded={false} style={[styles.card, isWide ? styles.wide : styles.half]}>
            {name}
            {value}
          </Card>
        );
      })}
    </View>
  );
}

function EmptyCards() {
  const { appColor } = useUserInterfaceStyle();
  const bar = (preset: TextPreset, width: number) => (
    <View style={[styles.line, { height: getTextStyle(preset).lineHeight }]}>
      <View style={[styles.bar, { width, backgroundColor: appColor.card_line }]} />
    </View>
  );
  const card = { name: bar('note', 96), value: bar('figure', 64) };
  return (
    <View aria-hidden>
      <Cards cards={[card, card, card, card, card]} />
    </View>
  );
}

const styles = StyleSheet.create({
  cards: { flexDirection: 'row', flexWrap: 'wrap', gap: space.s },
  card: {
    flexGrow: 1,
    paddingVertical: space.s,
    paddingHorizontal: space.m,
    justifyContent: 'space-between',
  },
  half: { flexBasis: '45%' },
  wide: {
    flexBasis: '100%',
    minHeight: 48,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: space.m,
  },
  title: { flexDirection: 'row', alignItems: 'baseline', gap: space.xs },
  dot: { width: 8, height: 8, borderRadius: 2 },
  name: { flexShrink: 1 },
  line: { justifyContent: 'center' },
  bar: { height: 10, borderRadius: 5, opacity: 0.7 },
});
