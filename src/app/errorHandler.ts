import { Platform } from 'react-native';
import { addAppCrashInfo } from '../core/analytics';

type Listener = (error: Error) => void;
let showFatalError: Listener = () => {};
/** A fatal error outside the drawing of a view reaches the screen through here. */
export const onFatalError = (listener: Listener): void => {
  showFatalError = listener;
};

export function recordError(thrown: unknown, isFatal: boolean): void {
  const { message, stack } = (thrown ?? {}) as Partial<Error>;
  addAppCrashInfo({ message: message ?? '', isFatal, stack: stack ?? '' });
  if (isFatal) showFatalError(thrown instanceof Error ? thrown : new Error(String(thrown)));
}

interface ErrorUtils {
  getGlobalHandler(): (error: unknown, isFatal?: boolean) => void;
  setGlobalHandler(handler: (error: unknown, isFatal?: boolean) => void): void;
}

/** Every uncaught error becomes a crash record; in development the red box shows it as well. */
export function installErrorHandler(): void {
  const { ErrorUtils } = globalThis as { ErrorUtils?: ErrorUtils };
  // In a browser it also hears of each screen whose script is still to be loaded.
  if (ErrorUtils && Platform.OS !== 'web') {
    const showRedBox = __DEV__ ? ErrorUtils.getGlobalHandler() : undefined;
    ErrorUtils.setGlobalHandler((error, isFatal = false) => {
      recordError(error, isFatal);
      showRedBox?.(error, isFatal);
    });
    return;
  }
  globalThis.addEventListener?.('error', (event) => recordError(event.error, false));
  globalThis.addEventListener?.('unhandledrejection', (event) => recordError(event.reason, false));
}
