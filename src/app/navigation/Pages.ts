import type { RouteName } from '@/config/routes';
import { accountScreens } from '@/features/account/screens';
import { LoginPage } from '@/features/account/sign-in/LoginPage';
import { AreaGuidePage } from '@/features/account/start/AreaGuidePage';
import { LaunchPage } from '@/features/account/start/LaunchPage';
import { developerScreens } from '@/features/developer/screens';
import { deviceScreens } from '@/features/devices/screens';
import { energyCostsScreens } from '@/features/energy-costs/screens';
import { housesScreens } from '@/features/houses/screens';
import { menuScreens } from '@/features/menu/screens';
import { microStorageScreens } from '@/features/micro-storage/screens';
import { panelLayoutScreens } from '@/features/panel-layout/screens';
import { provisioningScreens } from '@/features/provisioning/screens';
import { reportScreens } from '@/features/report/screens';
import { smartDeviceScreens } from '@/features/smart-devices/screens';
import { lazyScreen, type Screen } from '../lazy/lazyScreen';
import { TabbarNavigator } from './TabbarNavigator';

/** Screens that people may see first. They load with the app. */
const firstScreens = {
  Root: LaunchPage,
  AreaGuidePage,
  LoginPage,
  TabbarNavigator,
} satisfies Partial<Record<RouteName, Screen>>;

/** All others load when they are first opened. Each feature names its own; a route without a screen does not compile. */
const lazyScreens: Record<Exclude<RouteName, keyof typeof firstScreens>, () => Promise<Screen>> = {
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
  WebviewPage: async () => (await import('@/ui/web/WebviewPage')).WebviewPage,
  GalleryPage: async () => (await import('@/ui/gallery/GalleryPage')).GalleryPage,
};

const late = Object.fromEntries(
  Object.entries(lazyScreens).map(([name, load]) => [name, lazyScreen(load)]),
) as Record<keyof typeof lazyScreens, Screen>;

export const Pages: Record<RouteName, Screen> = { ...firstScreens, ...late };
