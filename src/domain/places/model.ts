/** A country, or one of the administrative levels below it. */
export interface Area {
  id: string | number;
  name: string;
  code?: string;
  /** 1: country. */
  level?: number;
  /** Number of levels in this country. */
  totalLevel?: number;
  parentId?: string | number;
  latitude?: string;
  longitude?: string;
  defaultTimezone?: string;
  defaultCurrency?: string;
}
export interface RegionInfo extends Area {
  timezone?: string;
}
/** A country for choosing the data centre, with its name in every language. */
export interface DataCenterCountry extends Area {
  lan?: Record<string, string>;
}
/** Country of the phone's network address. */
export interface CurrentRegion {
  code?: string;
  isInChina: boolean;
}

export interface PhoneArea {
  areaCode?: string;
  areaName?: string;
  phonePrefix?: string;
  flagUrl?: string;
}

/** A currency or a time zone. `code` is stored, `displayName` is shown. */
export interface Choice {
  code: string;
  displayName: string;
  symbol?: string;
}

export interface Position {
  latitude: number;
  longitude: number;
}
/** Position of the phone, already converted for the map of its region. */
export interface PhonePosition extends Position {
  /** 1: mainland China, 2: elsewhere. */
  local: number;
  address?: string;
}

export interface Place {
  /** Longitude and latitude. Empty if the place has no position. */
  center: number[];
  name: string;
  fullAddress: string;
}
