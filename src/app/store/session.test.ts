import { LoginMethodType } from '@/config/enums';
import { cacheDefaultHouse, getCachedHouse } from '@/core/houseCache';
import { type Hud, hudRef } from '@/core/hud';
import { currentRouteNameRef } from '@/core/navigation/navigation';
import { getToken } from '@/core/settings';
import { clearToken, getWholeToken, saveTokenToStorageAndGlobal } from '@/core/tokens';
import { queryLoginInfo, saveLoginInfoToStorage, saveSessionEnd } from '@/domain/account/session/loginMemory';
import { get } from '@/net/client';
import { endSession } from '@/store/state';
import { startApp } from '../../../demo-cloud/testApp';
import { connectSession } from './session';

const mockReset = jest.fn();
jest.mock('@/core/navigation/navigation', () => ({
  ...jest.requireActual('@/core/navigation/navigation'),
  currentRouteNameRef: { current: 'Home' },
  whenNavigationReady: (run: () => void) => run(),
  popToAndPushActionByRoot: (...routes: string[]) => mockReset(...routes),
}));

test('a refused token ends its own session once, and never the next one', async () => {
  const app = await startApp();
  const dispatch = jest.fn();
  const showToast = jest.fn();
  const dismissQuestions = jest.fn();
  hudRef.current = { showToast, dismissQuestions } as unknown as Hud;
  connectSession({ dispatch } as never);
  const ask = () => get({ url: '/user-s/acc/my/config' });

  await saveTokenToStorageAndGlobal({ accessToken: 'old', tokenType: 'bearer' });
  await cacheDefaultHouse({ houseId: 7, houseName: 'Home' });
  app.plan('*/acc/my/config', { status: 401, delay: 150 });
  const late = ask();
  // What was asked in a session that has ended gets no answer.
  const hasEnded = () => new Promise<void>((resolve) => mockReset.mockImplementationOnce(resolve));
  void ask();
  void ask();
  await hasEnded();
  expect([getToken(), await getWholeToken(), await getCachedHouse()]).toEqual([null, null, null]);
  expect(dispatch.mock.calls).toEqual([[endSession()]]);
  expect(mockReset.mock.calls).toEqual([['Root', 'LoginPage']]);
  expect(dismissQuestions).toHaveBeenCalledTimes(1);

  await saveTokenToStorageAndGlobal({ accessToken: 'new', tokenType: 'bearer' });
  await Promise.race([late, new Promise((resolve) => setTimeout(resolve, 300))]);
  expect(getToken()).toBe('bearer new');
  expect([mockReset, showToast].map(({ mock }) => mock.calls.length)).toEqual([1, 1]);

  // While people are signing in they see a message and keep the form.
  currentRouteNameRef.current = 'LoginPage';
  app.plan('*/acc/my/config', { status: 401 });
  const told = new Promise((resolve) => showToast.mockImplementation(resolve));
  void ask();
  await told;
  expect(mockReset).toHaveBeenCalledTimes(1);

  // The service may issue the same token again. This time people have cancelled the account, but the answer got lost.
  currentRouteNameRef.current = 'Home';
  for (const [account, text, left, planned] of [
    ['new@example.com', 'Your account has been changed', 'new@example.com'],
    ['gone@example.com', 'It may have worked anyway', 'gone@example.com', { status: 500 }],
    ['gone@example.com', 'Cancelled', ''],
  ] as const) {
    await saveLoginInfoToStorage({ loginMode: LoginMethodType.EMAIL, account });
    const cancelled = { cancelledId: 20002, identityType: 2, identifier: account };
    await saveSessionEnd({ text: 'Cancelled', sentAt: Date.now(), ...cancelled });
    await saveTokenToStorageAndGlobal({ accessToken: 'new', tokenType: 'bearer' });
    app.plan('*/acc/my/config', { status: 401 });
    if (planned) app.plan('*/account-mdc-exist', planned);
    void ask();
    await hasEnded();
    expect(showToast.mock.lastCall).toEqual([expect.stringContaining(text), expect.anything()]);
    expect([getToken(), (await queryLoginInfo()).account]).toEqual([null, left]);
  }

  // People sign out before it is known whether the account exists. The next refused token is noticed all the same.
  await saveSessionEnd({ text: 'Cancelled', sentAt: Date.now(), cancelledId: 20002 });
  await saveTokenToStorageAndGlobal({ accessToken: 'left', tokenType: 'bearer' });
  app.plan('*/acc/my/config', { status: 401 });
  app.plan('*/account-mdc-exist', { status: 500, delay: 200 });
  app.takeRequests();
  void ask();
  while (!app.takeRequests().some(({ path }) => path.endsWith('/account-mdc-exist')))
    await new Promise((resolve) => setTimeout(resolve, 10));
  await clearToken();
  await saveSessionEnd();
  await saveTokenToStorageAndGlobal({ accessToken: 'next', tokenType: 'bearer' });
  app.plan('*/acc/my/config', { status: 401 });
  void ask();
  await hasEnded();
  await app.close();
});
