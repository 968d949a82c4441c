import { EffectActions } from '@/config/EffectActions';
import {
  DateDisplayType,
  DateFormatType,
  DecimalPointType,
  FontStandardType,
  LoginMethodType,
  TemperatureUnitType,
} from '@/config/enums';
import { get24HourMode, getTemperatureUnit } from '@/core/settings';
import * as relations from '@/domain/house/people/relations.unused';
import { startApp } from '../../../demo-cloud/testApp';
import { getUserOrgList, registerOrg, requestOrgList } from './api/businesses.unused';
import { logoutAccount, passwordCheck } from './api/profile';
import { login4B } from './api/session.unused';
import { watchAccountEffect } from './effects';
import type { DisplaySettings } from './model';
import { savePreferences } from './preferences';
import { getLoginUserConfigInfo, queryLoginInfo, saveLoginInfoToStorage } from './session/loginMemory';
import { encodePreferences, transformUserPreferencesData } from './transforms';

let app: Awaited<ReturnType<typeof startApp>>;
beforeAll(async () => {
  watchAccountEffect();
  app = await startApp();
});
afterAll(() => app.close());

const signIn = async (account: string) => {
  await app.enter(account);
  app.takeRequests();
};

test('relations are listed and end; a business joins its user; roles stay as they are', async () => {
  await signIn('demo@example.com');
  const people = { isSuccess: true, data: { total: 1, data: [{ id: '70001' }] } };
  const none = { isSuccess: true, data: { total: 0 } };
  expect(await relations.getRelatedUserList()).toMatchObject(people);
  const findBusiness = () => relations.getRelatedBusinessList({ keyword: 'Havelland' });
  expect(await findBusiness()).toMatchObject({ data: { data: [{ id: '70002' }] } });
  await relations.removeRelationTargetPerson({ relationId: '70001' });
  await relations.removeRelationTargetBusiness({ relationId: '70002' });
  expect(await relations.getRelatedUserList()).toMatchObject(none);
  expect(await findBusiness()).toMatchObject(none);

  const business = { areaId: 1, timezone: 'Europe/Berlin', businessCategory: 1, nameList: ['Sun & Sons'] };
  expect(await requestOrgList()).toMatchObject({ isSuccess: true, data: [] });
  expect(await registerOrg(business)).toMatchObject({ isSuccess: true });
  expect(await getUserOrgList()).toMatchObject({ data: [{ nameList: ['Sun & Sons'], type: 1 }] });
  const member = { identityType: 2, username: 'demo@example.com', password: 'Demo1234' };
  expect(await login4B({ ...member, orgId: 1 })).toMatchObject({ isSuccess: true });
  expect(await relations.modifyRoleInfo({ roleId: 3, role: {} })).toMatchObject({
    data: { code: 'AU_NO_OPERATION_PERMISSION' },
  });
});

test('the service stores every change of a profile, and returns it afterwards', async () => {
  await signIn('demo@example.com');
  await saveLoginInfoToStorage({ loginMode: LoginMethodType.EMAIL, account: 'demo@example.com' });
  const bind = { captchaPurpose: 'bind' };
  const codeOf = async (answer: Promise<{ isSuccess: boolean; data?: unknown }>) =>
    String((await answer).data);
  const emailCode = await codeOf(
    app.ask(EffectActions.REQUEST_SEND_EMAIL_VERIFY_CODE, { email: 'a+b@example.com', ...bind }),
  );
  const phoneCode = await codeOf(
    app.ask(EffectActions.REQUEST_SEND_PHONE_VERIFY_CODE, { phone: '491709', ...bind }),
  );
  const answers = [
    await app.ask(EffectActions.REQUEST_EDIT_USER_EMAIL, { email: 'a+b@example.com', captcha: emailCode }),
    await app.ask(EffectActions.REQUEST_EDIT_USER_PHONE, {
      countryCode: '49',
      phone: '1709',
      captcha: phoneCode,
    }),
    await app.ask(EffectActions.REQUEST_EDIT_USERNAME, { userName: 'clara' }),
    await app.ask(EffectActions.REQUEST_EDIT_USER_NICK_NAME, { userName: 'Clara W.' }),
    await app.ask(EffectActions.REQUEST_EDIT_USER_AVATAR, { path: 'data:image/png;base64,iVBORw0KGgo=' }),
    await app.ask(EffectActions.REQUEST_SEND_PERSONAL_INFO_EMAIL, {
      userId: 20001,
      email: 'a+b@example.com',
    }),
    await app.ask(EffectActions.REQUEST_SEND_FEEDBACK, { stationId: 1, des: 'Good' }),
    await app.ask(EffectActions.REQUEST_SEND_NPS_SCORE, { score: 9 }),
    await app.ask(EffectActions.REQUEST_SET_NPS_STATE, {}),
  ];
  expect(app.takeRequests().filter(({ problem }) => problem)).toEqual([]);
  expect(answers.filter(({ isSuccess }) => !isSuccess)).toEqual([]);
  expect(await app.ask(EffectActions.REQUEST_LOGIN_USER_INFO, {})).toMatchObject({
    data: {
      id: '20001',
      email: 'a+b@example.com',
      phone: '1709',
      phoneAreaCode: '49',
      username: 'clara',
      name: 'Clara W.',
      avatar: expect.stringContaining('/store-s/objects/'),
    },
  });
  // The sign-in form follows, whoever has waited for the answer.
  expect(await queryLoginInfo()).toMatchObject({ account: 'a+b@example.com' });
});

test('a saved setting keeps what another phone has changed meanwhile', async () => {
  await signIn('oliverreed');
  const read = () => app.take(EffectActions.REQUEST_USER_SETTING, {}, 'own_not_saved');
  const wanted: DisplaySettings = {
    tempUnit: TemperatureUnitType.F,
    dateDisplayType: DateDisplayType.DOT,
    dateFormatType: DateFormatType.DAY_MONTH_YEAR,
    is24Hour: false,
    decimalPointType: DecimalPointType.COMMA,
  };
  const before = await read();
  for (const [name, value] of Object.entries(wanted)) await savePreferences(app.take, { [name]: value });
  expect(await read()).toEqual({ ...before, ...wanted });
  expect(await getLoginUserConfigInfo()).toEqual({ ...before, ...wanted });
  // Open views hold texts in the former formats.
  expect([getTemperatureUnit(), get24HourMode()]).toEqual([TemperatureUnitType.C, true]);
});

test.each([
  [
    { dateType: 4, timeType: 2 },
    { dateType: 4, decimalType: 1, timeType: 2 },
  ],
  [
    { dateType: 2, decimalType: 2, timeType: 1 },
    { dateType: 2, decimalType: 2, timeType: 1 },
  ],
  [{ timeType: 0 }, { dateType: 1, decimalType: 1, timeType: 2 }],
])('settings %j mean %j', (record, encoded) => {
  const fontType = FontStandardType.NORMAL;
  expect(encodePreferences({ ...transformUserPreferencesData(record), fontType })).toMatchObject(encoded);
});

test('members are found by their exact name; an answer without a list is a failure', async () => {
  await signIn('lenahoffmann');
  const search = (keyword: string) => app.ask(EffectActions.REQUEST_SEARCH_MEMBER, { keyword });
  expect(await search('oliverreed')).toMatchObject({
    data: [{ id: '20005', name: 'oliverreed', entityId: null }],
  });
  expect(await search('nobody')).toMatchObject({ isSuccess: true, data: [] });
  app.plan('*/acc/users', { status: 200, body: {} });
  expect(await search('x')).toMatchObject({ isSuccess: false });
});

test('cancels an account after conditions, password and code', async () => {
  await signIn('new@example.com');
  const userId = 20002;
  const checkConditions = (body?: object) => {
    if (body) app.plan('*/cancel/check/*', { status: 200, body });
    return app.ask(EffectActions.REQUEST_CHECK_LOGOUT_CONDITION, { userId });
  };
  expect(await checkConditions()).toMatchObject({ data: { pass: true } });
  expect(await checkConditions({ exisitUserStationRel: true })).toMatchObject({ data: { pass: false } });
  expect(await checkConditions({ message: 'busy' })).toMatchObject({ isSuccess: false });
  expect(await passwordCheck({ password: 'Demo1234 ' })).toMatchObject({ data: false });
  app.plan('*/password/check/*', { status: 200, body: null });
  expect(await passwordCheck({ password: 'Demo1234 ' })).toMatchObject({ data: false });
  expect(await passwordCheck({ password: 'Demo1234' })).toMatchObject({ data: true });
  const email = 'new@example.com';
  const code = await app.ask(EffectActions.REQUEST_SEND_EMAIL_VERIFY_CODE, {
    email,
    captchaPurpose: 'confirm_code',
  });
  const captcha = ` ${code.isSuccess && code.data}`;
  const gone = await logoutAccount({ userId, captcha, identifier: email, identityType: 2 });
  expect(gone).toMatchObject({ data: { cancelSuccess: true } });
});
