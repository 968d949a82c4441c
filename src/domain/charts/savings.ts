import { i18nt } from '@/core/i18n';
import { unitConvert } from '@/core/values/units';

const GRAMS = { unitList: ['g', 'kg'], scale: 1000 };

/** Less than one tonne is shown in smaller units. */
export const showCo2 = (tonnes?: number | null) =>
  tonnes != null && tonnes < 1
    ? unitConvert({ value: tonnes * 1_000_000, type: GRAMS, decimal: 0 })
    : unitConvert({ value: tonnes, defaultUnit: i18nt('unit_ton') });

export const showTrees = (trees?: number | null) =>
  unitConvert({ value: trees, defaultUnit: i18nt('unit_tree'), decimal: (trees ?? 0) < 1 ? 2 : 0 });
