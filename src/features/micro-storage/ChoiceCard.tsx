import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useUserInterfaceStyle } from '@/core/theme';
import { space } from '@/core/theme/layout';
import { RadioMark } from '@/ui/controls/RadioMark';
import { SubTouchableOpacity } from '@/ui/controls/SubTouchableOpacity';
import { Card } from '@/ui/page/Card';
import { CommonLoadingView } from '@/ui/states/loading';
import { SubText } from '@/ui/text/SubText';

interface ChoiceCardProps {
  title: string;
  tips?: string;
  /** Shown before the title. */
  sign?: ReactNode;
  /** Shown after the title. */
  explanation?: ReactNode;
  picture?: ReactNode;
  isSelected: boolean;
  /** True while something about it is loading. */
  isLoading?: boolean;
  /** True if it cannot be chosen now. */
  isDisabled?: boolean;
  onPress(): void;
  /** Settings of this choice. */
  children?: ReactNode;
}

/** One of a few ways to control a battery unit. */
export function ChoiceCard({
  title,
  tips,
  sign,
  explanation,
  picture,
  isSelected,
  isLoading,
  isDisabled,
  onPress,
  children,
}: ChoiceCardProps) {
  const { appColor } = useUserInterfaceStyle();
  return (
    <Card
      isPadded={false}
      style={{ borderWidth: 1, borderColor: isSelected ? appColor.mainTheme : appColor.card_bg_1 }}
    >
      <SubTouchableOpacity
        // By touch the whole card can be tapped. Keyboards and screen readers use its controls, which must not
        // be nested.
        {...{ role: undefined, accessible: false, tabIndex: -1 as const }}
        disabled={isDisabled}
        onPress={onPress}
        style={[styles.choice, isDisabled && !isLoading && styles.disabled]}
      >
        <View style={styles.head}>
          <SubTouchableOpacity
            role="radio"
            aria-checked={isSelected}
            disabled={isDisabled}
            onPress={onPress}
            style={styles.name}
          >
            {sign}
            <SubText preset="headline" style={styles.title}>
              {title}
            </SubText>
          </SubTouchableOpacity>
          {explanation}
          <View style={styles.marks}>
            {isLoading && <CommonLoadingView />}
            <RadioMark isOn={isSelected} />
          </View>
        </View>
        {tips && <SubText preset="note">{tips}</SubText>}
        {picture}
      </SubTouchableOpacity>
      {children}
    </Card>
  );
}

const styles = StyleSheet.create({
  choice: { padding: space.l, gap: space.s },
  disabled: { opacity: 0.4 },
  head: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  name: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: space.s },
  title: { flexShrink: 1 },
  marks: { marginLeft: 'auto', flexDirection: 'row', alignItems: 'center', gap: space.s },
});
