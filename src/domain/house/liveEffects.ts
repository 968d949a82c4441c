import { EffectActions } from '@/config/EffectActions';
import { latest, watch } from '@/store/effects';
import { fetchHouseFastRealtimeInfo } from './api/live';
import { withIds } from './withIds';

/** Requests of houses that are needed at the first start. Home is empty without them. */
export const liveRequests = {
  [EffectActions.REQUEST_HOUSE_REALTIME_DATE]: latest(withIds(['houseId'], fetchHouseFastRealtimeInfo)),
};
export const watchLiveEffect = (): void => watch(liveRequests);
