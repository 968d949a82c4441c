import { EffectActions } from '../../config/EffectActions';
import { latest, watch } from '../../store/effects';
import { fetchHouseFastRealtimeInfo } from './api/live';
import { needs } from './needs';

/** The one request of houses that the app starts with: Home is empty without it. */
export const liveRequests = {
  [EffectActions.REQUEST_HOUSE_REALTIME_DATE]: latest(needs(['houseId'], fetchHouseFastRealtimeInfo)),
};
export const watchLiveEffect = (): void => watch(liveRequests);
