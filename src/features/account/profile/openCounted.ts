import type { EventNameType } from '../../../config/EventNameType';
import type { RouteName } from '../../../config/routes';
import { addFirebaseLogEvent } from '../../../core/analytics';
import { navigateByRoot } from '../../../core/navigation/navigation';

/** What a row does that opens a screen and is counted. */
export const openCounted =
  (route: RouteName, event: EventNameType, params?: Record<string, unknown>) => (): void => {
    addFirebaseLogEvent(event);
    navigateByRoot(route, params);
  };
