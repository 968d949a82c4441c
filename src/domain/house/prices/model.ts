import type { TextKey } from '@/core/i18n';
import type { HouseId } from '../model/records';

/** Kinds of prices per kWh: fixed, by time of day, or by the market. */
export const ChargeType = {
  FIXED: { code: '1', name: 'tariff_type_solid_rate_name', desc: 'tariff_type_solid_rate_desc' },
  SEGMENTED: { code: '2', name: 'tariff_type_tou_rate_name', desc: 'tariff_type_tou_rate_desc' },
  DYNAMIC: { code: '3', name: 'tariff_type_dynamic_rate_name', desc: 'tariff_type_dynamic_rate_desc' },
} as const satisfies Record<string, { code: string; name: TextKey; desc: TextKey }>;
export type ChargeType = (typeof ChargeType)[keyof typeof ChargeType];

/** Whether a tariff was typed in or is a retailer's plan. */
export const TemplateSource = { MANUALLY: { key: '1' }, PLAN: { key: '2' } } as const;
export type TemplateSource = (typeof TemplateSource)[keyof typeof TemplateSource];

export const PriceType = { SALE: { code: '2' }, BUY: { code: '3' } } as const;
export type PriceType = (typeof PriceType)[keyof typeof PriceType];

export interface TariffTemplateRef {
  id: HouseId | null;
  templateSource: TemplateSource;
  chargeType: ChargeType;
}
/** Tariffs for selling and buying. */
export interface HouseTariffTemplateInfo {
  sell?: TariffTemplateRef | null;
  buy?: TariffTemplateRef | null;
}
