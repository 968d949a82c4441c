import { useCallback, useEffect } from 'react';
import { EffectActions } from '../../config/EffectActions';
import { usePolling } from '../../core/usePolling';
import { useCurrencyName } from '../../domain/house/currency';
import type { HouseId, HouseInfo } from '../../domain/house/model/records';
import { updateStoreHouseInfo } from '../../domain/house/slice';
import { silent } from '../../net/client';
import { useAppDispatch, useAsk } from '../../store/hooks';
import type { HouseMemory, Remember } from './useHouseMemory';

const WEATHER_EVERY = 1_800_000;

/** Loads city, weather and currency of the house. Failures are ignored. */
export function useSurroundings(
  houseId: HouseId | null,
  info: HouseInfo,
  { city, currency }: HouseMemory,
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
      // Time zone, currency and position of the city are not necessarily those of the house.
      const { cityName, currency: cityCurrency } = answer.data;
      dispatch(updateStoreHouseInfo({ cityName, cityCurrency }));
    });
  }, [houseId, cityId, ask, remember, dispatch]);

  // Use the city's position only for houses without one, not while the house is still loading.
  const hasPosition = info.latitude != null && info.longitude != null;
  const { latitude, longitude } = hasPosition ? info : (cityId && city) || {};
  const loadWeather = useCallback(async () => {
    if (houseId === null || latitude == null) return;
    const answer = await ask(EffectActions.REQUEST_WEATHER, { latitude, longitude });
    if (!answer?.isSuccess) return;
    remember(houseId, { weather: answer.data, ...(answer.data && { sun: answer.data }) });
  }, [houseId, latitude, longitude, ask, remember]);
  usePolling(loadWeather, WEATHER_EVERY);
  return { loadWeather, currency: useCurrencyName(currency ?? city?.currency) };
}
