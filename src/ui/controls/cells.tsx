import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { toReadable } from '@/core/theme/colors';
import { radius, space, TOUCH_SIZE } from '@/core/theme/layout';
import { Icon } from '../icons/Icon';
import type { IconName } from '../icons/icons';
import { isEmptyText, SubText } from '../text/SubText';
import { SubTouchableOpacity } from './SubTouchableOpacity';

export interface MenuCellViewProps {
  leftTitle: string;
  leftIcon?: IconName;
  leftIconColor?: string;
  /** Marks a required field of a form. */
  isMandatory?: boolean;
  /** Value at the right end. */
  rightValue?: string | null;
  /** Hint shown while there is no value. */
  rightHint?: string;
  /** Replaces the value by a control, such as a switch. */
  rightView?: ReactNode;
  /** Marks a setting that is new to the user. */
  isNew?: boolean;
  /** Limits title and value. By default long texts wrap. */
  numberOfLines?: number;
  /** Allows copying the value. */
  selectable?: boolean;
  /** Adds an arrow. */
  onPress?(): void;
  isShowArrow?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** A row in a menu, a form or a list of details. */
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
      <View style={cellStyles.texts}>
        <SubText numberOfLines={numberOfLines} style={cellStyles.title}>
          {isMandatory && <SubText tone="danger">* </SubText>}
          {leftTitle}
        </SubText>
        {!rightView && (hasValue || rightHint) && (
          <SubText
            tone={hasValue ? 'normal' : 'quiet'}
            numberOfLines={numberOfLines}
            selectable={selectable}
            style={cellStyles.value}
          >
            {hasValue ? rightValue : rightHint}
          </SubText>
        )}
      </View>
      {rightView}
      {isNew && (
        <View
          style={[
            cellStyles.badge,
            { backgroundColor: toReadable(appColor.status_error, appColor.basic_white) },
          ]}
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
    <SubTouchableOpacity onPress={onPress} testID={testID} style={[cellStyles.row, style]}>
      {content}
    </SubTouchableOpacity>
  ) : (
    <View testID={testID} style={[cellStyles.row, style]}>
      {content}
    </View>
  );
}

/** Also for rows that need more than one button. */
export const cellStyles = StyleSheet.create({
  row: {
    minHeight: TOUCH_SIZE + space.s,
    paddingVertical: space.s,
    paddingHorizontal: space.l,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
  },
  // Values that do not fit beside their title wrap below it, so that no word breaks.
  texts: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', columnGap: space.m, rowGap: space.xs },
  title: { flexGrow: 1, flexShrink: 1 },
  value: { flexShrink: 1, minWidth: 0, marginLeft: 'auto', textAlign: 'right' },
  badge: { paddingHorizontal: space.s, borderRadius: radius.control, borderBottomLeftRadius: 0 },
});
