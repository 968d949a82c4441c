import { readdirSync } from 'node:fs';
import { en, type TextKey } from './en';

type Table = Record<TextKey, string>;

const tables: Record<string, Table> = {};
for (const file of readdirSync(__dirname)) {
  const code = /^([a-z]{2})\.ts$/.exec(file)?.[1];
  if (code) tables[code] = require(`./${code}`)[code];
}
const keys = Object.keys(en) as TextKey[];

/** Line breaks are part of a text: paragraphs, or a line of its own for a name. */
const WITH_LINE_BREAKS: TextKey[] = [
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

/** English texts that begin or end with blanks; the other languages may leave these out. */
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

/** Texts that name a button, a tab or a view, and whose names they quote. */
const NAMES_IN_HINTS: Partial<Record<TextKey, TextKey[]>> = {
  'QUORVEL-HOME-app_16094': ['QUORVEL-HOME-app_16090'],
  'QUORVEL-HOME-app_16095': ['QUORVEL-HOME-app_16091'],
  add_device_config_after_6: ['device'],
  add_device_config_after_8: ['device'],
  add_device_net_config_9: ['add_device_net_config_7'],
  font_settings_tips_3: ['menu', 'menu_set_5'],
  protocol_tips3: ['agree_to_continue'],
};

/** Only these languages do not say to which home a device was added. */
const NAMES_NO_HOME = ['en', 'ja', 'ru'];

interface Exceptions {
  placeholders?: Partial<Table>;
  moreLineBreaks?: TextKey[];
  fewerLineBreaks?: TextKey[];
  /** Hints in which grammar bends the quoted name. */
  bentNames?: TextKey[];
}

const EXCEPTIONS: Record<string, Exceptions> = {
  cs: {
    moreLineBreaks: ['device_micro_storage_16', 'device_network_settings_10', 'device_network_settings_9'],
    fewerLineBreaks: ['device_micro_storage_cd_set_2', 'smart_mode_2', 'tariff_d_e_r_m_o'],
  },
  de: { placeholders: { device_link_17: '' }, fewerLineBreaks: ['tariff_d_e_r_m_o'] },
  es: {
    moreLineBreaks: ['device_micro_storage_16', 'device_network_settings_10', 'device_network_settings_9'],
    fewerLineBreaks: [
      'device_micro_storage_cd_set_2',
      'elec_price_dialog_content_why_need_price_policy',
      'smart_mode_2',
      'tariff_d_e_r_m_o',
    ],
  },
  pl: { bentNames: ['QUORVEL-HOME-app_16094'] },
  sl: { bentNames: ['QUORVEL-HOME-app_16094'] },
  vi: { fewerLineBreaks: ['QUORVEL-HOME-app_16095'] },
};

const findPlaceholders = (text: string) => (text.match(/X\dX|XX/g) ?? []).sort().join(' ');
const hideInside = (text: string) => text.replace(/^( *)[^]*?( *)$/, '$1…$2');
const select = (test: (key: TextKey) => boolean) => keys.filter(test);

test('English has its keys in order', () => {
  expect(keys).toEqual([...keys].sort());
});

describe.each(Object.entries(tables))('%s', (code, table) => {
  const { placeholders, moreLineBreaks = [], fewerLineBreaks = [], bentNames = [] } = EXCEPTIONS[code] ?? {};

  test('has the keys of English in the same order', () => {
    expect(Object.keys(table)).toEqual(keys);
  });

  test('has a composed text for every key', () => {
    expect(select((key) => !table[key].trim() || table[key] !== table[key].normalize('NFC'))).toEqual([]);
  });

  test('takes the same values as English', () => {
    const home = NAMES_NO_HOME.includes(code) ? '' : 'XX';
    const named: Partial<Table> = { add_device_net_config_1: home, ...placeholders };
    const expected = (key: TextKey) => named[key] ?? findPlaceholders(en[key]);
    expect(select((key) => findPlaceholders(table[key]) !== expected(key))).toEqual([]);
  });

  test('breaks lines where it should', () => {
    const expected = [...WITH_LINE_BREAKS, ...moreLineBreaks].filter((key) => !fewerLineBreaks.includes(key));
    expect(select((key) => /[\n\r]/.test(table[key]))).toEqual(expected.sort());
  });

  test('begins and ends with no blanks but the listed ones', () => {
    const found = Object.fromEntries(
      keys.map((key) => [key, hideInside(table[key])]).filter(([, shape]) => shape !== '…'),
    );
    if (code === 'en') expect(found).toEqual(EDGE_BLANKS);
    else expect(EDGE_BLANKS).toMatchObject(found);
  });

  test('names buttons and views in hints as they are labelled', () => {
    const isQuoted = (hint: TextKey, name: TextKey) =>
      table[hint].toLowerCase().includes(table[name].toLowerCase());
    const hints = (Object.keys(NAMES_IN_HINTS) as TextKey[]).filter((hint) => !bentNames.includes(hint));
    expect(hints.filter((hint) => !NAMES_IN_HINTS[hint]?.every((name) => isQuoted(hint, name)))).toEqual([]);
  });
});
