/*
 * Renders a value of unknown shape as nested text by calling itself for each field until it
 * reaches something that is not an object.
 */
import { StyleSheet, View } from 'react-native';
import { space } from '@/core/theme/layout';
import { HorizontalDivideLine } from '@/ui/page/dividers';
import { SubText } from '@/ui/text/SubText';

/** Shows any JSON value. Fields of records and lists are indented by level. */
export function LogValue({ value }: { value: unknown }) {
  // Null has the type "object", so it needs its own test before Object.entries. Undefined is shown
  // as "null" too.
  if (typeof value !== 'object' || value === null) {
    return (
      <SubText preset="note" selectable>
        {String(value ?? null)}
      </SubText>
    );
  }
  // Lists use their positions as keys: ['a', 'b'] gives fields 0 and 1. An empty record or list
  // renders nothing under its name.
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
