import { useCallback, useEffect } from 'react';
import { EffectActions } from '../../config/EffectActions';
import { silent } from '../../net/client';
import { useAppDispatch, useAsk } from '../../store/hooks';
import { usePolling } from '../common/usePolling';
import type { HouseId, HouseInfo } from '../house/model/records';
import { updateStoreHouseInfo } from '../house/slice';
import type { HouseMemory, Remember } from './useHouseMemory';

const WEATHER_EVERY = 1_800_000;

/** City and weather around the house; what fails is left out, without a word. */
export function useSurroundings(
  houseId: HouseId | null,
  info: HouseInfo,
  { city }: HouseMemory,
  remember: Remember,
) {
  const dispatch = useAppDispatch();
  const ask = useAsk(houseId);
  const { level2, level1, nationId } = info.region ?? {};
  const cityId = level2 ?? level1 ?? nationId;

  useEffect(() => {
    if (houseId === null || !cityId) return;
    void ask(EffectActions.REQUEST_HOUSE_CITY, { cityId, ...silent }).then((answer) => {
      if (!answer?.isSuccess) return;
      remember(houseId, { city: answer.data });
      // The city's zone, currency and position are not the house's.
      dispatch(updateStoreHouseInfo({ cityName: answer.data.cityName }));
    });
  }, [houseId, cityId, ask, remember, dispatch]);

  const { latitude, longitude } = info.latitude != null && info.longitude != null ? info : (city ?? {});
  const loadWeather = useCallback(async () => {
    if (houseId === null || latitude == null) return;
    const answer = await ask(EffectActions.REQUEST_WEATHER, { latitude, longitude });
    if (answer?.isSuccess) remember(houseId, { weather: answer.data });
  }, [houseId, latitude, longitude, ask, remember]);
  usePolling(loadWeather, WEATHER_EVERY);
  return { loadWeather };
}
