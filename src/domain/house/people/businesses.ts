import type { TextKey } from '@/core/i18n';

/** Services that a business provides for a house. */
export const BusinessCategoryType = {
  INSTALLER: { key: 1, type: 'INSTALLER', title: 'business_category_1' },
  OPERATOR: { key: 2, type: 'OPERATOR', title: 'business_category_2' },
  DISTRIBUTOR: { key: 3, type: 'DISTRIBUTOR', title: 'business_category_3' },
  MANUFACTURER: { key: 4, type: 'MANUFACTURER', title: 'business_category_4' },
  INVESTORS: { key: 5, type: 'INVESTORS', title: 'business_category_5' },
} as const satisfies Record<string, { key: number; type: string; title: TextKey }>;
export type BusinessCategoryType = (typeof BusinessCategoryType)[keyof typeof BusinessCategoryType];

/** Groups of businesses on a house's page. Operators have none. */
export const getBusinessCategoryTypeList = (): BusinessCategoryType[] => [
  BusinessCategoryType.DISTRIBUTOR,
  BusinessCategoryType.INSTALLER,
  BusinessCategoryType.MANUFACTURER,
  BusinessCategoryType.INVESTORS,
];
