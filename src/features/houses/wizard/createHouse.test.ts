import { configureStore } from '@reduxjs/toolkit';
import { waitFor } from '@testing-library/react-native';
import { EffectActions } from '@/config/EffectActions';
import { type Hud, hudRef } from '@/core/hud';
import '@/core/testing/waitLonger';
import { updateUser, userSlice } from '@/domain/account/slice';
import { loadAndProtectHouses } from '@/domain/account/useHouseList';
import { houseSlice } from '@/domain/house/current/slice';
import { forgetSentHouses, getSentHouses } from '@/domain/house/editing/sentHouses';
import { watchHouseEffect } from '@/domain/house/effects';
import { silent } from '@/net/client';
import { effects } from '@/store/effects';
import type { AppDispatch } from '@/store/state';
import { seen } from '../../../../demo-cloud/requests';
import { startApp } from '../../../../demo-cloud/testApp';
import { houses } from '../../../../demo-cloud/world/houses';
import { createHouse } from './createHouse';
import { changeDraft } from './draft';

let app: Awaited<ReturnType<typeof startApp>>;
let dispatch: AppDispatch;
/** Postpones questions and confirms messages. */
const showAlert = jest.fn(({ actionList }) => actionList[0].onPress());

const house = (name: string) => ({
  name,
  region: [{ id: 1, name: 'Germany', timezone: 'Europe/Berlin' }],
  address: 'Lindenhof 1',
  position: null,
  powerMode: 'OFF_GRID',
  solarMode: 'NO',
  gridType: 'PV_BTR_USE',
});
const ACCOUNT = '20002';
const CREATION = '/maintain-s/station';
const PROTECTION = '*/auth/config';

/** Returns the created homes, and whether each one is protected. */
const getHomes = () =>
  houses.current
    .filter(({ createdBy }) => createdBy === ACCOUNT)
    .map(({ name, authOpen }) => [name, authOpen]);

beforeAll(async () => {
  watchHouseEffect();
  app = await startApp();
});
afterAll(() => app.close());
beforeEach(async () => {
  await app.call('POST', '/_demo/reset');
  await app.enter('new@example.com');
  await forgetSentHouses(await getSentHouses(ACCOUNT));
  openNextWizard();
  showAlert.mockClear();
  hudRef.current = { showAlert, showNetAlert: jest.fn(), showToast: jest.fn() } as unknown as Hud;
  Object.assign(hudRef.current, { startLoading: jest.fn(), stopLoading: jest.fn() });
  const store = configureStore({
    reducer: { user: userSlice.reducer, house: houseSlice.reducer },
    middleware: (getDefault) => getDefault({ serializableCheck: false }).concat(effects),
  });
  dispatch = store.dispatch as unknown as AppDispatch;
  dispatch(updateUser({ id: ACCOUNT }));
});
afterEach(() => jest.restoreAllMocks());

test('creates a home once if it is requested twice, and protects it', async () => {
  app.plan(CREATION, { method: 'POST', delay: 300 });
  await Promise.all([dispatch(createHouse(house('Slow'))), dispatch(createHouse(house('Slow')))]);
  expect(getHomes()).toEqual([['Slow', true]]);
});

/** Reloads the list, as every screen that shows it does. The home is protected afterwards. */
async function findProtected(name: string) {
  await dispatch(loadAndProtectHouses(silent));
  await waitFor(() => expect(getHomes()).toEqual([[name, true]]));
}

/** Replaces the next creation; `send` lets it reach the service. */
function interceptCreation(answer: (send: () => Promise<Response>) => Promise<Response>) {
  const { fetch } = globalThis;
  const spy = jest.spyOn(globalThis, 'fetch').mockImplementation((address, request) => {
    const send = () => fetch(address, request);
    if (!String(address).endsWith(CREATION)) return send();
    spy.mockRestore();
    return answer(send);
  });
}
const loseConnection = () => Promise.reject(new TypeError('Failed to fetch'));
const openNextWizard = () => changeDraft({ sent: undefined });

test('protects a home whose answer got lost as soon as it is listed, and does not create it again', async () => {
  interceptCreation((send) => send().then(loseConnection));
  await dispatch(createHouse(house('Lost')));
  expect(getHomes()).toEqual([['Lost', false]]);
  await findProtected('Lost');
  await dispatch(createHouse(house('Lost')));
  expect(getHomes()).toEqual([['Lost', true]]);
});

test('finds a home whose answer got lost from the next wizard, too', async () => {
  interceptCreation((send) => send().then(loseConnection));
  await dispatch(createHouse(house('Lost')));
  openNextWizard();
  await dispatch(createHouse(house('Lost')));
  expect(getHomes()).toEqual([['Lost', true]]);
});

test.each([
  ['was refused', async () => new Response('{}', { status: 500 })],
  ['never arrived', loseConnection],
])('an attempt that %s leaves nothing behind once the home is there', async (_name, answer) => {
  interceptCreation(answer);
  await dispatch(createHouse(house('Flat')));
  expect(getHomes()).toEqual([]);
  await dispatch(createHouse(house('Flat')));
  expect(getHomes()).toEqual([['Flat', true]]);

  const houseId = houses.current.find(({ name }) => name === 'Flat')?.id;
  await app.ask(EffectActions.REQUEST_UPDATE_HOUSE_AUTH, { houseId, isOpen: false });
  await waitFor(async () => expect(await getSentHouses(ACCOUNT)).toEqual([]));
  openNextWizard();
  await dispatch(createHouse(house('Flat')));
  expect(getHomes()).toEqual([
    ['Flat', false],
    ['Flat', true],
  ]);
});

test('a protection whose answer alone got lost needs no repetition', async () => {
  app.plan(PROTECTION, { isLost: true });
  await dispatch(createHouse(house('Safe')));
  expect(getHomes()).toEqual([['Safe', true]]);
  expect(showAlert).not.toHaveBeenCalled();
});

test('repeats a protection that has failed and was postponed', async () => {
  app.plan(PROTECTION, { status: 500 });
  await dispatch(createHouse(house('Later')));
  expect(showAlert).toHaveBeenCalledTimes(1);
  await findProtected('Later');
});

test('whoever leaves while a home is being protected hears of it once, however often that fails', async () => {
  app.plan(PROTECTION, { status: 500, delay: 100, times: 2 });
  let stopWaiting = () => {};
  const showToast = jest.fn();
  Object.assign(hudRef.current!, {
    showToast,
    startLoading: (onStop: () => void) => {
      stopWaiting = onStop;
    },
  });
  const creating = dispatch(createHouse(house('Left')));
  await waitFor(() => expect(seen.current.at(-1)?.path).toMatch('/auth/config'));
  stopWaiting();
  await creating;
  await dispatch(loadAndProtectHouses(silent));
  await findProtected('Left');
  await waitFor(() => expect(showToast).toHaveBeenCalled());
  expect(showToast.mock.calls).toEqual([[expect.stringContaining('Left'), expect.anything()]]);
});

test('if the session ends, the next one of the same account completes the rest, and no other', async () => {
  app.plan(CREATION, { method: 'POST', delay: 300 });
  for (const name of ['First', 'Second']) void dispatch(createHouse(house(name)));
  await waitFor(() => expect(seen.current.at(-1)?.path).toBe(CREATION));
  await app.enter('demo@example.com');
  await waitFor(() => expect(getHomes()).toEqual([['First', false]]));
  await app.enter('new@example.com');
  await findProtected('First');
  expect(houses.current.filter(({ name }) => name === 'Second')).toEqual([]);
  expect(showAlert).not.toHaveBeenCalled();
});
