export const SystemLayoutEditType = {
  NORMAL: 'NORMAL',
  /** For a plan made from drawings: devices can only be assigned, unassigned and deleted. */
  PREVIEW: 'PREVIEW',
} as const;
export type SystemLayoutEditType = (typeof SystemLayoutEditType)[keyof typeof SystemLayoutEditType];
