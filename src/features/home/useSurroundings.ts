import { useCallback, useEffect, useState } from 'react';
import { AppConfig } from '../../config/AppConfig';
import { EffectActions } from '../../config/EffectActions';
import { usePolling } from '../../core/usePolling';
import { getDefaultCurrencyByLocal } from '../../core/values/regions';
import type { HouseId, HouseInfo } from '../../domain/house/model/records';
import { updateStoreHouseInfo } from '../../domain/house/slice';
import type { Choice } from '../../domain/places/model';
import { silent } from '../../net/client';
import { useAppDispatch, useAsk } from '../../store/hooks';
import type { HouseMemory, Remember } from './useHouseMemory';

const WEATHER_EVERY = 1_800_000;

/** Money by the names that the service has for it in the user's language, else by its code. */
function useCurrencyName(code: string | null | undefined): string {
  const ask = useAsk();
  const [currencies, setCurrencies] = useState<Choice[]>();
  const isNeeded = Boolean(code) && !currencies;
  useEffect(() => {
    if (!isNeeded) return;
    void ask(EffectActions.REQUEST_CURRENCY_LIST, silent).then((answer) => {
      if (answer?.isSuccess) setCurrencies(answer.data);
    });
  }, [isNeeded, ask]);
  const known = code || getDefaultCurrencyByLocal().code;
  // The one currency whose code decides how its sums are written.
  if (known === AppConfig.CURRENCY.ZH.code) return known;
  return currencies?.find((currency) => currency.code === known)?.displayName ?? known;
}

/** City, weather and money around the house; what fails is left out, without a word. */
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
      // The city's zone, currency and position are not the house's.
      dispatch(updateStoreHouseInfo({ cityName: answer.data.cityName }));
    });
  }, [houseId, cityId, ask, remember, dispatch]);

  // The city stands in for a house without a position, not for one that is still being asked for.
  const hasPosition = info.latitude != null && info.longitude != null;
  const { latitude, longitude } = hasPosition ? info : (cityId && city) || {};
  const loadWeather = useCallback(async () => {
    if (houseId === null || latitude == null) return;
    const answer = await ask(EffectActions.REQUEST_WEATHER, { latitude, longitude });
    if (answer?.isSuccess) remember(houseId, { weather: answer.data });
  }, [houseId, latitude, longitude, ask, remember]);
  usePolling(loadWeather, WEATHER_EVERY);
  return { loadWeather, currency: useCurrencyName(currency ?? city?.currency) };
}
