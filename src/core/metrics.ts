import { Dimensions, PixelRatio, Platform } from 'react-native';
import { AppConfig } from '@/config/AppConfig';
import { type FontStandard, getGlobalFontType } from './settings';

/** Lengths and font sizes in the code are meant for this size, and scaled to the real one. */
const DESIGN = { width: 375, height: 667 };

/** Screens whose shorter side is below this are phones. */
export const TABLET_WIDTH = 600;

/** Phones show the app upright, even if they are held sideways at the start. */
function measure(area: 'window' | 'screen') {
  const screen = Dimensions.get('screen');
  const { width, height } = Dimensions.get(area);
  return Math.min(screen.width, screen.height) < TABLET_WIDTH
    ? { width: Math.min(width, height), height: Math.max(width, height) }
    : { width, height };
}

const window = measure('window');
export const screen = measure('screen');
export const WINDOW_WIDTH = window.width;
export const WINDOW_HEIGHT = window.height;

/** Phones may start the app in a part of the screen, and show it on all of it later. */
const area = Platform.OS !== 'web' && screen.width < TABLET_WIDTH ? screen : window;
/** Zooming in makes a computer's window lower. Texts would shrink by as much as they have grown. */
const isZoomable = Platform.OS === 'web' && screen.width >= TABLET_WIDTH;
const height = isZoomable ? Math.max(area.height, DESIGN.height) : area.height;
const scale = Math.min(height / DESIGN.height, area.width / DESIGN.width);
const pixelRatio = PixelRatio.get();
const systemFontScale = PixelRatio.getFontScale();

export const scaleSize = (length: number): number => Math.round(length * scale);

const toWholePixels = (size: number) => Math.round((size * scale + 0.5) * pixelRatio) / pixelRatio;

export function setFontSizeWithOutFontScale(size: number): number {
  if (AppConfig.IS_USE_CUSTOM_FONT_SIZE) return toWholePixels(size);
  return Math.round(((size * scale + 0.5) * pixelRatio) / systemFontScale) / pixelRatio;
}

const setFontSizeDefault = (size: number) =>
  Platform.OS === 'ios' ? setFontSizeWithOutFontScale(size) : toWholePixels(size);

/** Scales a font size by the user's text size setting, or by another row of it. */
export function setFontSizeWithCustomFont(size: number, row: FontStandard = getGlobalFontType()): number {
  return AppConfig.IS_USE_CUSTOM_FONT_SCALE
    ? setFontSizeDefault(size) * row.scale
    : setFontSizeDefault(size + row.diff);
}

export const setFontSize = (size: number): number =>
  AppConfig.IS_USE_CUSTOM_FONT_SIZE ? setFontSizeWithCustomFont(size) : setFontSizeDefault(size);

/** Width of a letter as a share of its font size. */
function getLetterWidth(letter: string): number {
  // Katakana and Hangul.
  if (/[\u30a0-\u30ff\uac00-\ud7af]/.test(letter)) return 1;
  if (letter !== letter.toLowerCase()) return 0.7;
  const isCyrillic = /[\u0400-\u04ff]/.test(letter);
  return isCyrillic ? 0.6 : 0.56;
}
const getWordWidth = (word: string) =>
  [...word.replaceAll('\u00ad', '')].reduce((width, letter) => width + getLetterWidth(letter), 0);

const getWidest = (text: string, gaps: RegExp) => Math.max(...text.split(gaps).map(getWordWidth));
/** Places where lines may end: between words, and also within long ones. */
const BETWEEN = /[\s\u200b-]/;
const WITHIN = /[\s\u200b\u00ad-]/;

/** Estimates the width at which no word of the text is parted. */
export const getLeastWidth = (size: number, text: string): number =>
  setFontSize(size) * getWidest(text, BETWEEN);

/** Returns the user's font size, reduced so that all words fit the width. Words are only parted if that helps much. */
export function setFontSizeForWords(size: number, text: string, width: number): number {
  const wanted = setFontSize(size);
  const whole = Math.floor(width / getWidest(text, BETWEEN));
  const parted = Math.floor(width / getWidest(text, WITHIN));
  return Math.min(wanted, whole > 0.9 * wanted ? whole : parted);
}
