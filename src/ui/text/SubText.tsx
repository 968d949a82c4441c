import type { ReactNode } from 'react';
import { Text, type TextProps, type TextStyle } from 'react-native';
import { AppConfig } from '../../config/AppConfig';
import { setFontSize } from '../../core/metrics';
import { type AppColor, useUserInterfaceStyle } from '../../core/theme';
import { toInk } from '../../core/theme/colors';

export const TextWeight = { NORMAL: 1, MEDIUM: 2, BOLD: 3 } as const;
type Weight = (typeof TextWeight)[keyof typeof TextWeight];

const WEIGHTS: Record<Weight, TextStyle['fontWeight']> = {
  [TextWeight.NORMAL]: '400',
  [TextWeight.MEDIUM]: '600',
  [TextWeight.BOLD]: '700',
};

interface Preset {
  size: number;
  weight: Weight;
  tone: TextTone;
  /** Digits of one width, so that a changing value does not make its neighbours move. */
  isFigure?: boolean;
}

const PRESETS = {
  /** The one sentence or value that a whole screen is about. */
  display: { size: 26, weight: TextWeight.MEDIUM, tone: 'strong', isFigure: true },
  /** The name of a screen without a header bar. */
  title: { size: 20, weight: TextWeight.MEDIUM, tone: 'strong' },
  /** The name of a section, a card, a dialog; the title in a header bar. */
  headline: { size: 16, weight: TextWeight.MEDIUM, tone: 'strong' },
  /** What people read. */
  body: { size: 15, weight: TextWeight.NORMAL, tone: 'strong' },
  /** Explanations, and names beside a value. */
  note: { size: 14, weight: TextWeight.NORMAL, tone: 'normal' },
  /** What may be overlooked: units, times, serial numbers. */
  caption: { size: 12, weight: TextWeight.NORMAL, tone: 'quiet', isFigure: true },
  /** A measured value on a card. */
  figure: { size: 22, weight: TextWeight.MEDIUM, tone: 'strong', isFigure: true },
  /** A measured value in a row. */
  figureSmall: { size: 15, weight: TextWeight.MEDIUM, tone: 'strong', isFigure: true },
} satisfies Record<string, Preset>;
export type TextPreset = keyof typeof PRESETS;

const TONES = {
  strong: 'text_headline',
  normal: 'text_body',
  quiet: 'text_supplementary',
  accent: 'mainTheme',
  success: 'status_success',
  warning: 'status_warning',
  danger: 'status_error',
  /** On a filled button or a picture. */
  inverse: 'basic_white',
} satisfies Record<string, keyof AppColor>;
export type TextTone = keyof typeof TONES;

/** Large type needs less room between its lines. */
const getLineHeight = (size: number) => (size < 20 ? 1.4 : 1.25);

export const isEmptyText = (text: ReactNode) => text == null || text === '' || text === false;

export interface SubTextProps extends TextProps {
  /** What the text is for; decides size, weight and tone. */
  preset?: TextPreset;
  weight?: Weight;
  tone?: TextTone;
  /** For colours that carry data, such as that of a chart series; else choose a tone. Faint ones are drawn darker. */
  color?: string;
  /** Shows "--" for an absent or empty text. */
  shouldShowPlaceholder?: boolean;
}

/** Draws every text of the app. Its size follows the user's choice in the app, not the system's. */
export function SubText({
  preset = 'body',
  weight,
  tone,
  color,
  shouldShowPlaceholder,
  style,
  children,
  ...rest
}: SubTextProps) {
  const { appColor } = useUserInterfaceStyle();
  return (
    <Text
      allowFontScaling={!AppConfig.IS_USE_CUSTOM_FONT_SIZE}
      textBreakStrategy="simple"
      lineBreakStrategyIOS="standard"
      {...rest}
      style={[
        getTextStyle(preset, weight),
        { color: toInk(color ?? appColor[TONES[tone ?? PRESETS[preset].tone]], appColor) },
        style,
      ]}
    >
      {shouldShowPlaceholder && isEmptyText(children) ? AppConfig.NO_DATA_SHOW : children}
    </Text>
  );
}

/** For the few places that style a text without drawing it, such as inputs. */
export function getTextStyle(preset: TextPreset, weight?: Weight): TextStyle {
  const { size, weight: ownWeight, isFigure }: Preset = PRESETS[preset];
  const fontSize = setFontSize(size);
  return {
    fontSize,
    lineHeight: Math.round(fontSize * getLineHeight(size)),
    fontWeight: WEIGHTS[weight ?? ownWeight],
    includeFontPadding: false,
    ...(isFigure && { fontVariant: ['tabular-nums'] }),
  };
}
