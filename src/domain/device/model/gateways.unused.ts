export const GatewayCommModeType = { WIFI: 1, CELLULAR: 2, OTHER: 3 } as const;

export const SimCardStatus = {
  NOT_ACTIVE: { key: 1, title: 'plant179' },
  NORMAL: { key: 2, title: 'plant14' },
  OVERDUE: { key: 3, title: 'com_check38' },
  AFTER_CHARGE: { key: 4, title: 'com_check40' },
  WRITE_OFF: { key: 5, title: 'com_check41' },
  ABOUT_TO_EXPIRE: { key: 6, title: 'com_check39' },
} as const;

export const DeviceAssociationStatus = {
  ALL: { key: 0, title: 'all8' },
  LINKED: { key: 2, title: 'device21' },
  NONE: { key: 3, title: 'device22' },
} as const;
