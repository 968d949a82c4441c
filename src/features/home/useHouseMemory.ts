import { useCallback, useEffect, useRef, useState } from 'react';
import { cacheLastValues, getLastValues } from '../../core/houseCache';
import type { HouseKind } from '../../domain/house/model/kinds';
import type { HouseFlowItem, HouseRealtimeInfo } from '../../domain/house/model/live';
import type { HouseCityInfo, HouseId, WeatherItem } from '../../domain/house/model/records';
import { mergeLive } from './live';

/** What Home knows of a house. */
export interface HouseMemory {
  live?: HouseRealtimeInfo;
  extras?: HouseFlowItem[];
  kind?: HouseKind;
  timezone?: string;
  currency?: string;
  city?: HouseCityInfo;
  weather?: WeatherItem | null;
  /** The service has been asked for all there is. */
  isLoaded?: true;
}
type Stored = Omit<HouseMemory, 'city' | 'weather' | 'isLoaded'> & { houseId: HouseId };
export type Remember = (houseId: HouseId, news: HouseMemory) => void;

const SAVE_EVERY = 60_000;

/**
 * Each answer is kept under the house that it tells of, so that none shows under another, and a house that
 * is chosen again has its values at once. The last house's are there at the next start.
 */
export function useHouseMemory(houseId: HouseId | null): [HouseMemory, Remember] {
  const [memories, setMemories] = useState<Record<string, HouseMemory>>({});
  const memory = (houseId !== null && memories[houseId]) || {};

  const remember = useCallback<Remember>((id, news) => {
    setMemories((all) => {
      const known = all[id] ?? {};
      const live = news.live ? mergeLive(known.live, news.live, known.timezone) : known.live;
      return { ...all, [id]: { ...known, ...news, live } };
    });
  }, []);

  useEffect(() => {
    void getLastValues<Stored>().then((stored) => {
      if (!stored) return;
      const { houseId: id, ...values } = stored;
      // Whatever has come meanwhile is newer.
      setMemories((all) => (all[id] ? all : { ...all, [id]: values }));
    });
  }, []);

  const { live, extras, kind, timezone, currency } = memory;
  const saved = useRef({ at: 0, traits: '' });
  useEffect(() => {
    const traits = JSON.stringify([houseId, kind, timezone, currency, extras?.length]);
    const isDue = Date.now() - saved.current.at > SAVE_EVERY || traits !== saved.current.traits;
    if (!houseId || !live || !isDue) return;
    saved.current = { at: Date.now(), traits };
    const stored: Stored = { houseId, live, extras, kind, timezone, currency };
    void cacheLastValues(stored).catch(() => {});
  }, [houseId, live, extras, kind, timezone, currency]);

  return [memory, remember];
}
