import { StyleSheet, View } from 'react-native';
import { i18nt } from '@/core/i18n';
import { space } from '@/core/theme/layout';
import { UnitType, unitConvert } from '@/core/values/units';
import type { getDailyValues } from '@/domain/micro-storage/home/values';
import { PlanSign } from '@/domain/micro-storage/views/PlanSign';
import { Card } from '@/ui/page/Card';
import { SubText } from '@/ui/text/SubText';
import { ValueText } from '@/ui/text/ValueText';

const SIGNS = { dailyCharged: 'CHARGING', dailyDischarged: 'DISCHARGE' } as const;

interface DailyValueNewViewProps {
  values: ReturnType<typeof getDailyValues>;
  onPress(): void;
}

/** Sums of the day. */
export const DailyValueNewView = ({ values, onPress }: DailyValueNewViewProps) => (
  <View style={styles.cards}>
    {values.map(({ key, title, value }) => {
      const sign = key in SIGNS ? SIGNS[key as keyof typeof SIGNS] : undefined;
      return (
        <Card key={key} onPress={onPress} style={styles.card}>
          <View style={styles.title}>
            {sign && <PlanSign state={sign} size={16} />}
            <SubText preset="note" style={styles.text}>
              {i18nt(title)}
            </SubText>
          </View>
          <ValueText value={unitConvert({ value, type: UnitType.ENERGY })} />
        </Card>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  cards: { flexDirection: 'row', flexWrap: 'wrap', gap: space.m },
  card: { flexGrow: 1, flexBasis: '40%', justifyContent: 'space-between', padding: space.m, gap: 2 },
  title: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  text: { flexShrink: 1 },
});
