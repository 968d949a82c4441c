import { AppConfig } from '@/config/AppConfig';
import { type LanguageCode, LanguageType } from '@/config/enums';
import { StorageKeys } from '@/config/StorageKeys';
import { english } from '@/i18n/english';
import { nativeApp } from './native/nativeApp';
import { getPhoneLanguages, nameTextLanguage } from './phone/phoneLanguages';
import { getIsSupportDebug, setLanguage } from './settings';
import { readStored, StorageUtil } from './storage';
import { isRecord, isYes } from './values/json';

export type TextKey = keyof typeof english;
export type { LanguageCode };

type Table = Partial<Record<TextKey, string>>;

/** Loads the two tables of a language: the catalogue and the app's own texts. English stays loaded as the fallback. */
const otherLanguages: Record<Exclude<LanguageCode, 'en'>, () => Promise<Record<string, Table>[]>> = {
  cs: () => Promise.all([import('@/i18n/cs'), import('@/i18n/own/cs')]),
  de: () => Promise.all([import('@/i18n/de'), import('@/i18n/own/de')]),
  es: () => Promise.all([import('@/i18n/es'), import('@/i18n/own/es')]),
  fr: () => Promise.all([import('@/i18n/fr'), import('@/i18n/own/fr')]),
  it: () => Promise.all([import('@/i18n/it'), import('@/i18n/own/it')]),
  ja: () => Promise.all([import('@/i18n/ja'), import('@/i18n/own/ja')]),
  ko: () => Promise.all([import('@/i18n/ko'), import('@/i18n/own/ko')]),
  nl: () => Promise.all([import('@/i18n/nl'), import('@/i18n/own/nl')]),
  pl: () => Promise.all([import('@/i18n/pl'), import('@/i18n/own/pl')]),
  pt: () => Promise.all([import('@/i18n/pt'), import('@/i18n/own/pt')]),
  ro: () => Promise.all([import('@/i18n/ro'), import('@/i18n/own/ro')]),
  ru: () => Promise.all([import('@/i18n/ru'), import('@/i18n/own/ru')]),
  sl: () => Promise.all([import('@/i18n/sl'), import('@/i18n/own/sl')]),
  sv: () => Promise.all([import('@/i18n/sv'), import('@/i18n/own/sv')]),
  uk: () => Promise.all([import('@/i18n/uk'), import('@/i18n/own/uk')]),
  vi: () => Promise.all([import('@/i18n/vi'), import('@/i18n/own/vi')]),
  zh: () => Promise.all([import('@/i18n/zh'), import('@/i18n/own/zh')]),
};

async function loadTable(code: LanguageCode): Promise<Table> {
  if (code === 'en') return english;
  const modules = await otherLanguages[code]();
  return Object.assign({}, ...modules.flatMap(Object.values));
}

/** No language has longer words than these. */
const LONG_WORDED: LanguageCode[] = ['de', 'fr', 'nl', 'sv'];
const measureWords = (text = '') => Math.max(...text.split(/\P{L}+/u).map(({ length }) => length));

/** For each text, takes the translation with the longest word. */
async function loadLongWords(): Promise<Table> {
  const longest: Table = {};
  for (const table of await Promise.all(LONG_WORDED.map(loadTable)))
    for (const [key, text] of Object.entries(table) as [TextKey, string][])
      if (measureWords(text) > measureWords(longest[key])) longest[key] = text;
  return longest;
}

const engine = {
  code: AppConfig.DEFAULT_LANGUAGE as LanguageCode,
  table: english as Table,
  isFollowSystem: false,
  /** Test builds can show the longest words of several languages, to check layouts. */
  hasLongWords: false,
};

/** Set in test builds only. */
const LONG_WORDS_KEY = 'hasLongWords';

const languageRows = Object.values(LanguageType);
const isLanguageCode = (code: unknown): code is LanguageCode => languageRows.some((row) => row.code === code);

/** Returns the text of a key in the current language, or in English if it is missing. */
export function i18nt(key: TextKey | ''): string {
  if (!key) return '';
  return engine.table[key] ?? english[key] ?? key;
}

/** Returns the text of a computed key, or undefined if no table has it. */
export const findText = (key: string): string | undefined =>
  Object.hasOwn(english, key) ? i18nt(key as TextKey) : undefined;

/**
 * Fills the placeholders of a text: "XX" for one value, "X1X", "X2X" ... for several.
 * The language decides their order.
 */
export function interpolate(text: string, ...values: unknown[]): string {
  const toText = (value: unknown) => (value == null || Number.isNaN(value) ? '-' : String(value));
  if (values.length === 1) return text.replace('XX', () => toText(values[0]));
  const left = new Set(values.keys());
  return text.replace(/X(\d+)X/g, (placeholder, number: string) => {
    const index = Number(number) - 1;
    return left.delete(index) ? toText(values[index]) : placeholder;
  });
}

async function applyLanguage(code: LanguageCode): Promise<void> {
  engine.table = await (engine.hasLongWords ? loadLongWords() : loadTable(code));
  engine.code = code;
  nameTextLanguage(code);
}

/** Returns the phone's first language without its region, if the app supports it. */
function getSystemLanguage(whenNone: LanguageCode): LanguageCode {
  const [first] = getPhoneLanguages();
  const code = first?.toLowerCase().split(/[-_]/)[0];
  return isLanguageCode(code) ? code : whenNone;
}

/** Former versions stored a record. */
function readChoice(stored: unknown): LanguageCode | null {
  const raw = isRecord(stored) ? stored['rawData'] : stored;
  const code = raw === 'zh-CN' ? 'zh' : raw;
  return isLanguageCode(code) ? code : null;
}

/** Chooses the language at the start. Never fails. */
export async function initI18n(): Promise<void> {
  const choice = await readStored(StorageKeys.LANGUAGE_SELECT, readChoice);
  const former = await readStored(StorageKeys.DEFAULT_LANGUAGE, readChoice);
  const whenNone = former ?? (AppConfig.DEFAULT_LANGUAGE as LanguageCode);
  const code = choice ?? getSystemLanguage(whenNone);
  engine.isFollowSystem = !choice;
  engine.hasLongWords = getIsSupportDebug() && (await readStored(LONG_WORDS_KEY, isYes));
  // If the table cannot be loaded, the app stays English, in its settings too.
  await applyLanguage(code).catch(() => {});
  setLanguage({ isFollowSystem: !choice, code: engine.code });
  if (choice) void nativeApp.changeLanguage(choice).catch(() => {});
}

export const getCurrentLanguage = (): LanguageCode => engine.code;
export const getIsFollowSystemLanguage = (): boolean => engine.isFollowSystem;
export const checkCurrentLanguageIsChinese = (): boolean => engine.code === LanguageType.ZH.code;

/**
 * Stores the language that the user has chosen. The screen restarts the app afterwards. Resolves to false, and changes
 * nothing, if the phone has no room for it.
 */
export async function changeLanguage(code: LanguageCode): Promise<boolean> {
  if (!(await StorageUtil.saveForNextStart(StorageKeys.LANGUAGE_SELECT, code))) return false;
  await Promise.allSettled([applyLanguage(code), nativeApp.changeLanguage(code)]);
  return true;
}

/** Makes the app follow the phone's language again from the next start on. Resolves to false if that has failed. */
export const cleanLanguage = (): Promise<boolean> =>
  StorageUtil.removeDataAsync(StorageKeys.LANGUAGE_SELECT).then(
    () => true,
    () => false,
  );

/** Sets the language for phones whose own language the app does not support. */
export const changeDefaultLanguage = (code: LanguageCode): Promise<void> =>
  StorageUtil.saveDataAsync(StorageKeys.DEFAULT_LANGUAGE, code);

export const getSupportedLanguageList = () => languageRows;
export const parseLanguageDesc = (code: string): string =>
  languageRows.find((row) => row.code === code)?.desc ?? '';

/** The service calls Swedish "sw". */
export const changeLanguageCode4API = (code: string): string => (code === 'sv' ? 'sw' : code);
export const getLanguageCode4API = (): string => changeLanguageCode4API(engine.code);

/** The slide captcha shows all other languages in English. */
const CAPTCHA_CODES: Record<LanguageCode, string> = {
  en: 'en',
  cs: 'en',
  pl: 'en',
  ro: 'en',
  ru: 'en',
  sl: 'en',
  sv: 'en',
  uk: 'en',
  zh: 'cn',
  de: 'de_DE',
  es: 'es_ES',
  fr: 'fr_FR',
  it: 'it_IT',
  ja: 'ja_JP',
  ko: 'ko_KR',
  nl: 'nl_NL',
  pt: 'pt_BR',
  vi: 'vi_VN',
};
export const getLanguageCode4Awsc = (): string => CAPTCHA_CODES[engine.code];

export const getHasLongWords = (): boolean => engine.hasLongWords;
export async function setHasLongWords(hasLongWords: boolean): Promise<void> {
  engine.hasLongWords = hasLongWords;
  await applyLanguage(engine.code);
  await StorageUtil.saveDataAsync(LONG_WORDS_KEY, hasLongWords);
}
