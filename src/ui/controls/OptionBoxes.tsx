import { StyleSheet, View } from 'react-native';
import { getLeastWidth } from '@/core/metrics';
import { useUserInterfaceStyle } from '@/core/theme';
import { toInk } from '@/core/theme/colors';
import { radius, space, TOUCH_SIZE } from '@/core/theme/layout';
import { Icon } from '../icons/Icon';
import type { IconName } from '../icons/icons';
import { SubText } from '../text/SubText';
import { SubTouchableOpacity } from './SubTouchableOpacity';

export interface Option<Value> {
  value: Value;
  title: string;
  /** Shown above the title. */
  icon?: IconName;
  /** Hides the title if the icon is clear enough. Screen readers still read it. */
  isTitleHidden?: boolean;
}
export interface OptionBoxesProps<Value> {
  /** Name of the choice, for screen readers. */
  label: string;
  options: readonly Option<Value>[];
  isSelected(value: Value): boolean;
  /** Set it for boxes outside a card, where unselected ones would have the colour of the page. */
  isOnPage?: boolean;
  /** Also called for the selected option. */
  onSelect(value: Value): void;
}

/** A choice between a few options, shown as two columns of boxes. */
export function OptionBoxes<Value>({
  label,
  options,
  isSelected,
  isOnPage,
  onSelect,
}: OptionBoxesProps<Value>) {
  const { appColor } = useUserInterfaceStyle();
  // If one word is too long for two columns, each box takes a whole line.
  const words = options.flatMap(({ title, isTitleHidden }) => (isTitleHidden ? [] : title)).join(' ');
  const minWidth = getLeastWidth(14, words) + FRAME;
  const unselected = isOnPage ? appColor.card_bg_1 : appColor.card_bg_2;
  return (
    <View role="radiogroup" aria-label={label} style={styles.boxes}>
      {options.map(({ value, title, icon, isTitleHidden }) => {
        const isOn = isSelected(value);
        const color = isOn ? toInk(appColor.mainTheme, appColor) : appColor.text_body;
        return (
          <SubTouchableOpacity
            key={title}
            role="radio"
            aria-label={isTitleHidden ? title : undefined}
            aria-checked={isOn}
            onPress={() => onSelect(value)}
            style={[
              styles.box,
              {
                backgroundColor: isOn ? appColor.themeColor_10 : unselected,
                borderColor: isOn ? color : appColor.transparent,
                minWidth,
              },
            ]}
          >
            {icon && <Icon name={icon} color={color} />}
            {!isTitleHidden && (
              // The weight stays: bold words could need another line, and everything below would move.
              <SubText preset="note" color={color} style={styles.title}>
                {title}
              </SubText>
            )}
          </SubTouchableOpacity>
        );
      })}
    </View>
  );
}

/** Padding and border on both sides. */
const FRAME = 2 * (space.s + 1);
const styles = StyleSheet.create({
  boxes: { flexDirection: 'row', flexWrap: 'wrap', gap: space.s },
  box: {
    flexGrow: 1,
    flexBasis: '40%',
    minHeight: TOUCH_SIZE,
    padding: space.s,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.xs,
    borderWidth: 1,
    borderRadius: radius.card,
  },
  title: { textAlign: 'center' },
});
