import { StorageKeys } from '@/config/StorageKeys';
import { secureStorage } from '@/core/phone/secureStorage';
import { StorageUtil } from '@/core/storage';
import { findFirstPage } from './launch';

test('if the secure store cannot be read, people who have chosen a country only sign in again', async () => {
  jest.spyOn(secureStorage, 'load').mockRejectedValue(new Error('The keychain is locked'));
  expect(await findFirstPage(jest.fn())).toBe('AreaGuidePage');
  await StorageUtil.saveDataAsync(StorageKeys.DATA_CENTER_KEY, 'FOREIGN_1');
  expect(await findFirstPage(jest.fn())).toBe('LoginPage');
});
