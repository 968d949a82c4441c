import { Fragment, type Ref, useEffect, useReducer, useRef, useState } from 'react';
import { Platform, type StyleProp, StyleSheet, TextInput, View, type ViewStyle } from 'react-native';
import { AppConfig } from '@/config/AppConfig';
import { i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { radius, space } from '@/core/theme/layout';
import { SubText } from '@/ui/text/SubText';
import { editCode, findBox, isComplete } from './editCode';

export interface VercodeInputViewProps {
  ref?: Ref<TextInput>;
  value: string;
  onChangeText(code: string): void;
  /** Called whenever all boxes are filled, and when a complete code is confirmed again. */
  onComplete?(code: string): void;
  /** True if the code was wrong: the next input then replaces it. */
  isRefused?: boolean;
  /** Number of boxes. */
  inputSize?: number;
  style?: StyleProp<ViewStyle>;
}

/** People who correct one character may go on to the next. */
const CORRECTION_MS = 500;

/**
 * Boxes for the characters of a verification code. A single invisible field covers them, so that typing,
 * deleting, pasting and automatic filling from messages work as usual. A tap chooses the box to correct.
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
  const [chosen, setChosen] = useState<number | null>(null);
  const box = findBox(value, chosen);
  /** Left edges of the boxes. */
  const edges = useRef<number[]>([]);
  // The cursor is invisible. At the start it could delete nothing, so re-rendering moves it back after a tap.
  const [, moveCursorBack] = useReducer((times: number) => times + 1, 0);
  const cursor = value.length;

  const completion = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(completion.current), []);

  const change = (text: string) => {
    clearTimeout(completion.current);
    const isAnew = isRefused && box === inputSize && text.startsWith(value);
    const edit = isAnew
      ? editCode('', 0, text.slice(value.length), inputSize)
      : editCode(value, box, text, inputSize);
    setChosen(edit.next);
    onChangeText(edit.code);
    if (!isComplete(edit.code, inputSize) || (edit.code === value && !edit.isWhole)) return;
    const isCorrection = box < value.length && !edit.isWhole;
    if (isCorrection) completion.current = setTimeout(() => onComplete?.(edit.code), CORRECTION_MS);
    else onComplete?.(edit.code);
  };

  return (
    <View
      style={[styles.row, style]}
      onStartShouldSetResponderCapture={({ nativeEvent }) => {
        setChosen(edges.current.findLastIndex((edge) => edge <= nativeEvent.locationX));
        return false;
      }}
    >
      {Array.from({ length: inputSize }, (_, position) => {
        const isNext = isFocused && position === Math.min(box, inputSize - 1);
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: boxes are known by their place
          <Fragment key={position}>
            {position === inputSize / 2 && (
              <View style={[styles.dash, { backgroundColor: appColor.text_tips }]} />
            )}
            <View
              onLayout={({ nativeEvent }) => {
                edges.current[position] = nativeEvent.layout.x;
              }}
              style={[
                styles.box,
                {
                  backgroundColor: appColor.input_fill,
                  borderColor: isNext ? appColor.mainTheme : appColor.input_stroke,
                },
              ]}
            >
              <SubText preset="figure">{value[position]}</SubText>
              {isNext && !value[position]?.trim() && (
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
        selection={{ start: cursor, end: cursor }}
        onSubmitEditing={() => isComplete(value, inputSize) && onComplete?.(value)}
        onSelectionChange={({ nativeEvent }) => nativeEvent.selection.start !== cursor && moveCursorBack()}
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
