import { parseDateTimeShownValue, type ZoneName } from '@/core/values/dates';
import { StaleLine } from '@/ui/states/StaleLine';
import { DeviceStatus, type DeviceStatusRow } from '../model/statuses';

interface OfflineLineProps {
  /** Connection state. Only offline devices get the line. */
  status?: DeviceStatusRow;
  /** When the device last reported, in seconds since 1970. */
  time?: number | null;
  timezone?: ZoneName;
}

/** Says that a device is offline, and since when. */
export const OfflineLine = ({ status, time, timezone }: OfflineLineProps) =>
  status === DeviceStatus.OFFLINE && (
    <StaleLine
      reason="device_offline"
      icon="offlline"
      time={time ? parseDateTimeShownValue(time, timezone) : undefined}
    />
  );
