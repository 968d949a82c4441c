import { forgetDevicePasswords } from './devicePasswords';
import { StorageUtil } from './storage';

const mockRemove = jest.fn(async (_key: string) => {});
jest.mock('./secureStorage', () => ({ secureStorage: { remove: (key: string) => mockRemove(key) } }));

test('leaves no device password in either store', async () => {
  await StorageUtil.saveDataAsync('devicePasswordList', [{ s: 'A', p: 'secret' }]);
  await forgetDevicePasswords();
  expect(await StorageUtil.loadDataAsync('devicePasswordList')).toBeNull();
  expect(mockRemove).toHaveBeenCalledWith('devicePasswordList');
});
