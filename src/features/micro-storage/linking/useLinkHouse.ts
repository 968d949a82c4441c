import { useParams } from '@/core/navigation/params';
import type { BehindGateway } from '@/domain/device/model/gateways';
import type { SetUpDevice } from '@/domain/device/setup/model';
import type { HouseId } from '@/domain/house/model/records';
import { useAppSelector } from '@/store/hooks';

declare module '@/core/navigation/params' {
  interface RouteParams {
    /** Either a meter or socket that needs a unit, or a unit that needs devices. */
    DeviceLinkPreparePage: {
      houseId?: HouseId;
      houseName?: string | null;
      childDeviceInfo?: SetUpDevice;
      parentDeviceInfo?: SetUpDevice & BehindGateway;
    };
  }
}

/** Returns the house whose devices are linked. */
export function useLinkHouse() {
  const params = useParams('DeviceLinkPreparePage');
  const current = useAppSelector(({ house }) => house);
  const { houseId = current.houseId, houseName = current.houseName } = params;
  return { houseId, houseName };
}
