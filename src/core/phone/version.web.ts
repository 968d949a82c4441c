import { buildSettings } from '@/config/buildSettings';

/** Browsers always run the latest build. */
export const getVersionName = (): string => buildSettings.version ?? '';
export const getVersionNumber = (): string => '1';
