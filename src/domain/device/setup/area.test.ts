import { type Hud, hudRef } from '@/core/hud';
import * as navigation from '@/core/navigation/navigation';
import { success } from '@/store/effects';
import { checkDeviceAreaAvailable } from './area';
import { checkDeviceCanConfig } from './checks';

const mockAllowed = jest.fn(async () => true);
jest.mock('@/core/phone/permissions', () => ({
  checkAndRequestPermissionForLocation: () => mockAllowed(),
}));
const mockPosition = jest.fn();
jest.mock('@/core/phone/location', () => ({ wrapperedLocation: () => mockPosition() }));

test('the loading indicator never covers the question about the position', async () => {
  const steps: string[] = [];
  const take = (step: string) => () => void steps.push(step);
  hudRef.current = { startLoading: take('wait'), stopLoading: take('end') } as unknown as Hud;
  mockAllowed.mockImplementationOnce(async () => {
    steps.push('question');
    return false;
  });
  const ask = async () => success({ communicationMode: '2', isQmtMini: true });
  await checkDeviceCanConfig(ask as never, { deviceSn: 'A' });
  expect(steps).toEqual(['wait', 'end', 'question']);
});

test('nothing follows if people have left the page instead of an answer', async () => {
  const page = jest.spyOn(navigation, 'getFrontPage').mockReturnValue('devices');
  mockAllowed.mockImplementationOnce(async () => {
    page.mockReturnValue('alarm');
    return false;
  });
  expect(await checkDeviceAreaAvailable(jest.fn(), { deviceSn: 'A' })).toBeNull();
});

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
