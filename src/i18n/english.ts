import { en } from './en';
import { ownEn } from './own/en';

/**
 * English texts, which fill the gaps of all other languages. The browser build splits them in two (see
 * `tools/texts.mjs`): the texts of the first screens load with the app, all others with the first late screen.
 */
export const english: Partial<Record<keyof typeof en | keyof typeof ownEn, string>> = { ...en, ...ownEn };
export const loadOtherTexts = async (): Promise<void> => {};
