import { toRecord, toText } from '@/core/values/json';
import type { DeviceTypeRow } from '@/domain/device/model/deviceTypes';
import type { DeviceId } from '@/domain/device/model/records';

interface LayoutDevice {
  deviceId: DeviceId | null;
  deviceSn: string | null;
  deviceName: string | null;
  deviceType: Pick<DeviceTypeRow, 'key' | 'type' | 'title'>;
}

/** The only product that can be controlled from the layout. */
const CONTROLLABLE_PRODUCT = '0_F0051_16';

/** Returns the content of a device's pop-up. The layout adds the values. */
export function createSystemLayoutDeviceInformation({
  responseData,
  deviceCellInfo,
  devicePanelInfo,
}: {
  responseData: unknown;
  deviceCellInfo: LayoutDevice;
  /** Tilt and direction of the module group. */
  devicePanelInfo?: { dig?: number | null; azimuth?: number | null } | null;
}) {
  const { deviceId, deviceSn, deviceName, deviceType } = deviceCellInfo;
  const productId = toText(toRecord(responseData)['productId']);
  return {
    deviceName,
    valueList: [] as { title: string; value: string }[],
    isControllable: productId === CONTROLLABLE_PRODUCT,
    dip: devicePanelInfo?.dig ?? null,
    azimuth: devicePanelInfo?.azimuth ?? null,
    deviceId,
    deviceSn,
    deviceType,
    productId,
  };
}
