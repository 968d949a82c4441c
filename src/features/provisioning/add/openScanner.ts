import { AppConfig } from '@/config/AppConfig';
import { navigateByRoot } from '@/core/navigation/navigation';
import { checkAndRequestPermissionForCamera } from '@/core/phone/permissions';
import type { SetUpDevice } from '@/domain/device/setup/model';

/**
 * Opens the scanner for adding a device. It opens without camera permission too: people can type the label or
 * choose a photo there.
 */
export async function openScanner(deviceInfo: Partial<SetUpDevice>): Promise<void> {
  await checkAndRequestPermissionForCamera();
  navigateByRoot('ScanCodePage', { actionType: AppConfig.SCAN_CODE_ACTION.ADD_DEVICE, deviceInfo });
}
