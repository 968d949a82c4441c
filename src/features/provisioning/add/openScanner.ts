import { AppConfig } from '../../../config/AppConfig';
import { navigateByRoot } from '../../../core/navigation/navigation';
import { checkAndRequestPermissionForCamera } from '../../../core/phone/permissions';
import type { SetUpDevice } from '../../../domain/device/setup/model';

/** Opens the scanner for adding a device; whoever refuses the camera can type there, or open a photo. */
export async function openScanner(deviceInfo: Partial<SetUpDevice>): Promise<void> {
  await checkAndRequestPermissionForCamera();
  navigateByRoot('ScanCodePage', { actionType: AppConfig.SCAN_CODE_ACTION.ADD_DEVICE, deviceInfo });
}
