import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { space } from '@/core/theme/layout';
import { useAppSelector } from '@/store/hooks';
import { SubText } from '@/ui/text/SubText';

/** Header of a tab with its title and the house's name. Children are buttons at the right. */
export function TabHeader({ title, children }: { title: string; children?: ReactNode }) {
  const houseName = useAppSelector(({ house }) => house.houseName);
  return (
    <View style={styles.header}>
      <View style={styles.names}>
        <SubText preset="title" role="heading">
          {title}
        </SubText>
        {houseName ? (
          <SubText preset="note" tone="quiet" numberOfLines={1}>
            {houseName}
          </SubText>
        ) : null}
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingTop: space.m,
    paddingLeft: space.l,
    paddingRight: space.xs,
  },
  names: { flex: 1, paddingRight: space.m },
});
