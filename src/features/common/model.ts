export interface PhoneArea {
  areaCode?: string;
  areaName?: string;
  phonePrefix?: string;
  flagUrl?: string;
  countryCode?: string;
}

export interface PhoneLocation {
  latitude?: number;
  longitude?: number;
  address?: string;
}
