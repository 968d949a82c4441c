import { Children, type ReactNode } from 'react';
import { Platform, Text, type TextProps, type TextStyle } from 'react-native';
import { AppConfig } from '@/config/AppConfig';
import { setFontSize } from '@/core/metrics';
import { useUserInterfaceStyle } from '@/core/theme';
import { toInk } from '@/core/theme/colors';
import type { ColorName } from '@/core/theme/palettes';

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
  /** Uses digits of equal width, so that changing values do not move their neighbours. */
  isFigure?: boolean;
}

const PRESETS = {
  /** The main statement or value of a screen. */
  display: { size: 26, weight: TextWeight.MEDIUM, tone: 'strong', isFigure: true },
  /** Title of a screen without a header bar. */
  title: { size: 20, weight: TextWeight.MEDIUM, tone: 'strong' },
  /** Title of a section, card, dialog or header bar. */
  headline: { size: 16, weight: TextWeight.MEDIUM, tone: 'strong' },
  /** Normal text. */
  body: { size: 15, weight: TextWeight.NORMAL, tone: 'strong' },
  /** Explanations, and names beside values. */
  note: { size: 14, weight: TextWeight.NORMAL, tone: 'normal' },
  /** Secondary details: units, times, serial numbers. */
  caption: { size: 12, weight: TextWeight.NORMAL, tone: 'quiet', isFigure: true },
  /** Measured value on a card. */
  figure: { size: 22, weight: TextWeight.MEDIUM, tone: 'strong', isFigure: true },
  /** Measured value in a row. */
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
  /** For filled buttons and pictures. */
  inverse: 'basic_white',
} satisfies Record<string, ColorName>;
export type TextTone = keyof typeof TONES;

/** Large type needs less line spacing. */
const getLineHeight = (size: number) => (size < 20 ? 1.4 : 1.25);

export const isEmptyText = (text: ReactNode) => text == null || text === '' || text === false;

/**
 * A browser that translates the page puts its own texts in the place of these. React then goes on changing the former
 * ones, unless each is alone in its element.
 */
const toElements = (children: ReactNode): ReactNode =>
  Platform.OS === 'web' && Array.isArray(children)
    ? Children.map(children, (part) =>
        typeof part === 'string' || typeof part === 'number' ? <span>{part}</span> : part,
      )
    : children;

export interface SubTextProps extends TextProps {
  /** Purpose of the text. Sets size, weight and tone. */
  preset?: TextPreset;
  weight?: Weight;
  tone?: TextTone;
  /**
   * Only for colours with a meaning, such as that of a chart series. Otherwise use `tone`. Pale colours are
   * drawn darker.
   */
  color?: string;
  /** Shows "--" if the text is missing or empty. */
  shouldShowPlaceholder?: boolean;
}

/** Draws all texts of the app. The size follows the app's own setting, not the system's. */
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
      {shouldShowPlaceholder && isEmptyText(children) ? AppConfig.NO_DATA_SHOW : toElements(children)}
    </Text>
  );
}

/** For components that style a text without drawing it, such as inputs. */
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
