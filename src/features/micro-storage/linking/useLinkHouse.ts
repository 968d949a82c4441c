import { useParams } from '../../../core/navigation/params';
import type { BehindGateway } from '../../../domain/device/model/gateways';
import type { SetUpDevice } from '../../../domain/device/setup/model';
import type { HouseId } from '../../../domain/house/model/records';
import { useAppSelector } from '../../../store/hooks';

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

/** The house whose devices are linked. */
export function useLinkHouse() {
  const params = useParams('DeviceLinkPreparePage');
  const current = useAppSelector(({ house }) => house);
  const { houseId = current.houseId, houseName = current.houseName } = params;
  return { houseId, houseName };
}
