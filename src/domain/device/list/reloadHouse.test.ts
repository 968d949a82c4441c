import { configureStore } from '@reduxjs/toolkit';
import { EffectActions } from '@/config/EffectActions';
import { getCachedHouse } from '@/core/houseCache';
import { type Hud, hudRef } from '@/core/hud';
import { changeCurrentHouse, getOnlyHouseInfo } from '@/domain/house/current/currentHouse';
import {
  houseSlice,
  markStoreHouseState,
  resetStoreHouse,
  updateStoreHouseInfo,
} from '@/domain/house/current/slice';
import { watchHouseEffect } from '@/domain/house/effects';
import { effects, failure, type Result, success, watch } from '@/store/effects';
import { startApp } from '../../../../demo-cloud/testApp';
import { watchDeviceEffect } from '../effects';
import { type HouseStateInfo, refreshHouseDevices, requestDeviceList, updateHouseInfo } from './reloadHouse';
import { deviceSlice } from './slice';

const store = configureStore({
  reducer: { house: houseSlice.reducer, device: deviceSlice.reducer },
  middleware: (getDefault) => getDefault({ serializableCheck: false, immutableCheck: false }).concat(effects),
});
const { getState } = store;
const dispatch = store.dispatch as unknown as Parameters<typeof changeCurrentHouse>[0]['dispatch'];

let app: Awaited<ReturnType<typeof startApp>>;
beforeAll(async () => {
  watchHouseEffect();
  watchDeviceEffect();
  app = await startApp();
  await app.enter('demo@example.com');
});
afterAll(() => app.close());

const enter = (houseId: string) => changeCurrentHouse({ dispatch, houseId, houseName: null });

test('stores the current house, and remembers it for the next start', async () => {
  enter('1001');
  expect(await dispatch(updateHouseInfo('1001'))).toMatchObject({ isSuccess: true });
  const { house, device } = getState();
  expect(house).toMatchObject({
    houseName: 'Lindenweg 12',
    info: { timezone: 'Europe/Berlin', currency: 'EUR' },
    permission: { isEditHouseEnable: true },
    isNoDevice: false,
  });
  expect(device).toMatchObject({ isGettingDevice: false });
  expect(device.deviceList.length).toBeGreaterThan(0);
  expect(await getCachedHouse()).toEqual({ houseId: '1001', houseName: 'Lindenweg 12' });
});

test('switching houses clears devices and rights at once', () => {
  enter('1004');
  const { house, device } = getState();
  expect([house.houseId, house.info.timezone, house.permission]).toEqual(['1004', undefined, null]);
  expect([device.deviceList, device.isGettingDevice]).toEqual([[], true]);
});

test('ignores answers about the previous house', async () => {
  enter('1001');
  // The devices come last, when another house is already current and has answered.
  app.plan('*/1001/device-list', { delay: 300 });
  app.plan('/maintain-s/station/1001', { delay: 300, times: 2 });
  const late = [dispatch(updateHouseInfo('1001')), dispatch(getOnlyHouseInfo('1001'))];
  await new Promise((done) => setTimeout(done, 50));
  enter('1004');
  await dispatch(getOnlyHouseInfo('1004'));
  const before = getState();
  expect(await Promise.all(late)).toEqual([null, null]);
  expect(getState()).toBe(before);
  expect(before.house.houseName).toBe('Mill house');
});

test('a house stays marked as deleted until one answers again', async () => {
  enter('99');
  await dispatch(getOnlyHouseInfo('99'));
  expect(getState().house.isDeleted).toBe(true);
  dispatch(updateStoreHouseInfo({ name: '' }));
  expect(getState().house).toMatchObject({ isDeleted: false, houseName: null });
});

test('changes only the given marks', () => {
  dispatch(resetStoreHouse({ houseId: 5, houseName: 'Home' }));
  dispatch(markStoreHouseState({ isDeleted: true }));
  dispatch(markStoreHouseState({ isNoDevice: true }));
  dispatch(updateStoreHouseInfo({ currency: 'EUR' }));
  expect(getState().house).toMatchObject({ houseName: 'Home', isDeleted: false, isNoDevice: true });
  const { info } = getState().house;
  dispatch(resetStoreHouse());
  expect(getState().house).toEqual({ ...houseSlice.getInitialState(), former: expect.anything() });
  dispatch(resetStoreHouse({ houseId: 5, houseName: 'Home' }));
  expect(getState().house).toMatchObject({ info, isNoDevice: true, permission: null });
});

// ---- One answer for a house with its devices ----

const showToast = jest.fn();
const readHouse = (houseId: string) => app.ask(EffectActions.REQUEST_HOUSE_STATE, { houseId });
beforeEach(() => {
  hudRef.current = { showToast } as unknown as Hud;
  showToast.mockClear();
});

test('distinguishes a deleted house from one that cannot be read now', async () => {
  const gone = await readHouse('99');
  expect([gone, showToast.mock.calls]).toEqual([{ isSuccess: false, data: { isDeleted: true } }, []]);
  app.plan('/maintain-s/station/1001', { status: 403, body: { code: 'AU_NO_OPERATION_PERMISSION' } });
  const refused = await readHouse('1001');
  expect([refused.data, showToast.mock.calls.length]).toEqual([{ isDeleted: false }, 1]);
});

test('keeps the record of a house if its devices and its detail cannot be read', async () => {
  const all = (await readHouse('1001')).data as HouseStateInfo;
  expect(all.deviceCount).toBe(all.deviceInfo?.deviceList.length);
  expect(all.houseInfo).toMatchObject({ currency: 'EUR', detail: { name: 'Lindenweg 12' } });

  app.plan('*/device-list', { status: 403, body: {} });
  app.plan('*/detail', { status: 500, body: {} });
  const { houseInfo, ...devices } = (await readHouse('1001')).data as HouseStateInfo;
  expect([houseInfo.name, 'currency' in houseInfo]).toEqual(['Lindenweg 12', false]);
  expect([devices, showToast.mock.calls]).toEqual([{ deviceCount: null, deviceInfo: null }, []]);
});

test('knows that a house has no devices', async () => {
  const state = (await readHouse('1004')).data as HouseStateInfo;
  expect(state.deviceCount).toBe(0);
});

// ---- The devices alone ----

/** Replaces the worker of a request. */
const answerWith = (type: string, run: (asked: never) => Promise<Result<unknown>>) =>
  watch({ [type]: { run, isLatest: false, isWrite: true } } as never);

test('stores devices only while their house is the current one', async () => {
  const answers: (() => void)[] = [];
  answerWith(EffectActions.REQUEST_DEVICE_LIST, ({ houseId }: { houseId: number }) => {
    const deviceList = [{ deviceId: houseId }];
    const data = { deviceList, deviceNewList: [], supportControlInfo: null, deviceModelInfo: {} };
    return new Promise((resolve) => answers.push(() => resolve(success(data))));
  });
  const enter = (houseId: number) => {
    dispatch(resetStoreHouse({ houseId, houseName: '' }));
    return dispatch(requestDeviceList({ houseId }));
  };
  const first = enter(1);
  const second = enter(2);
  await Promise.resolve();
  answers[0]?.();
  await first;
  expect(getState().device).toMatchObject({ deviceList: [], isGettingDevice: true });
  answers[1]?.();
  await second;
  expect(getState().device).toMatchObject({ deviceList: [{ deviceId: 2 }], isGettingDevice: false });
  dispatch(resetStoreHouse({ houseId: 3, houseName: '' }));
  expect(getState().device.deviceList).toEqual([]);
});

test('keeps models and rights that could not be loaded this time', async () => {
  dispatch(resetStoreHouse({ houseId: 1, houseName: '' }));
  const load = async (supportControlInfo: object | null, known: object) => {
    const deviceList = [{ deviceId: 7, deviceSn: 'M', ...known }];
    const data = { deviceList, deviceNewList: [], supportControlInfo, deviceModelInfo: {} };
    answerWith(EffectActions.REQUEST_DEVICE_LIST, async () => success(data));
    await dispatch(requestDeviceList({ houseId: 1 }));
    const [device] = getState().device.deviceList;
    return [device?.model, device?.supportControl];
  };
  expect(await load({ 7: true }, { model: 'TRQ3', supportControl: true })).toEqual(['TRQ3', true]);
  expect(await load(null, { model: null, supportControl: false })).toEqual(['TRQ3', true]);
  expect(await load({ 7: false }, { model: null, supportControl: false })).toEqual(['TRQ3', false]);
});

const mayNotSee = { entityRel: { id: 1 }, roleCode: [] };
test.each<[string, Result<unknown>, boolean, object]>([
  ['a house with devices', success({}), true, { isFailed: false }],
  ['a house that could not be asked for', failure({ isDeleted: false }), false, { isFailed: true }],
  ['a house whose devices the user may not see', success(mayNotSee), false, { isFailed: false }],
])('renews the devices after %s', async (_, house, isAsked, answer) => {
  dispatch(resetStoreHouse({ houseId: 1, houseName: '' }));
  dispatch(markStoreHouseState({ isNoDevice: false }));
  answerWith(EffectActions.REQUEST_HOUSE_INFO, async () => house);
  const data = { deviceList: [], deviceNewList: [], supportControlInfo: null, deviceModelInfo: {} };
  const askDevices = jest.fn(async () => success(data));
  answerWith(EffectActions.REQUEST_DEVICE_LIST, askDevices);
  expect(await dispatch(refreshHouseDevices(1))).toEqual(answer);
  expect(askDevices).toHaveBeenCalledTimes(isAsked ? 1 : 0);
  expect(getState()).toMatchObject({
    device: { isGettingDevice: false },
    house: { isNoDevice: isAsked },
  });
});
