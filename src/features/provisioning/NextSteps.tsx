import { StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { type ReactNode, useState } from 'react';
import { i18nt, type TextKey } from '@/core/i18n';
import { changeParams } from '@/core/navigation/navigation';
import { CancelButton, SubmitButton } from '@/ui/controls/buttons';
import { askDevicePasswordAnew } from './checks/devicePassword';
import { getFailure, type NextStep } from './failures';
import type { SetUpConfig, WifiSetUpDevice } from './setUpDevice';

interface NextStepsProps {
  /** Result code of the set-up. */
  code: number | null;
  deviceInfo: WifiSetUpDevice;
  configInfo: SetUpConfig;
  /** Further actions, shown between the main one and the way back. */
  children?: ReactNode;
}

/** Actions after a failed set-up. When people go back, their previous input is still there. */
export function NextSteps({ code, deviceInfo, configInfo, children }: NextStepsProps) {
  const navigation = useNavigation();
  const { name, params } = useRoute();
  const [hasChangedSettings, setChangedSettings] = useState(false);
  const { next } = getFailure(code);

  const goBack = () => navigation.goBack();
  const beginAnew = (device = deviceInfo) =>
    navigation.dispatch(StackActions.replace(name, { ...params, deviceInfo: device }));
  async function typePassword(): Promise<void> {
    const devicePassword = await askDevicePasswordAnew({ deviceInfo, configInfo }, code);
    if (devicePassword === null) return;
    const device = { ...deviceInfo, devicePassword };
    // People may have to go back and correct the Wi-Fi, too.
    changeParams('DeviceConfigWifiPage', { deviceInfo: device });
    beginAnew(device);
  }
  const ways: Record<Exclude<NextStep, () => unknown>, [title: TextKey, go: () => unknown]> = {
    retry: ['retry', () => beginAnew()],
    password: ['device_check_password_8', typePassword],
    wifi: ['device_config_ble_9', goBack],
    back: ['back', goBack],
  };
  // After a visit to the settings the button tries again.
  const isSetting = typeof next === 'function' && !hasChangedSettings;
  const [title, go] = isSetting
    ? (['settings', next] as const)
    : ways[typeof next === 'string' ? next : 'retry'];
  const press = () => {
    setChangedSettings(isSetting);
    void go();
  };
  return (
    <>
      <SubmitButton title={i18nt(title)} onPress={press} />
      {children}
      {go !== goBack && <CancelButton title={i18nt('back')} onPress={goBack} />}
    </>
  );
}
