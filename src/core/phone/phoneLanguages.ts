import { getLocales } from 'expo-localization';

/** Returns the languages that the user prefers in order, as tags such as "de-AT". */
export const getPhoneLanguages = (): readonly string[] => getLocales().map(({ languageTag }) => languageTag);

/** Only browsers ask for it. */
export const nameTextLanguage = (_code: string): void => {};
