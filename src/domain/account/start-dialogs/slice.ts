import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { Announcement } from '@/domain/cloud/model';

/** Start dialogs in their order. A run can start at any priority. */
export const DialogConfigStep = {
  USER_PRIVACY: { key: 1, priority: 10 },
  ANNOUNCEMENT: { key: 2, priority: 20 },
  VERSION_UPDATE: { key: 3, priority: 30 },
  BIND_EMAIL: { key: 4, priority: 40 },
} as const;

/** Says which start dialog is open, and its content. */
export interface DialogConfigState {
  canShowPrivacyPolicy: boolean;
  canShowAnnouncement: boolean;
  canShowAppUpgrade: boolean;
  canShowBindEmail: boolean;
  /** True once those who are signed in have seen all that are due. */
  isOver: boolean;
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
declare module '@/store/state' {
  interface RootState {
    dialogConfig: DialogConfigState;
  }
}

const initialState: DialogConfigState = {
  canShowPrivacyPolicy: false,
  canShowAnnouncement: false,
  canShowAppUpgrade: false,
  canShowBindEmail: false,
  isOver: false,
  announcement: null,
  newVersionInfo: null,
};

export const dialogConfigSlice = createSlice({
  name: 'dialogConfig',
  initialState,
  reducers: {
    /** Opening one dialog hides all others. */
    updateDialogConfig: (_state, { payload }: PayloadAction<Partial<DialogConfigState>>) => ({
      ...initialState,
      ...payload,
    }),
    resetDialogConfig: () => initialState,
  },
});
export const { updateDialogConfig, resetDialogConfig } = dialogConfigSlice.actions;
