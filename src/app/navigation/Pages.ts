import type { RouteName } from '../../config/routes';
import type { Screens } from '../../core/navigation/params';
import { accountScreens } from '../../features/account/screens';
import { LoginPage } from '../../features/account/sign-in/LoginPage';
import { AreaGuidePage } from '../../features/account/start/AreaGuidePage';
import { LaunchPage } from '../../features/account/start/LaunchPage';
import { developerScreens } from '../../features/developer/screens';
import { deviceScreens } from '../../features/devices/screens';
import { energyCostsScreens } from '../../features/energy-costs/screens';
import { housesScreens } from '../../features/houses/screens';
import { menuScreens } from '../../features/menu/screens';
import { microStorageScreens } from '../../features/micro-storage/screens';
import { panelLayoutScreens } from '../../features/panel-layout/screens';
import { provisioningScreens } from '../../features/provisioning/screens';
import { reportScreens } from '../../features/report/screens';
import { smartDeviceScreens } from '../../features/smart-devices/screens';
import { lazyScreen, type Screen } from '../lazy/lazyScreen';
import { TabbarNavigator } from './TabbarNavigator';

/** Screens that load when they are first opened: each feature names its own. */
const lazyScreens: Screens = {
  ...accountScreens,
  ...developerScreens,
  ...deviceScreens,
  ...energyCostsScreens,
  ...housesScreens,
  ...menuScreens,
  ...microStorageScreens,
  ...provisioningScreens,
  ...panelLayoutScreens,
  ...reportScreens,
  ...smartDeviceScreens,
  WebviewPage: async () => (await import('../../ui/web/WebviewPage')).WebviewPage,
  GalleryPage: async () => (await import('../../ui/pictures/GalleryPage')).GalleryPage,
};

/**
 * The screen of each route. A route that is missing here has no screen yet, and whatever leads there is not
 * drawn.
 */
export const Pages: Partial<Record<RouteName, Screen>> = {
  Root: LaunchPage,
  AreaGuidePage,
  LoginPage,
  TabbarNavigator,
  ...Object.fromEntries(Object.entries(lazyScreens).map(([name, load]) => [name, lazyScreen(load)])),
};
