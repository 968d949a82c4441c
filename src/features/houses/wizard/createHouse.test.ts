import { configureStore } from '@reduxjs/toolkit';
import { startApp } from '../../../../demo-cloud/testApp';
import { houses } from '../../../../demo-cloud/world/houses';
import { type Hud, hudRef } from '../../../core/hud';
import { updateUser, userSlice } from '../../../domain/account/slice';
import { loadHouseList } from '../../../domain/account/useHouseList';
import { watchHouseEffect } from '../../../domain/house/effects';
import { forgetSettledHouses } from '../../../domain/house/sentHouses';
import { houseSlice } from '../../../domain/house/slice';
import { silent } from '../../../net/client';
import { effects } from '../../../store/effects';
import type { AppDispatch } from '../../../store/state';
import { createHouse } from './createHouse';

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
  await forgetSettledHouses();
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

/** Reloads the list, like every screen that shows it, until the home is protected. */
async function findProtected(name: string) {
  await dispatch(loadHouseList(silent));
  while (JSON.stringify(getHomes()) !== JSON.stringify([[name, true]]))
    await new Promise((done) => setTimeout(done, 20));
}

test('protects a home whose answer got lost as soon as it is listed, and does not create it again', async () => {
  const { fetch } = globalThis;
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (address, request) => {
    const answer = await fetch(address, request);
    if (String(address).endsWith(CREATION)) throw new TypeError('Failed to fetch');
    return answer;
  });
  await dispatch(createHouse(house('Lost')));
  expect(getHomes()).toEqual([['Lost', false]]);
  await findProtected('Lost');
  await dispatch(createHouse(house('Lost')));
  expect(getHomes()).toEqual([['Lost', true]]);
});

test('repeats a protection that has failed and was postponed', async () => {
  app.plan(PROTECTION, { status: 500 });
  await dispatch(createHouse(house('Later')));
  expect(showAlert).toHaveBeenCalledTimes(1);
  await findProtected('Later');
});

test('if the session ends, the next one of the same account completes the rest, and no other', async () => {
  app.plan(CREATION, { method: 'POST', delay: 300 });
  for (const name of ['First', 'Second']) void dispatch(createHouse(house(name)));
  while (!app.takeRequests().some(({ path }) => path === CREATION))
    await new Promise((done) => setTimeout(done, 20));
  await app.enter('demo@example.com');
  while (!getHomes().length) await new Promise((done) => setTimeout(done, 20));
  expect(getHomes()).toEqual([['First', false]]);
  await app.enter('new@example.com');
  await findProtected('First');
  expect(houses.current.filter(({ name }) => name === 'Second')).toEqual([]);
  expect(showAlert).not.toHaveBeenCalled();
});
