import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { SubText, type SubTextProps, TextWeight } from '../text/SubText';
import { SubTouchableOpacity } from './SubTouchableOpacity';

interface TabProps extends Pick<SubTextProps, 'preset' | 'numberOfLines'> {
  title: string;
  isSelected: boolean;
  /** Tone of the title while selected. */
  selectedTone?: SubTextProps['tone'];
  onPress(): void;
  style: StyleProp<ViewStyle>;
  /** Shown below the title, such as a mark. */
  children?: ReactNode;
}

/** One tab. The bar around it has the role "tablist" and decides how tabs look. */
export const Tab = ({
  title,
  isSelected,
  selectedTone = 'accent',
  onPress,
  style,
  children,
  ...text
}: TabProps) => (
  <SubTouchableOpacity
    role="tab"
    aria-selected={isSelected}
    interval={0}
    onPress={onPress}
    style={[{ justifyContent: 'center' }, style]}
  >
    <SubText
      {...text}
      tone={isSelected ? selectedTone : 'normal'}
      weight={isSelected ? TextWeight.MEDIUM : TextWeight.NORMAL}
      style={{ textAlign: 'center' }}
    >
      {title}
    </SubText>
    {children}
  </SubTouchableOpacity>
);
