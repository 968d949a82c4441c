/** Values for the demo cloud's stand-ins of outside services. An empty setting switches a map service off. */
export const DEMO_KEY = process.env.EXPO_PUBLIC_FLAVOR === 'release' ? undefined : 'demo';

// Expo fills in only accesses that spell out the whole variable name, so this table cannot be a loop.
const settings = {
  documentationHosts: process.env.EXPO_PUBLIC_DOCUMENTATION_HOSTS,
  apiDEVChina: process.env.EXPO_PUBLIC_API_DEV_CHINA,
  apiDEVOversea: process.env.EXPO_PUBLIC_API_DEV_OVERSEA,
  apiUATChina: process.env.EXPO_PUBLIC_API_UAT_CHINA,
  apiUATOversea: process.env.EXPO_PUBLIC_API_UAT_OVERSEA,
  apiUAT_OUTChina: process.env.EXPO_PUBLIC_API_UAT_OUT_CHINA,
  apiUAT_OUTOversea: process.env.EXPO_PUBLIC_API_UAT_OUT_OVERSEA,
  apiPETChina: process.env.EXPO_PUBLIC_API_PET_CHINA,
  apiPETOversea: process.env.EXPO_PUBLIC_API_PET_OVERSEA,
  apiPREChina: process.env.EXPO_PUBLIC_API_PRE_CHINA,
  apiPREOversea: process.env.EXPO_PUBLIC_API_PRE_OVERSEA,
  apiPRODUCTChina: process.env.EXPO_PUBLIC_API_PRODUCT_CHINA,
  apiPRODUCTOversea: process.env.EXPO_PUBLIC_API_PRODUCT_OVERSEA,
  /** Builds that the bundler serves to a phone are test builds by default. */
  flavor: process.env.EXPO_PUBLIC_FLAVOR || (__DEV__ ? 'test' : ''),
  demoCloud: process.env.EXPO_PUBLIC_DEMO_CLOUD,
  /** Version from app.json, which the bundler reads. */
  version: process.env.EXPO_PUBLIC_VERSION,
  oauthClientId: process.env.EXPO_PUBLIC_OAUTH_CLIENT_ID,
  amapMapKey: process.env.EXPO_PUBLIC_AMAP_MAP_KEY,
  amapSearchKey: process.env.EXPO_PUBLIC_AMAP_SEARCH_KEY ?? DEMO_KEY,
  mapboxToken: process.env.EXPO_PUBLIC_MAPBOX_TOKEN ?? DEMO_KEY,
  googleMapKey: process.env.EXPO_PUBLIC_GOOGLE_MAP_KEY,
  /** Shared account for local connections. Optional. */
  localModeUsername: process.env.EXPO_PUBLIC_LOCAL_MODE_USERNAME,
  localModePassword: process.env.EXPO_PUBLIC_LOCAL_MODE_PASSWORD,
  probePage: process.env.EXPO_PUBLIC_PROBE_PAGE,
  /** Site for which the slide check's key is issued, and the scripts of the providers. */
  captchaSite: process.env.EXPO_PUBLIC_CAPTCHA_SITE,
  slideCheckScriptChina: process.env.EXPO_PUBLIC_SLIDE_CHECK_SCRIPT_CHINA,
  slideCheckScriptOversea: process.env.EXPO_PUBLIC_SLIDE_CHECK_SCRIPT_OVERSEA,
  recaptchaScript: process.env.EXPO_PUBLIC_RECAPTCHA_SCRIPT,
  slideCheckKey: process.env.EXPO_PUBLIC_SLIDE_CHECK_KEY ?? DEMO_KEY,
  slideCheckRegisterKey: process.env.EXPO_PUBLIC_SLIDE_CHECK_REGISTER_KEY ?? DEMO_KEY,
  recaptchaKeyAndroid: process.env.EXPO_PUBLIC_RECAPTCHA_KEY_ANDROID ?? DEMO_KEY,
  recaptchaKeyIos: process.env.EXPO_PUBLIC_RECAPTCHA_KEY_IOS ?? DEMO_KEY,
  recaptchaKeyWeb: process.env.EXPO_PUBLIC_RECAPTCHA_KEY_WEB ?? DEMO_KEY,
  customerServicePhone: process.env.EXPO_PUBLIC_CUSTOMER_SERVICE_PHONE,
  customerServiceEmail: process.env.EXPO_PUBLIC_CUSTOMER_SERVICE_EMAIL,
  /** Address for feedback about the app itself. */
  feedbackEmail: process.env.EXPO_PUBLIC_FEEDBACK_EMAIL ?? (DEMO_KEY && 'feedback@quorvel.example'),
  /** Build time of the phone builds. Browsers read it from the page. */
  buildTime: process.env.EXPO_PUBLIC_BUILD_TIME,
  documentHost: process.env.EXPO_PUBLIC_DOCUMENT_HOST,
  documents: process.env.EXPO_PUBLIC_DOCUMENTS,
  platformHostChina: process.env.EXPO_PUBLIC_PLATFORM_HOST_CHINA,
  platformHostOversea: process.env.EXPO_PUBLIC_PLATFORM_HOST_OVERSEA,
  pushAppKey: process.env.EXPO_PUBLIC_PUSH_APP_KEY,
  pushRegistrationKey: process.env.EXPO_PUBLIC_PUSH_REGISTRATION_KEY,
  googleServicesFile: process.env.EXPO_PUBLIC_GOOGLE_SERVICES_FILE,
  udeskHost: process.env.EXPO_PUBLIC_UDESK_HOST,
  udeskAppId: process.env.EXPO_PUBLIC_UDESK_APP_ID,
};

export const buildSettings: Readonly<Record<keyof typeof settings, string | undefined>> = settings;
