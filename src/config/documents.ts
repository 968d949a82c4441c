import { buildSettings } from './buildSettings';
import { ownHost } from './demoCloud';

const at = (host: string | undefined, path: string) => (host || ownHost) && (host || ownHost) + path;

const page = (zh: string, en: string) => ({
  ZH: at(buildSettings.documentHost, zh),
  EN: at(buildSettings.documentHost, en),
});
const terms = (name: string, zh = 'zh') =>
  page(`/QUORVEL/smart-${name}_${zh}.html`, `/QUORVEL/smart-${name}_en.html`);

/** The setting lists documents of outside services as `MANUAL.EN=https://...`, separated by spaces. */
const outside = Object.fromEntries(
  (buildSettings.documents ?? '').split(/\s+/).map((entry) => entry.split(/=(.*)/s)),
) as Record<string, string | undefined>;
const shared = (name: string) => ({ ZH: outside[`${name}.ZH`] ?? '', EN: outside[`${name}.EN`] ?? '' });
/** The demo cloud has a few documents itself. */
const ownDocument = (name: string, file: string) => outside[name] ?? at(undefined, `/docs/${file}.html`);
const platform = (name: string) => ({ B: outside[`${name}.B`] ?? '', C: outside[`${name}.C`] ?? '' });

const DRAWINGS_ZH = '/static/file/%E5%B8%83%E5%B1%80%E5%9B%BE%E7%BA%B8%E6%A8%A1%E6%9D%BF.pdf';
const DRAWINGS_EN = '/static/file/Layout%20template.pdf';

/** Download page for browsers. */
export const downloadPage = at(buildSettings.documentHost, '/qrdownload/index.html?target=c');

/** Addresses of the documents that the app opens, by language. Empty if there is none. */
export const OnlineDocUrls = {
  STATEMENT: terms('service'),
  PRIVACY: terms('privacy', 'cn'),
  APP_PERMISSION_INTRODUCE: terms('system-permission-application-and-usage-description'),
  THIRD_LIB_INTRODUCE: terms('third-party-sharing-checklist'),
  ACCOUNT_LOGOUT_INTRODUCE: terms('account-cancellation-reminder'),
  MANUAL: {
    ZH: ownDocument('MANUAL.ZH', 'manual_zh'),
    EN: ownDocument('MANUAL.EN', 'manual_en'),
  },
  DATA_SPEED_DOC: shared('DATA_SPEED_DOC'),
  POWER_ANALYSIS_DOC: shared('POWER_ANALYSIS_DOC'),
  AUTHORIZED_OPERATION_MANUAL_BUSINESS: shared('AUTHORIZED_OPERATION_MANUAL_BUSINESS'),
  AUTHORIZED_OPERATION_MANUAL_USER: shared('AUTHORIZED_OPERATION_MANUAL_USER'),
  VIEW_PLANT_BY_DEVICE_LIB_DOC: shared('VIEW_PLANT_BY_DEVICE_LIB_DOC'),
  NEW_FEATURES: shared('NEW_FEATURES'),
  DEVICE_CONFIG_GUIDE_DOC: {
    ZH: ownDocument('DEVICE_CONFIG_GUIDE_DOC.ZH', 'device-guide_zh'),
    EN: ownDocument('DEVICE_CONFIG_GUIDE_DOC.EN', 'device-guide_en'),
    DE: ownDocument('DEVICE_CONFIG_GUIDE_DOC.DE', 'device-guide_de'),
  },
  DEVICE_CONFIG_GUIDE_VEDIO_URL: { ZH: '', EN: '', DE: '' },
  OPTIMIZER_LAYOUT_DRAWINGS_URL: {
    ZH: at(buildSettings.platformHostChina, DRAWINGS_ZH),
    EN: at(buildSettings.platformHostChina, DRAWINGS_EN),
    ZH_GLOBAL: at(buildSettings.platformHostOversea, DRAWINGS_ZH),
    EN_GLOBAL: at(buildSettings.platformHostOversea, DRAWINGS_EN),
  },
  CHOOSE_AREA_DOC: page(
    '/doc/multi-data-center/select-region-desc.html',
    '/doc/multi-data-center/select-region-desc_en.html',
  ),
  ALERT_DOC: shared('ALERT_DOC'),
  GATEWAY_SN_HELP_DOC: shared('GATEWAY_SN_HELP_DOC'),
  WEB_URL: platform('WEB_URL'),
  WEB_URL_GLOBAL: platform('WEB_URL_GLOBAL'),
};
