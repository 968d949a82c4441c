/** Number fields of a live record. */
// biome-ignore format: a table is read by its rows
export const realtimeFields = [
  // Seconds since 1970
  'lastUpdateTime',
  // Watts, and the battery's charge in percent
  'generationPower', 'dynamoGenPower', 'usePower', 'upsPower', 'chargePower',
  'dischargePower', 'buyPower', 'gridPower', 'wirePower', 'batteryPower', 'batterySoc',
  // The day's kWh, and what they earn
  'generationValue', 'useValue', 'chargeValue', 'dischargeValue', 'buyValue', 'gridValue',
  'incomeValue',
  // Shares of the day's energy in percent
  'generationRatio', 'chargeRatio', 'gridRatio', 'useRatio', 'useDischargeRatio', 'buyRatio',
  // kWh since the house was commissioned: summed up by the service, and as the devices report them
  'generationTotal', 'gridTotal', 'buyTotal', 'useTotal',
  'generationUploadTotalOffset', 'gridUploadTotal', 'buyUploadTotal', 'useUploadTotalOffset',
] as const;
type RealtimeField = (typeof realtimeFields)[number];

/** Live values of a house. Values that nothing measures are missing. */
export type HouseRealtimeInfo = Partial<Record<RealtimeField, number>> & {
  /** Keys of `PlantGridStatusType` and `PlantBatteryStatusType`. */
  wireStatus?: string;
  batteryStatus?: string;
};
/** A live record that was pushed by the service. */
export type HousePushedInfo = HouseRealtimeInfo & {
  /** Whether the house is in the quick mode. */
  isFastRefresh?: boolean;
};

/** An optional item of the energy flow. `displayType` is the key of its `FlowItem`. */
export interface HouseFlowItem {
  displayType: string | null;
  /** Watts. */
  displayVal: number | null;
  /** 1 if the item is shown. */
  displayFlg: number | null;
}

/** Result of starting the quick mode of one device. */
export interface QuickRefreshResult {
  /** "ERROR" if it failed. */
  status: string | null;
}
