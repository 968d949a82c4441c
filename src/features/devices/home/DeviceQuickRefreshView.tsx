import { StyleSheet, View } from 'react-native';
import { i18nt } from '@/core/i18n';
import { space } from '@/core/theme/layout';
import { Icon } from '@/ui/icons/Icon';
import { AnimatedDisplayView } from '@/ui/motion/AnimatedDisplayView';
import { Card } from '@/ui/page/Card';
import { SubText } from '@/ui/text/SubText';
import { ValueText } from '@/ui/text/ValueText';
import type { QuickValue } from './quickValues';

interface DeviceQuickRefreshViewProps {
  title: string;
  /** Four at most. */
  data: QuickValue[];
  /** When the values were measured. They pulse when it changes. */
  collectionTime?: number | null;
}

/** Four live values of a device in its quick mode. */
export const DeviceQuickRefreshView = ({ title, data, collectionTime }: DeviceQuickRefreshViewProps) => (
  <Card style={styles.card}>
    <SubText preset="headline">{title}</SubText>
    <View style={styles.values}>
      {data.slice(0, 4).map(({ key, title: name, icon, value }) => (
        <View key={key} style={styles.value}>
          <AnimatedDisplayView
            triggerKey={collectionTime}
            maxSize={1.15}
            childComponent={<ValueText value={value} />}
          />
          <View style={styles.name}>
            <Icon name={icon} size={16} />
            <SubText preset="caption" tone="normal" style={styles.title}>
              {i18nt(name)}
            </SubText>
          </View>
        </View>
      ))}
    </View>
  </Card>
);

const styles = StyleSheet.create({
  card: { gap: space.m },
  values: { flexDirection: 'row', flexWrap: 'wrap', gap: space.m, rowGap: space.l },
  value: { flexGrow: 1, flexBasis: '40%', alignItems: 'flex-start', gap: 2 },
  name: { flexDirection: 'row', gap: space.xs },
  title: { flexShrink: 1 },
});
