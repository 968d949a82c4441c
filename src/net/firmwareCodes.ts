import { findText, i18nt, interpolate, type TextKey } from '@/core/i18n';
import { findErrorText, findStatusText } from './errorCodes';

/** Errors whose text has another key than "firmware_code_" and the error's name. */
const ODD_KEYS: Record<string, TextKey> = {
  OR_NOT_SUPPORT_FNL_09: 'firmware_or_not_support_fnl_09',
  OR_NOT_SUPPORT_FNL_DEVICE: 'firmware_or_not_support_fnl_device',
  ANTI_BACKFLOW_DEVICE_OFFLINE: 'anti_backflow_device_offline_tip',
  ANTI_BACKFLOW_DEVICE_NOT_FOUND: 'anti_backflow_device_not_found',
};

function findFirmwareText(code: string): string | undefined {
  const key = Object.hasOwn(ODD_KEYS, code) ? ODD_KEYS[code] : undefined;
  const text = key ? i18nt(key) : findText(`firmware_code_${code.toLowerCase()}`);
  // The service does not say which device the placeholder stands for.
  return text && interpolate(text, undefined);
}

/** The message for a failed device or firmware command; empty for unknown errors. */
export const parserAllErrorCode = (code?: string | null): string =>
  findErrorText(code) || (code && findFirmwareText(code)) || '';

/** Why the service has refused a request; empty if it does not say. */
export const findReason = (status: number, code?: string): string =>
  parserAllErrorCode(code) || findStatusText(status);
