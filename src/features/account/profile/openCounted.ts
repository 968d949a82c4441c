import type { EventNameType } from '../../../config/EventNameType';
import { addFirebaseLogEvent } from '../../../core/analytics';
import { navigateByRoot } from '../../../core/navigation/navigation';
import type { AnyRoute, ParamsArgument } from '../../../core/navigation/params';

/** What a row does that opens a screen and is counted. */
export const openCounted =
  <Name extends AnyRoute>(route: Name, event: EventNameType, ...params: ParamsArgument<Name>) =>
  (): void => {
    addFirebaseLogEvent(event);
    navigateByRoot(route, ...params);
  };
