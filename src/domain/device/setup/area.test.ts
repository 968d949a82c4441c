import { checkDeviceAreaAvailable } from './area';

const mockAllowed = jest.fn(async () => true);
jest.mock('@/core/phone/permissions', () => ({
  checkAndRequestPermissionForLocation: () => mockAllowed(),
}));
const mockPosition = jest.fn();
jest.mock('@/core/phone/location', () => ({ wrapperedLocation: () => mockPosition() }));

test('asks the service only if the phone knows its position', async () => {
  const ask = jest.fn(async () => ({ isSuccess: true, data: { isSupportInArea: false } }));
  const check = () => checkDeviceAreaAvailable(ask as never, { deviceSn: 'A' });
  mockPosition.mockRejectedValueOnce(new Error('no fix')).mockResolvedValue({ latitude: 52, longitude: 13 });
  expect(await check()).toMatchObject({ data: { isSupportInArea: true } });
  expect(await check()).toMatchObject({ data: { isSupportInArea: false } });
  mockAllowed.mockResolvedValueOnce(false);
  expect(await check()).toMatchObject({ data: { isSupportInArea: true } });

  jest.useFakeTimers();
  mockPosition.mockReturnValue(new Promise(() => {}));
  const overlooked = check();
  await jest.advanceTimersByTimeAsync(5000);
  expect(await overlooked).toMatchObject({ data: { isSupportInArea: true } });
  expect(ask).toHaveBeenCalledTimes(1);
});
