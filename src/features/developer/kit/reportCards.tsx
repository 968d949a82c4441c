import { PeriodType } from '@/config/enums';
import { HudUtil } from '@/core/hud';
import { UnitType, unitConvert } from '@/core/values/units';
import { ChartCardView } from '@/domain/charts/views/ChartCardView';
import { PowerAnalysisCardView } from '@/domain/charts/views/PowerAnalysisCardView';
import { EconomyReturnCardView, ValueReturnCardView } from '@/domain/charts/views/ReturnCards';
import type { ChartAnswer, ChartParameter } from '@/ui/charts';
import { toChartSeries } from '@/ui/charts/data/series';
import { SectionTitle } from '@/ui/page/Card';

const draw = (toValue: (hour: number) => number) =>
  toChartSeries(
    Array.from({ length: 96 }, (_, slot) => {
      const value = toValue(slot / 4);
      return { x: slot * 900, y: value, value, timeStamp: slot * 900 };
    }),
  );
const sun = draw((hour) => 4200 * Math.max(0, Math.sin(((hour - 6) / 14) * Math.PI)));
const level = draw((hour) => 20 + 3 * Math.min(hour, 14));

const SUN: ChartParameter = { key: 'sun', title: 'Solar', color: 'chart_yellow', unit: UnitType.POWER };
const LEVEL: ChartParameter = {
  key: 'BATTERY_SOC',
  title: 'Level',
  color: 'chart_green1',
  unit: UnitType.PERCENT,
};
const CHARTS: { parameters: ChartParameter[]; series: ChartAnswer }[] = [
  { parameters: [SUN, LEVEL], series: { sun, BATTERY_SOC: level } },
  { parameters: [LEVEL], series: { BATTERY_SOC: level } },
];
const energy = (value: number) => unitConvert({ value, type: UnitType.ENERGY });
const explain = (message: string) => void HudUtil.tell({ message });

/** Cards for reports: charts, shares and income. */
export const ReportCards = () => (
  <>
    <ChartCardView
      title="Report cards"
      period={PeriodType.Day}
      charts={CHARTS}
      statisticalList={[
        { title: 'Produced', unitedValue: energy(31.4), icon: 'today_gen' },
        { title: 'Used', unitedValue: energy(18.2), icon: 'today_con' },
      ]}
    />
    <PowerAnalysisCardView
      data={{
        selfSufficientRatio: 0.29,
        selfSufficientColor: 'chart_green1',
        householdConsumedColor: 'chart_yellow',
      }}
      onAutarkyTipsPress={explain}
      onSelfConsumedTipsPress={explain}
    />
    <SectionTitle>What a house gives</SectionTitle>
    <ValueReturnCardView co2={0.42} tree={23} />
    <EconomyReturnCardView price={0.29} income="412.60" currency="EUR" />
    <EconomyReturnCardView onSetPricePress={() => explain('Price')} />
  </>
);
