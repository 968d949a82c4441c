import type { ReactNode } from 'react';
import { i18nt } from './i18n';

export const AlertButtonType = { CANCEL: 0, CONFIRM: 1, WARNING: 2 } as const;
export const AlertButtonBarStyleType = { NORMAL: 1, SAMPLE: 2 } as const;
export const LoadingViewType = { WHOLE: 0, CENTER: 1, SETTING: 2 } as const;
type Value<T> = T[keyof T];
export type LoadingViewType = Value<typeof LoadingViewType>;

/** Icons for messages. */
export type DialogIcon = 'alert' | 'tishi' | 'Subtract' | 'shibai';

export interface AlertAction {
  title: string;
  type: Value<typeof AlertButtonType>;
  onPress?(): void;
}
export interface AlertContent {
  title?: string;
  titleIcon?: DialogIcon;
  message?: string;
  messageView?: ReactNode;
  buttonBarStyle?: Value<typeof AlertButtonBarStyleType>;
  actionList?: AlertAction[];
  /**
   * Called when people leave without a button: by the back key, Escape or a tap outside. By default the back
   * key presses the cancel button.
   */
  onDismiss?(): void;
  /** Bound to the current page: only visible there, and closed with it. */
  isOfPage?: boolean;
}
export interface Question extends Pick<AlertContent, 'title' | 'titleIcon' | 'message' | 'messageView'> {
  /** Default: "Confirm". */
  confirmText?: string;
  /** Default: "Cancel". */
  cancelText?: string;
  /** Colours the button red, for actions that cannot be undone. */
  isDanger?: boolean;
}
export interface Message extends Pick<AlertContent, 'title' | 'titleIcon' | 'message' | 'messageView'> {
  /** Default: "OK". */
  confirmText?: string;
}
export interface SheetItem {
  id: unknown;
  title: string;
}
export interface Sheet<Item extends SheetItem = SheetItem> {
  list?: Item[] | null;
  selectedItem?: { id: unknown } | null;
  pickedCallback?(item: Item): void;
}

/** The view that shows toasts, alerts and the loading indicator. It registers itself here when it mounts. */
export interface Hud {
  /** `onStop` is called when people stop waiting, which closes the indicator. */
  startLoading(onStop?: () => void, type?: LoadingViewType): void;
  stopLoading(): void;
  showAlert(content: AlertContent): void;
  showSuccess(content: { message: string; confirmText: string; confirmCallback?(): void }): void;
  /** Closes all questions, because the session has ended. */
  dismissQuestions(): void;
  /** `isOfPage`: it disappears as soon as something else opens. */
  showToast(text: string | null | undefined, durationMs?: number, isOfPage?: boolean): void;
  /** Moves the toast above something that it would cover, given by its upper edge in the window. */
  liftToast(edge: number): void;
  updateSheet(sheet: Sheet): void;
  showNetAlert(content: AlertContent): void;
}
export const hudRef: { current: Hud | null } = { current: null };

export const HudUtil = {
  startLoading: (...options: Parameters<Hud['startLoading']>) => hudRef.current?.startLoading(...options),
  stopLoading: () => hudRef.current?.stopLoading(),
  showAlert: (content: AlertContent) => hudRef.current?.showAlert(content),
  showSuccess: (content: Parameters<Hud['showSuccess']>[0]) => hudRef.current?.showSuccess(content),
  dismissQuestions: () => hudRef.current?.dismissQuestions(),
  showToast: (text: string | null | undefined) => hudRef.current?.showToast(text, 2000),
  /** Says what is wrong on the page in front, and disappears when something else opens. Not for dialogs. */
  showFault: (text: string, durationMs = 2000) => hudRef.current?.showToast(text, durationMs, true),
  showToastLong: (text: string | null | undefined) => hudRef.current?.showToast(text, 3000),
  liftToast: (edge: number) => hudRef.current?.liftToast(edge),
  updateSheet: <Item extends SheetItem>(sheet: Sheet<Item>) =>
    hudRef.current?.updateSheet(sheet as unknown as Sheet),

  /**
   * Asks a question: `if (await HudUtil.ask({ title, message, isDanger }))`. Leaving it means no, or `whenLeft`. If
   * its page closes, the promise never settles, unless `isOfPage` is false.
   */
  ask: <Left = false>({
    confirmText,
    cancelText,
    isDanger,
    whenLeft,
    ...content
  }: Question & Pick<AlertContent, 'isOfPage'> & { whenLeft?: Left }): Promise<boolean | Left> =>
    new Promise((answer) => {
      const no = () => answer(false);
      if (!hudRef.current) return no();
      hudRef.current.showAlert({
        isOfPage: true,
        ...content,
        onDismiss: () => answer(whenLeft ?? false),
        actionList: [
          { title: cancelText ?? i18nt('cancel'), type: AlertButtonType.CANCEL, onPress: no },
          {
            title: confirmText ?? i18nt('confirm'),
            type: isDanger ? AlertButtonType.WARNING : AlertButtonType.CONFIRM,
            onPress: () => answer(true),
          },
        ],
      });
    }),

  /** Shows a message and resolves when its button is pressed. */
  tell: ({ confirmText, ...content }: Message): Promise<void> =>
    new Promise((onPress) =>
      hudRef.current?.showAlert({
        ...content,
        actionList: [{ title: confirmText ?? i18nt('i_know'), type: AlertButtonType.CONFIRM, onPress }],
      }),
    ),

  /** Shows the alert for a lost network. All parts of the app use this one. */
  showNetAlert({
    title,
    titleIcon,
    message,
    messageView,
    callback,
  }: Pick<AlertContent, 'title' | 'titleIcon' | 'message' | 'messageView'> & { callback?(): void } = {}) {
    hudRef.current?.showNetAlert({
      title: title || i18nt('notice_please'),
      message: message || i18nt('net_connect_failed_tips_2'),
      titleIcon,
      messageView,
      actionList: [{ title: i18nt('i_know'), type: AlertButtonType.CONFIRM, onPress: callback }],
    });
  },
};
