import type { TextKey } from '@/core/i18n';
import { type Code, PLANT_FORM_FIELD_RESULT_CODE } from './checks';

const { suggestLocation, suggestRegion, suggestKwpLarge, suggestKwp } = PLANT_FORM_FIELD_RESULT_CODE;

/** Questions about unusual values that may be right. */
export const SUGGESTIONS: Partial<Record<Code, TextKey>> = {
  [suggestLocation]: 'own_plant_elsewhere',
  [suggestRegion]: 'own_plant_region_open',
  [suggestKwpLarge]: 'nmi_17',
  [suggestKwp]: 'nmi_14',
};
