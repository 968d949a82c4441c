import { PlantGridType } from '@/domain/house/model/gridTypes';
import { checkShouldShowNMI } from '@/domain/house/model/nmi';
import { type PlantFormField, plantFormRows } from './fields';

/** Grid types with a share of own use: houses that both use and sell their energy. */
const SHARING: unknown[] = [PlantGridType.GEN_GRID_USE.key, PlantGridType.GEN_GRID_USE_BTR.key];

const GROUPS = {
  basic: [
    'stationImage',
    'name',
    'location',
    'region',
    'address',
    'installedCapacity',
    'nmi',
    'type',
    'gridInterconnectionType',
    'createdDate',
    'plantId',
  ],
  system: [
    'azimuthAngle',
    'tiltAngle',
    'startOperatingTime',
    'productionStatus',
    'timezone',
    'theoryConsumeProportion',
  ],
  income: ['currency', 'mergeElectricPrice', 'constructionCost'],
  owner: ['ownerName', 'contactPhone', 'ownerCompany'],
} satisfies Record<string, PlantFormField[]>;
export type PlantFormGroup = keyof typeof GROUPS;

const ORDER = Object.keys(plantFormRows);

export interface PlantFormShape {
  nationId?: unknown;
  gridType?: unknown;
  /** For existing houses: also lists read-only fields. */
  isInfo?: boolean;
  isFolded?: boolean;
}
export function getGroupFields(
  group: PlantFormGroup,
  { nationId, gridType, isInfo = false, isFolded = false }: PlantFormShape,
): PlantFormField[] {
  const isShown = (field: PlantFormField) => {
    if (field === 'nmi') return checkShouldShowNMI(nationId);
    if (field === 'theoryConsumeProportion' && !SHARING.includes(gridType)) return false;
    const { input, isFolding } = plantFormRows[field] ?? {};
    return (isInfo || Boolean(input)) && !(isFolded && isFolding);
  };
  return GROUPS[group].filter(isShown).sort((a, b) => ORDER.indexOf(a) - ORDER.indexOf(b));
}
