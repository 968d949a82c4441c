export interface HouseListItem {
  houseId: string | number;
  houseName: string;
}

/** An answer of the house's questionnaire. */
export interface HouseAnswer {
  key?: string;
  title?: string;
}

/** The current house as all screens read it. */
export interface HouseInfo {
  powerByGridAnswer: HouseAnswer;
  solarUsageAnswer: HouseAnswer;
  equippedWithBatteryAnswer: HouseAnswer;
  name?: string;
  /** Seconds since 1970 of the newest live record. */
  lastUpdateTime?: number;
}

/** What the signed-in user may do with the current house. */
export interface HousePermissionInfo {
  isOwner?: boolean;
}
