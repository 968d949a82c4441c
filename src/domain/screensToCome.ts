import type { SystemLayoutLine, SystemLayoutPanel } from './device/layout/model';
import type { BehindGateway } from './device/model/gateways';
import type { SetUpDevice } from './device/setup/model';
import type { HouseId } from './house/model/records';

/** What screens that are not built yet are opened with already: each row moves to its screen. */
declare module '../core/navigation/params' {
  interface RouteParams {
    /** A meter or socket that looks for its battery unit, or a unit that looks for them. */
    DeviceLinkPreparePage: {
      houseId?: HouseId;
      houseName?: string | null;
      childDeviceInfo?: SetUpDevice;
      parentDeviceInfo?: SetUpDevice & BehindGateway;
    };
    SystemLayoutEditPage: {
      plantId: HouseId;
      /** A plan to begin with that is not stored yet, and its wires: both or none. */
      physicalData?: SystemLayoutPanel[];
      electricalData?: SystemLayoutLine[];
      editType?: 'NORMAL' | 'PREVIEW';
      backTo?: AnyRoute;
    };
    SystemLayoutCreatePage: { plantId: HouseId };
  }
}
