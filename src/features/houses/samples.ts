import type { Samples } from '@/core/navigation/params';
import type { HouseToEdit } from '@/domain/house/editing/saveHouse';
import { HouseMemberRoleType } from '@/domain/house/model/roles';
import { BusinessCategoryType } from '@/domain/house/people/businesses';
import type { housesScreens } from './screens';

const position = { latitude: 52.4318, longitude: 13.3876 };
const house: HouseToEdit = {
  houseId: '1001',
  permission: null,
  originData: {
    station: {
      name: 'Lindenweg 12',
      location: { address: 'Lindenweg 12, 12107 Berlin', lat: position.latitude, lng: position.longitude },
      region: { nationId: '15', timezone: 'Europe/Berlin' },
      installedCapacity: '10.76',
      startOperatingTime: 1681682400,
      powerMode: 'GRID',
      pvSystemGenerationType: 'SELF_USE_AND_SALE',
      hasBattery: '1',
    },
  },
};

export const samples: Samples<typeof housesScreens> = {
  AddHousePage: { isFromRegister: true },
  EditNmiPage: house,
  PickPowerSupplyModePage: house,
  PickSolarUseModePage: house,
  PickBatteryModePage: house,
  RegionPickerPage: { region: [], backTo: 'Home' },
  AddressMapPage: {
    address: { text: 'Lindenweg 12', isTyped: true },
    position,
    isInChina: false,
    backTo: 'Home',
  },
  EditLongitudeLatitudePage: { position, isInChina: false },
  EditHouseAddressPage: house,
  EditHouseNamePage: house,
  TimezoneListPage: house,
  FamilyInformationPage: house,
  ElectricityPricePage: house,
  PickMemberRolePage: { houseId: '1001', memberKey: 0, existIds: [] },
  AddFamilyMemberPage: {
    houseId: '1001',
    memberKey: 0,
    roleType: HouseMemberRoleType.MEMBER,
    existIds: [],
  },
  AddOmBusinessPage: { type: BusinessCategoryType.INSTALLER, existBusinessIds: ['30001'] },
  AgencyInfoPage: { dataList: [{ name: 'Märkischer Solarhandel', address: 'Parkallee 4, 12107 Berlin' }] },
  CurrencyListPage: { currency: 'EUR' },
};
