import { checkIsConnectApWifi } from './phone';

test.each([
  ['AP_1790001111', true],
  ['AP_GX4T28099003', true],
  ['AP_HOME-7', true],
  ['AP_Office', false],
  ['AP_5G', false],
  ['Winter-Home', false],
])("%s is a device's own Wi-Fi: %s", (name, isDevice) =>
  expect(checkIsConnectApWifi(name, 'HOME-7')).toBe(isDevice),
);
