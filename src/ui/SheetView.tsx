import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import type { SheetItem } from '../core/hud';
import { i18nt } from '../core/i18n';
import { useUserInterfaceStyle } from '../core/theme';
import { Appear } from './Appear';
import { SubmitButton } from './buttons';
import { HorizontalDivideLine } from './dividers';
import { Glyph } from './Glyph';
import { radius, space, TOUCH_SIZE } from './layout';
import { Mask } from './Mask';
import { SubText } from './SubText';
import { SubTouchableOpacity } from './SubTouchableOpacity';
import { SafeAreaBottomView } from './safeArea';

export interface SheetViewProps {
  list: SheetItem[];
  /** The row to mark as the present choice. */
  selectedItem?: { id: unknown } | null;
  onPick(item: SheetItem): void;
  onCancel(): void;
}

/** A short list to choose from, at the lower edge of the screen. */
export function SheetView({ list, selectedItem, onPick, onCancel }: SheetViewProps) {
  const { appColor } = useUserInterfaceStyle();
  const { height } = useWindowDimensions();
  return (
    <Mask style={styles.mask}>
      <Appear way="rise" style={styles.sheet}>
        <View
          role="menu"
          style={[styles.box, { backgroundColor: appColor.card_bg_pop, maxHeight: height * 0.7 }]}
        >
          <ScrollView>
            {list.map((item, position) => {
              const isSelected = selectedItem?.id === item.id;
              return (
                <View key={String(item.id)}>
                  {position > 0 && <HorizontalDivideLine style={styles.line} />}
                  <SubTouchableOpacity
                    role="menuitem"
                    aria-selected={isSelected}
                    onPress={() => onPick(item)}
                    style={styles.row}
                  >
                    <SubText tone={isSelected ? 'accent' : 'strong'} style={styles.title}>
                      {item.title}
                    </SubText>
                    {isSelected && <Glyph name="danxuan" size={20} color={appColor.mainTheme} />}
                  </SubTouchableOpacity>
                </View>
              );
            })}
          </ScrollView>
        </View>
        <SubmitButton
          title={i18nt('cancel')}
          preset="text"
          onPress={onCancel}
          style={{ backgroundColor: appColor.card_bg_pop }}
        />
        <SafeAreaBottomView />
      </Appear>
    </Mask>
  );
}

const styles = StyleSheet.create({
  mask: { justifyContent: 'flex-end', alignItems: 'center' },
  sheet: { width: '100%', maxWidth: 480, padding: space.s, gap: space.s },
  box: { borderRadius: radius.card, overflow: 'hidden' },
  line: { marginHorizontal: space.l },
  row: {
    minHeight: TOUCH_SIZE + space.s,
    paddingHorizontal: space.l,
    paddingVertical: space.s,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
  },
  title: { flex: 1 },
});
