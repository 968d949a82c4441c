import { buildSettings } from './buildSettings';

export const ApiConfig = {
  /** Names that the app sends to the service. */
  SYSTEM: {
    SYSTEM_NAME: 'QUORVEL',
    PLATFORM_CODE: 'QUORVEL_INTELLGENT',
    PLATFORM_NAME: 'Kestrune',
    CLIENT_TYPE: 'APP',
    CHANNEL_TYPE: process.env.EXPO_OS === 'ios' ? 'IOS' : 'Android',
    APP_VERSION_UPGRADE_TYPE: 1,
    DEVICE_CONTRL_PLATFORM: 'QUORVEL',
    // ---- Called by nothing yet ----
    PLATFORM_CODE_C: 'QUORVEL_INTELLGENT',
    PLATFORM_NAME_C: 'Kestrune',
  },
  /** First path segment of every endpoint. */
  NGINX: {
    OAUTH2: '/oauth2-s',
    REGION: '/region-s',
    WEATHER: '/weather-s',
    USER: '/user-s',
    MAINTAIN: '/maintain-s',
    GROUP: '/group-s',
    STORE: '/store-s',
    DEVICE: '/device-s',
    DEVICE_CONFIG: '/deviceConfig-s',
    MESSAGE: '/message-s',
    ANNOUNCEMENT: '/announcement-s',
    PRODUCT: '/product-s',
    CTRL: '/order-s',
    BACKYARD: '/backyard-s',
    LOG: '/log-s',
    FINANCE: '/finance-jj-s',
    BATCH: '/batch-s',
    // ---- Called by nothing yet ----
    OAUTH: '/oauth-s',
    WORKORDER: '/workOrder-s',
    AUTH: '/auth-s',
    PLAN: '/plan-s',
    TAG: '/tag-s',
    DICT: '/dict-s',
    STATION: '/station-s',
    ASS: '/ass-s',
  },
  OAUTH: {
    GRANT_TYPE: 'password',
    GRANT_TYPE_MDC: 'mdc_password',
    PASSWORD_TYPE_CAPTCHA: 'captcha',
    CLIENT_ID: buildSettings.oauthClientId || 'test',
    IDENTITY_TYPE_PHONE: 1,
    IDENTITY_TYPE_EMAIL: 2,
    CAPTCHA_TYPE_PHONE: 'sms',
    CAPTCHA_TYPE_EMAIL: 'mail',
    CAPTCHA_PURPOSE_REG: 'reg',
    CAPTCHA_PURPOSE_RESET: 'reset_pwd',
    CAPTCHA_PURPOSE_BIND: 'bind',
    CAPTCHA_PURPOSE_CONFIRM_CODE: 'confirm_code',
    RECORD_FLAG_NOT: 0,
    // ---- Called by nothing yet ----
    GRANT_TYPE_ORG: 'switch_org',
    PASSWORD_TYPE_CAPTCHA_MODIFY: 'modify_password',
    IDENTITY_TYPE_USERNAME: 3,
    IDENTITY_TYPE_WECHAT: 4,
    IDENTITY_TYPE_QQ: 5,
    RECORD_FLAG_DEFAULT: 1,
  },
  CANCEL_IDENTITY_TYPE: { PHONE: 1, EMAIL: 2 },
  SORT_DIRECTION: { ASC: 'ASC', DESC: 'DESC' },
  HTTP_RSP_STATUS_CODE: { TOO_MANY_REQ: 429 },
  SORT_PROPERTY: {
    NAME: 'name',
    ALERT_TIME: 'alertTime',
    ID: 'id',
    // ---- Called by nothing yet ----
    GEN_POWER: 'generation_power',
    FULL_HOUR_YESTERDAY: 'full_power_yesterday_hours',
    GEN_DAY: 'generation_value',
    GEN_TOTAL: 'generation_upload_total_offset',
    LAST_UPDATE_TIME: 'last_update_time',
    COLLECT_TIME: 'collectionTime',
    UPDATE_TIME: 'update_time',
    CREATED_DATE: 'createdDate',
    CREATED_DATE_NEW: 'created_date',
    FULL_HOUR: 'full_power_hours_day',
    GEN_CAPACITY: 'generation_capacity',
    DEVICE_SN: 'device_sn',
    FULL_HOUR_DAY: 'fullPowerHoursDay',
    LAST_MODIFY_DATE: 'lastModifiedDate',
    PR: 'pr',
    OVER_TIME: 'overTime',
    EXECUTE_OFFSET: 'executeOffset',
    TOTALITY: 'totality',
    DATE: 'date',
  },
  DEFAULT_LIST_PAGE_SIZE: 20,

  // ---- Called by nothing yet ----

  currentVersion: 'beta-0.0.1',
  RANK_LIST_PAGE_SIZE: 10,
};

/** `key` is stored and sent to the service, `domainType` picks the address record of an environment. */
export const DataCenterType = {
  CHINA: { key: 'CHINA', domainType: 'CHINA' },
  OVERSEA: { key: 'FOREIGN_1', domainType: 'OVERSEA' },
} as const;
export type DataCenterType = (typeof DataCenterType)[keyof typeof DataCenterType];
