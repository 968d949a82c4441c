import { createNumberCleaner } from '@/core/values/numbers';

// Cleaners for the number fields of a house. They run on every key press and keep the user's decimal separator.

/** kWp. */
export const normalizeCapacity = createNumberCleaner({ digits: 9, decimals: 2 });
export const normalizePlantcost = normalizeCapacity;
/** Price of one kWh. */
export const normalizeMergeElectricPrice = createNumberCleaner({ digits: 9, decimals: 6 });
/** Degrees. */
export const normalizeTiltAngle = createNumberCleaner({ digits: 2, decimals: 2, max: 90 });
export const normalizeAzimuthAngle = createNumberCleaner({ digits: 3, decimals: 2, max: 360 });
/** Percent. */
export const normalizeTheoryConsumeProportion = createNumberCleaner({ digits: 3, decimals: 2, max: 100 });
