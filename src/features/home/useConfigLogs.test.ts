import { failure, success } from '@/store/effects';
import { updateDeviceConfigLog } from './useConfigLogs';

const mockLog = { readLog: jest.fn(), removeLog: jest.fn() };
jest.mock('@/core/native/deviceHandOffs', () => ({ getWifiLogModule: () => mockLog }));
const mockUpload = jest.fn();
jest.mock('@/store/hooks', () => ({
  request: (_dispatch: unknown, _type: string, asked: unknown) => mockUpload(asked),
}));

test('keeps the log of the set-up until the service has received it', async () => {
  mockLog.readLog.mockResolvedValue([]);
  await updateDeviceConfigLog(jest.fn());
  expect(mockUpload).not.toHaveBeenCalled();

  mockLog.readLog.mockResolvedValue([{ id: 7, text: 'a' }]);
  mockUpload.mockResolvedValue(failure());
  await updateDeviceConfigLog(jest.fn());
  expect(mockLog.removeLog).not.toHaveBeenCalled();
  mockUpload.mockResolvedValue(success({}));
  await updateDeviceConfigLog(jest.fn());
  expect(mockUpload.mock.calls).toEqual([[{ logs: [{ text: 'a' }] }], [{ logs: [{ text: 'a' }] }]]);
  expect(mockLog.removeLog).toHaveBeenCalledWith([7]);
});
