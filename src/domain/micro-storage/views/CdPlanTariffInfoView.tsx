import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Line, Path } from 'react-native-svg';
import { i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { space } from '@/core/theme/layout';
import { parseCurrentDateTime, type ZoneName } from '@/core/values/dates';
import { showDecimalPoint } from '@/core/values/units';
import type { PriceSegment } from '@/domain/tariffs/detail';
import { findPriceNow, getPriceLines, getPricePath, showPriceRange } from '@/domain/tariffs/priceCurve';
import { SubText } from '@/ui/text/SubText';
import { PLAN_LOOKS } from '../plans/planLooks';
import type { CdPlan } from '../plans/week';
import { findChargingNowPeriod } from '../transforms';
import { CdPlanItemView } from './CdPlanItemView';

interface CdPlanTariffInfoViewProps {
  cdPlan: Partial<CdPlan>;
  tariffDataList: PriceSegment[];
  timezone?: ZoneName;
}

/** Shows the electricity prices of a day above the battery's plan. */
export function CdPlanTariffInfoView({ cdPlan, tariffDataList, timezone }: CdPlanTariffInfoViewProps) {
  const { hour, minute } = parseCurrentDateTime(timezone);
  const now = hour * 60 + minute;
  const price = findPriceNow(tariffDataList, now);
  const { chargeList = [], disChargeList = [] } = cdPlan;
  const active = findChargingNowPeriod([...chargeList, ...disChargeList], timezone);
  const state = active ? (chargeList.includes(active) ? 'CHARGING' : 'DISCHARGE') : 'STATIC';
  return (
    <View style={styles.view}>
      {price && (
        <View style={styles.now}>
          <View style={styles.text}>
            <SubText preset="caption">{showPriceRange(price)}</SubText>
            <SubText preset="figureSmall">
              {`${price.currency} ${showDecimalPoint(String(price.price))}`}
            </SubText>
          </View>
          <View style={[styles.text, styles.right]}>
            <SubText preset="caption">{i18nt(PLAN_LOOKS[state].title)}</SubText>
            {active?.power != null && <SubText preset="figureSmall">{`${active.power} W`}</SubText>}
          </View>
        </View>
      )}
      <TariffChartView tariffDataList={tariffDataList} now={now} />
      <CdPlanItemView {...cdPlan} now={now / 60} />
    </View>
  );
}

const HEIGHT = 84;
/** Prevents lines and dots at the edge from being cut off. */
const EDGE = 6;

/** Has the same width as the bar of the plan, so that the hours are aligned. */
function TariffChartView({ tariffDataList, now }: { tariffDataList: PriceSegment[]; now: number }) {
  const { appColor } = useUserInterfaceStyle();
  const [width, setWidth] = useState(0);
  const lines = getPriceLines(tariffDataList);
  const [top, , bottom] = lines;
  const current = findPriceNow(tariffDataList, now);
  const x = (now * width) / 1440;
  return (
    <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)} style={styles.chart}>
      {width > 0 && (
        <Svg width={width} height={HEIGHT + 2 * EDGE} viewBox={`0 ${-EDGE} ${width} ${HEIGHT + 2 * EDGE}`}>
          {lines.map((value, index) => (
            <Line
              key={value}
              x2={width}
              y1={(index * HEIGHT) / 2}
              y2={(index * HEIGHT) / 2}
              stroke={appColor.card_line}
            />
          ))}
          <Line x1={x} x2={x} y2={HEIGHT} stroke={appColor.text_supplementary} />
          <Path
            d={getPricePath(tariffDataList, width, HEIGHT)}
            fill="none"
            stroke={appColor.chart_teal_5}
            strokeWidth={2}
          />
          {current && (
            <Circle
              cx={x}
              cy={((top - current.price) * HEIGHT) / (top - bottom)}
              r={5}
              fill={appColor.text_headline}
              stroke={appColor.card_bg_pop}
              strokeWidth={2}
            />
          )}
        </Svg>
      )}
      {lines.map((value, index) => (
        <SubText key={value} preset="caption" style={[styles.label, { top: (index * HEIGHT) / 2 + EDGE }]}>
          {showDecimalPoint(String(value))}
        </SubText>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  view: { gap: space.s },
  now: { flexDirection: 'row', justifyContent: 'space-between', gap: space.m },
  text: { flexShrink: 1 },
  right: { alignItems: 'flex-end' },
  chart: { height: HEIGHT + 2 * EDGE, marginTop: space.s },
  /** Above its line. */
  label: { position: 'absolute', right: 0, transform: [{ translateY: '-100%' }] },
});
