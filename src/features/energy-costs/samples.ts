import type { Samples } from '@/core/navigation/params';
import type { energyCostsScreens } from './screens';
import { TARIFF_CODES, UTILITY_NAMES } from './tariffs/samples';

const timer = { repeatMode: 'DAY', timestamp: Date.parse('2026-03-01T07:05') } as const;

export const samples: Samples<typeof energyCostsScreens> = {
  TariffCodeListPage: { list: TARIFF_CODES, selectItem: TARIFF_CODES[0], utilityName: UTILITY_NAMES[0] },
  PickItemPage: { list: UTILITY_NAMES, pageTitle: 'Utility Name List', field: 'utilityName' },
  ScheduleAddPage: {
    schedule: { ...timer, scheduleEnable: true, device: { key: 3, selectedOption: { key: 0 } } },
  },
  ScheduleTimePickerPage: timer,
};
