import { PlantEnergyType, PlantOperationType, PlantType } from '@/config/enums';
import { getDisplayDateFormatter } from '@/core/settings';
import { getDescriptionOfLatitude, getDescriptionOfLongitude } from '@/core/values/coordinates';
import { parseDateTimeShownValue } from '@/core/values/dates';
import { isSame } from '@/core/values/json';
import { getDefaultCurrencyByLocal } from '@/core/values/regions';
import {
  normalizeAzimuthAngle,
  normalizeCapacity,
  normalizeMergeElectricPrice,
  normalizePlantcost,
  normalizeTheoryConsumeProportion,
  normalizeTiltAngle,
} from '@/domain/house/editing/formNumbers';
import { PlantGridType, parsePlantGridType } from '@/domain/house/model/gridTypes';
import type { Choice, Position, RegionInfo } from '@/domain/places/model';
import { type PlantFormField, plantFormRows } from './fields';

/** Values of the form. Numbers stay as typed; times are seconds since 1970. */
export type PlantFormValues = {
  [Field in Exclude<PlantFormField, 'region' | 'location' | 'startOperatingTime' | 'createdDate'>]?:
    | string
    | null;
} & {
  region?: RegionInfo[];
  location?: Position & { address?: string };
  startOperatingTime?: number | null;
  createdDate?: number | null;
};

const CLEANERS: Partial<Record<PlantFormField, (text: string) => string>> = {
  nmi: (text) => text.toUpperCase(),
  installedCapacity: normalizeCapacity,
  mergeElectricPrice: normalizeMergeElectricPrice,
  subsidyUnitAmount: normalizeMergeElectricPrice,
  constructionCost: normalizePlantcost,
  dayRefund: normalizePlantcost,
  azimuthAngle: normalizeAzimuthAngle,
  tiltAngle: normalizeTiltAngle,
  theoryConsumeProportion: normalizeTheoryConsumeProportion,
};

export const takeRegion = (region: RegionInfo[], former: RegionInfo[] = []): PlantFormValues => {
  const [nation] = region;
  const isOtherNation = nation && !isSame(nation.id, former[0]?.id);
  return {
    region,
    ...(isOtherNation && { currency: nation.defaultCurrency, timezone: nation.timezone }),
  };
};

/** Applies a change and its consequences: a new region also sets currency and time zone. */
export function changePlantForm(values: PlantFormValues, change: PlantFormValues): PlantFormValues {
  const cleaned = Object.entries(change).map(([field, value]) => {
    const clean = CLEANERS[field as PlantFormField];
    return [field, clean && typeof value === 'string' ? clean(value) : value];
  });
  return {
    ...values,
    ...Object.fromEntries(cleaned),
    ...(change.region && takeRegion(change.region, values.region)),
    ...(change.location && { address: values.address || change.location.address }),
  };
}

const nameChoice = (code: unknown, choices: Choice[]) =>
  choices.find((choice) => choice.code === code)?.displayName;

/** Formats a value for the form. */
export function formatPlantField(
  field: PlantFormField,
  values: PlantFormValues,
  { timezones = [], currencies = [] }: { timezones?: Choice[]; currencies?: Choice[] } = {},
): string | null | undefined {
  const { region, location, timezone, currency, startOperatingTime, createdDate } = values;
  const { DATE } = getDisplayDateFormatter();
  switch (field) {
    case 'region':
      return region?.map(({ name }) => name).join('/');
    case 'location':
      return (
        location &&
        `${getDescriptionOfLongitude(location.longitude)}/${getDescriptionOfLatitude(location.latitude)}`
      );
    case 'timezone':
      return nameChoice(timezone, timezones);
    case 'currency':
      return nameChoice(currency, currencies) ?? getDefaultCurrencyByLocal().displayName;
    case 'startOperatingTime':
      return parseDateTimeShownValue(startOperatingTime, timezone || 'UTC', DATE, '');
    case 'createdDate':
      return parseDateTimeShownValue(createdDate, null, DATE, '');
    case 'gridInterconnectionType':
      return parsePlantGridType(values[field]).key;
    default:
      return values[field] ?? plantFormRows[field]?.choices?.[0]?.key;
  }
}

export const startNewPlant = (now = new Date()): PlantFormValues => ({
  powerType: PlantEnergyType.PV.key,
  type: PlantType.HOUSE_ROOF.key,
  gridInterconnectionType: PlantGridType.GEN_GRID.key,
  operationType: PlantOperationType.FULLY.key,
  startOperatingTime: Math.floor(now.getTime() / 1000),
});
