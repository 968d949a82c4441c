import { combineReducers, configureStore, type Reducer, type ReducersMapObject } from '@reduxjs/toolkit';
import { readDataCenterFrom } from '@/core/dataCenter';
import { userSlice } from '@/domain/account/slice';
import { dialogConfigSlice } from '@/domain/account/start-dialogs/slice';
import { deviceSlice } from '@/domain/device/list/slice';
import { sentOrdersSlice } from '@/domain/device/orders/sentOrders';
import { houseSlice } from '@/domain/house/current/slice';
import { commonSlice } from '@/domain/places/slice';
import { reportPageSlice } from '@/features/report/slice';
import { dataCenterSlice } from '@/store/dataCenterSlice';
import { debugSlice } from '@/store/debugSlice';
import { effects } from '@/store/effects';
import { endSession, type RootState } from '@/store/state';
import { connectSession } from './session';
import { watchRequests } from './watchRequests';

const reducers = {
  common: commonSlice.reducer,
  user: userSlice.reducer,
  house: houseSlice.reducer,
  device: deviceSlice.reducer,
  sentOrders: sentOrdersSlice.reducer,
  dataCenter: dataCenterSlice.reducer,
  dialogConfig: dialogConfigSlice.reducer,
  report: reportPageSlice.reducer,
  debugInfo: debugSlice.reducer,
};

/** State that `lazySlices.ts` adds later. */
export type LazyState = Omit<RootState, keyof typeof reducers>;

/** State about the phone, not the account, survives signing out. */
const keepPhoneState = ({ common, dataCenter, debugInfo, sentOrders }: RootState) => ({
  common,
  dataCenter,
  debugInfo,
  sentOrders,
});

function createReducer(lazyReducers?: typeof import('../lazy/lazySlices').lazyReducers): Reducer<RootState> {
  // Typed as always present: screens that use a late slice load after it.
  const reducer = combineReducers({ ...reducers, ...lazyReducers } as ReducersMapObject<RootState>);
  return (state, action) =>
    reducer(state && endSession.match(action) ? (keepPhoneState(state) as RootState) : state, action);
}

export const RootStore = configureStore({
  reducer: createReducer(),
  // Request actions carry callbacks, and answers are large, so both checks are off.
  middleware: (getDefault) => getDefault({ serializableCheck: false, immutableCheck: false }).concat(effects),
});

/** Adds the late slices to the store. Late screens wait for it. */
export async function loadLazySlices(): Promise<void> {
  const { lazyReducers } = await import('../lazy/lazySlices');
  const isMissing = Object.keys(lazyReducers).some((name) => !(name in RootStore.getState()));
  if (isMissing) RootStore.replaceReducer(createReducer(lazyReducers));
}

readDataCenterFrom(() => RootStore.getState().dataCenter);
watchRequests(RootStore);
connectSession(RootStore);
