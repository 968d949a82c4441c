import { type Action, combineReducers, configureStore } from '@reduxjs/toolkit';
import { readDataCenterFrom } from '../core/dataCenter';
import { dialogConfigSlice } from '../features/account/dialogConfigSlice';
import { userSlice } from '../features/account/slice';
import { commonSlice } from '../features/common/slice';
import { microStorageSlice } from '../features/device/microStorageSlice';
import { deviceSlice } from '../features/device/slice';
import { smartMeterSlice } from '../features/device/smartMeterSlice';
import { smartSocketSlice } from '../features/device/smartSocketSlice';
import { houseSlice } from '../features/house/slice';
import { reportPageSlice } from '../features/report/slice';
import { dataCenterSlice } from '../store/dataCenterSlice';
import { debugSlice } from '../store/debugSlice';
import { effects } from '../store/effects';
import { endSession, type RootState } from '../store/state';
import { connectSession } from './session';
import { watchRequests } from './watchRequests';

const reducer = combineReducers({
  common: commonSlice.reducer,
  user: userSlice.reducer,
  house: houseSlice.reducer,
  device: deviceSlice.reducer,
  microStorage: microStorageSlice.reducer,
  smartMeter: smartMeterSlice.reducer,
  smartSocket: smartSocketSlice.reducer,
  dataCenter: dataCenterSlice.reducer,
  dialogConfig: dialogConfigSlice.reducer,
  report: reportPageSlice.reducer,
  debugInfo: debugSlice.reducer,
});

/** What the phone knows of itself and not of the account outlives a session. */
const keepPhoneState = ({ common, dataCenter, debugInfo }: RootState) => ({ common, dataCenter, debugInfo });

export const RootStore = configureStore({
  reducer: (state: ReturnType<typeof reducer> | undefined, action: Action) =>
    reducer((state && endSession.match(action) ? keepPhoneState(state) : state) as typeof state, action),
  // Requests carry callbacks, and answers are large: neither is checked at each action.
  middleware: (getDefault) => getDefault({ serializableCheck: false, immutableCheck: false }).concat(effects),
});

readDataCenterFrom(() => RootStore.getState().dataCenter);
watchRequests(RootStore);
connectSession(RootStore);
