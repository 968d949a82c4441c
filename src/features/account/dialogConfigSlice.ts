import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { Announcement } from '../common/model';

/** Which one of the start dialogs may show, with its content. */
export interface DialogConfigState {
  canShowPrivacyPolicy: boolean;
  canShowAnnouncement: boolean;
  canShowAppUpgrade: boolean;
  canShowBindEmail: boolean;
  announcement: Announcement | null;
  newVersionInfo: VersionUpgradeInfo | null;
}
export interface VersionUpgradeInfo {
  id?: string | number;
  title: string;
  content: string;
  clickStr: string;
  isForce: boolean;
  downloadURL?: string;
  innerVersion?: string | number;
  version?: string;
}
declare module '../../store/state' {
  interface RootState {
    dialogConfig: DialogConfigState;
  }
}

const initialState: DialogConfigState = {
  canShowPrivacyPolicy: false,
  canShowAnnouncement: false,
  canShowAppUpgrade: false,
  canShowBindEmail: false,
  announcement: null,
  newVersionInfo: null,
};

export const dialogConfigSlice = createSlice({
  name: 'dialogConfig',
  initialState,
  reducers: {
    /** Whoever shows one dialog hides the others. */
    updateDialogConfig: (_state, { payload }: PayloadAction<Partial<DialogConfigState>>) => ({
      ...initialState,
      ...payload,
    }),
    resetDialogConfig: () => initialState,
  },
});
export const { updateDialogConfig, resetDialogConfig } = dialogConfigSlice.actions;
