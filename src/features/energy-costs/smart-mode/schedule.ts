import { i18nt, interpolate, type TextKey } from '@/core/i18n';
import { parseDateComponent, parseDateTime } from '@/core/values/dates';
import { DeviceType } from '@/domain/device/model/deviceTypes';
import type { IconName } from '@/ui/icons/icons';

export const REPEAT_MODES = { DAY: 'schedule_repeat_day', NEVER: 'schedule_repeat_never' } as const;
export type RepeatMode = keyof typeof REPEAT_MODES;

/** Start of a schedule. `timestamp` is in milliseconds; only its time of day counts. */
export interface Timer {
  repeatMode?: RepeatMode;
  timestamp?: number;
}

interface DeviceAction {
  key: number;
  title: TextKey;
}
export interface ScheduleDevice {
  /** Number of the `DeviceType`. */
  key: number;
  name: TextKey;
  iconName: IconName;
  optionList: DeviceAction[];
  selectedOption?: DeviceAction;
}

export interface Schedule extends Timer {
  scheduleEnable: boolean;
  device: { key: number; selectedOption?: { key: number } };
}

const DEVICES: ScheduleDevice[] = [
  {
    key: DeviceType.BATTERY.type,
    name: DeviceType.BATTERY.title,
    iconName: 'a-batteryblue1',
    optionList: [{ key: 0, title: 'schedule_action_battery_1' }],
  },
];

/** Returns all devices for a new schedule, or the device of an existing one with its action. */
export const getDevices = (schedule?: Schedule): ScheduleDevice[] =>
  schedule
    ? DEVICES.filter(({ key }) => key === schedule.device.key).map((device) => ({
        ...device,
        selectedOption: device.optionList.find(({ key }) => key === schedule.device.selectedOption?.key),
      }))
    : DEVICES;

/** A device has at most one action. Choosing it again clears it. */
export const toggleAction = (devices: ScheduleDevice[], deviceKey: number, action: DeviceAction) =>
  devices.map((device) =>
    device.key === deviceKey
      ? { ...device, selectedOption: device.selectedOption?.key === action.key ? undefined : action }
      : device,
  );

/** Always in 24-hour format. */
export const parseTimeOfDay = (timestamp?: number): string | null => {
  const time = parseDateTime(timestamp);
  return time && parseDateComponent(time, 'HH:mm', true);
};

export function parseTimer({ repeatMode, timestamp }: Timer): string | null {
  const time = parseTimeOfDay(timestamp);
  return repeatMode && time
    ? interpolate(i18nt('own_schedule_timer'), i18nt(REPEAT_MODES[repeatMode]), time, i18nt('add_schedule_6'))
    : null;
}
