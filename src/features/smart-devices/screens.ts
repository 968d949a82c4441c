import type { Screens } from '../../core/navigation/params';

const statistics = () => import('./statistics/pages');

export const smartDeviceScreens = {
  MicroStorageChartPage: async () => (await statistics()).MicroStorageChartPage,
  SmartMeterChartPage: async () => (await statistics()).SmartMeterChartPage,
  SmartSocketChartPage: async () => (await statistics()).SmartSocketChartPage,
} satisfies Screens;
