import { StorageKeys } from '../config/StorageKeys';
import { secureStorage } from './phone/secureStorage';
import { StorageUtil } from './storage';

/** Former versions kept the passwords of devices on the phone, in either store, though nobody read them. */
export async function forgetDevicePasswords(): Promise<void> {
  await Promise.all([
    StorageUtil.removeDataAsync(StorageKeys.DEVICE_PASSWORD_LIST),
    secureStorage.remove(StorageKeys.DEVICE_PASSWORD_LIST),
  ]);
}
