import { type Account, accounts, findAccount } from '../account/accounts';
import { id, list, maybe, number, oneOf, record, text } from '../check';
import { now } from '../clock';
import { route } from '../route';
import { state } from '../state';
import { may } from '../world/access';
import type { Alarm } from '../world/alarms';
import { DEVICE_TYPES } from '../world/deviceTypes';
import type { House } from '../world/houses';

const flag = oneOf(0, 1);
const takesRule = record({
  id,
  level: oneOf(0, 1, 2),
  receive: flag,
  /** 1: at once, 2: when the alarm has lasted ten minutes. */
  seriesNum: oneOf(1, 2),
  emailChannel: flag,
  smsChannel: flag,
  voiceChannel: flag,
  pushChannel: flag,
  dailyLimitNum: number,
  receiveUserIdList: list(id),
  receiveUserNameList: list(text),
  remark: maybe(text),
});
type Rule = ReturnType<typeof takesRule>;

/** Initial rules: faults and warnings by push, and faults also by e-mail. */
const firstRules = ({ id: userId, name }: Account): Rule[] =>
  ([0, 1, 2] as const).map((level) => ({
    id: `${userId}${level}`,
    level,
    receive: level > 0 ? 1 : 0,
    seriesNum: 1,
    emailChannel: level === 2 ? 1 : 0,
    smsChannel: 0,
    voiceChannel: 0,
    pushChannel: level > 0 ? 1 : 0,
    dailyLimitNum: 20,
    receiveUserIdList: [userId],
    receiveUserNameList: [name],
    remark: undefined,
  }));

/** Rules by account. */
const chosen = state(() => new Map<string, Rule[]>());
const rulesOf = (account: Account) => chosen.current.get(account.id) ?? firstRules(account);

const CHANNELS = { push: 'pushChannel', email: 'emailChannel', sms: 'smsChannel' } as const;

interface Notice {
  /** Account that it is for. */
  userId: string;
  to: string;
  channel: keyof typeof CHANNELS;
  /** Epoch seconds. */
  time: number;
  alarm: Alarm;
}
/** Includes notifications that are not due yet. Nothing leaves this machine. */
const notices = state((): Notice[] => []);

const seconds = () => Math.floor(now() / 1000);
const LASTS_LONG = 600;
const DAY = 86_400;

const isSent = ({ time, alarm }: Notice) =>
  time <= seconds() && !(alarm.end !== undefined && alarm.end < time);

const countToday = (userId: string, channel: Notice['channel']) =>
  notices.current.filter(
    (notice) => notice.userId === userId && notice.channel === channel && notice.time > seconds() - DAY,
  ).length;

const textOf = ({ device, kind }: Alarm) => `${device.name}: ${kind.name.en}`;
const LATER = ' (in ten minutes, if it lasts)';

/** Notifies everybody who has asked for this kind of alarm. */
export function notify(house: House, alarm: Alarm) {
  for (const account of accounts.current) {
    if (!may(account, house.id, 'seeAlarms')) continue;
    const rule = rulesOf(account).find(({ level, receive }) => level === alarm.kind.level && receive === 1);
    if (!rule) continue;
    const time = alarm.start + (rule.seriesNum === 2 ? LASTS_LONG : 0);
    for (const userId of rule.receiveUserIdList)
      for (const [name, field] of Object.entries(CHANNELS)) {
        const channel = name as Notice['channel'];
        const person = findAccount(userId);
        if (!person || !rule[field] || countToday(userId, channel) >= rule.dailyLimitNum) continue;
        const to = { push: person.name, email: person.email, sms: person.phoneNumber }[channel];
        notices.current.push({ userId, to, channel, time, alarm });
        if (process.env.NODE_ENV !== 'test')
          console.log(`Demo cloud: ${channel} to ${to}: ${textOf(alarm)}${time > seconds() ? LATER : ''}`);
      }
  }
}

/** Notifications sent so far. Push notifications include the data for the app. */
export const sentNotices = () =>
  notices.current.filter(isSent).map(({ to, channel, time, alarm, alarm: { device } }) => ({
    to,
    channel,
    time,
    text: textOf(alarm),
    ...(channel === 'push' && {
      push_event: JSON.stringify({
        targetPage: '/DeviceAlarmMonitorPage',
        params: {
          deviceId: device.id,
          deviceName: device.name,
          deviceSn: device.sn,
          deviceType: DEVICE_TYPES[device.type],
        },
      }),
    }),
  }));

export const alarmNotices = [
  route('GET', '/message-s/rule/default-rule', {}, ({ account }) => rulesOf(account)),
  route('PUT', '/message-s/rule/default-rule', { body: list(takesRule) }, ({ account, body }) => {
    chosen.current.set(account.id, body);
    return {};
  }),
  route('GET', '/message-s/rule/channel-message-statistics', {}, ({ account }) => {
    const left = (channel: Notice['channel'], most: number) => most - countToday(account.id, channel);
    return [
      { sendChannel: 'EMAIL', permitNumLeft: left('email', 100) },
      { sendChannel: 'SMS', permitNumLeft: left('sms', 20) },
      { sendChannel: 'APP_PUSH', permitNumLeft: left('push', 1000) },
    ];
  }),
  route('GET', '/message-s/rule/channel-config', {}, ({ account }) => ({
    hasChannelOfEmail: account.email !== '',
    hasChannelOfSms: account.phoneNumber !== '',
    hasChannelOfVoice: false,
    hasChannelOfPush: true,
  })),
];
