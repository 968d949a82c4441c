import { lazy } from 'react';
import { awscComponentRef, devicePasswordDialogRef, googleVerifyComponentRef } from '@/core/dialogs';
import { keepLoading } from '@/net/reachability';
import { DialogSetView } from '@/ui/overlays/DialogSetView';
import { GlobalDialog } from '@/ui/overlays/GlobalDialog';

const AwscTipDialogView = lazy(async () => ({
  default: (await keepLoading(() => import('@/domain/cloud/human-check/AwscTipDialogView')))
    .AwscTipDialogView,
}));
const GoogleVerifyDialogView = lazy(async () => ({
  default: (await keepLoading(() => import('@/domain/cloud/human-check/GoogleVerifyDialogView')))
    .GoogleVerifyDialogView,
}));
const DevicePasswordCheckDialogView = lazy(async () => ({
  default: (await keepLoading(() => import('@/domain/device/setup/DevicePasswordCheckDialogView')))
    .DevicePasswordCheckDialogView,
}));

/** Dialogs that any part of the app may open. Later ones lie on top. */
export const GlobalDialogs = () => (
  <>
    <GlobalDialog handle={awscComponentRef} View={AwscTipDialogView} />
    <GlobalDialog handle={googleVerifyComponentRef} View={GoogleVerifyDialogView} />
    <GlobalDialog handle={devicePasswordDialogRef} View={DevicePasswordCheckDialogView} />
    <DialogSetView />
  </>
);
