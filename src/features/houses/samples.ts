import type { Samples } from '../../core/navigation/params';
import type { HouseToEdit } from '../../domain/house/editing/saveHouse';
import type { housesScreens } from './screens';

const house: HouseToEdit = {
  houseId: '1001',
  permission: null,
  originData: { station: { name: 'Lindenweg 12' } },
};

export const samples: Samples<typeof housesScreens> = {
  RegionPickerPage: { region: [], backTo: 'Home' },
  TimezoneListPage: house,
  EditHouseNamePage: house,
};
