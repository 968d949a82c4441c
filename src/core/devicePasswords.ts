import { StorageKeys } from '@/config/StorageKeys';
import { secureStorage } from './phone/secureStorage';
import { StorageUtil } from './storage';

/** Deletes device passwords that former versions stored on the phone but never read. */
export async function forgetDevicePasswords(): Promise<void> {
  await Promise.all([
    StorageUtil.removeDataAsync(StorageKeys.DEVICE_PASSWORD_LIST),
    secureStorage.remove(StorageKeys.DEVICE_PASSWORD_LIST),
  ]);
}
