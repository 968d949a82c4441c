import { EffectActions } from '@/config/EffectActions';
import { AlarmLevelType } from '@/config/enums';
import { type Hud, hudRef } from '@/core/hud';
import { addDays, getTodayComponent, parseDateComponent } from '@/core/values/dates';
import { startApp } from '../../../../demo-cloud/testApp';
import { watchAlarmEffect, watchMessageEffect } from './effects';
import { changeAllowNotify, changeLevel, type NotifyForm, readNotifyForm, toNotifyRules } from './notifyForm';
import * as search from './search.unused';

let app: Awaited<ReturnType<typeof startApp>>;
const showToast = jest.fn();
beforeAll(async () => {
  watchAlarmEffect();
  watchMessageEffect();
  app = await startApp();
  await app.enter('demo@example.com');
  hudRef.current = { startLoading() {}, stopLoading() {}, showToast } as unknown as Hud;
});
afterAll(() => app.close());
beforeEach(() => {
  showToast.mockClear();
  app.takeRequests();
});

const [HOUSE, GARAGE] = [1001, 100102];
const today = getTodayComponent('Europe/Berlin');
const dayText = (day: typeof today) => parseDateComponent(day, 'YYYY-MM-DD');
const week = { levelList: null, startDay: dayText(addDays(today, -6)), endDay: dayText(today) };
const zone = { timeZone: 'Europe/Berlin' };
const open = { ...week, ...zone, alarmStatus: 1 };
const raised = { alertName: 'Input 2 without power', level: 2, status: 1, endTime: null };

test.each([
  [EffectActions.REQUEST_HOUSE_ALARM_LIST, { houseId: HOUSE, ...open }, { total: 1, data: [raised] }],
  [EffectActions.REQUEST_DEVICE_ALARM_LIST, { deviceId: GARAGE, ...open }, { total: 1, data: [raised] }],
  [
    EffectActions.REQUEST_DEVICE_ALARM_TIME_LINE,
    { ruleId: 5103, deviceId: GARAGE, alertDay: dayText(today) },
    expect.anything(),
  ],
  [
    EffectActions.REQUEST_ALERT_MESSAGE_SETTING,
    {},
    {
      setting: [{ level: 0 }, { level: 1 }, { level: 2 }],
      count: expect.anything(),
      config: expect.anything(),
    },
  ],
] as const)('%s', async (type, payload, data) => {
  const answer = await app.ask(type, payload as never);
  expect(app.takeRequests().filter(({ problem }) => problem)).toEqual([]);
  expect(answer).toMatchObject({ isSuccess: true, data });
});

const ofGarage = { ruleId: 5103, deviceId: GARAGE };
const explained = { alertHistoryDto: { customAlertConfigDisplayReason: [expect.anything()] } };
test.each([
  [
    'faults of a house',
    () => search.getPlantAlertList({ filter: { plantId: HOUSE, levelList: [2], deviceIdList: [GARAGE] } }),
    { data: expect.arrayContaining([expect.objectContaining(raised)]) },
  ],
  [
    'alarms by name',
    () => search.getDeviceAlertList({ filter: { name: 'Input 2', deviceType: 15 }, size: 1 }),
    { data: [{ alertName: raised.alertName }] },
  ],
  ['a rule in a house', () => search.getPlantAlertDetail(ofGarage), explained],
  ['a rule of a device', () => search.getDeviceAlertDetail(ofGarage), explained],
  [
    'a quiet day',
    () => search.getPlantAlertDistribution({ ...ofGarage, alertDay: dayText(addDays(today, -300)) }),
    [],
  ],
])('finds %s', async (_, ask, data) => {
  expect(await ask()).toMatchObject({ isSuccess: true, data });
});

test('explains an alarm, and what helps', async () => {
  const list = await app.ask(EffectActions.REQUEST_HOUSE_ALARM_LIST, { houseId: HOUSE, ...open });
  const alertId = list.isSuccess ? (list.data.data[0]?.id ?? '') : '';
  const detail = {
    description: expect.stringContaining('no power'),
    reasons: [{ reason: expect.stringContaining('plug'), solution: expect.stringContaining('module') }],
  };
  expect(await app.ask(EffectActions.REQUEST_DEVICE_ALARM_IFNO, { alertId, ...zone })).toMatchObject({
    isSuccess: true,
    data: detail,
  });
  app.plan('*/alert/timeline', { status: 500 });
  const asked = { alertId, ruleId: 5103, deviceId: GARAGE, alertDay: dayText(today) };
  expect(await app.ask(EffectActions.REQUEST_DEVICE_ALARM_TIME_AND_IFNO, asked)).toEqual({
    isSuccess: true,
    data: { detailInfo: detail },
  });
});

test('a device that was removed has no alarms, and that is no failure', async () => {
  const answer = await app.ask(EffectActions.REQUEST_DEVICE_ALARM_LIST, { deviceId: 1, ...open });
  expect(answer).toEqual({ isSuccess: true, data: { total: 0, data: [] } });
  expect(showToast).not.toHaveBeenCalled();
});

test.each([
  ['a page of a hotel', '<html>Sign in</html>'],
  ['nothing', ''],
])('%s is no empty list of alarms', async (_, body) => {
  app.plan('*/station/alert', { status: 200, body });
  const answer = await app.ask(EffectActions.REQUEST_HOUSE_ALARM_LIST, { houseId: HOUSE, ...open });
  expect(answer.isSuccess).toBe(false);
});

test('loads the settings completely or not at all, and never saves empty ones', async () => {
  app.plan('*/channel-message-statistics', { status: 500 });
  expect((await app.ask(EffectActions.REQUEST_ALERT_MESSAGE_SETTING, {})).isSuccess).toBe(false);
  app.takeRequests();
  expect((await app.ask(EffectActions.REQUEST_UPDATE_ALERT_MESSAGE_SETTING, { setting: [] })).isSuccess).toBe(
    false,
  );
  expect(app.takeRequests()).toEqual([]);
});

test("saves the user's choices about notifications", async () => {
  const findOwn = async () =>
    (await app.call('GET', '/_demo/notices')).body.filter(({ to }: { to: string }) => to === 'Clara Winter');
  const raise = async (level: number) => {
    const { length } = await findOwn();
    await app.call('POST', '/_demo/alarms', { deviceId: GARAGE, level });
    return (await findOwn()).slice(length);
  };
  const save = async (change: (form: NotifyForm) => NotifyForm) => {
    const answer = await app.ask(EffectActions.REQUEST_ALERT_MESSAGE_SETTING, {});
    if (!answer.isSuccess) throw new Error('There are settings.');
    const setting = toNotifyRules(change(readNotifyForm(answer.data.setting)), { id: 20001, name: 'Clara' });
    const saved = await app.ask(EffectActions.REQUEST_UPDATE_ALERT_MESSAGE_SETTING, { setting });
    expect(saved.isSuccess).toBe(true);
  };
  await save((form) => changeAllowNotify(form, false));
  expect(await raise(0)).toEqual([]);
  await save((form) => changeLevel(changeAllowNotify(form, true), AlarmLevelType.REMIND, true));
  expect(await raise(0)).toMatchObject([
    { channel: 'push', push_event: expect.stringContaining(String(GARAGE)) },
  ]);
  expect(await raise(1)).toEqual([]);
});
