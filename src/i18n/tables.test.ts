import { readdirSync } from 'node:fs';
import { locales } from '../../demo-cloud/languages';
import type { LanguageCode } from '@/config/enums';
import { en, type CatalogueKey } from './en';
import { tableRules } from './testing/tableRules';

type Table = Record<CatalogueKey, string>;

const tables: Record<string, Table> = {};
const ownTables: Record<string, Record<string, string>> = {};
for (const file of readdirSync(__dirname)) {
  const code = /^([a-z]{2})\.ts$/.exec(file)?.[1];
  if (!code) continue;
  const written: Table = require(`./${code}`)[code];
  // Soft hyphens divide long words on narrow screens. They are not part of the text.
  tables[code] = JSON.parse(JSON.stringify(written).replaceAll('\u00ad', ''));
  Object.assign((ownTables[code] = {}), ...Object.values(require(`./own/${code}`)));
}
const keys = Object.keys(en) as CatalogueKey[];

/** Line breaks are part of a text: paragraphs, or a name on its own line. */
const WITH_LINE_BREAKS: CatalogueKey[] = [
  'QUORVEL-HOME-app_16093',
  'QUORVEL-HOME-app_16095',
  'customer_service_2',
  'customer_service_3',
  'device_health_status_tips',
  'device_micro_storage_14',
  'device_micro_storage_17',
  'device_micro_storage_78',
  'device_micro_storage_cd_set_2',
  'economy_income_tips',
  'elec_price_dialog_content_why_need_price_policy',
  'home_household_consumed_tips',
  'home_solar_production_tips',
  'log_in_welcome',
  'micro_storage_mode_desc',
  'smart_mode_2',
  'tariff_d_e_r_m_o',
];

/** Texts that start or end with spaces in some languages. */
const EDGE_BLANKS: Partial<Table> = {
  add_device_support_tip_1: '… ',
  customer_service_1: '…  ',
  house_income_3: ' …',
  micro_storage_net_config_failed_tip: '… ',
  no_app_to_call_phone: '…  ',
  no_app_to_send_mail: '…  ',
  panel_config: '… ',
  report_accumulate_tips5: ' …',
  tariff_setting_13: '… ',
};

/** Texts that quote the name of a button, a tab or a view. */
const NAMES_IN_HINTS: Partial<Record<CatalogueKey, CatalogueKey[]>> = {
  'QUORVEL-HOME-app_16094': ['QUORVEL-HOME-app_16090'],
  'QUORVEL-HOME-app_16095': ['QUORVEL-HOME-app_16091'],
  add_device_config_after_6: ['device'],
  add_device_config_after_8: ['device'],
  add_device_net_config_9: ['add_device_net_config_7'],
  font_settings_tips_3: ['menu', 'menu_set_5'],
  protocol_tips3: ['agree_to_continue'],
};

/** Only these languages do not name the home to which a device was added. */
const NAMES_NO_HOME = ['en', 'ja', 'ru'];

/** Codes, brands and signs that no language translates. */
const CODES = /PWD\/KEY|TAVRIN|BRIMWICK|DTU|EPM|MECD|PCS|\bL[123]\b|NMI|kWp|^--$|~!@#.*|\([='"]\)/g;
const NAMES = /quorvel smart|smart tx|bluetooth/i;

/** Texts in which some languages omit a deadline or the numbers of a list. */
const LEFT_OUT_NUMBERS: CatalogueKey[] = ['account_text30', 'elec_price_dialog_content_why_need_price_policy'];

/** Screens add a colon to these labels, and a number to these steps. */
const LABELS =
  /^(add_device_config_after_[23]|add_device_net_config_3|add_device_supply_info_2|ah_country|ah_picked_area)$/;
const STEPS = /^devce_config_(ap|ble)_error_[1-9]$/;

/** Texts that continue a sentence, stand in brackets or follow a number. */
const MIDDLES =
  /^(am|pm|house_income_3|meter_config_8|report_accumulate_tips5|optimizer_layout_drawing_word_(6|13|34|35)|system_layout_electrical_tip_click)$/;

/** Screens continue these sentences, or add a comma. */
const OPEN_ENDS = /^(register_agreement_[15]|system_layout_electrical_tip|optimizer_layout_drawing_word_33)$/;
const ELLIPSIS = /…|\.\.\./;
const SENTENCE_END = /[.!?。！？,，、]$/;

/** Letters that are not Latin. */
const LETTERS: Record<string, string> = {
  ja: '\\p{scx=Han}\\p{scx=Hiragana}\\p{scx=Katakana}',
  ko: '\\p{sc=Hangul}',
  ru: '\\p{sc=Cyrillic}',
  uk: '\\p{sc=Cyrillic}',
  zh: '\\p{sc=Han}',
};

const findPlaceholders = (text: string) => (text.match(/X\dX|XX/g) ?? []).sort().join(' ');
const findNumbers = (text: string) => (text.match(/(?<![A-Z\d])\d+/g) ?? []).map(Number).filter(Boolean);
const hideInside = (text: string) => text.replace(/^( *)[^]*?( *)$/, '$1…$2');
const select = (test: (key: CatalogueKey) => boolean) => keys.filter(test);

test('the demo cloud knows every language of the app', () => {
  expect([...locales].sort()).toEqual(Object.keys(tables).sort());
});

test('English has its keys in order', () => {
  expect(keys).toEqual([...keys].sort());
});

describe.each(Object.entries(tables))('%s', (code, table) => {
  const rules = tableRules[code as LanguageCode];
  const { placeholders, moreLineBreaks = [], fewerLineBreaks = [], bentNames = [] } = rules;
  const texts: Record<string, string> = { ...table, ...ownTables[code] };
  const selectTexts = (test: (text: string) => boolean) => Object.keys(texts).filter((key) => test(texts[key]!));

  test('has the keys of English in the same order', () => {
    expect(Object.keys(table)).toEqual(keys);
  });

  test('has a composed text for every key', () => {
    expect(select((key) => !table[key].trim() || table[key] !== table[key].normalize('NFC'))).toEqual([]);
  });

  test('takes the same values as English', () => {
    const home = NAMES_NO_HOME.includes(code) ? '' : 'XX';
    const named: Partial<Table> = { add_device_net_config_1: home, ...placeholders };
    const expected = (key: CatalogueKey) => named[key] ?? findPlaceholders(en[key]);
    expect(select((key) => findPlaceholders(table[key]) !== expected(key))).toEqual([]);
  });

  test('breaks lines where it should', () => {
    const expected = [...WITH_LINE_BREAKS, ...moreLineBreaks].filter((key) => !fewerLineBreaks.includes(key));
    expect(select((key) => /[\n\r]/.test(table[key]))).toEqual(expected.sort());
  });

  test('has no spaces at the ends, except in the listed texts', () => {
    const found = keys.map((key) => [key, hideInside(table[key])]).filter(([, shape]) => shape !== '…');
    const expected = [...(rules.edgeBlanks ?? [])].sort().map((key) => [key, EDGE_BLANKS[key]]);
    expect(found).toEqual(expected);
  });

  test('names buttons and views in hints as they are labelled', () => {
    const isQuoted = (hint: CatalogueKey, name: CatalogueKey) =>
      table[hint].toLowerCase().includes(table[name].toLowerCase());
    const hints = (Object.keys(NAMES_IN_HINTS) as CatalogueKey[]).filter((hint) => !bentNames.includes(hint));
    expect(hints.filter((hint) => !NAMES_IN_HINTS[hint]?.every((name) => isQuoted(hint, name)))).toEqual([]);
  });

  test('leaves no English', () => {
    if (code === 'en') return;
    const isLeft = (key: CatalogueKey) => table[key] === en[key] && /[a-z]{3}/.test(en[key].replace(NAMES, ''));
    const words = new Set(select(isLeft).map((key) => en[key]));
    expect([...words].sort().join(', ')).toBe(rules.english ?? '');
  });

  test('keeps codes, numbers and the name of the product', () => {
    const isKept = (key: CatalogueKey) =>
      (en[key].match(CODES) ?? []).every((sign) => table[key].includes(sign)) &&
      (LEFT_OUT_NUMBERS.includes(key) ||
        findNumbers(en[key]).every((number) => findNumbers(table[key]).includes(number))) &&
      (!/quorvel/i.test(en[key]) || /quorvel|kestrune/i.test(table[key]));
    expect(select((key) => !isKept(key))).toEqual([]);
    expect(select((key) => table[key].includes('Kestrune'))).toEqual(rules.kestrune ?? []);
  });

  test('is written in its own letters, signs and quotation marks', () => {
    const foreign = new RegExp(`[^\\P{L}\\p{sc=Latin}${LETTERS[code] ?? ''}]`, 'u');
    expect(selectTexts((text) => foreign.test(text))).toEqual([]);
    if (!['ja', 'zh'].includes(code)) expect(selectTexts((text) => /[！-～。、]/.test(text))).toEqual([]);
    const quoted = new RegExp(
      rules.quotes.map(([open, close]) => `${open}[^${open}${close}]*${close}`).join('|'),
      'g',
    );
    const isOdd = (key: CatalogueKey) => /["“”„«»「」『』]/.test(table[key].replace(quoted, ''));
    expect(select((key) => !en[key].includes('"') && isOdd(key))).toEqual([]);
  });

  test('begins texts with capital letters', () => {
    const isSmall = (text: string) => /^(?!kWh)\p{Ll}/u.test(text);
    const mayBeSmall = (key: CatalogueKey) => isSmall(en[key]) || MIDDLES.test(key) || rules.small?.test(key);
    expect(select((key) => isSmall(table[key]) && !mayBeSmall(key))).toEqual([]);
  });

  test('leaves out what the screens add', () => {
    expect(select((key) => LABELS.test(key) && /[:：.]$/.test(table[key]))).toEqual([]);
    expect(select((key) => STEPS.test(key) && /^\d/.test(table[key]))).toEqual([]);
  });

  test('leaves sentences open that the screens continue', () => {
    const isQuoted = (key: CatalogueKey) => code === 'en' && key === 'register_agreement_5';
    expect(select((key) => OPEN_ENDS.test(key) && !isQuoted(key) && SENTENCE_END.test(table[key]))).toEqual([]);
  });

  test('writes ranges and ellipses in one way', () => {
    if (['en', 'zh'].includes(code)) return;
    const isEastern = ['ja', 'ko'].includes(code);
    expect(selectTexts((text) => !isEastern && /[\dX]~[\dX]/.test(text))).toEqual([]);
    expect(new Set(Object.values(texts).flatMap((text) => text.match(ELLIPSIS) ?? [])).size).toBeLessThan(2);
  });

  test('distinguishes the kinds of alarms', () => {
    const { alarm_notify_set_4: hint, alarm_notify_set_6: warning, alarm_notify_set_8: fault } = table;
    expect(new Set([hint, warning, fault]).size).toBe(3);
  });

  test('writes to customers in four indented paragraphs', () => {
    const isLetter = (text: string) => /^\s*\u2003/.test(text) && text.trim().split(/\s*\n\s*/).length === 4;
    expect([table.customer_service_2, table.customer_service_3].filter(isLetter)).toHaveLength(2);
  });

  test('names the days of the week', () => {
    const plain = (text: string) => text.toLowerCase().replace('ʼ', '’');
    for (const day of [0, 1, 2, 3, 4, 5, 6] as const) {
      const date = new Date(2023, 0, 1 + day);
      const names = (['long', 'short'] as const).map((weekday) => date.toLocaleDateString(code, { weekday }));
      const name = plain(table[`day_of_week_${day}`]);
      expect(names.map(plain)).toContain(name);
      expect(name).toContain(plain(table[`day_of_week_short_${day}`])[0]);
    }
  });

  test('uses the spelling of its language', () => {
    const { only = [] } = rules;
    expect(only.map(([pattern]) => [pattern, ...selectTexts((text) => pattern.test(text))])).toEqual(only);
  });
});
