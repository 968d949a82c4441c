import type { Position } from '@/domain/places/model';
import type { HouseDetailInfo } from '../model/records';

/** The position of a house as maps take it, or null. */
export const getPosition = ({
  latitude = null,
  longitude = null,
}: Partial<Pick<HouseDetailInfo, 'latitude' | 'longitude'>> = {}): Position | null =>
  latitude === null || longitude === null ? null : { latitude, longitude };

/** The position as the service stores it in `location`. Without a position the stored one stays. */
export const toLatLng = (position?: Position | null) =>
  position && { lat: position.latitude, lng: position.longitude };

export const isSamePlace = (a: Position | null, b: Position | null): boolean =>
  a?.latitude === b?.latitude && a?.longitude === b?.longitude;
