import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { i18nt } from '../../core/i18n';
import { useUserInterfaceStyle } from '../../core/theme';
import { toReadable } from '../../core/theme/colors';
import { radius, space, TOUCH_SIZE } from '../../core/theme/layout';
import { Icon } from '../icons/Icon';
import type { IconName } from '../icons/icons';
import { isEmptyText, SubText } from '../text/SubText';
import { SubTouchableOpacity } from './SubTouchableOpacity';

export interface MenuCellViewProps {
  leftTitle: string;
  leftIcon?: IconName;
  leftIconColor?: string;
  /** Marks what a form must not leave open. */
  isMandatory?: boolean;
  /** The value, at the right end. */
  rightValue?: string | null;
  /** What to do while there is no value. */
  rightHint?: string;
  /** A control in place of the value, such as a switch. */
  rightView?: ReactNode;
  /** Marks a setting that people have not met yet. */
  isNew?: boolean;
  /** Cuts title and value; without it long texts take the lines that they need. */
  numberOfLines?: number;
  /** Lets people copy the value. */
  selectable?: boolean;
  /** Opens or chooses something; the arrow shows only with it. */
  onPress?(): void;
  isShowArrow?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** One row of a menu, a form or a list of facts. */
export function MenuCellView({
  leftTitle,
  leftIcon,
  leftIconColor,
  isMandatory,
  rightValue,
  rightHint,
  rightView,
  isNew,
  numberOfLines,
  selectable,
  onPress,
  isShowArrow = Boolean(onPress),
  style,
  testID,
}: MenuCellViewProps) {
  const { appColor } = useUserInterfaceStyle();
  const hasValue = !isEmptyText(rightValue);
  const content = (
    <>
      {leftIcon && <Icon name={leftIcon} size={20} color={leftIconColor ?? appColor.text_body} />}
      <View style={styles.texts}>
        <SubText numberOfLines={numberOfLines} style={styles.title}>
          {isMandatory && <SubText tone="danger">* </SubText>}
          {leftTitle}
        </SubText>
        {!rightView && (hasValue || rightHint) && (
          <SubText
            tone={hasValue ? 'normal' : 'quiet'}
            numberOfLines={numberOfLines}
            selectable={selectable}
            style={styles.value}
          >
            {hasValue ? rightValue : rightHint}
          </SubText>
        )}
      </View>
      {rightView}
      {isNew && (
        <View
          style={[styles.badge, { backgroundColor: toReadable(appColor.status_error, appColor.basic_white) }]}
        >
          <SubText preset="caption" tone="inverse">
            {i18nt('font_settings_3')}
          </SubText>
        </View>
      )}
      {isShowArrow && <Icon name="huisejiantou1" size={18} color={appColor.text_tips} />}
    </>
  );
  return onPress ? (
    <SubTouchableOpacity onPress={onPress} testID={testID} style={[styles.row, style]}>
      {content}
    </SubTouchableOpacity>
  ) : (
    <View testID={testID} style={[styles.row, style]}>
      {content}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: TOUCH_SIZE + space.s,
    paddingVertical: space.s,
    paddingHorizontal: space.l,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
  },
  // A value that does not fit beside its title stands below it: no word breaks.
  texts: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', columnGap: space.m, rowGap: space.xs },
  title: { flexGrow: 1, flexShrink: 1 },
  value: { flexShrink: 1, minWidth: 0, marginLeft: 'auto', textAlign: 'right' },
  badge: { paddingHorizontal: space.s, borderRadius: radius.control, borderBottomLeftRadius: 0 },
});

// ---- Called by nothing yet ----

/** The same row under the name that forms know it by. */
export const HorizontalSelectionCell = MenuCellView;
