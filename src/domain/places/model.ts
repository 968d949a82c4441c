/** A country, or one of the administrative levels below it. */
export interface Area {
  id: string | number;
  name: string;
  code?: string;
  /** 1 is the country. */
  level?: number;
  /** How many levels the tree of its country has. */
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
/** A country to choose the data centre by, with its name in every language. */
export interface DataCenterCountry extends Area {
  lan?: Record<string, string>;
}
/** Where the phone's network address lies. */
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

/** A currency or a time zone: `code` is stored, `displayName` shown. */
export interface Choice {
  code: string;
  displayName: string;
  symbol?: string;
}

export interface Position {
  latitude: number;
  longitude: number;
}
/** Where the phone is, ready for the map of its region: that of mainland China is shifted. */
export interface PhonePosition extends Position {
  /** 1 in mainland China, 2 elsewhere. */
  local: number;
  address?: string;
}

export interface Place {
  /** Longitude and latitude; empty when the place has no position. */
  center: number[];
  name: string;
  fullAddress: string;
}
