import { buildSettings } from './buildSettings';
import { LoginMethodType } from './enums/account';

const datePatterns = (separator: '/' | '.') => ({
  DATE: `YYYY${separator}MM${separator}DD`,
  DATE_TIME: `YYYY${separator}MM${separator}DD HH:mm:ss`,
  TIME: 'HH:mm:ss',
  YYYY_MM_DD_HH_mm: `YYYY${separator}MM${separator}DD HH:mm`,
  YEAR_MONTH: `YYYY${separator}MM`,
  MM_DD_HH_mm: `MM${separator}DD HH:mm`,
  HH_mm: 'HH:mm',
  YYYY: 'YYYY',
});

const { mapboxToken = '', googleMapKey = '' } = buildSettings;

export const AppConfig = {
  NO_DATA_SHOW: '--',
  DEFAULT_LANGUAGE: 'en',
  DECIMAL_PLACES: { TEMP: 1 },
  CURRENCY: {
    ZH: { code: 'CNY', displayName: '元', symbol: '￥' },
    EN: { code: 'CNY', displayName: 'CNY', symbol: '￥' },
  },

  PASSWROD: {
    LENGTH_MIN: 6,
    // ---- Called by nothing yet ----
    LENGTH_MIN_NEW: 8,
    LENGTH_MAX: 50,
    LENGTH_CONSECUTIVE_MAX: 3,
    LENGTH_ACCOUNT_RELATED_MAX: 3,
  },
  INPUT: {
    TEXT_PHONE_LENGTH_MAX: 15,
    TEXT_LENGTH_MAX: 50,
    TEXT_ADDR_LENGTH_MAX: 200,
    TEXT_VER_CODE_LENGTH_MAX: 6,
    TEXT_PASSWORD_LENGTH_MAX: 50,
    TEXT_DIGITAL_LENGTH_MAX: 12,
    TEXT_KWH_INCOME_LENGTH_MAX: 14,
    // ---- Called by nothing yet ----
    TEXT_EMAIL_LENGTH_MAX: 50,
    TEXT_PLANT_PIC_TITLE_LENGTH_MAX: 100,
    TEXT_PLANT_PIC_CONTENT_LENGTH_MAX: 2000,
    TEXT_USER_NAME_LENGTH_MAX: 50,
    TEXT_USER_USERNAME_LENGTH_MAX: 50,
  },
  DEFAULT_FEEDBACK_IMAGE_NUM: 5,
  PLANT: {
    PICTURE_RADIUS: 4,
    // ---- Called by nothing yet ----
    PICTURE_MAX: 50,
    TAG_MAX: 5,
    TAG_SHOW_MAX: 3,
    PICTURE_SHOW_MAX: 5,
    LIST_PARAMETER_NUM_MIN: 1,
    LIST_PARAMETER_NUM_MAX: 3,
  },

  // Milliseconds
  FETCH_TIMEOUT: 30_000,
  FETCH_INTERVAL_TIME: 180_000,
  FETCH_INTERVAL_TIME_DEVICE_HOME: 60_000,

  IS_USE_CUSTOM_FONT_SIZE: true,
  IS_USE_CUSTOM_FONT_SCALE: false,
  IS_USE_THREE_IN_ONE_LOGIN: false,
  IS_NEED_NMI: true,
  IS_USE_DEVICE_DETAIL_V3: true,
  IS_SUPPORT_DEVICE_BRAND: true,
  IS_NEED_DEVICE_HEALTH: true,
  IS_NEED_DEVICE_FIRMWARE_UPGRADE: true,
  IS_NEED_OP_NETWORKING: false,

  LOCATION: {
    TIME_OUT: 5_000,
    IS_NEED_ADDRESS: true,
    // ---- Called by nothing yet ----
    MIN_TIME: 2_000,
    MIN_DISTANCE_M: 10,
    IS_USE_AMAP: false,
    IS_AUTO_CONVERT_SYSTEM: true,
    USE_IP_GET_REGION: true,
    IS_RELOCATE_IP: false,
  },
  LOCAL: { MAINLAND: { key: 1 }, ABROAD: { key: 2 } },
  MAP: {
    IS_USE_AMAP: true,
    IS_USE_GOOGLE_MAP: false,
    AMAP: {
      TYPE: 'amap',
      MAP_KEY: buildSettings.amapMapKey ?? '',
      SERACH_KEY: buildSettings.amapSearchKey ?? '',
    },
    MAPBOX: { TYPE: 'mapbox', MAP_KEY: mapboxToken, SERACH_KEY: mapboxToken },
    GOOGLE_MAP: { TYPE: 'google', MAP_KEY: googleMapKey, SERACH_KEY: googleMapKey },
  },

  SCAN_CODE_ACTION: {
    ADD_DEVICE: 1,
    OBTAIN_SN_ONLY: 2,
    LOCAL_MODE: 4,
    TAKE_PICTURE: 14,
    OBTAIN_PASSWORD: 15,
    // ---- Called by nothing yet ----
    WIFI_CONFIG: 3,
    COMM_CHECK: 5,
    CREATE_PLANT_2_ADD: 6,
    ADD_COLLECTOR_2_PLANT: 7,
    ADD_COLLECTOR_2_DEVICE_LIBRARY: 8,
    BLE_DETECT_CONFIG: 9,
    ADD_DEVICE_2_MESH_CONFIG: 10,
    ADD_DEVICE_2_NETWORK_CONFIG: 11,
    BATCH_OBTAIN_DEVCIE_SN: 12,
    BATCH_ADD_DEVICE_2_NETWORK: 13,
  } as const,
  DEVICE_OPERATION_ACTION: {
    CHECK: 1,
    ADD: 2,
    CONFIG: 3,
    AUTH: 4,
    MOBILE_DATA: 6,
    WIFI_DATA: 7,
    // ---- Called by nothing yet ----
    CONFIG_AUTH: 5,
  } as const,
  ONLINE_DOC_SCENE: {
    WIFI_CONFIG: 'wifiAP,bluetoothManual',
    // ---- Called by nothing yet ----
    AUTHORIZE_MANUAL_ORG: 'stationAuthOrg',
    AUTHORIZE_MANUAL_USER: 'stationAuthUser',
    WIFI_AP_MANUAL: 'wifiAP',
    BLUETOOTH_MANUAL: 'bluetoothManual',
    USER_MANUAL: 'userManual',
    USER_TIPS: 'tips',
  },

  CUSTOMER_SERVICE: {
    PHONE: buildSettings.customerServicePhone ?? '',
    EMAIL: buildSettings.customerServiceEmail ?? '',
  },

  // ---- Called by nothing yet ----

  ONLINE_VERSION: '2.1.0',
  TEXT_FONT_FAMILY: process.env.EXPO_OS === 'android' ? 'roboto_regular' : undefined,
  ACCOUNT_PWD_MAX_LENGTH: 50,
  ACCOUNT_EMAIL_MAX_LENGTH: 50,
  ACCOUNT_MOBILE_MAX_LENGTH: 50,
  ACCOUNT_USERNAME_MAX_LENGTH: 50,
  SEARCH_HISTORY_NUM_MAX: 10,
  PLANT_TYPE: { PV: 'PV', WIND: 'WIND' },
  CHRAT: { PARAMETER_NUM_MAX: 16, AUTO_HIGHLIGHT: false },
  /** Milliseconds. */
  FETCH_IP_TIMEOUT: 3_000,
  DATE_FOMRATER: { CHART_STATISTICS_DATE: 'YYYYMMDD' },
  DATE_FORMATTER_SLASH: datePatterns('/'),
  DATE_FORMATTER_DOT: datePatterns('.'),
  IS_NEED_PHONE: true,
  IS_USE_STATIC_LAUNCH_BG: false,
  IS_LANGUAGE_FOLLOW_SYSTEM_ENABLE: false,
  PERMISSION: { IS_GOOGLE_PROCESS: false },
  ACCOUNT: { IS_NEED_LOGIN_B: true, IS_MUST_NEED_LOGIN_B: true, IS_USE_LAST_LOGIN_IFNO: false },
  DEFAULT_LOGIN_TYPE: LoginMethodType.EMAIL,
  BACK_HANDLER_ACTIONS: { REG_BUSINESS_INFO: 'REG_BUSINESS_INFO' },
  H5_PLATFORM_TYPE: { CHARGE_3: '16', CHARGE_3_PRO: '15', INSURANCE_3: '3', INSURANCE_3_PRO: '2' },
  JPUSH: { APP_KEY: buildSettings.pushAppKey ?? '' },
  UDESK: {
    HOST: buildSettings.udeskHost ?? '',
    APP_ID: buildSettings.udeskAppId ?? '',
  },
};
