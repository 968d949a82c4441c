export const DataScopeType = { NONE: 0, MYSELF: 1, MY_GROUP: 2, MY_GROUPS: 3, ALL: 4 } as const;
export type DataScopeType = (typeof DataScopeType)[keyof typeof DataScopeType];

export const DataResourceType = {
  NONE: 0,
  PLANT: 1,
  GROUP_MEMBER: 2,
  ALERT_CUSTOM: 3,
  ANALYSIS: 4,
  MEDICAL_EXAMINATION: 5,
  MAINTAIN_RECORD: 6,
  ELECTRICITY_RECORD: 7,
  WORK_ORDER: 8,
  COMPARE: 9,
} as const;
export type DataResourceType = (typeof DataResourceType)[keyof typeof DataResourceType];
