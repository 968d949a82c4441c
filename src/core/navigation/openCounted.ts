import type { EventNameType } from '../../config/EventNameType';
import { addFirebaseLogEvent } from '../analytics';
import { navigateByRoot } from './navigation';
import type { AnyRoute, ParamsArgument } from './params';

/** What a row does that opens a screen and is counted. */
export const openCounted =
  <Name extends AnyRoute>(route: Name, event: EventNameType | undefined, ...params: ParamsArgument<Name>) =>
  (): void => {
    addFirebaseLogEvent(event);
    navigateByRoot(route, ...params);
  };
