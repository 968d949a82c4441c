import { useEffect, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react';
import { AccessibilityInfo, AppState, Platform, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import {
  AlertButtonType,
  type AlertContent,
  hudRef,
  LoadingViewType,
  type Sheet,
  type SheetItem,
} from '@/core/hud';
import { getFrontPage } from '@/core/navigation/navigation';
import { useFrontPage } from '@/core/navigation/useFrontPage';
import { useUserInterfaceStyle } from '@/core/theme';
import { radius, space } from '@/core/theme/layout';
import { useKeyboard } from '../forms/useKeyboard';
import { useBackKeyGuard } from '../leaving/useBackKeyGuard';
import { Appear } from '../motion/Appear';
import { useCover, useIsCovered } from '../page/Covered';
import { shownFooter } from '../page/Footer';
import { LoadingView } from '../states/loading';
import { SubText } from '../text/SubText';
import { ActionList } from './ActionList';
import { AlertView } from './AlertView';
import { Cover, openSheets } from './Cover';
import { useDoubleTapGuard } from './DoubleTapGuard';

const CLOSED: Sheet & { page?: string } = { list: null };
const NO_TOAST: ToastProps & { page?: string } = { text: '' };

/** Shows sheets, alerts, toasts and the loading indicator above all screens. */
export function HudView() {
  const [loading, setLoading] = useState<{ type: LoadingViewType; onStop?: () => void } | null>(null);
  const [alerts, setAlerts] = useState<(AlertContent & { page?: string })[]>([]);
  const [netAlert, setNetAlert] = useState<AlertContent | null>(null);
  const [toast, setToast] = useState(NO_TOAST);
  const [sheet, setSheet] = useState(CLOSED);
  const toastTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const pickedCallback = useRef<Sheet['pickedCallback']>(undefined);

  const frontPage = useFrontPage();
  /** One at a time, a lost network first. */
  const alert = netAlert ?? alerts.findLast(({ page }) => !page || page === frontPage);

  const showAlert = (content: AlertContent) => {
    const page = content.isOfPage ? getFrontPage() : undefined;
    setAlerts((others) => [...others, { ...content, page }]);
  };
  const dismissAlert = () =>
    netAlert ? setNetAlert(null) : setAlerts((others) => others.filter((other) => other !== alert));
  const updateSheet = (next: Sheet) => {
    pickedCallback.current = next.pickedCallback;
    setSheet({ ...next, page: getFrontPage() });
  };
  const pick = (item: SheetItem) => {
    const callback = pickedCallback.current;
    updateSheet(CLOSED);
    callback?.(item);
  };

  useImperativeHandle(hudRef, () => ({
    startLoading: (onStop, type = LoadingViewType.WHOLE) => setLoading({ type, onStop }),
    stopLoading: () => setLoading(null),
    showAlert,
    showSuccess: ({ message, confirmText, confirmCallback }) =>
      showAlert({
        message,
        actionList: [{ title: confirmText, type: AlertButtonType.CONFIRM, onPress: confirmCallback }],
      }),
    dismissQuestions() {
      setAlerts([]);
      updateSheet(CLOSED);
    },
    showToast(text, durationMs = 2000, isOfPage = false) {
      if (text == null) return;
      const page = isOfPage ? getFrontPage() : undefined;
      whenInFront(() => {
        clearTimeout(toastTimer.current);
        const duration = Math.max(durationMs, getReadingTime(text));
        toastTimer.current = setTimeout(() => setToast(NO_TOAST), duration);
        setToast({ text, page });
        // On other systems the toast is a live region, which screen readers read by themselves.
        if (Platform.OS === 'ios') AccessibilityInfo.announceForAccessibility(text);
      });
    },
    liftToast: (edge) => whenInFront(() => setToast((shown) => ({ ...shown, edge }))),
    updateSheet,
    showNetAlert: setNetAlert,
  }));

  if (toast.page && toast.page !== frontPage) setToast(NO_TOAST);
  const isCovered = useIsCovered();
  // Only what opens takes a fault away: it may come from a choice in a sheet that is still closing.
  useEffect(() => {
    if (isCovered) setToast((shown) => (shown.page ? NO_TOAST : shown));
  }, [isCovered]);

  const rows = (sheet.page === frontPage && sheet.list) || [];
  const isAsking = Boolean(alert) || rows.length > 0;
  useCover(isAsking, () => {
    if (loading !== null) return;
    if (netAlert) dismissAlert();
    else if (alert) leave(alert, dismissAlert);
    else updateSheet(CLOSED);
  });
  const isLongWait = useLongWait(loading !== null);
  // One question may follow another, and people may stop waiting, without any change of the cover.
  useDoubleTapGuard(isLongWait || alert);
  const stopWaiting = () => {
    setLoading(null);
    loading?.onStop?.();
  };
  const leaveLoading = isLongWait ? stopWaiting : undefined;
  useBackKeyGuard(loading !== null, leaveLoading);

  return (
    // Keeps VoiceOver out of a sheet below a question. `collapsable` keeps phones from rebuilding the layer while the
    // question moves.
    <View
      accessibilityViewIsModal={isAsking}
      collapsable={false}
      style={[StyleSheet.absoluteFill, styles.layer]}
    >
      <Cover visible={rows.length > 0} position="bottom" onCancel={() => updateSheet(CLOSED)}>
        <ActionList
          titles={rows.map(({ title }) => title)}
          selectedIndex={rows.findIndex(({ id }) => id === sheet.selectedItem?.id)}
          onPick={(index) => rows[index] && pick(rows[index])}
          onCancel={() => updateSheet(CLOSED)}
        />
      </Cover>
      <AlertView
        content={alert}
        onActionPress={dismissAlert}
        onBesidePress={alert?.onDismiss && (() => leave(alert, dismissAlert))}
      />
      {toast.text ? <ToastView {...toast} /> : null}
      <LoadingView isLoading={loading !== null} type={loading?.type} onLeave={leaveLoading} />
    </View>
  );
}

/** Runs at once, or when people come back to the app: nobody reads a toast on a phone that is put away. */
function whenInFront(run: () => void): void {
  if (AppState.currentState !== 'background') {
    run();
    return;
  }
  const foreground = AppState.addEventListener('change', (state) => {
    if (state !== 'active') return;
    foreground.remove();
    run();
  });
}

/** Milliseconds after which people can continue without the answer. It may never come. */
const LONG_WAIT = 8000;
function useLongWait(isWaiting: boolean): boolean {
  const [isLong, setLong] = useState(false);
  useEffect(() => {
    if (!isWaiting) return;
    const timer = setTimeout(() => setLong(true), LONG_WAIT);
    return () => {
      clearTimeout(timer);
      setLong(false);
    };
  }, [isWaiting]);
  return isLong;
}

/** Closes a question like its cancel button does. A message without one has to be read. */
function leave({ actionList = [], onDismiss }: AlertContent, dismiss: () => void) {
  const cancel = actionList.find(({ type }) => type === AlertButtonType.CANCEL);
  if (!onDismiss && !cancel && actionList.length) return;
  dismiss();
  (onDismiss ?? cancel?.onPress)?.();
}

/** Keeps toasts above the tab bar, and above the last button of pages without a footer. */
const USUAL_ROOM = 88;

/** Space below a toast. A footer grows with its texts and rises with the keyboard. */
function useToastRoom(): number {
  const window = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const { keyboardHeight } = useKeyboard();
  const [footerTop, setFooterTop] = useState<number>();
  // biome-ignore lint/correctness/useExhaustiveDependencies: the keyboard moves the footer
  useLayoutEffect(() => {
    shownFooter.current?.measureInWindow((_x, top) => setFooterTop(top));
  }, [keyboardHeight]);
  return footerTop ? window.height - footerTop : USUAL_ROOM + (keyboardHeight || bottom);
}

/** Milliseconds in which people notice and read a text. One letter of these scripts is a syllable or a word. */
const getReadingTime = (text: string) =>
  1000 + 40 * text.replace(/[\u3040-\u30ff\u4e00-\u9fff\uac00-\ud7af]/g, '...').length;

interface ToastProps {
  text: string;
  /** Upper edge of what the toast must not cover. */
  edge?: number;
}

function ToastView({ text, edge }: ToastProps) {
  const { appColor } = useUserInterfaceStyle();
  const { height } = useWindowDimensions();
  const lowest = useToastRoom();
  const { top } = useSafeAreaInsets();
  const isAboveSheet = openSheets.useValue() > 0;
  // What lies in the upper half is far enough away.
  const paddingBottom = edge && edge > height / 2 ? Math.max(lowest, height - edge) : lowest;
  return (
    <View
      role="status"
      aria-live="polite"
      style={[
        StyleSheet.absoluteFill,
        styles.toastPlace,
        isAboveSheet ? { paddingTop: top + space.s } : [styles.low, { paddingBottom }],
      ]}
    >
      <Appear style={[styles.toast, { backgroundColor: appColor.t1F252C }]}>
        <SubText tone="inverse" style={styles.toastText}>
          {text}
        </SubText>
      </Appear>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { pointerEvents: 'box-none' },
  toastPlace: {
    pointerEvents: 'none',
    alignItems: 'center',
    paddingHorizontal: space.xl,
  },
  low: { justifyContent: 'flex-end' },
  toast: { paddingVertical: space.m, paddingHorizontal: space.l, borderRadius: radius.card },
  toastText: { textAlign: 'center' },
});
