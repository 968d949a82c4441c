import { type ComponentType, lazy } from 'react';
import type { RouteName } from '../config/routes';
import { LaunchPage } from '../features/account/pages/LaunchPage';

type Screen = ComponentType;
/** Loads a screen when it is first opened. */
const late = (load: () => Promise<Screen>): Screen => lazy(async () => ({ default: await load() }));

/**
 * The screen of each route. The first ones are imported plainly, all others load when they are first
 * opened; a route that is missing here has no screen yet, and whatever leads there is not drawn.
 */
export const Pages: Partial<Record<RouteName, Screen>> = {
  Root: LaunchPage,
};
