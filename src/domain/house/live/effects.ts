import { EffectActions } from '@/config/EffectActions';
import { latest, watch } from '@/store/effects';
import { withIds } from '../withIds';
import { fetchHouseFastRealtimeInfo } from './api';

/** Requests of houses that are needed at the first start. Home is empty without them. */
export const liveRequests = {
  [EffectActions.REQUEST_HOUSE_REALTIME_DATE]: latest(withIds(['houseId'], fetchHouseFastRealtimeInfo)),
};
export const watchLiveEffect = () => watch(liveRequests);
