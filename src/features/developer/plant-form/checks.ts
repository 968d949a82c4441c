import { isSame } from '@/core/values/json';
import { normalizeNumberSeparator } from '@/core/values/numbers';
import { checkShouldShowNMI, findNMIFault } from '@/domain/house/model/nmi';
import type { RegionInfo } from '@/domain/places/model';
import type { PlantFormField } from './fields';
import type { PlantFormValues } from './values';

export const PLANT_FORM_FIELD_RESULT_CODE = {
  passed: 0,
  error: -1,
  suggestLocation: -3,
  suggestRegion: -4,
  suggestKwpLarge: -5,
  suggestKwp: -6,
} as const;
export type Code = (typeof PLANT_FORM_FIELD_RESULT_CODE)[keyof typeof PLANT_FORM_FIELD_RESULT_CODE];
const { passed, error, suggestLocation, suggestRegion, suggestKwpLarge, suggestKwp } =
  PLANT_FORM_FIELD_RESULT_CODE;

export interface PlantFormResult {
  code: Code;
  field?: PlantFormField;
}

const isBlank = (value: unknown) => !String(value ?? '').trim();
const isSameRegion = (a: RegionInfo[], b: RegionInfo[]) =>
  a.length === b.length && b.every(({ id }) => a.some((area) => isSame(area.id, id)));

/**
 * Checks the form: first for faults, then for unusual values, one at a time. `accepted` holds the codes of
 * unusual values that the user has confirmed, `here` the areas around the chosen position.
 */
export function validatePlantForm(
  values: PlantFormValues,
  accepted: Code[] = [],
  here?: RegionInfo[],
): PlantFormResult {
  const { name, location, region = [], address, nmi } = values;
  const capacity = normalizeNumberSeparator(values.installedCapacity) ?? '';
  const last = region.at(-1);
  const findings: [isWrong: boolean, PlantFormField, Code?][] = [
    [isBlank(name), 'name'],
    [!location, 'location'],
    [!region.length, 'region'],
    [isBlank(address), 'address'],
    [!(Number(capacity) > 0), 'installedCapacity'],
    [checkShouldShowNMI(region[0]?.id) && findNMIFault(nmi) !== null, 'nmi'],
    ...(['powerType', 'type', 'gridInterconnectionType', 'currency', 'startOperatingTime'] as const).map(
      (field): [boolean, PlantFormField] => [!values[field], field],
    ),
    [here !== undefined && !isSameRegion(region, here), 'location', suggestLocation],
    [region.length < (last?.totalLevel ?? 0), 'region', suggestRegion],
    [(capacity.split('.')[0] ?? '').length > 6, 'installedCapacity', suggestKwpLarge],
    [!capacity.includes('.'), 'installedCapacity', suggestKwp],
  ];
  const found = findings.find(([isWrong, , code = error]) => isWrong && !accepted.includes(code));
  return found ? { code: found[2] ?? error, field: found[1] } : { code: passed };
}
