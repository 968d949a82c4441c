import type { ReactNode } from 'react';

/** How a setting that was sent to a device is getting on. */
export interface DialogSetOptions {
  /** In place of the text of the state. */
  tips?: string | null;
  /** How long the device may take; people see the seconds count down. */
  totalSecond?: number;
  nextText?: string;
  /** Runs after the button of the last state has closed the dialog. */
  nextCallback?(): void;
}

/** What a passed human check adds to the request that it guards. */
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
  /** A failed slide or a provider that does not load; people may go on trying. */
  onError?(errorCode?: string | number, failCode?: string | number): void;
}
export interface GoogleCheckOptions extends CheckOptions<GooglePass> {
  siteKey: string;
  /** In ms. */
  timeout?: number;
  /** Runs by itself, without the button: people only see the loading indicator. */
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
  /** Whether a value may be confirmed; any but an empty one unless given. */
  checkInputValueCallback?(value: string): boolean;
  inputCheckErrorTips?: string;
  positiveClick?(value: string): void;
  negativeClick?(): void;
  onScanClick?(): void;
  /** Runs after every close by one of the dialog's own buttons. */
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

/** Follows a setting on its way to a device. Questions and messages go through `HudUtil`. */
export const DialogHelper = {
  showSetLoading: (options?: DialogSetOptions) => dialogSetComponentRef.current?.showLoadingView(options),
  showSetSuccess: (options?: DialogSetOptions) => dialogSetComponentRef.current?.showSuccessView(options),
  showSetFailed: (options?: DialogSetOptions) => dialogSetComponentRef.current?.showFailedView(options),
  hideSet: () => dialogSetComponentRef.current?.hidden(),
};
