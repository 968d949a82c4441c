import { type DeviceTypeRow, isOneOf, recognised, T } from './deviceTypes';

/** Types that the parsers recognise. */
export const getAllSupportedDeviceTypeList = (): DeviceTypeRow[] => [...recognised];

export const checkDeviceIsPvModule = isOneOf(T.PV_MODULE);
/** Asleep: `checkDeviceCanConfig` in `domain/device/setup/checks.ts` asks the service. */
export const checkDeviceIsCanAdd = isOneOf(
  T.COLLECTOR,
  T.INVERTER,
  T.METER,
  T.MICRO_INVERTER,
  T.BATTERY,
  T.MICRO_STORAGE_IN_ONE,
  T.AIR_CONDITIONING,
  T.SOCKET,
  T.METER_READER,
);
/** Asleep: `HOMES` in `../home/routing.ts` decides which types have a home screen. */
export const checkDeviceIsSupportHome = isOneOf(
  T.COLLECTOR,
  T.INVERTER,
  T.MICRO_INVERTER,
  T.BATTERY,
  T.OPTIMIZER,
  T.PCS,
  T.MICRO_STORAGE_IN_ONE,
);
