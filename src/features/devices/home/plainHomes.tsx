import {
  BATTERY,
  type DeviceHomeKind,
  MICRO_INVERTER,
  MICRO_STORAGE,
  PCS,
} from '@/domain/device/home/homeKinds';
import { DeviceHomePage } from './DeviceHomePage';
import { useDeviceHome } from './useDeviceHome';

/** Home screens with figures and a day chart, and nothing else. */
const homeOf = (kind: DeviceHomeKind) => () => <DeviceHomePage home={useDeviceHome(kind)} />;

export const DeviceHomeMicroInverterPage = homeOf(MICRO_INVERTER);
export const DeviceHomePcsPage = homeOf(PCS);
export const DeviceHomeMicroStorageSimplePage = homeOf(MICRO_STORAGE);
export const DeviceHomeBatteryPage = homeOf(BATTERY);
