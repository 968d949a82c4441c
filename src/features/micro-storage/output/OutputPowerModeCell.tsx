import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useUserInterfaceStyle } from '../../../core/theme';
import { space } from '../../../core/theme/layout';
import { SubTouchableOpacity } from '../../../ui/controls/SubTouchableOpacity';
import { Icon } from '../../../ui/icons/Icon';
import { Card } from '../../../ui/page/Card';
import { CommonLoadingView } from '../../../ui/states/loading';
import { SubText } from '../../../ui/text/SubText';

interface OutputPowerModeCellProps {
  title: string;
  tips: string;
  isSelected: boolean;
  /** Something about it is still on its way. */
  isLoading?: boolean;
  /** It cannot be chosen now. */
  isDisabled?: boolean;
  onPress(): void;
  children?: ReactNode;
}

/** One of the ways to work out what the house needs. */
export function OutputPowerModeCell({
  title,
  tips,
  isSelected,
  isLoading,
  isDisabled,
  onPress,
  children,
}: OutputPowerModeCellProps) {
  const { appColor } = useUserInterfaceStyle();
  return (
    <Card
      isPadded={false}
      style={{ borderWidth: 1, borderColor: isSelected ? appColor.mainTheme : appColor.card_bg_1 }}
    >
      <SubTouchableOpacity
        role="radio"
        aria-label={title}
        aria-checked={isSelected}
        disabled={isDisabled}
        onPress={onPress}
        style={[styles.choice, isDisabled && !isLoading && styles.disabled]}
      >
        <View style={styles.head}>
          <SubText preset="headline" style={styles.title}>
            {title}
          </SubText>
          {isLoading && <CommonLoadingView />}
          <Icon
            name={isSelected ? 'choose3' : 'danxuankuang-wei'}
            size={22}
            color={isSelected ? appColor.mainTheme : appColor.text_tips}
          />
        </View>
        <SubText preset="note">{tips}</SubText>
      </SubTouchableOpacity>
      {children}
    </Card>
  );
}

const styles = StyleSheet.create({
  choice: { padding: space.l, gap: space.s },
  disabled: { opacity: 0.4 },
  head: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  title: { flex: 1 },
});
