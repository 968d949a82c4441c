import { toRecord, toText } from '../../core/values/json';
import type { DeviceTypeRow } from '../device/model/deviceTypes';
import type { DeviceId } from '../device/model/records';

interface LayoutDevice {
  deviceId: DeviceId | null;
  deviceSn: string | null;
  deviceName: string | null;
  deviceType: Pick<DeviceTypeRow, 'key' | 'type' | 'title'>;
}

/** The only product that can be controlled from the layout. */
const CONTROLLABLE_PRODUCT = '0_F0051_16';

/** A device on the roof, as its pop-up shows it; the layout fills in the values. */
export function createSystemLayoutDeviceInformation({
  responseData,
  deviceCellInfo,
  devicePanelInfo,
}: {
  responseData: unknown;
  deviceCellInfo: LayoutDevice;
  /** The group of modules: how steep it lies and where it faces. */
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
