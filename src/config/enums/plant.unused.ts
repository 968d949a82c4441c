export const PlantAlertStatusType = {
  ALL: { key: '', title: 'all', icon: '', iconColor: '' },
  NORMAL: { key: 'NORMAL', title: 'alarm_none', icon: 'alert-safety', iconColor: 'plantNoAlertColor' },
  ALERTING: { key: 'ALERTING', title: 'alarm_has', icon: 'equip-alarm', iconColor: 'plantAlertingColor' },
} as const;
export type PlantAlertStatusType = (typeof PlantAlertStatusType)[keyof typeof PlantAlertStatusType];

/** Own and shared houses. */
export const PlantSourceType = {
  ALL: { key: '', title: 'all' },
  CREATED_BY_MYSELF: { key: 0, title: 'house_list_0' },
  AUTHORIZED_2_ME: { key: 1, title: 'house_list_1' },
} as const;
export type PlantSourceType = (typeof PlantSourceType)[keyof typeof PlantSourceType];

export const PlantProductionStatusType = {
  ALL: { key: '', title: 'all' },
  PRODUCTION: { key: 'true', title: '' },
  NOT_PRODUCTION: { key: 'false', title: '' },
} as const;
export type PlantProductionStatusType =
  (typeof PlantProductionStatusType)[keyof typeof PlantProductionStatusType];

export const SubsystemType = {
  ALL: { key: '', title: 'all' },
  GENERATION: { key: 'GENERATION', title: 'report_produced' },
  CONSUMPTION: { key: 'CONSUMPTION', title: 'report_consumed' },
} as const;
export type SubsystemType = (typeof SubsystemType)[keyof typeof SubsystemType];
