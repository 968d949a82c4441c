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
  }
}
