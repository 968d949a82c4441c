import { StyleSheet, View } from 'react-native';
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

/** Two stand in a row, as long as their words fit. */
const getCardStyle = () => [styles.card, { minWidth: 9 * setFontSize(14) }];

/** What the day has brought so far; the sums of another day are none. */
export function DailyCards({ kind, live, timezone, currency }: DailyCardsProps) {
  const { appColor } = useUserInterfaceStyle();
  const today = live && isOfToday(live, timezone) ? live : {};
  if (!kind) return <EmptyCards />;
  return (
    <View style={styles.cards}>
      {getDailyCards(kind).map(({ key, periodTitle, rtApiKey, chartColor, unit }) => {
        const value = today[rtApiKey as 'useValue'];
        const isMoney = unit?.key === UnitType.CURRENCY.key;
        return (
          <Card key={key} style={getCardStyle()}>
            <View style={styles.title}>
              <View
                style={[styles.dot, { backgroundColor: appColor[chartColor as keyof AppColor] as string }]}
              />
              <SubText preset="note" style={styles.name}>
                {i18nt(periodTitle?.DAY ?? '')}
              </SubText>
            </View>
            <ValueText
              value={isMoney ? currencyUnitCovert({ value, currency }) : unitConvert({ value, type: unit })}
            />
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
  return (
    <View style={styles.cards} aria-hidden>
      {[1, 2, 3, 4].map((place) => (
        <Card key={place} style={getCardStyle()}>
          {bar('note', 96)}
          {bar('figure', 64)}
        </Card>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  cards: { flexDirection: 'row', flexWrap: 'wrap', gap: space.s },
  card: { flexGrow: 1, flexBasis: '45%', paddingVertical: space.s, paddingHorizontal: space.m },
  title: { flexDirection: 'row', alignItems: 'baseline', gap: space.s },
  dot: { width: 8, height: 8, borderRadius: 2 },
  name: { flexShrink: 1 },
  line: { justifyContent: 'center' },
  bar: { height: 10, borderRadius: 5, opacity: 0.7 },
});
