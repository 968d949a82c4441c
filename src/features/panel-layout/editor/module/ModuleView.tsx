import { StyleSheet, View } from 'react-native';
import { useUserInterfaceStyle } from '@/core/theme';
import { space } from '@/core/theme/layout';
import type { DirectionKey } from '@/domain/panel-layout/model';
import { Icon } from '@/ui/icons/Icon';
import { Card } from '@/ui/page/Card';

/** Columns and rows of cells on one module, and its size. */
const SHAPES = {
  VERTICAL: { columns: 4, rows: 6, width: 42, height: 66 },
  HORIZONTAL: { columns: 6, rows: 4, width: 66, height: 42 },
} as const;

const Lines = ({ count, isAcross }: { count: number; isAcross?: boolean }) =>
  Array.from({ length: count - 1 }, (_, index) => {
    const at = `${((index + 1) / count) * 100}%` as const;
    return (
      <View
        // biome-ignore lint/suspicious/noArrayIndexKey: lines are known by their place
        key={index}
        style={[styles.line, isAcross ? { top: at, left: 0, right: 0 } : { left: at, top: 0, bottom: 0 }]}
      />
    );
  });

/** One module as it lies on the roof: north is up. */
export function ModuleView({ direction, azimuth }: { direction: DirectionKey; azimuth: number }) {
  const { appColor } = useUserInterfaceStyle();
  const { columns, rows, width, height } = SHAPES[direction];
  return (
    <Card style={styles.card}>
      <View
        style={[
          styles.module,
          { width, height, backgroundColor: appColor.systemLayoutPanelBinded },
          { transform: [{ rotate: `${azimuth}deg` }] },
        ]}
      >
        <Lines count={columns} />
        <Lines count={rows} isAcross />
      </View>
      <View style={styles.compass}>
        <Icon name="zhinanzhen" size={24} color={appColor.text_body} />
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { height: 104, alignItems: 'center', justifyContent: 'center' },
  module: { borderRadius: 2, overflow: 'hidden' },
  line: {
    position: 'absolute',
    borderLeftWidth: StyleSheet.hairlineWidth,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: '#FFFFFF',
  },
  compass: { position: 'absolute', top: space.m, right: space.m },
});
