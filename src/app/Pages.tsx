import type { RouteName } from '../config/routes';
import { AreaGuidePage } from '../features/account/pages/AreaGuidePage';
import { LaunchPage } from '../features/account/pages/LaunchPage';
import { LoginPage } from '../features/account/pages/LoginPage';
import { late, type Screen } from './late';
import { TabbarNavigator } from './TabbarNavigator';

/**
 * The screen of each route. The first ones are imported plainly, all others load when they are first
 * opened; a route that is missing here has no screen yet, and whatever leads there is not drawn.
 */
export const Pages: Partial<Record<RouteName, Screen>> = {
  Root: LaunchPage,
  AreaGuidePage,
  LoginPage,
  TabbarNavigator,
  DataCenterListPage: late(
    async () => (await import('../features/account/pages/DataCenterListPage')).DataCenterListPage,
  ),
  WebviewPage: late(async () => (await import('../ui/web/WebviewPage')).WebviewPage),
};
