import type { TextKey } from '../../core/i18n';
import { HomePage } from '../../features/home/HomePage';
import type { GlyphName } from '../../ui/icons/glyphs';
import { lazyScreen, loadShared, type Screen } from '../lazy/lazyScreen';

const laterPages = {
  Device: async () => (await import('../../features/devices/list/DevicePage')).DevicePage,
  Report: async () => (await import('../../features/report/ReportPage')).ReportPage,
  Menu: async () => (await import('../../features/menu/MenuPage')).MenuPage,
};
/** Before anybody asks for them: so that they open at once, also when the network has gone by then. */
export const loadLaterTabs = () =>
  Promise.allSettled([loadShared, ...Object.values(laterPages)].map((load) => load()));

/** The tabs in their order. Home opens with the app, so it is imported plainly; the others come late. */
export const tabs = [
  { name: 'Home', title: 'home', icon: 'tab-home', Page: HomePage },
  {
    name: 'Device',
    title: 'device',
    icon: 'tab-device',
    Page: lazyScreen(laterPages.Device),
  },
  {
    name: 'Report',
    title: 'report',
    icon: 'tab-report',
    Page: lazyScreen(laterPages.Report),
  },
  {
    name: 'Menu',
    title: 'menu',
    icon: 'tab-menu',
    Page: lazyScreen(laterPages.Menu),
  },
] satisfies { name: string; title: TextKey; icon: GlyphName; Page: Screen }[];
