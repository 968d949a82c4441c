import type { ReactNode } from 'react';

/** Options of the dialog that shows the progress of a setting sent to a device. */
export interface DialogSetOptions {
  /** Replaces the default text of the state. */
  tips?: string | null;
  /** Seconds that the device may take, shown as a countdown. */
  totalSecond?: number;
  nextText?: string;
  /** Runs after the button of the last state has closed the dialog. */
  nextCallback?(): void;
}

/** Fields that a passed human check adds to the protected request. */
export type SlidePass = Record<
  'awscToken' | 'awscSessionId' | 'awscSign' | 'awscScene' | 'awscAppKey',
  string
> & { status: true };
export type GooglePass = Record<'googleSiteKey' | 'googleExpectedAction' | 'googleResponse', string>;

interface CheckOptions<Pass> {
  scene: string;
  language?: string;
  foreign?: boolean;
  onSuccess?(pass: Pass): void;
  onCancel?(): void;
}
export interface SlideCheckOptions extends CheckOptions<SlidePass> {
  appKey: string;
  /** Called when a slide fails or the provider does not load. People can try again. */
  onError?(errorCode?: string | number, failCode?: string | number): void;
}
export interface GoogleCheckOptions extends CheckOptions<GooglePass> {
  siteKey: string;
  /** In ms. */
  timeout?: number;
  /** Starts the check at once, without a button. */
  isAtOnce?: boolean;
  onError?(code: number, detail: unknown): void;
}

export interface DevicePasswordOptions {
  /** Why the password is asked for. */
  content?: string;
  /** Shows where the label sits, in place of the general picture. */
  contentView?: ReactNode;
  value?: string;
  /** The value was refused before. */
  valueError?: boolean;
  inputErrorTips?: string;
  /** Decides whether a value can be confirmed. By default every value except an empty one. */
  checkInputValueCallback?(value: string): boolean;
  inputCheckErrorTips?: string;
  positiveClick?(value: string): void;
  negativeClick?(): void;
  onScanClick?(): void;
  /** Called after one of the dialog's buttons has closed it. */
  onDismiss?(): void;
}

export interface DialogHandle<Options> {
  show(options: Options): void;
  /** Closes without calling anyone back. */
  hidden(): void;
}
export interface DialogSetHandle {
  showLoadingView(options?: DialogSetOptions): void;
  showSuccessView(options?: DialogSetOptions): void;
  showFailedView(options?: DialogSetOptions): void;
  hidden(): void;
}

const createRef = <Handle>(): { current: Handle | null } => ({ current: null });

// Each dialog registers itself here when it mounts.
export const dialogSetComponentRef = createRef<DialogSetHandle>();
export const awscComponentRef = createRef<DialogHandle<SlideCheckOptions>>();
export const googleVerifyComponentRef = createRef<DialogHandle<GoogleCheckOptions>>();
export const devicePasswordDialogRef = createRef<DialogHandle<DevicePasswordOptions>>();

/** Closes all of them, because the session has ended. */
export function dismissDialogs(): void {
  for (const { current } of [
    dialogSetComponentRef,
    awscComponentRef,
    googleVerifyComponentRef,
    devicePasswordDialogRef,
  ])
    current?.hidden();
}

/** Shows the progress of a setting sent to a device. For questions and messages use `HudUtil`. */
export const DialogHelper = {
  showSetLoading: (options?: DialogSetOptions) => dialogSetComponentRef.current?.showLoadingView(options),
  showSetSuccess: (options?: DialogSetOptions) => dialogSetComponentRef.current?.showSuccessView(options),
  showSetFailed: (options?: DialogSetOptions) => dialogSetComponentRef.current?.showFailedView(options),
  hideSet: () => dialogSetComponentRef.current?.hidden(),
};
