import { lazy } from 'react';
import { awscComponentRef, devicePasswordDialogRef, googleVerifyComponentRef } from '../core/dialogs';
import { DialogSetView } from './DialogSetView';
import { DialogView } from './DialogView';
import { GlobalDialog } from './verify/GlobalDialog';

const AwscTipDialogView = lazy(async () => ({
  default: (await import('./verify/AwscTipDialogView')).AwscTipDialogView,
}));
const GoogleVerifyDialogView = lazy(async () => ({
  default: (await import('./verify/GoogleVerifyDialogView')).GoogleVerifyDialogView,
}));
const DevicePasswordCheckDialogView = lazy(async () => ({
  default: (await import('./verify/DevicePasswordCheckDialogView')).DevicePasswordCheckDialogView,
}));

/** The dialogs that any part of the app may open, later ones above earlier ones. */
export const GlobalDialogs = () => (
  <>
    <GlobalDialog handle={awscComponentRef} View={AwscTipDialogView} />
    <GlobalDialog handle={googleVerifyComponentRef} View={GoogleVerifyDialogView} />
    <GlobalDialog handle={devicePasswordDialogRef} View={DevicePasswordCheckDialogView} />
    <DialogView />
    <DialogSetView />
  </>
);
