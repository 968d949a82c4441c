import { configureStore } from '@reduxjs/toolkit';
import { EffectActions } from '@/config/EffectActions';
import { clockLead, setServiceTime } from '@/core/clock';
import { nativeApp } from '@/core/native/nativeApp';
import { StorageUtil } from '@/core/storage';
import { clearToken, saveTokenToStorageAndGlobal } from '@/core/tokens';
import { startApp } from '../../../../demo-cloud/testApp';
import { updateUser, userSlice } from '../slice';
import { DialogConfigStep, dialogConfigSlice } from './slice';
import {
  saveAgreedProtocolInfo,
  saveIsNeedCanBindEmail4Local,
  saveShownNoticesIds,
  saveShownUpgradeIds,
} from './startDialogMarks';
import { transformerVersionUpgrade, watchDialogEffect } from './startDialogs';

const store = configureStore({
  reducer: { dialogConfig: dialogConfigSlice.reducer, user: userSlice.reducer },
});
const startServices = jest.spyOn(nativeApp, 'initThirdSDK').mockResolvedValue(true);

let app: Awaited<ReturnType<typeof startApp>>;
beforeAll(async () => {
  watchDialogEffect(store as never);
  app = await startApp();
});
afterAll(() => app.close());
beforeEach(async () => {
  await Promise.all([StorageUtil.clearDataAsync(), clearToken()]);
});

const { ANNOUNCEMENT, VERSION_UPDATE, BIND_EMAIL } = DialogConfigStep;
const announcement = { announcementId: 9, title: 'News' };
const upgrade = { id: 5, upgradeType: 'NORMAL_UPGRADE' };

/** Returns the dialogs that are open after a run, or that all are over. The service has an announcement and an upgrade. */
async function run(step?: { priority: number }, version: object = upgrade) {
  app.plan('*/announcement/content', { status: 200, body: announcement });
  app.plan('*/latest-version', { status: 200, body: version });
  await app.ask(EffectActions.REQUEST_DIALOG_CONFIG, { step: step?.priority });
  await app.call('POST', '/_demo/reset');
  return Object.entries(store.getState().dialogConfig)
    .filter(([, value]) => value === true)
    .map(([name]) => name);
}

test('signed out: terms, announcement and upgrade, one at a time, each until it has been seen', async () => {
  expect(await run()).toEqual(['canShowPrivacyPolicy']);
  expect(startServices).not.toHaveBeenCalled();
  await saveAgreedProtocolInfo();
  expect(await run()).toEqual(['canShowAnnouncement']);
  await saveShownNoticesIds(announcement.announcementId);
  expect(await run(ANNOUNCEMENT)).toEqual(['canShowAppUpgrade']);
  // The phone's clock is a day fast, which the app notices some time after each start.
  setServiceTime(Date.now() / 1000 - 86_400);
  await saveShownUpgradeIds(upgrade.id);
  clockLead.set(null);
  expect(await run()).toEqual([]);
  expect(await run(VERSION_UPDATE, { ...upgrade, upgradeType: 'FORCE_UPGRADE' })).toEqual([
    'canShowAppUpgrade',
  ]);
  expect(startServices).toHaveBeenCalledTimes(1);
});

test('a dialog closes when its button is pressed, and does not wait for the next one', async () => {
  await saveAgreedProtocolInfo();
  expect(await run()).toEqual(['canShowAnnouncement']);
  app.plan('*/latest-version', { status: 200, body: upgrade, delay: 300 });
  const next = app.ask(EffectActions.REQUEST_DIALOG_CONFIG, { step: VERSION_UPDATE.priority });
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(store.getState().dialogConfig.canShowAnnouncement).toBe(false);
  await next;
  expect(store.getState().dialogConfig.canShowAppUpgrade).toBe(true);
});

test('a late answer to one page closes no dialog that another one has opened', async () => {
  await saveAgreedProtocolInfo();
  app.plan('*/announcement/content', { status: 200, body: {}, delay: 300 });
  const late = app.ask(EffectActions.REQUEST_DIALOG_CONFIG, {});
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(await run()).toEqual(['canShowAnnouncement']);
  await late;
  expect(store.getState().dialogConfig.canShowAnnouncement).toBe(true);
});

test('signed in: the service knows who has agreed, and a foreign phone number needs an e-mail address', async () => {
  await app.signIn('demo@example.com');
  await saveTokenToStorageAndGlobal({ accessToken: app.token(), tokenType: 'bearer' });
  app.plan('*/privacy-policy-read-status', { status: 200, body: null });
  expect(await run()).toEqual(['canShowPrivacyPolicy']);

  const user = { id: 3, phone: '170123', phoneAreaCode: '49', email: null };
  // The account may load after the dialogs.
  const userInfo = { id: user.id, phoneNumber: user.phone, countryCode: user.phoneAreaCode };
  app.plan('*/login-user', { status: 200, body: { userInfo } });
  expect(await run(BIND_EMAIL)).toEqual(['canShowBindEmail']);
  store.dispatch(updateUser(user));
  expect(await run(BIND_EMAIL)).toEqual(['canShowBindEmail']);
  await saveIsNeedCanBindEmail4Local(user.id);
  expect(await run(BIND_EMAIL)).toEqual(['isOver']);
  store.dispatch(updateUser({ ...user, id: 4 }));
  expect(await run(BIND_EMAIL)).toEqual(['canShowBindEmail']);
  store.dispatch(updateUser({ ...user, id: 4, phoneAreaCode: '86' }));
  expect(await run(BIND_EMAIL)).toEqual(['isOver']);
});

test('forces people only to upgrades that are marked so, and shows the notice in their language or in English', () => {
  const notices = [
    { language: 'de', content: 'Neu' },
    { language: 'en', content: 'New' },
  ];
  expect(transformerVersionUpgrade({ id: 1, appNoticeContentList: notices })).toMatchObject({
    isForce: false,
    content: 'New',
    title: 'New version found',
  });
  expect(transformerVersionUpgrade({ upgradeType: 'FORCE_UPGRADE' })).toMatchObject({
    isForce: true,
    content: 'No description available',
  });
});
