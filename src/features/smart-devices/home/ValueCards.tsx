import { StyleSheet, View } from 'react-native';
import { i18nt, type TextKey } from '@/core/i18n';
import { space } from '@/core/theme/layout';
import { type UnitLadder, unitConvert } from '@/core/values/units';
import { Card } from '@/ui/page/Card';
import { SubText } from '@/ui/text/SubText';
import { ValueText } from '@/ui/text/ValueText';

export interface Reading {
  title: TextKey;
  value: number | null | undefined;
  type: UnitLadder;
}

/** Measured values, each on its own card. */
export const ValueCards = ({ readings }: { readings: Reading[] }) => (
  <View style={styles.cards}>
    {readings.map(({ title, value, type }) => (
      <Card key={title} style={styles.card}>
        <SubText preset="note">{i18nt(title)}</SubText>
        <ValueText value={unitConvert({ value, type })} />
      </Card>
    ))}
  </View>
);

const styles = StyleSheet.create({
  cards: { flexDirection: 'row', flexWrap: 'wrap', gap: space.m },
  card: { flexGrow: 1, flexBasis: '40%', justifyContent: 'space-between', padding: space.m, gap: 2 },
});
