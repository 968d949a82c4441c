import { useCallback, useEffect } from 'react';
import { EffectActions } from '@/config/EffectActions';
import { getTemperatureUnit } from '@/core/settings';
import { updateStoreHouseInfo } from '@/domain/house/current/slice';
import type { HouseId, HouseInfo } from '@/domain/house/model/records';
import { useCurrencyName } from '@/domain/house/prices/currency';
import { useRegularLoad } from '@/net/useRegularLoad';
import { useAppDispatch, useAsk } from '@/store/hooks';
import { useAnswer } from '@/store/useAnswer';
import type { HouseMemory, Remember } from './useHouseMemory';

const WEATHER_EVERY = 1_800_000;

/** Loads city, weather and currency of the house. Failures are repeated silently. */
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

  const { data: found } = useAnswer(
    houseId !== null && cityId ? `${houseId} ${cityId}` : null,
    (load) => load(EffectActions.REQUEST_HOUSE_CITY, { cityId }),
    { isKept: true },
  );
  useEffect(() => {
    if (houseId === null || !found) return;
    remember(houseId, { city: found });
    // Time zone, currency and position of the city are not necessarily those of the house.
    dispatch(updateStoreHouseInfo({ cityName: found.cityName, cityCurrency: found.currency }));
  }, [houseId, found, remember, dispatch]);

  // Use the city's position only for houses without one, not while the house is still loading.
  const hasPosition = info.latitude != null && info.longitude != null;
  const { latitude, longitude } = hasPosition ? info : (cityId && city) || {};
  const { unit } = getTemperatureUnit();
  // biome-ignore lint/correctness/useExhaustiveDependencies: the answer is in the user's unit, which may come later
  const loadWeather = useCallback(async () => {
    if (houseId === null || latitude == null) return null;
    const answer = await ask(EffectActions.REQUEST_WEATHER, { latitude, longitude });
    if (answer?.isSuccess)
      remember(houseId, { weather: answer.data, ...(answer.data && { sun: answer.data }) });
    return answer;
  }, [houseId, latitude, longitude, unit, ask, remember]);
  const refreshWeather = useRegularLoad(loadWeather, WEATHER_EVERY);
  return { refreshWeather, currency: useCurrencyName(info.currency ?? city?.currency) };
}
