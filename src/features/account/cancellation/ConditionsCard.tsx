import { StyleSheet, View } from 'react-native';
import { space } from '@/core/theme/layout';
import { Card } from '@/ui/page/Card';
import { SubText, TextWeight } from '@/ui/text/SubText';

export interface Condition {
  title: string;
  description: string;
}

/** Lists what has to be done before the account can be cancelled. */
export const ConditionsCard = ({ conditions }: { conditions: Condition[] }) => (
  <Card style={styles.card}>
    {conditions.map(({ title, description }, position) => (
      <View key={title} style={styles.condition}>
        <SubText weight={TextWeight.MEDIUM}>{`${position + 1}. ${title}`}</SubText>
        <SubText preset="note">{description}</SubText>
      </View>
    ))}
  </Card>
);

const styles = StyleSheet.create({ card: { gap: space.l }, condition: { gap: space.xs } });
