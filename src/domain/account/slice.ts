import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { HouseListItem } from '../house/model/records';
import type { LoginUser } from './model';

export type UserState = LoginUser & { organization: unknown; houseList: HouseListItem[] };
declare module '../../store/state' {
  interface RootState {
    user: UserState;
  }
}

const initialState: UserState = {
  id: null,
  email: null,
  phone: null,
  username: null,
  phoneAreaCode: null,
  avatar: null,
  name: null,
  regArea: null,
  organization: null,
  houseList: [],
};

export const userSlice = createSlice({
  name: 'user',
  initialState,
  reducers: {
    /** New data of the same user keep the houses and the organisation. */
    updateUser(state, { payload }: PayloadAction<Partial<UserState>>) {
      const { houseList, organization } = state;
      const kept = payload.id === state.id ? { houseList, organization } : {};
      return { ...initialState, ...kept, ...payload };
    },
    updateStoreHouseList(state, { payload }: PayloadAction<HouseListItem[]>) {
      state.houseList = payload;
    },
  },
});
export const { updateUser, updateStoreHouseList } = userSlice.actions;
