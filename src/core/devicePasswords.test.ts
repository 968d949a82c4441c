import { StorageKeys } from '@/config/StorageKeys';
import { forgetDevicePasswords } from './devicePasswords';
import { secureStorage } from './phone/secureStorage';
import { StorageUtil } from './storage';

const { DEVICE_PASSWORD_LIST } = StorageKeys;

test('deletes device passwords from both stores', async () => {
  await StorageUtil.saveDataAsync(DEVICE_PASSWORD_LIST, [{ s: 'A', p: 'secret' }]);
  await secureStorage.save(DEVICE_PASSWORD_LIST, '[]');
  await forgetDevicePasswords();
  expect(await StorageUtil.loadDataAsync(DEVICE_PASSWORD_LIST)).toBeNull();
  expect(await secureStorage.load(DEVICE_PASSWORD_LIST)).toBeNull();
});
