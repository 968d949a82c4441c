import type { DeviceId, DeviceListItem } from '../../../domain/device/model/records';
import type { HouseId } from '../../../domain/house/model/records';

declare module '../../../core/navigation/params' {
  interface RouteParams {
    MicroStorageSettingPage: Partial<DeviceListItem> & {
      deviceId: DeviceId;
      houseId: HouseId;
      houseName?: string | null;
    };
    /** `ratio`: the present reserve in percent. */
    EmergencyPowerSettingPage: { houseId: HouseId; deviceId: DeviceId; ratio: number };
  }
}
