import { useRef } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { i18nt, type TextKey } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { radius, space, TOUCH_SIZE } from '@/core/theme/layout';
import { SubTouchableOpacity } from '@/ui/controls/SubTouchableOpacity';
import { Icon } from '@/ui/icons/Icon';
import { type ListPickerHandle, ListPickerModalView } from '@/ui/overlays/ListPickerModalView';
import { SubText } from '@/ui/text/SubText';

interface ChooserProps<Row> {
  rows: readonly Row[];
  chosen: Row;
  onChoose(row: Row): void;
  /** Without a field around it, for use in a header. */
  isPlain?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Shows the current choice; a tap opens the list. */
export function Chooser<Row extends { key: string; title: TextKey }>({
  rows,
  chosen,
  onChoose,
  isPlain = false,
  style,
}: ChooserProps<Row>) {
  const { appColor } = useUserInterfaceStyle();
  const picker = useRef<ListPickerHandle>(null);
  return (
    <>
      <SubTouchableOpacity
        onPress={() => picker.current?.showPicker()}
        style={[isPlain ? styles.plain : [styles.field, { backgroundColor: appColor.card_bg_1 }], style]}
      >
        <SubText preset={isPlain ? 'note' : 'body'} style={!isPlain && styles.text}>
          {i18nt(chosen.title)}
        </SubText>
        <Icon name="xialaijiantou" size={18} color={appColor.text_body} />
      </SubTouchableOpacity>
      <ListPickerModalView
        ref={picker}
        data={rows}
        getItemContent={({ title }) => i18nt(title)}
        selectedIndex={rows.findIndex(({ key }) => key === chosen.key)}
        onItemPress={onChoose}
      />
    </>
  );
}

const styles = StyleSheet.create({
  field: {
    minHeight: TOUCH_SIZE,
    paddingVertical: space.s,
    paddingHorizontal: space.m,
    borderRadius: radius.card,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
  },
  text: { flex: 1 },
  plain: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.xs,
    minHeight: 28,
  },
});
