import { configureStore } from '@reduxjs/toolkit';
import { waitFor } from '@testing-library/react-native';
import { DataCenterType } from '@/config/ApiConfig';
import { buildSettings } from '@/config/buildSettings';
import { EffectActions } from '@/config/EffectActions';
import { LoginMethodType, TemperatureUnitType } from '@/config/enums';
import { StorageKeys } from '@/config/StorageKeys';
import { readDataCenterFrom } from '@/core/dataCenter';
import { getCachedHouse } from '@/core/houseCache';
import { type Hud, hudRef } from '@/core/hud';
import { sha256 } from '@/core/phone/digest';
import { getTemperatureUnit, getToken, setGlobalTemperaturnUnit } from '@/core/settings';
import { StorageUtil } from '@/core/storage';
import '@/core/testing/waitLonger';
import { clearToken, clearTokenTemp, getWholeToken, getWholeTokenTemp } from '@/core/tokens';
import { watchCloudEffect } from '@/domain/cloud/effects';
import { houseSlice } from '@/domain/house/current/slice';
import { dataCenterSlice } from '@/store/dataCenterSlice';
import { effects, success } from '@/store/effects';
import { startApp } from '../../../../demo-cloud/testApp';
import { watchAccountEffect } from '../effects';
import { userSlice } from '../slice';
import { updateDCConfig } from './dataCenter';
import { getSessionEnd, queryLoginInfo, renameLogin, saveSessionEnd } from './loginMemory';
import { renewPush } from './pushRegistration';
import { loadAccount, type SignInForm, signIn, signInForLocalMode } from './signIn';
import { dropLeftovers, logoutClearInfo } from './signOut';

jest.mock('@/core/phone/permissions', () => ({ requestPermissionForNotifications: async () => {} }));
jest.mock('@/net/reachability', () => ({
  ...jest.requireActual('@/net/reachability'),
  untilLater: async () => {},
}));
const mockChannel = { open: jest.fn(), close: jest.fn() };
jest.mock('@/core/phone/pushNotifications', () => ({
  openPushChannel: (serial: string) => mockChannel.open(serial),
  closePushChannel: () => mockChannel.close(),
}));

const store = configureStore({
  reducer: { dataCenter: dataCenterSlice.reducer, user: userSlice.reducer, house: houseSlice.reducer },
  middleware: (getDefault) => getDefault({ serializableCheck: false }).concat(effects),
});
const dispatch = store.dispatch as never;
const session = { dispatch, loadHouses: async () => success([{ houseId: 7, houseName: 'Home' }]) };
const form: SignInForm = {
  loginMode: LoginMethodType.EMAIL,
  account: ' demo@example.com',
  password: 'Demo1234',
  dataCenterAreaCode: 'DE',
};

let app: Awaited<ReturnType<typeof startApp>>;
const toasts: unknown[] = [];
const takePaths = () =>
  app.takeRequests().map(({ path, dataCenter, problem }) => problem ?? `${dataCenter} ${path}`);

beforeAll(async () => {
  const showToast = (text: unknown) => toasts.push(text);
  hudRef.current = { startLoading() {}, stopLoading() {}, showToast } as unknown as Hud;
  readDataCenterFrom(() => store.getState().dataCenter);
  watchAccountEffect();
  watchCloudEffect();
  app = await startApp();
});
afterAll(() => app.close());
/** Without a session it only waits for pending registrations. */
const settlePush = renewPush;
beforeEach(async () => {
  await clearToken();
  await settlePush();
  jest.clearAllMocks();
  mockChannel.open.mockImplementation(async (androidRegId) => ({ androidRegId, appKey: 'k' }));
  await Promise.all([clearToken(), clearTokenTemp(), StorageUtil.clearDataAsync()]);
  await updateDCConfig(dispatch, { dcKey: DataCenterType.OVERSEA.key });
  app.takeRequests();
  toasts.length = 0;
});

test("a sign-in first switches to the account's data centre, then sends its requests together", async () => {
  await app.signIn('demo@example.com');
  app.takeRequests();
  const body = { access_token: app.token(), token_type: 'bearer', mdc: DataCenterType.CHINA.key };
  app.plan('*/oauth/token', { status: 200, body });
  expect(await signIn(form, session)).toEqual({ isSuccess: true });

  const [first, ...others] = takePaths();
  expect(first).toBe('oversea /oauth2-s/oauth/token');
  const asked = ['/privacy-policy-read-status/yes', '/my/config', '/org/login-user'];
  for (const path of asked) expect(others.filter((each) => each.endsWith(path))).toHaveLength(1);
  expect(others.filter((path) => !path.startsWith('china '))).toEqual([]);
  const { user, house } = store.getState();
  expect([user.email, house.houseId, getToken()]).toEqual(['demo@example.com', 7, await getWholeToken()]);
  expect(await queryLoginInfo()).toMatchObject({ loginMode: form.loginMode, account: 'demo@example.com' });
});

test('if a step fails after the token, no session remains', async () => {
  app.plan('*/acc/my/config', { status: 500 });
  expect(await signIn(form, session)).toMatchObject({ isSuccess: false });
  expect([getToken(), await getWholeToken()]).toEqual([null, null]);
  await settlePush();
  expect(mockChannel.close).toHaveBeenCalledTimes(1);
});

test('a required human check is not shown as an error', async () => {
  app.plan('*/oauth/token', { status: 412, body: { code: 'AUTH_SLIDE_ERROR' } });
  expect(await signIn(form, session)).toEqual({ isSuccess: false, isToOpenAwsc: true });
  expect(toasts).toEqual([]);
  expect(await signIn({ ...form, password: 'wrong1' }, session)).toEqual({
    isSuccess: false,
    isToOpenAwsc: false,
  });
  expect(toasts).toHaveLength(1);
});

const pass = { googleSiteKey: 'k', googleExpectedAction: 'a', googleResponse: `0cA${btoa('k a')}.x` };

test('registration by phone: code, temporary token, account, sign-in', async () => {
  const contact = { isEmailInput: false, account: '1701234567', phonePrefix: '49' };
  const askCode = (awscInfo?: typeof pass) =>
    app.ask(EffectActions.REQUEST_VER_CODE_4_REGISTER, { ...contact, awscInfo });
  for (const _ of [1, 2, 3]) expect(await askCode()).toMatchObject({ isSuccess: true });
  expect(await askCode()).toEqual({ isSuccess: false, data: 429 });
  const code = await askCode(pass);
  expect([code.isSuccess, toasts]).toEqual([true, []]);

  const verCode = String(code.isSuccess && code.data);
  expect(await app.ask(EffectActions.REQUEST_TOKEN_4_REGISTER, { ...contact, verCode: '0' })).toMatchObject({
    isSuccess: false,
  });
  expect(await getWholeTokenTemp()).toBeNull();
  // The account is the same as before, so there is nothing to check.
  app.plan('*/oauth/token', { isLost: true });
  const lost = await app.ask(EffectActions.REQUEST_TOKEN_4_REGISTER, { ...contact, verCode });
  expect([lost.isSuccess, 'isLost' in lost]).toEqual([false, false]);
  await app.ask(EffectActions.REQUEST_TOKEN_4_REGISTER, { ...contact, verCode });
  expect([getToken(), await getWholeTokenTemp()]).toEqual([null, expect.stringMatching(/^bearer \S/)]);

  const account = { ...contact, password: 'Secret-77 ', areaCode: 'DE' };
  expect(await app.ask(EffectActions.REQUEST_REGISTER_USER, account)).toMatchObject({ isSuccess: true });
  expect(app.takeRequests().at(-1)?.body).toMatchObject({ credential: await sha256('Secret-77 ') });
  const phone = {
    ...form,
    loginMode: LoginMethodType.PHONE,
    account: contact.account,
    phoneArea: { phonePrefix: '49' },
  };
  expect(await signIn({ ...phone, password: account.password }, session)).toEqual({ isSuccess: true });
});

test('recovery: the new password works, the old one does not', async () => {
  const contact = { isEmailInput: true, account: 'family@example.com' };
  const code = await app.ask(EffectActions.REQUEST_VER_CODE_4_FORGOT, contact);
  const verCode = String(code.isSuccess && code.data);
  await app.ask(EffectActions.REQUEST_TOKEN_4_FORGOT, { ...contact, verCode });
  const reset = { ...contact, verCode, newPassword: 'Fresh-123' };
  expect(await app.ask(EffectActions.REQUEST_RESET_PASSWORD, reset)).toMatchObject({ isSuccess: true });
  const own = { ...form, account: contact.account };
  expect(await signIn(own, session)).toMatchObject({ isSuccess: false });
  expect(await signIn({ ...own, password: reset.newPassword }, session)).toEqual({ isSuccess: true });
});

const loadSerial = () => StorageUtil.loadDataAsync(StorageKeys.PUSH_SN);

test('repeats the registration for notifications until the service has confirmed it, and at each start', async () => {
  app.plan('*/push-reg-info', { status: 500 });
  await signIn(form, session);
  await waitFor(async () => expect(await loadSerial()).not.toBeNull());
  const [[tried], [confirmed]] = mockChannel.open.mock.calls;
  expect([tried, await loadSerial()]).toEqual([expect.stringMatching(/^[\da-f]{32}$/), confirmed]);
  await renewPush();
  expect(mockChannel.open).toHaveBeenLastCalledWith(confirmed);
  expect(mockChannel.open).toHaveBeenCalledTimes(3);
});

test('a sign-in keeps its notifications, even while the former ones are still being ended', async () => {
  await signIn(form, session);
  await renewPush();
  const former = await loadSerial();
  mockChannel.close.mockReturnValueOnce(new Promise<void>((resolve) => setTimeout(resolve, 300)));
  await logoutClearInfo(dispatch);
  await signIn(form, session);
  await renewPush();
  expect(await loadSerial()).toBe(mockChannel.open.mock.lastCall?.[0]);
  expect(await loadSerial()).not.toBe(former);
});

test('a sign-out always ends, and the next start repeats what has failed', async () => {
  setGlobalTemperaturnUnit(TemperatureUnitType.F);
  await signIn(form, session);
  mockChannel.close.mockRejectedValueOnce(new Error('no network'));
  const failing = jest.spyOn(StorageUtil, 'removeDataAsync').mockRejectedValue(new Error('full'));
  await logoutClearInfo(dispatch);
  failing.mockRestore();
  expect([getToken(), await getWholeToken()]).toEqual([null, null]);
  expect([getTemperatureUnit(), await getCachedHouse()]).toEqual([TemperatureUnitType.C, null]);
  expect(await queryLoginInfo()).toMatchObject({ account: 'demo@example.com' });

  await settlePush();
  expect(await loadSerial()).toMatch(/^[\da-f]{32}$/);
  // Former versions kept the password.
  await StorageUtil.saveDataAsync(StorageKeys.LOGIN_INFO_PASSWORD, 'Demo1234');
  await dropLeftovers();
  expect(await loadSerial()).toBeNull();
  expect(await StorageUtil.loadDataAsync(StorageKeys.LOGIN_INFO_PASSWORD)).toBeNull();
  await dropLeftovers();
  expect(mockChannel.close).toHaveBeenCalledTimes(2);
});

test('offers the new address at the next sign-in, if the former one was used', async () => {
  await signIn(form, session);
  await renameLogin({ username: 'clara', phone: '6641234567', phoneAreaCode: '43' });
  expect(await queryLoginInfo()).toMatchObject({ account: 'demo@example.com' });
  await renameLogin({ email: 'clara@example.com' });
  expect(await queryLoginInfo()).toMatchObject({ account: 'clara@example.com', loginMode: form.loginMode });
});

test('a new installation does not continue the session of a deleted app', async () => {
  await signIn(form, session);
  await dropLeftovers();
  expect(await getWholeToken()).toMatch(/^bearer /);
  await StorageUtil.clearDataAsync();
  await dropLeftovers();
  expect(await getWholeToken()).toBeNull();
});

test('local connections use the account from the build settings, if there is one', async () => {
  expect(await signInForLocalMode(dispatch)).toBeNull();
  expect(takePaths()).toEqual([]);

  const settings = buildSettings as Record<string, string | undefined>;
  jest.replaceProperty(settings, 'localModeUsername', 'demo@example.com');
  jest.replaceProperty(settings, 'localModePassword', 'Demo1234');
  expect(await signInForLocalMode(dispatch)).toBe('20001');
  expect([getToken(), await getWholeToken(), await getWholeTokenTemp()]).toEqual([
    null,
    null,
    expect.stringMatching(/^bearer /),
  ]);
  app.plan('*/login-user', { status: 500 });
  expect(await signInForLocalMode(dispatch)).toBeNull();
  expect([await getWholeTokenTemp(), toasts]).toEqual([null, []]);

  // Whoever has signed in meanwhile keeps their data centre.
  const body = { access_token: 'late', token_type: 'bearer', mdc: DataCenterType.CHINA.key };
  app.plan('*/oauth/token', { status: 200, body });
  expect(await signInForLocalMode(dispatch, AbortSignal.abort())).toBeNull();
  expect([await getWholeTokenTemp(), store.getState().dataCenter.key]).toEqual([
    null,
    DataCenterType.OVERSEA.key,
  ]);
  jest.restoreAllMocks();
});

test('a push service that never answers blocks nothing', async () => {
  let answer = (_road: null) => {};
  mockChannel.open.mockReturnValue(new Promise((resolve) => (answer = resolve)));
  expect(await signIn(form, session)).toEqual({ isSuccess: true });
  await logoutClearInfo(dispatch);
  answer(null);
  await settlePush();
});

test("somebody else's end of a session is not told as one's own, after a change that has never arrived", async () => {
  const end = { text: 'Please use the new password', sentAt: Date.now() };
  await signIn(form, session);
  await saveSessionEnd(end);
  // It may still arrive after the app has been closed and opened again.
  await loadAccount(session);
  expect(await getSessionEnd()).toMatchObject(end);
  await saveSessionEnd({ ...end, sentAt: end.sentAt - 5 * 60_000 });
  await loadAccount(session);
  expect(await getSessionEnd()).toBeNull();

  // What was sent in a former session explains nothing in the next one.
  await saveSessionEnd(end);
  await signIn(form, session);
  expect(await getSessionEnd()).toBeNull();
});
