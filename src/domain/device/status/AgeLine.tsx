import { parseDateTimeShownValue, type ZoneName } from '@/core/values/dates';
import { StaleLine } from '@/ui/states/StaleLine';

export interface AgeLineProps {
  /** Time of the values in seconds since 1970. */
  time?: number | null;
  timezone?: ZoneName;
  onRetry?(): void;
}

/** Says how old the values of devices are, because newer ones could not be loaded. */
export const AgeLine = ({ time, timezone, onRetry }: AgeLineProps) => (
  <StaleLine time={time ? parseDateTimeShownValue(time, timezone) : undefined} onRetry={onRetry} />
);
