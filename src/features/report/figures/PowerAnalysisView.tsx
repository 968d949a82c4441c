import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { setFontSize } from '@/core/metrics';
import { useUserInterfaceStyle } from '@/core/theme';
import { radius, space } from '@/core/theme/layout';
import type { ColorName } from '@/core/theme/palettes';
import { showDecimalPoint, UnitType, unitConvert } from '@/core/values/units';
import { Icon } from '@/ui/icons/Icon';
import { Card } from '@/ui/page/Card';
import { SubText } from '@/ui/text/SubText';
import { ValueOnItsWay } from '@/ui/text/ValueOnItsWay';
import { ValueText } from '@/ui/text/ValueText';
import type { PowerAnalysisCard } from './powerCards';

const BAR_HEIGHT = 10;

/** Shows an energy total and its parts. */
export const PowerAnalysisView = memo(function PowerAnalysisView({ card }: { card: PowerAnalysisCard }) {
  const { icon, title, value, parts, isComing } = card;
  const { appColor } = useUserInterfaceStyle();
  const colorOf = (color: ColorName) => ({ backgroundColor: appColor[color] });
  return (
    <Card style={styles.card}>
      <View style={styles.total}>
        <Icon name={icon} size={20} color={appColor.text_body} />
        <SubText preset="note" style={styles.title}>
          {title}
        </SubText>
        {isComing ? <ValueOnItsWay /> : <ValueText value={value} />}
      </View>
      {parts.length > 0 && (
        <>
          <View style={[styles.bar, colorOf('chart_nothing')]}>
            {parts.map(({ key, color, percent }) =>
              percent ? <View key={key} style={[{ width: `${percent}%` }, colorOf(color)]} /> : null,
            )}
          </View>
          <View style={styles.legend}>
            {parts.map(({ key, color, title: name, value: amount, percent }) => (
              <View key={key} style={[styles.part, { minWidth: 6.5 * setFontSize(12) }]}>
                <View style={styles.name}>
                  <View style={[styles.dot, colorOf(color)]} />
                  {isComing ? (
                    <ValueOnItsWay preset="figureSmall" width={40} />
                  ) : (
                    <ValueText
                      preset="figureSmall"
                      value={unitConvert({ value: percent, type: UnitType.PERCENT })}
                    />
                  )}
                </View>
                <SubText preset="caption">{name}</SubText>
                <SubText preset="caption" tone="normal">
                  {isComing ? '\u00a0' : showDecimalPoint(`${amount.value}\u00a0${amount.unit}`)}
                </SubText>
              </View>
            ))}
          </View>
        </>
      )}
    </Card>
  );
});

const styles = StyleSheet.create({
  card: { gap: space.m },
  total: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.s },
  title: { flexGrow: 1, flexShrink: 1 },
  bar: { height: BAR_HEIGHT, borderRadius: radius.round, overflow: 'hidden', flexDirection: 'row', gap: 2 },
  legend: { flexDirection: 'row', flexWrap: 'wrap', gap: space.m },
  part: { flex: 1 },
  name: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.xs },
  dot: { width: 8, height: 8, borderRadius: 8 },
});
