import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { type DateComponent, getDateComponent, normalizeDateTime4Millisecond } from '@/core/values/dates';
import { isSame } from '@/core/values/json';
import type { RootState } from '@/store/state';
import type { HousePermissionInfo } from '../model/permissions';
import type { HouseId, HouseInfo } from '../model/records';

/** The current house. */
export interface HouseState {
  houseId: HouseId | null;
  houseName: string | null;
  info: HouseInfo;
  /** Null until known: nothing is allowed then. */
  permission: HousePermissionInfo | null;
  /** True if the house was deleted or is no longer shared with this user. */
  isDeleted: boolean;
  isNoDevice: boolean;
  /** What is known of the houses that were open before, so that whoever returns to one sees it at once. */
  former: Record<HouseId, Pick<HouseState, 'info' | 'isNoDevice'>>;
}
declare module '@/store/state' {
  interface RootState {
    house: HouseState;
  }
}

/** What is known of a house before it is loaded. Its time zone tells whether it is night there. */
export type KnownHouse = Pick<HouseState, 'houseId' | 'houseName'> & Pick<HouseInfo, 'timezone'>;

const initialState: HouseState = {
  houseId: null,
  houseName: null,
  info: { powerByGridAnswer: {}, solarUsageAnswer: {}, equippedWithBatteryAnswer: {} },
  permission: null,
  isDeleted: false,
  isNoDevice: false,
  former: {},
};

export const houseSlice = createSlice({
  name: 'house',
  initialState,
  reducers: {
    /** Switches to another house, or to none. */
    resetStoreHouse(state, { payload }: PayloadAction<KnownHouse | undefined>): HouseState {
      const { houseId = null, houseName = null, timezone } = payload ?? {};
      const { info, isNoDevice } = state;
      const former =
        state.houseId === null ? state.former : { ...state.former, [state.houseId]: { info, isNoDevice } };
      return {
        ...initialState,
        former,
        houseId,
        houseName,
        info: { ...initialState.info, timezone },
        ...(houseId !== null && former[houseId]),
      };
    },
    updateStoreHouseInfo(state, { payload }: PayloadAction<Partial<HouseInfo>>) {
      state.info = { ...state.info, ...payload };
      state.houseName = payload.name || state.houseName;
      state.isDeleted = false;
    },
    updateHouseLastTimeInfo(state, { payload }: PayloadAction<number>) {
      state.info.lastUpdateTime = payload;
    },
    updatePermissionInfo(state, { payload }: PayloadAction<HousePermissionInfo>) {
      state.permission = { ...state.permission, ...payload };
    },
    markStoreHouseState(state, { payload }: PayloadAction<{ isDeleted?: boolean; isNoDevice?: boolean }>) {
      state.isDeleted = payload.isDeleted ?? state.isDeleted;
      state.isNoDevice = payload.isNoDevice ?? state.isNoDevice;
    },

    // ---- Called by nothing yet ----

    markHouseDeleted(state, { payload }: PayloadAction<boolean>) {
      state.isDeleted = payload;
    },
  },
});
export const {
  resetStoreHouse,
  updateStoreHouseInfo,
  updateHouseLastTimeInfo,
  updatePermissionInfo,
  markStoreHouseState,
  markHouseDeleted,
} = houseSlice.actions;

/** Check this before storing an answer: the user may have switched houses meanwhile. */
export const isCurrentHouse = ({ house }: RootState, houseId: HouseId | null): boolean =>
  isSame(house.houseId, houseId);

/** The day of the house's last report. Selecting only the day avoids a re-render every few seconds. */
export const selectNewestDay = ({ house: { info } }: RootState): DateComponent | null =>
  info.lastUpdateTime
    ? getDateComponent(normalizeDateTime4Millisecond(info.lastUpdateTime), info.timezone)
    : null;
