import { getCurrentApiInfo } from '@/core/environment';
import { getCurrentLanguage } from '@/core/i18n';
import { parseJson, toRecord, toText } from '@/core/values/json';
import { parseMapTypeByIsInChina } from '@/core/values/regions';
import type { Position } from '@/domain/places/model';

/** Returns the address of the service's map page. */
export async function getMapAddress(isInChina: boolean): Promise<string> {
  const { h5Map } = await getCurrentApiInfo();
  const { TYPE, MAP_KEY } = parseMapTypeByIsInChina(isInChina);
  const query = { editType: 'add', language: getCurrentLanguage(), mapType: TYPE, mapKey: MAP_KEY };
  return `${h5Map}/plant-create-iframe-app.html?${new URLSearchParams(query)}`;
}

export interface MapPoint extends Position {
  address: string;
}

function readDegrees(value: unknown, limit: number): number | null {
  const text = toText(value)?.trim();
  const degrees = text ? Number(text) : Number.NaN;
  return Math.abs(degrees) <= limit ? degrees : null;
}

/** Reads the point that the map page reports. Returns null for other messages. */
export function readMapMessage(text: string): MapPoint | null {
  const message = toRecord(parseJson(text));
  const latitude = readDegrees(message['latitude'], 90);
  // The page's own spelling.
  const longitude = readDegrees(message['longtitude'], 180);
  if (message['type'] !== 'locationChanged' || latitude === null || longitude === null) return null;
  return { latitude, longitude, address: toText(message['address']) ?? '' };
}
