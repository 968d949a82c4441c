import { en } from './en';
import { ownEn } from './own/en';

/**
 * The texts behind every other language. The build for browsers parts them in two (see `tools/texts.mjs`):
 * what the first screens may say comes with them, all else with the first lazy screen.
 */
export const english: Partial<Record<keyof typeof en | keyof typeof ownEn, string>> = { ...en, ...ownEn };
export const loadOtherTexts = async (): Promise<void> => {};
