import { en, type TextKey } from './en';

/**
 * The texts behind every other language. The build for browsers parts them in two (see `tools/texts.mjs`):
 * what the first screens may say comes with them, all else with the first late screen.
 */
export const english: Partial<Record<TextKey, string>> = en;
export const loadOtherTexts = async (): Promise<void> => {};
