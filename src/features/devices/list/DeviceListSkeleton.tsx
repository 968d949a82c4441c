import { StyleSheet, View } from 'react-native';
import { i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { radius, space } from '@/core/theme/layout';
import { Appear } from '@/ui/motion/Appear';

const CARDS = [
  { key: 'open', rows: ['a', 'b'] },
  { key: 'second', rows: [] },
  { key: 'third', rows: [] },
];

/** Placeholder while the list loads. Appears with a delay, because most lists load faster. */
export function DeviceListSkeleton() {
  const { appColor } = useUserInterfaceStyle();
  const bar = { backgroundColor: appColor.bg_special };
  return (
    <Appear delay={200}>
      <View accessible role="progressbar" aria-label={i18nt('refresh_loading')} style={styles.cards}>
        {CARDS.map(({ key, rows }) => (
          <View key={key} style={[styles.card, { backgroundColor: appColor.card_bg_1 }]}>
            <View style={styles.row}>
              <View style={[styles.picture, bar]} />
              <View style={[styles.title, bar]} />
            </View>
            {rows.map((row) => (
              <View key={row} style={styles.row}>
                <View style={styles.texts}>
                  <View style={[styles.name, bar]} />
                  <View style={[styles.note, bar]} />
                </View>
                <View style={[styles.value, bar]} />
              </View>
            ))}
          </View>
        ))}
      </View>
    </Appear>
  );
}

const styles = StyleSheet.create({
  cards: { gap: space.m, paddingTop: space.m },
  card: { borderRadius: radius.card, paddingHorizontal: space.l },
  row: { height: 64, flexDirection: 'row', alignItems: 'center', gap: space.m },
  picture: { width: 40, height: 40, borderRadius: radius.control },
  title: { width: 120, height: 14, borderRadius: 7 },
  texts: { flex: 1, gap: space.s },
  name: { width: '55%', height: 12, borderRadius: 6 },
  note: { width: '35%', height: 8, borderRadius: 4 },
  value: { width: 56, height: 12, borderRadius: 6 },
});
