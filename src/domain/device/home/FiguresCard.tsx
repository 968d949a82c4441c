import { StyleSheet, View } from 'react-native';
import { i18nt, type TextKey } from '@/core/i18n';
import { space } from '@/core/theme/layout';
import type { ValueBean } from '@/core/values/units';
import { Card } from '@/ui/page/Card';
import { SubText } from '@/ui/text/SubText';
import { ValueOnItsWay } from '@/ui/text/ValueOnItsWay';
import { ValueText } from '@/ui/text/ValueText';

interface FiguresCardProps {
  figures: { title: TextKey; value: ValueBean | null }[];
  /** Otherwise "--" is shown. */
  isFresh: boolean;
  /** True while the values are loading. */
  isLoading?: boolean;
}

/** Shows the main figures of a device, with the most important one first. */
export function FiguresCard({ figures, isFresh, isLoading }: FiguresCardProps) {
  if (figures.length === 0) return null;
  return (
    <Card style={styles.card}>
      {figures.map(({ title, value }, place) => {
        const preset = place === 0 ? 'display' : 'figureSmall';
        return (
          <View key={title} style={place > 0 && styles.right}>
            <SubText preset="note" style={place > 0 && styles.rightText}>
              {i18nt(title)}
            </SubText>
            {isLoading ? (
              <ValueOnItsWay preset={preset} />
            ) : (
              <ValueText preset={preset} value={isFresh ? value : null} />
            )}
          </View>
        );
      })}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: space.l,
    rowGap: space.s,
  },
  right: { justifyContent: 'space-between', alignItems: 'flex-end', marginLeft: 'auto', paddingBottom: 2 },
  rightText: { textAlign: 'right' },
});
