import { OnlineDocUrls } from '@/config/documents';
import { byLanguage } from './documents';

export const getDataSpeedUrlByLocal = byLanguage(OnlineDocUrls.DATA_SPEED_DOC);
export const getPowerAnalysisUrlByLocal = byLanguage(OnlineDocUrls.POWER_ANALYSIS_DOC);
export const getBusinessAuthorizedOperationManualByLocal = byLanguage(
  OnlineDocUrls.AUTHORIZED_OPERATION_MANUAL_BUSINESS,
);
export const getUserAuthorizedOperationManualByLocal = byLanguage(
  OnlineDocUrls.AUTHORIZED_OPERATION_MANUAL_USER,
);
export const getViewPlantByDeviceLibUrlByLocal = byLanguage(OnlineDocUrls.VIEW_PLANT_BY_DEVICE_LIB_DOC);
export const getNewFeaturesByLocal = byLanguage(OnlineDocUrls.NEW_FEATURES);

export const getDeviceConfigGuideVideoUrlByLocal = byLanguage(OnlineDocUrls.DEVICE_CONFIG_GUIDE_VEDIO_URL);
