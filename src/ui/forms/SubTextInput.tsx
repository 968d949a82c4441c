import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import {
  Platform,
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { AppConfig } from '@/config/AppConfig';
import { HudUtil } from '@/core/hud';
import { i18nt, interpolate } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { toInk } from '@/core/theme/colors';
import { space, TOUCH_SIZE } from '@/core/theme/layout';
import type { ColorName } from '@/core/theme/palettes';
import { toHalfWidth } from '@/core/values/texts';
import { TouchableIconFont } from '../controls/buttons';
import { getTextStyle } from '../text/SubText';
import { FieldError, fieldFrame } from './Field';

const PRESETS = {
  /** For single fields on a page. */
  field: { fill: 'input_fill', hasBorder: true },
  /** For search fields. */
  search: { fill: 'card_bg_search', hasBorder: false },
  /** For fields in a row that has its own frame. */
  plain: { fill: 'transparent', hasBorder: false },
} satisfies Record<string, { fill: ColorName; hasBorder: boolean }>;

export interface SubTextInputProps extends Omit<TextInputProps, 'style'> {
  ref?: Ref<TextInput>;
  value: string;
  /** Also called with an empty text by the clear button. */
  onChangeText(text: string): void;
  /** Longer texts are refused as a whole: the rest of a pasted address or password would be another one. */
  maxLength?: number;
  preset?: keyof typeof PRESETS;
  /** Reason why the value is invalid, shown under the field. */
  errorText?: string;
  /** What a valid value is, shown there before. */
  hint?: string;
  /** Adds a button that shows a masked text. On by default for masked fields. */
  eyeVisible?: boolean;
  /** Adds a button that clears the field. */
  clearVisible?: boolean;
  LeftComponent?: ReactNode;
  RightComponent?: ReactNode;
  style?: StyleProp<ViewStyle>;
  textInputStyle?: StyleProp<TextStyle>;
}

/** Text field of all forms. Pass length, keyboard and allowed characters as props. */
export function SubTextInput({
  ref,
  preset = 'field',
  errorText,
  hint,
  secureTextEntry = false,
  eyeVisible = secureTextEntry,
  multiline = false,
  // iPhones have a button of their own, but only in fields of one line.
  clearVisible = multiline || Platform.OS !== 'ios',
  editable = true,
  maxLength = Number.POSITIVE_INFINITY,
  LeftComponent,
  RightComponent,
  style,
  textInputStyle,
  ...input
}: SubTextInputProps) {
  const { appColor } = useUserInterfaceStyle();
  const field = useRef<TextInput>(null);
  useImperativeHandle(ref, () => field.current as TextInput);
  const [isFocused, setFocused] = useState(false);
  const [isMasked, setMasked] = useState(true);
  const { fill, hasBorder } = PRESETS[preset];
  /** The text as typed, while it has full-width characters. Another text would break off what people compose. */
  const [fullWidth, setFullWidth] = useState<string | null>(null);
  const change = (typed: string) => {
    // Only numbers, codes, addresses and passwords of a Wi-Fi ask for a keyboard of their own.
    const text = (input.inputMode ?? input.keyboardType) ? toHalfWidth(typed) : typed;
    // A stored text may be too long already. It can be shortened step by step.
    if (text.length > Math.max(maxLength, input.value.length))
      return HudUtil.showToast(interpolate(i18nt('own_too_long'), maxLength));
    setFullWidth(text === typed ? null : typed);
    input.onChangeText(text);
  };
  const frame = {
    backgroundColor: appColor[fill],
    borderColor: errorText
      ? appColor.status_error
      : isFocused
        ? appColor.mainTheme
        : hasBorder
          ? appColor.input_stroke
          : appColor.transparent,
  };
  return (
    <View style={style}>
      <View style={[styles.row, multiline && styles.tall, preset !== 'plain' && fieldFrame, frame]}>
        {LeftComponent}
        <TextInput
          ref={field}
          aria-label={input.placeholder}
          allowFontScaling={!AppConfig.IS_USE_CUSTOM_FONT_SIZE}
          clearButtonMode="while-editing"
          returnKeyType="done"
          // iPhones show it above keyboards of digits, and else in English.
          inputAccessoryViewButtonLabel={i18nt(input.returnKeyType === 'next' ? 'next' : 'complete')}
          underlineColorAndroid="transparent"
          selectionColor={appColor.mainTheme}
          placeholderTextColor={toInk(appColor.textInputPlaceholderColor, appColor)}
          // Keyboards remember what they correct, and a password can be made visible. Only this keyboard of iPhones keeps
          // its quotes straight then.
          {...(secureTextEntry && {
            autoCorrect: false,
            autoCapitalize: 'none',
            keyboardType: 'ascii-capable',
          })}
          {...input}
          multiline={multiline}
          value={fullWidth ?? input.value}
          onChangeText={change}
          editable={editable}
          secureTextEntry={secureTextEntry && isMasked}
          onFocus={(event) => {
            setFocused(true);
            input.onFocus?.(event);
          }}
          onBlur={(event) => {
            setFocused(false);
            setFullWidth(null);
            input.onBlur?.(event);
          }}
          style={[
            getTextStyle('body'),
            styles.input,
            Boolean(LeftComponent) && styles.besideSign,
            { color: editable ? appColor.text_headline : toInk(appColor.text_supplementary, appColor) },
            textInputStyle,
          ]}
        />
        {clearVisible && editable && input.value !== '' && (
          <TouchableIconFont
            name="cancel"
            label={i18nt('delete')}
            size={18}
            color={appColor.text_tips}
            // The tab key leads to the next field, not to this button.
            tabIndex={-1}
            onPress={() => {
              change('');
              field.current?.focus();
            }}
          />
        )}
        {eyeVisible && editable && (
          <TouchableIconFont
            name={isMasked ? 'yincangmima' : 'dakaimima'}
            label={i18nt('log_in_password')}
            size={20}
            color={appColor.text_supplementary}
            isOn={!isMasked}
            interval={0}
            onPress={() => setMasked(!isMasked)}
          />
        )}
        {RightComponent}
      </View>
      <FieldError text={errorText} hint={hint} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: TOUCH_SIZE, flexDirection: 'row', alignItems: 'center', gap: space.xs },
  tall: { alignItems: 'flex-start' },
  input: {
    flex: 1,
    minWidth: 0,
    alignSelf: 'stretch',
    paddingVertical: space.s,
    paddingHorizontal: 0,
    lineHeight: undefined,
    ...(Platform.OS === 'web' && ({ outlineStyle: 'none', textOverflow: 'ellipsis' } as object)),
  },
  besideSign: { marginLeft: space.xs },
});
