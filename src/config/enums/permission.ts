/** Codes of rights in the control list of a house. */
export const PermissionType = {
  OWN_HOUSE: 'OP',
  OWN_HOUSE_EDIT: 'OP/A1',
  OWN_HOUSE_SET: 'OP/A2',
  OWN_HOUSE_DEVICE: 'OP/A3',
  OWN_HOUSE_DEVICE_ADD: 'OP/A4',
  OWN_HOUSE_DEVICE_EDIT: 'OP/A5',
  OWN_HOUSE_DEVICE_DELETE: 'OP/A6',
  OWN_HOUSE_ALERT: 'OP/A7',
  OWN_HOUSE_ABOUT: 'OP/A8',
  OWN_HOUSE_SYSTEM_LAYOUT: 'OP/A9',
  OWN_DEVICE_DEVICE: 'OD',
  USER_HOUSE: 'UP',
  USER_HOUSE_EDIT: 'UP/A1',
  USER_HOUSE_SET: 'UP/A2',
  USER_HOUSE_DEVICE: 'UP/A3',
  USER_HOUSE_DEVICE_ADD: 'UP/A4',
  USER_HOUSE_DEVICE_EDIT: 'UP/A5',
  USER_HOUSE_DEVICE_DELETE: 'UP/A6',
  USER_HOUSE_ALERT: 'UP/A7',
  USER_HOUSE_ABOUT: 'UP/A8',
  USER_HOUSE_SYSTEM_LAYOUT: 'UP/A9',
  USER_DEVICE_DEVICE: 'UD',
} as const;
export type PermissionType = (typeof PermissionType)[keyof typeof PermissionType];

/** The levels of a control entry, and codes whose answer is fixed. */
export const ControlCodeType = {
  PERMISSION_NONE: 0,
  PERMISSION_HALF: 1,
  PERMISSION_ALL: 2,
  NONE: '',
  FORBID: 'FORBID',
  OUT_FORBID: 'OUT_FORBID',
} as const;
export type ControlCodeType = (typeof ControlCodeType)[keyof typeof ControlCodeType];
