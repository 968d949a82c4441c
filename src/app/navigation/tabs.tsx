import type { TextKey } from '@/core/i18n';
import { HomePage } from '@/features/home/HomePage';
import type { IconName } from '@/ui/icons/icons';
import { lazyScreen, loadShared, type Screen } from '../lazy/lazyScreen';

const lazyTabs = {
  Device: async () => (await import('@/features/devices/list/DevicePage')).DevicePage,
  Report: async () => (await import('@/features/report/ReportPage')).ReportPage,
  Menu: async () => (await import('@/features/menu/MenuPage')).MenuPage,
};
const loadCharts = () => import('@/ui/charts/drawing/ChartView');
/** Preloads the other tabs, so that they open at once, even offline. */
export const loadLazyTabs = () =>
  Promise.allSettled([loadShared, loadCharts, ...Object.values(lazyTabs)].map((load) => load()));

/** The tabs in order. Home is imported directly because it opens with the app; the others load later. */
export const tabs = [
  { name: 'Home', title: 'home', icon: 'tab-home', Page: HomePage },
  {
    name: 'Device',
    title: 'device',
    icon: 'tab-device',
    Page: lazyScreen(lazyTabs.Device),
  },
  {
    name: 'Report',
    title: 'report',
    icon: 'tab-report',
    Page: lazyScreen(lazyTabs.Report),
  },
  {
    name: 'Menu',
    title: 'menu',
    icon: 'tab-menu',
    Page: lazyScreen(lazyTabs.Menu),
  },
] satisfies { name: string; title: TextKey; icon: IconName; Page: Screen }[];
