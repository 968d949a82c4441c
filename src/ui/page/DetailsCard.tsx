import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { i18nt } from '@/core/i18n';
import { space } from '@/core/theme/layout';
import { TouchableIconFont } from '../controls/buttons';
import { Appear } from '../motion/Appear';
import { SubText } from '../text/SubText';
import { FloatingCard } from './Card';

interface DetailsCardProps {
  title: string;
  onClose(): void;
  children?: ReactNode;
}

/** Card with details of the item that was tapped on a canvas or map. The rest stays visible and usable. */
export const DetailsCard = ({ title, onClose, children }: DetailsCardProps) => (
  <Appear>
    <FloatingCard style={styles.card}>
      <View style={styles.head}>
        <SubText preset="headline" role="heading" style={styles.title}>
          {title}
        </SubText>
        <TouchableIconFont name="close1" label={i18nt('close')} size={20} onPress={onClose} />
      </View>
      {children}
    </FloatingCard>
  </Appear>
);

const styles = StyleSheet.create({
  card: { paddingTop: space.xs, gap: space.s },
  head: { flexDirection: 'row', alignItems: 'center', marginRight: -space.m },
  title: { flex: 1, paddingVertical: space.s },
});
