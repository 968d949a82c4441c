import { SubText, type SubTextProps } from './SubText';

interface TextLinkProps extends Omit<SubTextProps, 'role' | 'tone' | 'onPress'> {
  onPress(): void;
}

/** A link within a sentence. */
export const TextLink = ({ onPress, ...text }: TextLinkProps) => (
  <SubText
    {...text}
    tone="accent"
    role="link"
    onPress={onPress}
    // In browsers, texts react to touches but not to the keyboard.
    {...{ onKeyDown: ({ key }: { key: string }) => key === 'Enter' && onPress() }}
  />
);
