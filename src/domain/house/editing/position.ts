import type { Position } from '../../places/model';
import type { HouseDetailInfo } from '../model/records';

/** Where a house stands, as maps take it. */
export const getPosition = ({
  latitude = null,
  longitude = null,
}: Partial<Pick<HouseDetailInfo, 'latitude' | 'longitude'>> = {}): Position | null =>
  latitude === null || longitude === null ? null : { latitude, longitude };

/** The same as the service stores it in `location`; without a new position the stored one stays. */
export const toLatLng = (position?: Position | null) =>
  position && { lat: position.latitude, lng: position.longitude };
