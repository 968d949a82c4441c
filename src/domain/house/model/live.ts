/** The numbers of a live record. */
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
  // kWh since the house runs: added up by the service, and as its devices report them
  'generationTotal', 'gridTotal', 'buyTotal', 'useTotal',
  'generationUploadTotalOffset', 'gridUploadTotal', 'buyUploadTotal', 'useUploadTotalOffset',
] as const;
type RealtimeField = (typeof realtimeFields)[number];

/** What a house does now; the service leaves out whatever nothing there measures. */
export type HouseRealtimeInfo = Partial<Record<RealtimeField, number>> & {
  /** Keys of `PlantGridStatusType` and `PlantBatteryStatusType`. */
  wireStatus?: string;
  batteryStatus?: string;
};
/** A record that came by itself. */
export type HousePushedInfo = HouseRealtimeInfo & {
  /** Whether the house sends at its quick pace. */
  isFastRefresh?: boolean;
};

/** An item of the energy flow besides the usual four: `displayType` is the key of its `FlowItem`. */
export interface HouseFlowItem {
  displayType: string | null;
  /** Watts. */
  displayVal: number | null;
  /** 1 while it shows. */
  displayFlg: number | null;
}

/** Whether one of the house's devices has begun to send faster. */
export interface QuickRefreshResult {
  /** "ERROR" when it has not. */
  status: string | null;
}
