import { StyleSheet, View } from 'react-native';
import { space } from '../../core/theme/layout';
import { HorizontalDivideLine } from '../../ui/page/dividers';
import { SubText } from '../../ui/text/SubText';

/** Any JSON value: the fields of records and lists one below the other, each level further in. */
export function LogValue({ value }: { value: unknown }) {
  if (typeof value !== 'object' || value === null) {
    return (
      <SubText preset="note" selectable>
        {String(value ?? null)}
      </SubText>
    );
  }
  return Object.entries(value).map(([key, part], position) => (
    <View key={key} style={styles.field}>
      {position > 0 && <HorizontalDivideLine />}
      <SubText preset="caption">{key}</SubText>
      <View style={styles.inner}>
        <LogValue value={part} />
      </View>
    </View>
  ));
}

const styles = StyleSheet.create({
  field: { gap: space.xs },
  inner: { paddingLeft: space.m, gap: space.xs },
});
