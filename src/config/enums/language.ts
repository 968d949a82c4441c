/** The supported languages, in the order in which they are listed; `desc` is the language's own name. */
export const LanguageType = {
  ZH: { type: 1, code: 'zh', desc: '简体中文', name: 'language_zh_cn' },
  EN: { type: 2, code: 'en', desc: 'English', name: 'language_en' },
  JA: { type: 3, code: 'ja', desc: '日本語', name: 'language_ja' },
  DE: { type: 5, code: 'de', desc: 'Deutsch', name: 'language_de' },
  PT: { type: 10, code: 'pt', desc: 'Português', name: 'language_pt' },
  ES: { type: 6, code: 'es', desc: 'Español', name: 'language_es' },
  NL: { type: 12, code: 'nl', desc: 'Nederlands', name: 'language_nl' },
  PL: { type: 13, code: 'pl', desc: 'Polski', name: 'language_pl' },
  FR: { type: 7, code: 'fr', desc: 'Français', name: 'language_fr' },
  KO: { type: 14, code: 'ko', desc: '한국어', name: 'language_ko' },
  VI: { type: 15, code: 'vi', desc: 'Tiếng Việt', name: 'language_vi' },
  SV: { type: 11, code: 'sv', desc: 'Svenska', name: 'language_sv' },
  IT: { type: 8, code: 'it', desc: 'Italiano', name: 'language_it' },
  SL: { type: 29, code: 'sl', desc: 'Slovenščina', name: 'language_sl' },
  CS: { type: 17, code: 'cs', desc: 'Čeština', name: 'language_cs' },
  UK: { type: 49, code: 'uk', desc: 'Українська', name: 'language_uk' },
  RO: { type: 47, code: 'ro', desc: 'Română', name: 'language_ro' },
  RU: { type: 9, code: 'ru', desc: 'Русский', name: 'language_ru' },
} as const;
export type LanguageType = (typeof LanguageType)[keyof typeof LanguageType];
export type LanguageCode = LanguageType['code'];
