import { getLocales } from 'expo-localization';

/** The tags of the languages that the user prefers, such as "de-AT", the first one first. */
export const getPhoneLanguages = (): readonly string[] => getLocales().map(({ languageTag }) => languageTag);

/** Only browsers ask for it. */
export const nameTextLanguage = (_code: string): void => {};
