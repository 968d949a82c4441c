import { createAction, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { HouseListItem } from '@/domain/house/model/records';
import type { LoginUser } from './model';

export type UserState = LoginUser & {
  organization: unknown;
  houseList: HouseListItem[];
  /** True once everything about the account has arrived: its settings, the user and the houses. */
  isLoaded: boolean;
};
declare module '@/store/state' {
  interface RootState {
    user: UserState;
  }
}

/** The account with this id no longer exists. */
export const accountCancelled = createAction<LoginUser['id']>('user/accountCancelled');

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
  isLoaded: false,
};

export const userSlice = createSlice({
  name: 'user',
  initialState,
  reducers: {
    /** New data of the same user keep all that does not come with them. */
    updateUser(state, { payload }: PayloadAction<Partial<UserState>>) {
      const { houseList, organization, isLoaded } = state;
      const kept = payload.id === state.id ? { houseList, organization, isLoaded } : {};
      return { ...initialState, ...kept, ...payload };
    },
    updateStoreHouseList(state, { payload }: PayloadAction<HouseListItem[]>) {
      state.houseList = payload;
    },
    markUserLoaded(state) {
      state.isLoaded = true;
    },
  },
});
export const { updateUser, updateStoreHouseList, markUserLoaded } = userSlice.actions;
