import { AlarmFrequencyType, AlarmLevelType } from '@/config/enums';
import type { AlarmNotifyRule } from './model';
import {
  applyEdits,
  changeAllowNotify,
  changeLevel,
  checkIsCanSave,
  type NotifyForm,
  readNotifyForm,
  toNotifyRules,
} from './notifyForm';

const { ONCE, RUN_10_MIN } = AlarmFrequencyType;
const { REMIND, WARN, FAULT } = AlarmLevelType;
const clara = { id: 7, name: 'Clara' };

const rule = (level: number, given: Partial<AlarmNotifyRule> = {}): AlarmNotifyRule => ({
  level,
  receive: 0,
  seriesNum: 1,
  emailChannel: 0,
  smsChannel: 0,
  pushChannel: 0,
  dailyLimitNum: 10,
  receiveUserIdList: [],
  receiveUserNameList: [],
  ...given,
});
const silent = [rule(0), rule(1, { smsChannel: 1 }), rule(2, { emailChannel: 1 })];

test.each<[string, AlarmNotifyRule[], Partial<NotifyForm>]>([
  ['silent ones', silent, { isOn: false, levels: [], frequency: ONCE }],
  [
    'some that tell',
    [rule(0, { pushChannel: 1 }), rule(2, { receive: 1, seriesNum: 2 })],
    { isOn: true, levels: [2], frequency: RUN_10_MIN },
  ],
  ['an unknown frequency', [rule(1, { receive: 1, seriesNum: 3 })], { levels: [1], frequency: null }],
])('reads %s', (_, rules, form) => expect(readNotifyForm(rules)).toMatchObject(form));

test('switching notifications on adds push, and keeps e-mail and text messages as they were', () => {
  const on = changeAllowNotify(readNotifyForm(silent), true);
  expect(checkIsCanSave(on)).toBe(false);
  const chosen = [WARN, FAULT].reduce((form, level) => changeLevel(form, level, true), on);
  expect(checkIsCanSave(chosen)).toBe(true);
  expect(checkIsCanSave({ ...chosen, frequency: null })).toBe(false);
  const told = {
    receive: 1,
    pushChannel: 1,
    seriesNum: 2,
    dailyLimitNum: 20,
    receiveUserNameList: ['Clara'],
  };
  const saved = toNotifyRules({ ...chosen, frequency: RUN_10_MIN }, clara);
  expect(saved).toMatchObject([
    { level: 0, receive: 0, receiveUserIdList: [7] },
    { level: 1, ...told, smsChannel: 1, emailChannel: 0 },
    { level: 2, ...told, smsChannel: 0, emailChannel: 1 },
  ]);

  // After switching off, saving and switching on again, each rule still has its channels.
  const off = toNotifyRules(changeAllowNotify(readNotifyForm(saved), false), clara);
  expect(off.map(({ receive, pushChannel }) => receive + pushChannel)).toEqual([0, 0, 0]);
  const again = changeLevel(changeAllowNotify(readNotifyForm(off), true), FAULT, true);
  expect(toNotifyRules(again, clara)[2]).toMatchObject({ receive: 1, pushChannel: 1, emailChannel: 1 });
});

test('merges the recipients, and keeps unknown fields', () => {
  const rules = [
    rule(1, { receive: 1, receiveUserIdList: [1, 2], receiveUserNameList: ['Ann', 'Ben'], remark: 'mine' }),
    rule(2, { receive: 1, dailyLimitNum: 50, receiveUserIdList: ['2', 3], receiveUserNameList: ['B.'] }),
    rule(9, { receive: 1 }),
  ];
  const form = changeLevel(changeAllowNotify(readNotifyForm(rules), true), REMIND, true);
  const saved = toNotifyRules(form, clara);
  const all = { receiveUserIdList: [1, 2, 3], receiveUserNameList: ['Ann', 'Ben', ''], dailyLimitNum: 50 };
  expect(saved).toMatchObject([
    { ...all, remark: 'mine' },
    all,
    { receiveUserIdList: [], dailyLimitNum: 10 },
  ]);
});

test('changes nothing that another phone has changed meanwhile', () => {
  const isOn = { receive: 1, pushChannel: 1 };
  const newest = [rule(0, isOn), rule(1), rule(2, { ...isOn, seriesNum: 2 })];
  const form = applyEdits(newest, [(edited) => changeLevel(edited, REMIND, false)]);
  expect(toNotifyRules(form, clara)).toMatchObject([
    { receive: 0 },
    { receive: 0 },
    { receive: 1, seriesNum: 2 },
  ]);
});
