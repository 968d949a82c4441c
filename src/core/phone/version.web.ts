import { buildSettings } from '../../config/buildSettings';

/** A browser has what was built last. */
export const getVersionName = (): string => buildSettings.version ?? '';
export const getVersionNumber = (): string => '1';
