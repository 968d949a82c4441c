// Orders change the settings of battery units, meters and sockets.

/** Kinds of orders. `key` is the `functionCode` in a device's statuses. */
export const StrategyType = {
  CUT_TOP: { key: 'CUT_TOP', title: '' },
  CUT_TOP_NEW: { key: 'CUT_TOP_NEW', title: '' },
  FOLLOW_EMS: { key: 'FOLLOW_EMS', title: '' },
  CUSTOM_TIME_SLOT: { key: 'CUSTOM_TIME_SLOT', title: '' },
  PERSONAL_USE: { key: 'PERSONAL_USE', title: 'device_micro_storage_7' },
  ELEC_COST: { key: 'ELEC_COST', title: 'device_micro_storage_9' },
  PORTABLE_OUTDOOR: { key: 'PORTABLE_OUTDOOR', title: 'device_micro_storage_10' },
  EMERGENCY_POWER: { key: 'EMERGENCY_POWER', title: '' },
  ELECTRICITY_DEMAND: { key: 'ELECTRICITY_DEMAND', title: '' },
  TRANSFORMER_INCREASE: { key: 'TRANSFORMER_INCREASE', title: '' },
  STORE_COOPERATE: { key: 'STORE_COOPERATE', title: '' },
  QUICK_REFRESH: { key: 'QUICK_REFRESH', title: '' },
  OUTPUT_SOURCE: { key: 'OUTPUT_SOURCE', title: '' },
  SWITCH: { key: 'SWITCH', title: '' },
} as const;

export const StrategyMode = {
  NONE: { key: 'NONE', title: '' },
  CUSTOM: { key: 'CUSTOM', title: '' },
  INTELLIGENT: { key: 'INTELLIGENT', title: '' },
} as const;

/** Results of an order. `code` is used in a device's status, `key` in the record of a published order. */
export const StrategyExecuteStatus = {
  IN_PROGRESS: { key: 'IN_PROGRESS', title: '', code: 300 },
  SUCCESS: { key: 'SUCCESS', title: '', code: 666 },
  FAILED: { key: 'FAILED', title: '', code: 500 },
  PLAN_FAILED: { key: 'PLAN_FAILED', title: '', code: 400 },
} as const;

/** The pending order, and the last one that the device reported. */
export interface OrderInfo {
  desireFuncCode: string | null;
  realFuncCode: string | null;
  realExecuteStatus: number | null;
  isOpenQuickRefresh: boolean;
}
