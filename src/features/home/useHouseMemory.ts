import { useCallback, useEffect, useRef, useState } from 'react';
import { getElapsed, getNow } from '@/core/clock';
import { cacheLastValues, getLastValues } from '@/core/houseCache';
import { toId, toNumber, toRecord } from '@/core/values/json';
import { toLastHouse } from '@/domain/house/current/lastHouse';
import type { HouseFlowItem } from '@/domain/house/live/model';
import { transformHouseFlowItems, transformHouseRealtimeInfo } from '@/domain/house/live/transforms';
import type { HouseId, HouseInfo } from '@/domain/house/model/records';
import type { HouseCityInfo, WeatherItem } from '@/domain/house/place/model';
import type { SunTimes } from '@/domain/house/place/weather';
import { type KnownLive, mergeLive } from './live';

/** Data that Home keeps of a house. What the house is stands in the store. */
export interface HouseMemory {
  live?: KnownLive;
  extras?: HouseFlowItem[];
  /** When they arrived, in seconds since 1970. The service does not say when they were measured. */
  extrasTime?: number;
  city?: HouseCityInfo;
  weather?: WeatherItem | null;
  /** Sunrise and sunset from the last weather report. */
  sun?: SunTimes;
  /** True once all data have been requested. */
  isLoaded?: true;
}
export type Remember = (houseId: HouseId, news: HouseMemory) => void;

const SAVE_EVERY = 60_000;

/** Reads the values that the last run of the app stored. */
function readLastValues(): Record<string, HouseMemory> {
  const { houseId, live, extras, extrasTime, sun } = toRecord(getLastValues());
  const { sunrise, sunset } = toRecord(sun);
  const id = toId(houseId);
  if (id === null) return {};
  const memory = {
    live: { ...mergeLive(undefined, transformHouseRealtimeInfo(live)), isDoubtful: true },
    extras: transformHouseFlowItems(extras),
    extrasTime: toNumber(extrasTime) ?? undefined,
    sun: { sunrise: toNumber(sunrise), sunset: toNumber(sunset) },
  };
  return { [id]: memory };
}

/**
 * Keeps the data of each house separately, so that they never mix and a house that is opened again has its
 * values at once. Those of the last house are stored for the next start.
 */
export function useHouseMemory(houseId: HouseId | null, info: HouseInfo): [HouseMemory, Remember] {
  const [memories, setMemories] = useState(readLastValues);
  const memory = (houseId !== null && memories[houseId]) || {};

  const zone = useRef(info.timezone);
  zone.current = info.timezone;
  const remember = useCallback<Remember>((id, news) => {
    setMemories((all) => {
      const known = all[id] ?? {};
      const live = news.live ? mergeLive(known.live, news.live, zone.current) : known.live;
      const extrasTime = news.extras ? getNow() / 1000 : known.extrasTime;
      return { ...all, [id]: { ...known, ...news, extrasTime, live } };
    });
  }, []);

  const { live, extras, extrasTime, sun } = memory;
  const saved = useRef({ at: 0, traits: '' });
  useEffect(() => {
    const house = toLastHouse(info);
    const traits = JSON.stringify([houseId, house, extras?.length, sun?.sunrise]);
    const isDue = getElapsed(saved.current.at) > SAVE_EVERY || traits !== saved.current.traits;
    if (!houseId || !live || !isDue) return;
    saved.current = { at: Date.now(), traits };
    void cacheLastValues({ houseId, live, extras, extrasTime, sun, ...house });
  }, [houseId, live, extras, extrasTime, sun, info]);

  return [memory, remember];
}
