import { StyleSheet, View } from 'react-native';
import { AppConfig } from '@/config/AppConfig';
import { i18nt, interpolate, type TextKey } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { space } from '@/core/theme/layout';
import type { ColorName } from '@/core/theme/palettes';
import { unitConvert } from '@/core/values/units';
import { SvgPercentRing } from '@/ui/charts/SvgPercentRing';
import { TouchableIconFont } from '@/ui/controls/buttons';
import { Card } from '@/ui/page/Card';
import { SubText } from '@/ui/text/SubText';
import { ValueText } from '@/ui/text/ValueText';

const RING = { size: 86, ringWidth: 10 };

interface PowerAnalysisDataViewProps {
  /** From 0 to 1. */
  ratio?: number | null;
  color?: ColorName;
  title: TextKey;
  /** Explanation of the share, which also names it. */
  tips: TextKey;
  onTipsPress(text: string): void;
}

/** Shows a share as a ring. */
function PowerAnalysisDataView({
  ratio,
  color = 'white',
  title,
  tips,
  onTipsPress,
}: PowerAnalysisDataViewProps) {
  const { appColor } = useUserInterfaceStyle();
  // Round before cutting: 0.29 * 100 is slightly less than 29.
  const percent = ratio == null ? null : Number((ratio * 100).toFixed(6));
  const shown = unitConvert({ value: percent, defaultUnit: '%', decimal: 0 });
  const text = shown.isValid ? `${shown.value}%` : AppConfig.NO_DATA_SHOW;
  return (
    <View style={styles.share}>
      <View style={styles.ring}>
        <SvgPercentRing {...RING} partList={[{ percent: ratio ?? 0, color: appColor[color] }]} />
        <ValueText preset="figureSmall" value={shown} style={styles.percent} />
      </View>
      <View style={styles.name}>
        <SubText preset="note" style={styles.title}>
          {i18nt(title)}
        </SubText>
        <TouchableIconFont
          name="Question"
          size={16}
          label={`${i18nt(title)}?`}
          onPress={() => onTipsPress(interpolate(i18nt(tips), text))}
          style={styles.explain}
        />
      </View>
    </View>
  );
}

export interface PowerAnalysisCardViewProps {
  data: {
    selfSufficientRatio?: number | null;
    selfSufficientColor?: ColorName;
    householdConsumedRatio?: number | null;
    householdConsumedColor?: ColorName;
  };
  onAutarkyTipsPress(text: string): void;
  onSelfConsumedTipsPress(text: string): void;
}

/** Shows the shares of self-sufficiency and of own use. On the kit's page only: the report has `PowerAnalysisView`. */
export const PowerAnalysisCardView = ({
  data,
  onAutarkyTipsPress,
  onSelfConsumedTipsPress,
}: PowerAnalysisCardViewProps) => (
  <Card style={styles.card}>
    <PowerAnalysisDataView
      ratio={data.selfSufficientRatio}
      color={data.selfSufficientColor}
      title="report_autarky"
      tips="autarky_tips"
      onTipsPress={onAutarkyTipsPress}
    />
    <PowerAnalysisDataView
      ratio={data.householdConsumedRatio}
      color={data.householdConsumedColor}
      title="report_self_consumed"
      tips="self_consumed_tips"
      onTipsPress={onSelfConsumedTipsPress}
    />
  </Card>
);

const styles = StyleSheet.create({
  card: { flexDirection: 'row', flexWrap: 'wrap', gap: space.m },
  share: { flexGrow: 1, flexBasis: '40%', alignItems: 'center', gap: space.s },
  ring: { alignItems: 'center', justifyContent: 'center' },
  percent: { position: 'absolute' },
  name: { flexDirection: 'row', alignItems: 'center' },
  title: { flexShrink: 1, textAlign: 'center' },
  explain: { marginVertical: -space.m, marginRight: -space.m },
});
