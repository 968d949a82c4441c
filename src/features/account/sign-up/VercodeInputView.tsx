import { Fragment, type Ref, useState } from 'react';
import { Platform, type StyleProp, StyleSheet, TextInput, View, type ViewStyle } from 'react-native';
import { AppConfig } from '../../../config/AppConfig';
import { i18nt } from '../../../core/i18n';
import { useUserInterfaceStyle } from '../../../core/theme';
import { radius, space } from '../../../core/theme/layout';
import { SubText } from '../../../ui/text/SubText';

export interface VercodeInputViewProps {
  ref?: Ref<TextInput>;
  value: string;
  onChangeText(code: string): void;
  /** Called whenever the last box is filled, and when a complete code is confirmed again. */
  onComplete?(code: string): void;
  /** True if the code was wrong: the next input then replaces it. */
  isRefused?: boolean;
  /** Number of boxes. */
  inputSize?: number;
  style?: StyleProp<ViewStyle>;
}

/**
 * Boxes for the characters of a verification code. A single invisible field covers them, so that typing,
 * deleting, pasting and automatic filling from messages work as usual.
 */
export function VercodeInputView({
  ref,
  value,
  onChangeText,
  onComplete,
  isRefused = false,
  inputSize = AppConfig.INPUT.TEXT_VER_CODE_LENGTH_MAX,
  style,
}: VercodeInputViewProps) {
  const { appColor } = useUserInterfaceStyle();
  const [isFocused, setFocused] = useState(false);
  // The cursor is invisible. Re-rendering moves it back to the end after a tap.
  const [, setCursor] = useState(0);

  const change = (text: string) => {
    // Pasted codes often contain spaces. A complete one replaces the old input.
    const typed = text.replace(/\s/g, '');
    const added = typed.startsWith(value) ? typed.slice(value.length) : '';
    const isWhole = added.length >= inputSize;
    const isAnew = isRefused && value.length === inputSize && added !== '';
    const code = (isWhole || isAnew ? added : typed).slice(0, inputSize);
    onChangeText(code);
    if (code.length === inputSize && (isWhole || code !== value)) onComplete?.(code);
  };

  return (
    <View style={[styles.row, style]}>
      {Array.from({ length: inputSize }, (_, position) => {
        const isNext = isFocused && position === Math.min(value.length, inputSize - 1);
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: boxes are known by their place
          <Fragment key={position}>
            {position === inputSize / 2 && (
              <View style={[styles.dash, { backgroundColor: appColor.text_tips }]} />
            )}
            <View
              style={[
                styles.box,
                {
                  backgroundColor: appColor.input_fill,
                  borderColor: isNext ? appColor.mainTheme : appColor.input_stroke,
                },
              ]}
            >
              <SubText preset="figure">{value[position]}</SubText>
              {isNext && !value[position] && (
                <View style={[styles.cursor, { backgroundColor: appColor.mainTheme }]} />
              )}
            </View>
          </Fragment>
        );
      })}
      <TextInput
        ref={ref}
        aria-label={i18nt('account_text37')}
        value={value}
        onChangeText={change}
        autoFocus
        autoComplete="one-time-code"
        autoCorrect={false}
        inputMode="numeric"
        caretHidden
        selection={{ start: value.length, end: value.length }}
        onSubmitEditing={() => value.length === inputSize && onComplete?.(value)}
        onSelectionChange={({ nativeEvent }) => setCursor(nativeEvent.selection.start)}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        style={styles.input}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: space.s },
  box: {
    flex: 1,
    maxWidth: 56,
    height: 56,
    borderWidth: 1.5,
    borderRadius: radius.card,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
  cursor: { width: 2, height: 24, borderRadius: 1 },
  dash: { width: space.s, height: 2, borderRadius: 1 },
  input: {
    ...StyleSheet.absoluteFill,
    // Browsers on phones zoom in on fields with smaller type.
    fontSize: 16,
    color: 'transparent',
    ...(Platform.OS === 'web' && ({ outlineStyle: 'none', caretColor: 'transparent' } as object)),
  },
});
