/*
 * Provides example route params for the screens of this feature, so that they can be opened with
 * plausible data. The entries share one unit and one device, which keeps the ids consistent from
 * screen to screen.
 */
import type { Samples } from '@/core/navigation/params';
import type { microStorageScreens } from './screens';

/**
 * Ids are strings here, but numbers in the device record below; each screen gets the form that its
 * entry spreads or spells out.
 */
const unit = { houseId: '1003', deviceId: '300101' };

const device = {
  deviceId: 300101,
  deviceSn: 'GX4T28000417',
  deviceName: 'Living room',
  deviceType: 'MICRO_STORAGE_IN_ONE',
  brand: 131,
  gatewayId: 300105,
  gatewaySn: 'GX4T28000417',
  parentId: 300105,
};

/**
 * The type ties the entries to the screen names in screens.ts. The sample plan has index 0, so it
 * opens as an existing group. It covers days 1 to 5 while all seven are planned, so choosing day 6
 * or 7 brings up the question about a day that is already taken.
 */
export const samples: Samples<typeof microStorageScreens> = {
  DeviceHomeMicroStoragePage: { deviceId: device.deviceId, deviceSn: device.deviceSn, device },
  MicroStorageChangeModePage: unit,
  PortableModePage: { ...unit, targetMode: 'PERSONAL_USE' },
  MicroStorageACOutputPowerPage: unit,
  MicroStorageConsumePeriodPage: unit,
  MicroStorageSettingPage: { ...device, houseId: unit.houseId },
  EmergencyPowerSettingPage: { ...unit, ratio: 20 },
  DeviceLinkPreparePage: {
    parentDeviceInfo: {
      deviceId: '300101',
      deviceSn: 'GX4T28000417',
      deviceType: 'MICRO_STORAGE_IN_ONE',
      deviceName: 'Living room',
      gatewayId: 300105,
    },
  },
  DeviceLinkMainPage: {
    houseId: '1003',
    linkedParentDeviceInfo: { deviceId: '300101', gatewayId: 300105 },
    change: { added: [{ deviceSn: 'TRQ100056120', productId: '28_A0502_5' }], removed: [] },
  },
  MicroStorageCDSetPage: unit,
  MicroStorageCDPlanPage: {
    title: 'Edit schedule',
    currentIndex: 0,
    cdPlan: {
      dayList: [1, 2, 3, 4, 5],
      chargeList: [
        { startTime: '02:00', endTime: '05:00', power: '600' },
        { startTime: '11:00', endTime: '15:00', power: '1200' },
      ],
      disChargeList: [
        { startTime: '06:00', endTime: '09:00', power: '800' },
        { startTime: '18:00', endTime: '22:00', power: '800' },
      ],
      staticList: [],
    },
    cdPlanDayList: [1, 2, 3, 4, 5, 6, 7],
  },
};
