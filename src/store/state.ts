import { type Action, createAction, type ThunkDispatch } from '@reduxjs/toolkit';

/** Each feature adds its slice: `interface RootState { house: HouseState }`. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface RootState {}
export type AppDispatch = ThunkDispatch<RootState, undefined, Action>;

/** Resets all state of the account, at sign-out and when its token is refused. */
export const endSession = createAction('session/end');
