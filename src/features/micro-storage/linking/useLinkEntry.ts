import { useParams } from '../../../core/navigation/params';
import { readRelation } from '../../../domain/device/micro-storage/linking';
import type { BehindGateway } from '../../../domain/device/model/gateways';
import type { SetUpDevice } from '../../../domain/device/setup/model';
import type { HouseId } from '../../../domain/house/model/records';
import { useAppSelector } from '../../../store/hooks';
import { useAnswer } from '../../../store/useAnswer';

declare module '../../../core/navigation/params' {
  interface RouteParams {
    /** A meter or socket that looks for its battery unit, or a unit that looks for them. */
    DeviceLinkPreparePage: {
      houseId?: HouseId;
      houseName?: string | null;
      childDeviceInfo?: SetUpDevice;
      parentDeviceInfo?: SetUpDevice & BehindGateway;
    };
  }
}

/** The device from which people link others, and what it is linked to now. */
export function useLinkEntry<Device extends SetUpDevice & BehindGateway>(device: Device) {
  const params = useParams('DeviceLinkPreparePage');
  const current = useAppSelector(({ house }) => house);
  const { houseId = current.houseId, houseName = current.houseName } = params;
  const { deviceId = null, deviceType = null } = device;
  const relation = useAnswer(
    deviceId ? String(deviceId) : null,
    () => readRelation({ ...device, deviceId, deviceType }),
    { isKept: true },
  );
  return { houseId, houseName, relation };
}
