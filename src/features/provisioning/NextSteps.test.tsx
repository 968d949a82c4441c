import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { devicePasswordDialogRef } from '@/core/dialogs';
import { i18nt, type TextKey } from '@/core/i18n';
import { openBleSettings } from '@/domain/device/nearby/phone';
import { describeFailure } from './failures';
import { NextSteps } from './NextSteps';

const deviceInfo = { deviceSn: 'L', devicePassword: 'Wrong123' };
const mockNavigation = { goBack: jest.fn(), dispatch: jest.fn() };
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => mockNavigation,
  useRoute: () => ({ name: 'DeviceConfigBlePage', params: { backTo: 'Device' } }),
}));
jest.mock('@/domain/device/nearby/phone', () => ({ openBleSettings: jest.fn() }));

const open = (code: number | null) =>
  render(<NextSteps code={code} deviceInfo={deviceInfo} configInfo={{}} />);
const press = (title: TextKey) => fireEvent.press(screen.getByRole('button', { name: i18nt(title) }));

test.each<[number | null, TextKey, TextKey, TextKey?]>([
  [null, 'ble_config_error_code_1000', 'retry', 'back'],
  [-2005, 'ble_config_error_code_2005', 'device_config_ble_9'],
  [-30001, 'device_password_check_3', 'device_check_password_8', 'back'],
  [-1001, 'ble_config_error_code_1001', 'settings', 'back'],
  ['-3000' as never, 'device_password_check_3', 'device_check_password_8', 'back'],
])('after %s people hear why, and what helps', (code, reason, ...steps) => {
  open(code);
  expect(describeFailure(code)).toContain(i18nt(reason));
  for (const step of steps) expect(screen.getByRole('button', { name: i18nt(step!) })).toBeTruthy();
  expect(screen.getAllByRole('button')).toHaveLength(steps.length);
});

test('a wrong device password can be corrected, and the set-up starts again with it', async () => {
  open(-3000);
  devicePasswordDialogRef.current = {
    show: ({ value, positiveClick }: { value: string; positiveClick(typed: string): void }) =>
      positiveClick(value.replace('Wrong', 'Sunny')),
  } as never;
  press('device_check_password_8');
  await waitFor(() => expect(mockNavigation.dispatch).toHaveBeenCalled());
  expect(mockNavigation.dispatch.mock.lastCall?.[0].payload).toEqual({
    name: 'DeviceConfigBlePage',
    params: { backTo: 'Device', deviceInfo: { deviceSn: 'L', devicePassword: 'Sunny123' } },
  });
});

test('after a visit to the settings people can try again', () => {
  open(-1001);
  press('settings');
  expect(openBleSettings).toHaveBeenCalled();
  expect(screen.getByRole('button', { name: i18nt('retry') })).toBeTruthy();
});
