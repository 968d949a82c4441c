import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { i18nt } from '@/core/i18n';
import type { DeviceListItem } from '@/domain/device/model/records';
import { FrameHost } from '@/ui/overlays/FrameHost';
import { type DeviceNewAddedHandle, DeviceNewAddedModalView } from './DeviceNewAddedModalView';

jest.useFakeTimers();

const metrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, right: 0, bottom: 34, left: 0 },
};
const inverter = { deviceSn: 'A', deviceType: 1, deviceName: 'Roof' } as DeviceListItem;
const meter = { deviceSn: 'B', deviceType: 5 } as DeviceListItem;

test.each([
  [true, meter, 'device_new_added_content_2', 'device_new_added_action_2'],
  [false, inverter, 'device_new_added_content_1', 'device_new_added_action_1'],
] as const)('leads whoever may edit (%s) to what needs attention', (isAllowed, device, content, action) => {
  const sheet = createRef<DeviceNewAddedHandle>();
  const onPress = jest.fn();
  render(
    <SafeAreaProvider initialMetrics={metrics}>
      <DeviceNewAddedModalView
        ref={sheet}
        editDeviceEnable={isAllowed}
        deviceList={[inverter, meter]}
        onPress={onPress}
      />
      <FrameHost />
    </SafeAreaProvider>,
  );
  act(() => sheet.current?.show());
  expect(sheet.current?.isShowing()).toBe(true);
  for (const text of ['Roof', i18nt('device_type_6'), 'B', i18nt(content)])
    expect(screen.getByText(text)).toBeTruthy();
  fireEvent.press(screen.getByText(i18nt(action)));
  expect(onPress).toHaveBeenCalledWith(device);
  expect(sheet.current?.isShowing()).toBe(false);
});
