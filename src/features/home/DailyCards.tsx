import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { i18nt } from '@/core/i18n';
import { setFontSize } from '@/core/metrics';
import { useUserInterfaceStyle } from '@/core/theme';
import { space } from '@/core/theme/layout';
import { currencyUnitCovert, unitConvert } from '@/core/values/units';
import type { LiveParameter } from '@/domain/house/live/chartParameters';
import type { HouseRealtimeInfo } from '@/domain/house/live/model';
import type { HouseKind } from '@/domain/house/model/kinds';
import { Card } from '@/ui/page/Card';
import { getTextStyle, SubText, type TextPreset } from '@/ui/text/SubText';
import { ValueText } from '@/ui/text/ValueText';
import { getDailyCards } from './dailySums';
import { isOfToday } from './live';

export interface DailyCardsProps {
  /** Until it is known, empty cards reserve the space. */
  kind?: HouseKind;
  live?: HouseRealtimeInfo;
  timezone?: string;
  /** Symbol shown beside sums of money. */
  currency?: string;
}

/** Kind of most houses. */
const USUAL: HouseKind = 'SOLAR_BATTERY';

/** Shows the sums of the day. Sums of another day are ignored. */
export function DailyCards({ kind, live, timezone, currency }: DailyCardsProps) {
  const { appColor } = useUserInterfaceStyle();
  const today = live && isOfToday(live, timezone) ? live : {};
  const { income, sums } = getDailyCards(kind ?? USUAL);
  const names = sums.map(getName);
  const isPaired = useFitsPairs(names);
  return (
    <View style={styles.cards} aria-hidden={!kind}>
      {income && (
        <View style={styles.income}>
          {kind ? (
            <SubText preset="headline">{getName(income)}</SubText>
          ) : (
            <Bar preset="headline" width={96} />
          )}
          {kind ? (
            <ValueText value={currencyUnitCovert({ value: today.incomeValue, currency })} />
          ) : (
            <Bar preset="figure" width={72} />
          )}
        </View>
      )}
      {sums.map(({ key, rtApiKey, chartColor, unit }, place) => {
        const isWide = !isPaired || (place === 0 && sums.length % 2 === 1);
        const value = unitConvert({ value: today[rtApiKey], type: unit });
        return (
          <Card key={key} isPadded={false} style={[styles.card, isWide ? styles.wide : styles.half]}>
            {kind ? (
              <Name color={appColor[chartColor]}>{names[place]}</Name>
            ) : (
              <Bar preset="note" width={96} />
            )}
            {kind ? (
              <ValueText preset="figureSmall" value={value} />
            ) : (
              <Bar preset="figureSmall" width={64} />
            )}
          </Card>
        );
      })}
    </View>
  );
}

const getName = ({ dayTitle }: LiveParameter) => i18nt(dayTitle);

const Name = ({ color, children }: { color?: string; children?: string }) => (
  <View style={styles.title}>
    <View style={[styles.dot, { backgroundColor: color }]} />
    <SubText preset="note" style={styles.name}>
      {children}
    </SubText>
  </View>
);

/** Average width of a letter in multiples of the font size. */
const LETTER_WIDTH = 0.52;
/** Whether the names of two cards fit side by side. */
function useFitsPairs(names: string[]): boolean {
  const { width } = useWindowDimensions();
  const room = (width - 2 * space.l - space.s) / 2 - 2 * space.m - DOT - space.xs;
  const longest = Math.max(...names.map(({ length }) => length));
  return longest * LETTER_WIDTH * setFontSize(14) <= room;
}

/** Placeholder for a text. */
function Bar({ preset, width }: { preset: TextPreset; width: number }) {
  const { appColor } = useUserInterfaceStyle();
  return (
    <View style={[styles.line, { height: getTextStyle(preset).lineHeight }]}>
      <View style={[styles.bar, { width, backgroundColor: appColor.card_line }]} />
    </View>
  );
}

const DOT = 8;
const styles = StyleSheet.create({
  cards: { flexDirection: 'row', flexWrap: 'wrap', gap: space.s },
  income: {
    width: '100%',
    marginTop: space.xs,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    columnGap: space.m,
  },
  card: {
    flexGrow: 1,
    paddingVertical: space.s,
    paddingHorizontal: space.m,
    justifyContent: 'space-between',
  },
  half: { flexBasis: '45%' },
  wide: {
    flexBasis: '100%',
    minHeight: 40,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'center',
    alignItems: 'center',
    columnGap: space.m,
  },
  title: { flexDirection: 'row', alignItems: 'baseline', gap: space.xs },
  dot: { width: DOT, height: DOT, borderRadius: 2 },
  name: { flexShrink: 1 },
  line: { justifyContent: 'center' },
  bar: { height: 10, borderRadius: 5, opacity: 0.7 },
});
