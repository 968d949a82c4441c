export const LocationStateType = {
  LOCATING: 'LOCATING',
  LOCATE_FAILED: 'LOCATE_FAILED',
  LOCATE_SUCCESS: 'LOCATE_SUCCESS',
  LOCATE_IDLE: 'LOCATE_IDLE',
} as const;
export type LocationStateType = (typeof LocationStateType)[keyof typeof LocationStateType];
