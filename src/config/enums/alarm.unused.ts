/** Consequences of an alarm. */
export const AlarmInfluenceType = {
  ALL: { key: -1, title: 'alert_influence_0', icon: '' },
  NONE: { key: 0, title: 'alert_influence_1', icon: '' },
  GEN: { key: 1, title: 'alert_influence_2', icon: '' },
  SAFE: { key: 2, title: 'alert_influence_3', icon: '' },
  BOTH: { key: 3, title: 'alert_influence_4', icon: '' },
} as const;
export type AlarmInfluenceType = (typeof AlarmInfluenceType)[keyof typeof AlarmInfluenceType];

export const AlarmModuleType = {
  ALERT: { key: 1, type: 'alert' },
  PLANT: { key: 2, type: 'plant' },
  SUBSYSTEM: { key: 3, type: 'subsystem' },
  DEVICE: { key: 4, type: 'device' },
} as const;
export type AlarmModuleType = (typeof AlarmModuleType)[keyof typeof AlarmModuleType];

/**
 * Ways to notify people. `channel` is the field of a rule that switches it on, `hasChanel` the flag that says
 * whether the account supports it.
 */
export const MessageNotifyType = {
  MAIL: { key: 'MAIL', title: 'email', desc: '', channel: 'emailChannel', hasChanel: 'hasChannelOfEmail' },
  SMS: { key: 'SMS', title: '', desc: '', channel: 'smsChannel', hasChanel: 'hasChannelOfSms' },
  VOICE: { key: 'VOICE', title: '', desc: '', channel: 'voiceChannel', hasChanel: 'hasChannelOfVoice' },
  APP_PUSH: { key: 'APP_PUSH', title: '', desc: '', channel: 'pushChannel', hasChanel: 'hasChannelOfPush' },
} as const;
export type MessageNotifyType = (typeof MessageNotifyType)[keyof typeof MessageNotifyType];
