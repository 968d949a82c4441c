import { configureStore } from '@reduxjs/toolkit';
import { waitFor } from '@testing-library/react-native';
import '@/core/testing/waitLonger';
import { houseSlice, markStoreHouseState, resetStoreHouse } from '@/domain/house/current/slice';
import { watchHouseEffect } from '@/domain/house/effects';
import type { HouseListItem } from '@/domain/house/model/records';
import { effects } from '@/store/effects';
import type { AppDispatch } from '@/store/state';
import { startApp } from '../../../demo-cloud/testApp';
import { updateStoreHouseList, userSlice } from './slice';
import { loadAndProtectHouses } from './useHouseList';

let app: Awaited<ReturnType<typeof startApp>>;
beforeAll(async () => {
  watchHouseEffect();
  app = await startApp();
});
afterAll(() => app.close());

const openStore = () =>
  configureStore({
    reducer: { user: userSlice.reducer, house: houseSlice.reducer },
    middleware: (getDefault) => getDefault({ serializableCheck: false }).concat(effects),
  });
const load = ({ dispatch }: ReturnType<typeof openStore>) =>
  (dispatch as unknown as AppDispatch)(loadAndProtectHouses());

test('a house that is deleted while the list is loading does not come back', async () => {
  await app.enter('demo@example.com');
  const store = openStore();
  const houses = [{ houseId: 1 }, { houseId: 2 }] as HouseListItem[];
  store.dispatch(updateStoreHouseList(houses));
  for (const ids of [[1, 2], [1]]) {
    const data = ids.map((id) => ({ station: { id } }));
    app.plan('*/station/v2/search', { status: 200, body: { total: ids.length, data } });
  }
  const loading = load(store);
  store.dispatch(updateStoreHouseList(houses.slice(0, 1)));
  await loading;
  expect(store.getState().user.houseList.map(({ houseId }) => houseId)).toEqual([1]);
});

test('a house that was gone is there again once the list contains it', async () => {
  await app.enter('demo@example.com');
  const store = openStore();
  store.dispatch(resetStoreHouse({ houseId: 1001, houseName: null }));
  store.dispatch(markStoreHouseState({ isDeleted: true }));
  await load(store);
  await waitFor(() => expect(store.getState().house.isDeleted).toBe(false));
});
