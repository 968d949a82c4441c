/** Fields in the sums of a battery unit. */
export const DataValueType = {
  GENERATION_VALUE: 'generationValue',
  OUTPUT_VALUE: 'outValue',
  CHARGE_VALUE: 'chargeValue',
  RECHARGE_VALUE: 'dischargeValue',
} as const;
