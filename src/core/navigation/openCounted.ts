import type { EventNameType } from '@/config/EventNameType';
import { addFirebaseLogEvent } from '../analytics';
import { navigateByRoot } from './navigation';
import type { AnyRoute, ParamsArgument } from './params';

/** Returns a handler that logs an event and opens a screen. For screens that `EventNameType` has an event for. */
export const openCounted =
  <Name extends AnyRoute>(route: Name, event: EventNameType | undefined, ...params: ParamsArgument<Name>) =>
  (): void => {
    addFirebaseLogEvent(event);
    navigateByRoot(route, ...params);
  };
