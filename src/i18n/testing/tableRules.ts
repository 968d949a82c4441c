import type { LanguageCode } from '@/config/enums';
import type { CatalogueKey } from '../en';

/** Exceptions of a language from the common rules, for the test of the tables. */
export interface TableRules {
  /** Words that are the same as in English. */
  english?: string;
  quotes: string[];
  /** Texts that keep the spaces at their ends, as in English. */
  edgeBlanks?: CatalogueKey[];
  /** Texts that call the product Kestrune. */
  kestrune?: CatalogueKey[];
  /** Keys of texts that start with a small letter. */
  small?: RegExp;
  /** Patterns that only occur in the texts listed after them. */
  only?: [RegExp, ...CatalogueKey[]][];
  placeholders?: Partial<Record<CatalogueKey, string>>;
  moreLineBreaks?: CatalogueKey[];
  fewerLineBreaks?: CatalogueKey[];
  /** Hints in which the grammar changes a quoted name. */
  bentNames?: CatalogueKey[];
}

const MIXED_SCRIPTS = /\p{sc=Cyrillic}\p{sc=Latin}|\p{sc=Latin}\p{sc=Cyrillic}/u;
const ELLIPSIS = /…|\.\.\./;
const CONTACTS: CatalogueKey[] = ['customer_service_1', 'no_app_to_call_phone', 'no_app_to_send_mail'];
const LINKS: CatalogueKey[] = ['house_income_3', 'report_accumulate_tips5'];
const BEFORE_LINKS: CatalogueKey[] = [
  'micro_storage_net_config_failed_tip',
  'panel_config',
  'tariff_setting_13',
];

export const tableRules: Record<LanguageCode, TableRules> = {
  en: { quotes: ['“”'], edgeBlanks: ['add_device_support_tip_1', ...CONTACTS, ...LINKS, ...BEFORE_LINKS] },
  cs: {
    english: 'Alarm, Beta, Data, Investor, Menu, Offline, Online',
    quotes: ['„“'],
    edgeBlanks: [...CONTACTS, ...LINKS],
    kestrune: ['customer_feedback', 'nps_title', 'register_name'],
    only: [[/Wi-Fi/]],
    moreLineBreaks: ['device_micro_storage_16', 'device_network_settings_10', 'device_network_settings_9'],
    fewerLineBreaks: ['device_micro_storage_cd_set_2', 'smart_mode_2', 'tariff_d_e_r_m_o'],
  },
  de: {
    english:
      'Administrator, Alarm, Beta, China, Dashboard, Details, Generator, Investor, Login, Name, Normal, Offline, Online, Phase, Repeater, Smart, Smart Home, Smart Meter, Solar, Standard, Start, Status, System, Timer, Trends, Update',
    quotes: ['„“'],
    edgeBlanks: [...CONTACTS, ...LINKS, 'tariff_setting_13'],
    kestrune: ['customer_feedback', 'nps_title', 'register_name'],
    small: /^ah_home_address$/,
    only: [[/WiFi/i], [/[^ \u00a0](\.\.\.|…)/]],
    placeholders: { device_link_17: '' },
    moreLineBreaks: ['home_micro_inverter'],
    fewerLineBreaks: ['tariff_d_e_r_m_o'],
  },
  es: {
    english: 'Base, Beta, China, Error, Manual, Normal, Solar, Total',
    quotes: ['«»'],
    edgeBlanks: [...CONTACTS, ...LINKS],
    kestrune: ['customer_feedback', 'nps_title', 'register_name'],
    only: [
      [/Wi-Fi/],
      [/^[^¿]*\?/],
      [/^[^¡]*!/, 'password_tips1'],
      [/(?<!\p{L})(usted|compruebe|pruebe|intente|su (casa|hogar|cuenta))(?!\p{L})/iu],
    ],
    moreLineBreaks: ['device_micro_storage_16', 'device_network_settings_10', 'device_network_settings_9'],
    fewerLineBreaks: [
      'device_micro_storage_cd_set_2',
      'elec_price_dialog_content_why_need_price_policy',
      'smart_mode_2',
      'tariff_d_e_r_m_o',
    ],
  },
  fr: {
    english:
      'Auto, Base, Charge, Date, Latitude, Longitude, Menu, Mode, Normal, Notifications, Phase, Production, Services, Standard, Total, minute, minutes',
    quotes: ['«»'],
    edgeBlanks: ['no_app_to_call_phone', 'no_app_to_send_mail', ...LINKS, ...BEFORE_LINKS],
    only: [[/WiFi/i], [/’/]],
  },
  it: {
    english:
      'Account, Base, Beta, Dashboard, Data center, Home, Inverter, Menu, Microinverter, Offline, Online, Password, Report, Smart',
    quotes: ['“”'],
    edgeBlanks: ['add_device_support_tip_1', ...CONTACTS, ...BEFORE_LINKS],
    kestrune: ['customer_feedback'],
    only: [[/WiFi/i], [/’/]],
  },
  ja: {
    quotes: ['「」'],
    edgeBlanks: ['customer_service_1'],
    moreLineBreaks: ['home_micro_inverter'],
    only: [
      [/WiFi/i, 'add_device_net_config_5', 'ble_config_error_code_2001'],
      [/[ぁ-ヿ一-鿿] [A-Za-z\d]|[A-Za-z\d] [ぁ-ヿ一-鿿]/, 'customer_service_2', 'customer_service_3'],
      [/[ぁ-ヿ一-鿿][,;?!]/],
      [/[ぁ-ヿ一-鿿]:/, 'add_device_net_config_9', 'add_device_supply_info_11'],
      [/ブルートゥース|だろう|である。/],
    ],
  },
  ko: {
    quotes: ['""', '“”'],
    edgeBlanks: ['add_device_support_tip_1', 'customer_service_1'],
    kestrune: ['customer_feedback'],
    only: [
      [/WiFi/i, 'add_device_net_config_5'],
      [/Bluetooth|PV/],
      [/(어요|아요|해요|네요|나요|까요|지요|죠)[.?!]*$/],
      [/XX (에|는|로|을|를|이|가)(?![가-힣])/],
    ],
  },
  nl: {
    english:
      'Account, Alarm, Camera, China, Dashboard, Details, Generator, Later, Menu, Meter, Offline, Online, Repeater, Status, Trends, Week',
    quotes: ['""', '“”'],
    edgeBlanks: ['customer_service_1'],
    kestrune: ['customer_feedback'],
    small: /^(ble_permision_disabled|cancel|day_of_week_\d)$/,
    only: [
      [/WiFi/i, 'add_device_net_config_5', 'ble_config_error_code_2001'],
      [/bluetooth/, 'add_device_10', 'ble_config_error_code_1001', 'ble_permision_disabled'],
      [/\b(Wi-Fi|Bluetooth|PV|QR|app|demo) (netwerk|wachtwoord|verbinding|code|melding|account)/],
      [
        /\b(je|jij|jouw|jou)\b/i,
        'account_text8',
        'add_device_config_after_6',
        'add_device_config_after_8',
        'binding_email_tips_2',
      ],
      [/alstublieft/, 'ah_no_name'],
      [ELLIPSIS],
    ],
  },
  pl: {
    english: 'Administrator, Alarm, Auto, Beta, Menu, Off-grid, Offline, Online, System',
    quotes: ['„”'],
    small: /^alert_level_1$/,
    only: [
      [/WiFi/i],
      [/’/],
      [/&/, 'password_tips1'],
      [/(?<!\p{L})(Pan|Pani|Pana|Panu|Państw\p{L}*)(?!\p{L})/u],
    ],
    bentNames: ['QUORVEL-HOME-app_16094'],
  },
  pt: {
    english:
      'Base, Beta, China, Data center, Latitude, Logger, Longitude, Manual, Menu, Normal, Off-grid, Offline, Online, Prompt, Solar, Status, Total',
    quotes: ['“”'],
    small: /^(cancel|day_of_week_short_\d)$/,
    only: [
      [/WiFi/i],
      [/(?<!\p{L})(teu|tu|tua)s?(?!\p{L})/iu],
      [/telemóvel|ecrã|palavra-passe|guardar|ligação|iniciar sessão/i],
      [/utilizador/i, 'QUORVEL-HOME-app_16093'],
      [/(?<!\p{L})email/iu, 'account_text29'],
    ],
  },
  ro: {
    english:
      'Administrator, China, Creator, Email, Generator, Manual, Normal, Offline, Online, Standard, Total',
    quotes: ['„”', '“”'],
    small:
      /^(account_text[24]|add_device_13|add_schedule_\d|ah_c_t_h_i_r|business_category_3|charger_5|charging_state1)$/,
    only: [
      [/WiFi/i, 'add_device_net_config_5'],
      [/“/, 'QUORVEL-HOME-app_16094', 'QUORVEL-HOME-app_16095'],
      [/&/, 'business_category_1', 'business_category_2', 'password_tips1'],
      [/[şţ]/i],
      [/sînt|(?<=\p{L})(?<!re)î(?=\p{L})/iu],
      [/(?<!\p{L})(tău|tăi|ta|tale)(?!\p{L})/iu],
    ],
  },
  ru: {
    english: 'Email',
    quotes: ['«»'],
    only: [
      [/WiFi/i],
      [MIXED_SCRIPTS],
      [/«\s|\s»/],
      [
        /;| {2}/,
        'devce_config_ap_error_6',
        'devce_config_ble_error_7',
        'elec_price_dialog_content_why_need_price_policy',
      ],
      [/(?<!\p{L})(ты|тебя|тебе|тобой|тво[йяёеи])(?!\p{L})/iu],
      [/(?<!^|[.!?:] |\n|\d\. )(?<!\p{L})(Вы|Вас|Вам|Ваш)/u],
      [/(?<![A-Z])OK(?![A-Z])|оффлайн/],
      [
        /(?<=[а-яё] )(Станци|Регистратор)/,
        'add_device_to_plant_3',
        'add_device_to_plant_6',
        'add_device_to_plant_7',
      ],
    ],
  },
  sl: {
    english: 'Alarm, Beta',
    quotes: ['»«', '“”'],
    edgeBlanks: CONTACTS,
    kestrune: ['customer_feedback'],
    small:
      /^(add_device_net_config_8|battery_(card|status_unknown|unknown)|charger_5|charging_state3|confirm|consumption_card|date_\w+)$/,
    only: [
      [/WiFi/i, 'add_device_net_config_5'],
      [/“/, 'QUORVEL-HOME-app_16094', 'QUORVEL-HOME-app_16095'],
      [ELLIPSIS],
    ],
    bentNames: ['QUORVEL-HOME-app_16094'],
  },
  sv: {
    english:
      'Auto, Beta, Data, Generator, Normal, Offline, Online, Period XX, Smart, Standard, Status, System',
    quotes: ['""', '“”'],
    edgeBlanks: ['customer_service_1'],
    kestrune: ['customer_feedback'],
    moreLineBreaks: ['home_micro_inverter'],
    small: /^(add_device_13|charger_5|privacy_policy|terms_of_use)$/,
    only: [
      [/WiFi/i, 'add_device_net_config_5', 'ble_config_error_code_2001'],
      [/bluetooth/, 'add_device_9'],
      [/\b(Wi-Fi|Bluetooth|QR|PWD\/KEY|AI) (nätverk|lösenord|behörighet|kod|autentisering|strategi)/],
      [/(?<!\p{L})(ni|er|ert|era)(?!\p{L})/iu],
      [ELLIPSIS],
    ],
  },
  uk: {
    quotes: ['«»'],
    small: /^(a.*|back)$/,
    only: [
      [/WiFi/i, 'add_device_net_config_5'],
      [MIXED_SCRIPTS],
      [/« | »/, 'add_device_net_config_9'],
      [/[ыэъё]/i],
      [/\p{L}'\p{L}/u],
      [/(?<!\p{L})(ти|тебе|тобі|тво\p{L}+|твій)(?!\p{L})/iu],
    ],
  },
  vi: {
    english: 'Camera, Email, Inverter, Menu, Microinverter',
    quotes: ['“”'],
    edgeBlanks: ['customer_service_1'],
    kestrune: ['customer_feedback'],
    small: /^device_config_error_code$/,
    only: [
      [/WiFi/i, 'add_device_net_config_5', 'ble_config_error_code_2001'],
      [/[\u00a0\u200b-\u200f\u2060\ufeff]/],
      [/\S\((?!\d)/, 'password_tips1'],
      [/\s[,.!?:;]/, 'devce_config_ap_error_6', 'devce_config_ble_error_7'],
      [/(?<!\p{L})app(?!\p{L})|serial/iu],
      [/\d(giờ|phút|ngày)/],
      [/Quý khách/, 'customer_service_2', 'customer_service_3'],
    ],
    fewerLineBreaks: ['QUORVEL-HOME-app_16095'],
  },
  zh: {
    quotes: ['“”'],
    kestrune: [
      'app_name',
      'customer_feedback',
      'customer_service_2',
      'customer_service_3',
      'log_in_welcome',
      'nps_title',
      'protocol_tips1',
      'protocol_tips4',
      'register_name',
    ],
    only: [
      [/WiFi/i, 'add_device_net_config_5', 'ble_config_error_code_2001', 'device_config_ble_9'],
      [/[一-鿿]([,?!;]|\.(?!\.))/],
      [/[一-鿿]:/, 'add_device_net_config_9', 'add_device_supply_info_11'],
      [/[一-鿿] [A-Za-z\d]|[A-Za-z\d] [一-鿿]/, 'device_config_network_check_6'],
      [/你/, 'account_text29', 'account_text30', 'account_text8', 'add_device_12'],
    ],
  },
};
