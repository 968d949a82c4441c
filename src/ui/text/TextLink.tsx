import { SubText, type SubTextProps } from './SubText';

interface TextLinkProps extends Omit<SubTextProps, 'role' | 'tone' | 'onPress'> {
  onPress(): void;
}

/** Opens something from within a sentence. */
export const TextLink = ({ onPress, ...text }: TextLinkProps) => (
  <SubText
    {...text}
    tone="accent"
    role="link"
    onPress={onPress}
    // In a browser a text hears the fingers, but not the keyboard.
    {...{ onKeyDown: ({ key }: { key: string }) => key === 'Enter' && onPress() }}
  />
);
