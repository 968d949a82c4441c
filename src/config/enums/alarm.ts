export const AlarmLevelType = {
  ALL: { key: -1, title: 'alert_level_0', icon: '', color: 'white', setTitle: '', setDesc: '' },
  REMIND: {
    key: 0,
    title: 'alert_level_1',
    icon: 'alert-caution',
    color: 'alarmRemindColor',
    setTitle: 'alarm_notify_set_4',
    setDesc: 'alarm_notify_set_5',
  },
  WARN: {
    key: 1,
    title: 'alert_level_2',
    icon: 'alert-caution',
    color: 'alarmWarnColor',
    setTitle: 'alarm_notify_set_6',
    setDesc: 'alarm_notify_set_7',
  },
  FAULT: {
    key: 2,
    title: 'alert_level_3',
    icon: 'alert-caution',
    color: 'alarmFaultColor',
    setTitle: 'alarm_notify_set_8',
    setDesc: 'alarm_notify_set_9',
  },
} as const;
export type AlarmLevelType = (typeof AlarmLevelType)[keyof typeof AlarmLevelType];

export const AlarmStatusType = {
  ALL: {
    key: -1,
    title: 'alert_status_0',
    label: 'alert_status_label_0',
    icon: '',
    color: 'alarmAllColor',
    bgColor: 'alarmAllBgColor',
  },
  ING: {
    key: 1,
    title: 'alert_status_1',
    label: 'alert_status_label_1',
    icon: '',
    color: 'alarmIngColor',
    bgColor: 'alarmIngBgColor',
  },
  RESTORED: {
    key: 0,
    title: 'alert_status_2',
    label: 'alert_status_label_2',
    icon: '',
    color: 'alarmRestoredColor',
    bgColor: 'alarmRestoredBgColor',
  },
} as const;
export type AlarmStatusType = (typeof AlarmStatusType)[keyof typeof AlarmStatusType];

/** How often an alarm is reported. */
export const AlarmFrequencyType = {
  ONCE: { key: 1, label: 'alarm_notify_set_12' },
  RUN_10_MIN: { key: 2, label: 'alarm_notify_set_13' },
} as const;
export type AlarmFrequencyType = (typeof AlarmFrequencyType)[keyof typeof AlarmFrequencyType];
