import { type AlertContent, type Hud, hudRef } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import { success } from '@/store/effects';
import type { Asker } from '@/store/hooks';
import type { DeviceListItem } from '../model/records';
import { setUpWifi } from './wifiSetUp';

const mockOpen = jest.fn();
jest.mock('@/core/navigation/navigation', () => ({
  ...jest.requireActual('@/core/navigation/navigation'),
  navigateByRoot: (...move: unknown[]) => mockOpen(...move),
}));

const alerts: AlertContent[] = [];
beforeEach(() => {
  alerts.length = 0;
  mockOpen.mockClear();
  hudRef.current = {
    startLoading() {},
    stopLoading() {},
    showAlert(alert: AlertContent) {
      alerts.push(alert);
      alert.actionList?.at(-1)?.onPress?.();
    },
  } as unknown as Hud;
});

const house = { houseId: 1, houseName: 'Home' };
const logger = {
  deviceId: 5,
  deviceSn: 'L',
  deviceName: 'Garage',
  deviceType: 18,
  brand: 1,
} as DeviceListItem;
const setUp = (device: DeviceListItem, config: object) =>
  setUpWifi((async () => success(config)) as unknown as Asker, device, house);
const texts = () => alerts.map(({ message }) => message);

test('opens the set-up with everything that is known about the gateway', async () => {
  const autoDiscoveryInfo = {
    model: 'LSW-5',
    goodsModel: 'G',
    modelUrl: 'm',
    brandId: 131,
    deviceCode: 'c',
    childDeviceType: 48,
  };
  await setUp(logger, { communicationMode: '1,2', autoDiscoveryInfo });
  expect(mockOpen).toHaveBeenCalledWith('DeviceConfigWifiPage', {
    configInfo: expect.objectContaining({ autoDiscoveryInfo }),
    deviceInfo: {
      ...house,
      deviceId: 5,
      deviceSn: 'L',
      subDeviceSn: 'L',
      devicePassword: '',
      deviceName: 'Garage',
      deviceModel: { productModel: 'LSW-5', goodsModel: 'G', url: 'm' },
      deviceBrand: expect.objectContaining({ id: 131, type: 131, code: 'c' }),
      deviceType: 48,
      isFromAdd: false,
    },
    backTo: 'Device',
  });
  await setUp(logger, { communicationMode: '2' });
  expect(mockOpen.mock.lastCall?.[1].deviceInfo).toMatchObject({
    deviceModel: null,
    deviceBrand: { type: 1 },
    deviceType: 18,
  });
  expect(alerts).toEqual([]);
});

test('says that a gateway may need more time, or has no Wi-Fi', async () => {
  const unseen = { ...logger, deviceId: null };
  await setUp(unseen, { communicationMode: '2' });
  expect(texts()).toEqual([i18nt('device_virtual_config_tips_1')]);
  expect(mockOpen).toHaveBeenCalledTimes(1);
  await setUp(unseen, { communicationMode: '3' });
  expect(texts().slice(1)).toEqual([
    i18nt('device_not_support_wifi_config_tips'),
    i18nt('device_virtual_config_tips_2'),
  ]);
  await setUp(logger, { communicationMode: '3' });
  expect(mockOpen).toHaveBeenCalledTimes(1);
});
