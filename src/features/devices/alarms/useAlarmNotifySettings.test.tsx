import { act, renderHook } from '@testing-library/react-native';
import { changeLevel } from '@/domain/device/alarms/notifyForm';
import { finish } from '@/store/finish';
import { useAnswer } from '@/store/useAnswer';
import { useAlarmNotifySettings } from './useAlarmNotifySettings';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: jest.fn(),
}));
jest.mock('@/core/phone/permissions', () => ({ checkAndRequestPermissionNotifications: jest.fn() }));
jest.mock('@/store/hooks', () => ({ useAppDispatch: jest.fn(), useAppSelector: jest.fn() }));
jest.mock('@/store/useAnswer', () => ({ useAnswer: jest.fn() }));
jest.mock('@/store/finish', () => ({ ...jest.requireActual('@/store/finish'), finish: jest.fn() }));

test('nobody is told that a level is saved after another phone has turned all notifications off', async () => {
  const getSettings = (pushChannel: number) => ({
    setting: [{ level: 1, receive: pushChannel, pushChannel }],
  });
  const renew = jest.fn();
  jest.mocked(useAnswer).mockReturnValue({ data: getSettings(1), renew } as never);
  const { result } = renderHook(useAlarmNotifySettings);
  act(() => result.current.change((form) => changeLevel(form, { key: 2 } as never, true)));

  const send = jest.fn().mockResolvedValue(getSettings(0));
  jest.mocked(finish).mockImplementation(async (_dispatch, run) => {
    await expect(run(send)).rejects.toMatchObject({ step: 'own_not_saved' });
    return { isSuccess: false };
  });
  await result.current.save();
  expect(send).toHaveBeenCalledTimes(1);
  expect(renew).toHaveBeenCalled();
});
