import { OnlineDocUrls } from '@/config/documents';
import { LanguageType } from '@/config/enums';
import { getCurrentLanguage } from './i18n';

interface Variants {
  ZH: string;
  EN: string;
  DE?: string;
}

export const byLanguage = (document: Variants) => (): string => {
  const language = getCurrentLanguage();
  if (language === LanguageType.ZH.code) return document.ZH;
  return (language === LanguageType.DE.code && document.DE) || document.EN;
};

export const getServiceAgreementByLocal = byLanguage(OnlineDocUrls.STATEMENT);
export const getPrivacyAgreementByLocal = byLanguage(OnlineDocUrls.PRIVACY);
export const getManualUrlByLocal = byLanguage(OnlineDocUrls.MANUAL);
export const getThirdLibIntroduceByLocal = byLanguage(OnlineDocUrls.THIRD_LIB_INTRODUCE);
export const getAppPermissionIntroduceByLocal = byLanguage(OnlineDocUrls.APP_PERMISSION_INTRODUCE);
export const getAccountLogoutIntroduceByLocal = byLanguage(OnlineDocUrls.ACCOUNT_LOGOUT_INTRODUCE);
/** Device guides are optional. Without an address their buttons are not shown. */
export const getDeviceConfigGuideDocByLocal = byLanguage(OnlineDocUrls.DEVICE_CONFIG_GUIDE_DOC);
