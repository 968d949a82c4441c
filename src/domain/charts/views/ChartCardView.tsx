import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PeriodType } from '@/config/enums';
import { useUserInterfaceStyle } from '@/core/theme';
import { space } from '@/core/theme/layout';
import type { ValueBean } from '@/core/values/units';
import { type ChartAnswer, type ChartParameter, PeriodChart, type XAxis } from '@/ui/charts';
import { Icon } from '@/ui/icons/Icon';
import type { IconName } from '@/ui/icons/icons';
import { Card, SectionTitle } from '@/ui/page/Card';
import { SubText } from '@/ui/text/SubText';
import { ValueText } from '@/ui/text/ValueText';

interface ChartContentViewProps {
  /** Parameters can start hidden. */
  parameters: ChartParameter[];
  series?: ChartAnswer | null;
  period: PeriodType;
  timeAxis?: XAxis;
  isLoading?: boolean;
}

const LEVEL = 'BATTERY_SOC';

/** Battery levels always have an axis up to 100 %. */
function fillAxis(parameters: ChartParameter[], series?: ChartAnswer | null) {
  const level = parameters.length === 1 && parameters[0]!.key === LEVEL ? series?.[LEVEL] : undefined;
  return level && Number.isFinite(level.max) ? { [LEVEL]: { ...level, min: 0, max: 100 } } : series;
}

/** A chart with a legend that shows and hides its values. New parameters reset the choice. */
export function ChartContentView({ parameters, series, period, timeAxis, isLoading }: ChartContentViewProps) {
  const [pressed, setPressed] = useState({ parameters, period });
  const isPressed = pressed.period.key === period.key;
  const shown = isPressed && sameKeys(pressed.parameters, parameters) ? pressed.parameters : parameters;
  const shownSeries = useMemo(() => fillAxis(parameters, series), [parameters, series]);
  return (
    <PeriodChart
      period={period}
      parameters={shown}
      series={shownSeries}
      timeAxis={timeAxis}
      state={isLoading ? 'loading' : 'ready'}
      height={150}
      onParameterPress={(key) =>
        setPressed({
          period,
          parameters: shown.map((each) => (each.key === key ? { ...each, isHidden: !each.isHidden } : each)),
        })
      }
    />
  );
}

const sameKeys = (a: ChartParameter[], b: ChartParameter[]) =>
  a.length === b.length && a.every(({ key }, index) => key === b[index]?.key);

export interface StatisticalDataBarProps {
  statisticalList?: { title: string; unitedValue: ValueBean; icon: IconName }[];
}

/** Shows sums of a period side by side. */
export function StatisticalDataBar({ statisticalList = [] }: StatisticalDataBarProps) {
  const { appColor } = useUserInterfaceStyle();
  if (!statisticalList.length) return null;
  return (
    <Card style={styles.sums}>
      {statisticalList.map(({ title, unitedValue, icon }) => (
        <View key={title} style={styles.sum}>
          <Icon name={icon} color={appColor.text_body} />
          <ValueText preset="figureSmall" value={unitedValue} />
          <SubText preset="caption">{title}</SubText>
        </View>
      ))}
    </Card>
  );
}

interface ChartCardViewProps extends StatisticalDataBarProps {
  title: string;
  charts: Pick<ChartContentViewProps, 'parameters' | 'series' | 'timeAxis'>[];
  period: PeriodType;
  isLoadingChart?: boolean;
}

/** A card with several charts of one period and its sums. On the kit's page only: screens have `PeriodChart`. */
export const ChartCardView = ({
  title,
  charts,
  period,
  isLoadingChart,
  statisticalList,
}: ChartCardViewProps) => (
  <>
    <SectionTitle>{title}</SectionTitle>
    {charts.map((chart) => (
      <ChartContentView
        key={chart.parameters.map(({ key }) => key).join()}
        {...chart}
        period={period}
        isLoading={isLoadingChart}
      />
    ))}
    <StatisticalDataBar statisticalList={statisticalList} />
  </>
);

const styles = StyleSheet.create({
  sums: { flexDirection: 'row', flexWrap: 'wrap', gap: space.m },
  sum: { flexGrow: 1, flexBasis: '25%', alignItems: 'center', gap: space.xs },
});
