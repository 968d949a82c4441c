/** Results of orders to EV chargers, which another service handles. */
export const ENodeStrategyExecuteStatus = {
  IN_PROGRESS: { key: 'PENDING', title: '' },
  SUCCESS: { key: 'CONFIRMED', title: '' },
  FAILED: { key: 'FAILED', title: '' },
  CANCELLED: { key: 'CANCELLED', title: '' },
} as const;
