import { fetchNowWeatherInfoByLatLon } from '@/domain/places/regionApi';
import { silent } from '@/net/client';
import type { ReadHooks, Result } from '@/store/effects';
import { failure } from '@/store/effects';
import type { WeatherItem } from './model';
import { transformCurrentWeatherData } from './transforms';

export async function getWeather({
  latitude,
  longitude,
  signal,
}: { latitude?: number | null; longitude?: number | null } & ReadHooks): Promise<Result<WeatherItem | null>> {
  if (latitude == null || longitude == null) return failure(null);
  const dataTransformer = transformCurrentWeatherData;
  return fetchNowWeatherInfoByLatLon({ latitude, longitude, dataTransformer, signal, ...silent });
}
