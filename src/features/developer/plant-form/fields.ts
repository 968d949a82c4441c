import { AppConfig } from '@/config/AppConfig';
import { PlantOperationType, PlantType } from '@/config/enums';
import type { TextKey } from '@/core/i18n';
import { getPlantGridTypeList } from '@/domain/house/model/gridTypes';

/** The long form with everything about a house: its fields and their input rules. Only the kit shows it. */

const { TEXT_ADDR_LENGTH_MAX, TEXT_DIGITAL_LENGTH_MAX, TEXT_KWH_INCOME_LENGTH_MAX, TEXT_LENGTH_MAX } =
  AppConfig.INPUT;

export interface PlantFormRow {
  title: TextKey;
  /** Appended to the title. */
  titleUnit?: string;
  /** Way of entering the value. Without it the value is read-only. */
  input?: 'typed' | 'date' | 'page' | 'picture' | 'choice';
  keyboard?: 'number' | 'phone';
  maxLength?: number;
  placeholder?: TextKey;
  tip?: TextKey;
  /** Appended to the currency. */
  perUnit?: '' | '/kWh';
  /** Hidden while the group is folded. */
  isFolding?: true;
  choices?: readonly { key: string }[];
}

const ANY: TextKey = 'elec_price_input_placeholder';
const typed = { input: 'typed', placeholder: ANY } as const;
const number = { ...typed, keyboard: 'number' } as const;
const amount = { ...number, maxLength: TEXT_DIGITAL_LENGTH_MAX, perUnit: '' } as const;
const price = { ...number, maxLength: TEXT_KWH_INCOME_LENGTH_MAX, perUnit: '/kWh' } as const;
const { HOUSE_ROOF, COMMERCIAL_ROOF, INDUSTRIAL_ROOF, GROUND } = PlantType;
const { FULLY, EXCESS, FULLY_EXCESS } = PlantOperationType;

/** Keyed by the service's field names, in display order. */
const rows = {
  stationImage: { title: 'account_text10', input: 'picture' },
  name: { ...typed, title: 'ah_home_name', placeholder: 'ah_c_a_n_f_t' },
  location: { title: 'nmi_6', input: 'page', placeholder: 'nmi_7' },
  region: { title: 'ah_location', input: 'page', placeholder: 'ah_no_location' },
  address: {
    ...typed,
    title: 'ah_address',
    maxLength: TEXT_ADDR_LENGTH_MAX,
    placeholder: 'ah_input_address',
  },
  installedCapacity: {
    ...number,
    title: 'installed_capacity_1',
    titleUnit: '(kWp)',
    maxLength: TEXT_DIGITAL_LENGTH_MAX,
    placeholder: 'installed_capacity_3',
  },
  nmi: { ...typed, title: 'nmi_1', placeholder: 'nmi_2' },
  gridInterconnectionType: {
    title: 'add_house_page1',
    input: 'choice',
    tip: 'ah_powered_by_tips',
    choices: getPlantGridTypeList(),
  },
  type: {
    title: 'own_plant_type',
    input: 'choice',
    tip: 'own_plant_type_tip',
    choices: [HOUSE_ROOF, COMMERCIAL_ROOF, INDUSTRIAL_ROOF, GROUND],
  },
  operationType: { title: 'ah_house_energy_method', input: 'choice', choices: [FULLY, EXCESS, FULLY_EXCESS] },
  createdDate: { title: 'ah_house_create_date' },
  plantId: { title: 'own_plant_id' },
  azimuthAngle: {
    ...number,
    title: 'plant_form_tips_title_3',
    titleUnit: '(°)',
    tip: 'own_plant_azimuth_tip',
  },
  tiltAngle: { ...number, title: 'plant_form_tips_title_4', titleUnit: '(°)', tip: 'own_plant_tilt_tip' },
  startOperatingTime: { title: 'nmi_5', input: 'date', tip: 'nmi_23', isFolding: true },
  productionStatus: { title: 'device_detail_list_3' },
  timezone: { title: 'ah_house_time_zone', input: 'page', isFolding: true },
  theoryConsumeProportion: { ...number, title: 'income_page_8', titleUnit: '(%)', isFolding: true },
  currency: { title: 'elec_price_income_unit', input: 'page' },
  mergeElectricPrice: { ...price, title: 'elec_price_income' },
  constructionCost: { ...amount, title: 'own_plant_cost', isFolding: true },
  subsidyUnitAmount: { ...price, title: 'own_plant_subsidy', isFolding: true },
  dayRefund: { ...amount, title: 'own_plant_refund', isFolding: true },
  ownerName: { ...typed, title: 'own_plant_owner' },
  contactPhone: { ...typed, title: 'account_text12', keyboard: 'phone' },
  ownerCompany: { ...typed, title: 'own_plant_company', isFolding: true },
} as const satisfies Record<string, PlantFormRow>;

/** Two values of the form have no row. */
export type PlantFormField = keyof typeof rows | 'powerType' | 'creatorUserName';

export const plantFormRows: Partial<Record<PlantFormField, PlantFormRow>> = rows;
export const getMaxLength = (field: PlantFormField): number =>
  plantFormRows[field]?.maxLength ?? TEXT_LENGTH_MAX;
