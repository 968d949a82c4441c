export const getPhoneLanguages = (): readonly string[] => navigator.languages ?? [navigator.language];
