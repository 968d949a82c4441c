import { configureStore } from '@reduxjs/toolkit';
import { cacheLastValues } from '@/core/houseCache';
import type { HousePermissionInfo } from '../model/permissions';
import { transformHouseBasicInfo } from '../reading/transforms';
import { restoreHouse, toLastHouse } from './lastHouse';
import { houseSlice, resetStoreHouse, updatePermissionInfo, updateStoreHouseInfo } from './slice';

test('the next start knows what the last house is, and nothing of it about another one', async () => {
  const store = configureStore({ reducer: { house: houseSlice.reducer } });
  const getFacts = () => JSON.parse(JSON.stringify(toLastHouse(store.getState().house.info)));
  const unknown = getFacts();
  const record = { region: { timezone: 'Asia/Shanghai' }, gridInterconnectionType: 'GRID_USE_BTR' };
  const answers = { powerMode: 'GRID', pvSystemGenerationType: 'NO', hasBattery: 1 };
  store.dispatch(
    updateStoreHouseInfo({ ...transformHouseBasicInfo({ ...record, ...answers }), currency: 'CNY' }),
  );
  const facts = getFacts();
  expect(facts).toMatchObject({ timezone: 'Asia/Shanghai', currency: 'CNY', gridKey: 'GRID_USE_BTR' });

  await cacheLastValues({ houseId: 7, ...facts });
  store.dispatch(resetStoreHouse());
  await restoreHouse(store.dispatch, { houseId: '7', houseName: 'Home' });
  expect(getFacts()).toEqual(facts);
  store.dispatch(updatePermissionInfo({ isEditDeviceEnable: true } as HousePermissionInfo));
  await restoreHouse(store.dispatch, { houseId: 7, houseName: 'Home' });
  expect(store.getState().house.permission).toEqual({ isEditDeviceEnable: true });
  await restoreHouse(store.dispatch, { houseId: 8, houseName: 'Cabin' });
  expect(getFacts()).toEqual(unknown);
});
