import type { TextKey } from '../core/i18n';
import { HomePage } from '../features/home/pages/HomePage';
import type { GlyphName } from '../ui/glyphs';
import { late, type Screen } from './late';

/** The tabs in their order. Home opens with the app, so it is imported plainly; the others come late. */
export const tabs = [
  { name: 'Home', title: 'home', icon: 'tab-home', Page: HomePage },
  {
    name: 'Device',
    title: 'device',
    icon: 'tab-device',
    Page: late(async () => (await import('../features/device/pages/DevicePage')).DevicePage),
  },
  {
    name: 'Report',
    title: 'report',
    icon: 'tab-report',
    Page: late(async () => (await import('../features/report/pages/ReportPage')).ReportPage),
  },
  {
    name: 'Menu',
    title: 'menu',
    icon: 'tab-menu',
    Page: late(async () => (await import('../features/menu/pages/MenuPage')).MenuPage),
  },
] satisfies { name: string; title: TextKey; icon: GlyphName; Page: Screen }[];
