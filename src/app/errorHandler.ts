import { Platform } from 'react-native';
import { addAppCrashInfo } from '@/core/analytics';

type Listener = (error: Error) => void;
let showFatalError: Listener = () => {};
/** Reports fatal errors that happen outside rendering to the error page. */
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

/** Writes a crash record for every uncaught error. In development the red box still appears. */
export function installErrorHandler(): void {
  const { ErrorUtils } = globalThis as { ErrorUtils?: ErrorUtils };
  // In browsers the global handler would also report each late script that is still loading.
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
