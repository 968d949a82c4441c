import { AppConfig } from '@/config/AppConfig';

export const splitSeconds = (seconds: number) => ({
  du: Math.floor(seconds / 3600),
  fen: Math.floor((seconds % 3600) / 60),
  miao: seconds % 60,
});

function describe(degrees: number | null | undefined, positive: string, negative: string): string {
  if (degrees == null) return AppConfig.NO_DATA_SHOW;
  // Whole seconds, rounded down. The inner rounding only removes floating-point noise.
  const { du, fen, miao } = splitSeconds(Math.floor(Number((Math.abs(degrees) * 3600).toFixed(6))));
  return `${degrees < 0 ? negative : positive} ${du}°${fen}′${miao}″`;
}

export const getDescriptionOfLatitude = (degrees?: number | null): string => describe(degrees, 'N', 'S');
export const getDescriptionOfLongitude = (degrees?: number | null): string => describe(degrees, 'E', 'W');
