/**
 * Sets the language of the page. Browsers choose the shape of Chinese and Japanese characters by it, and screen
 * readers their voice.
 */
export const nameTextLanguage = (code: string): void => {
  document.documentElement.lang = code;
};
export const getPhoneLanguages = (): readonly string[] => navigator.languages ?? [navigator.language];
