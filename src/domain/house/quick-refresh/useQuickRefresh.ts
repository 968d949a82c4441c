import { useCallback, useEffect, useRef, useState } from 'react';
import { EffectActions } from '@/config/EffectActions';
import { QuickRefreshState } from '@/config/enums';
import { getElapsed } from '@/core/clock';
import { HudUtil } from '@/core/hud';
import { i18nt, type TextKey } from '@/core/i18n';
import { useLogPoint } from '@/domain/cloud/useLogPoint';
import { isLeftToPage } from '@/net/client';
import { useRetry } from '@/net/useRetry';
import type { Result } from '@/store/effects';
import { useAsk } from '@/store/hooks';
import type { HouseId } from '../model/records';

const { NOT_SUPPORT, NOT_START, STARTING, ENABLE } = QuickRefreshState;
const isOffered = (state: QuickRefreshState | null) => state !== null && state !== NOT_SUPPORT;

/** Milliseconds between two checks of the state while it may change by itself. */
const ASK_EVERY: Partial<Record<QuickRefreshState, number>> = { [STARTING]: 5000, [ENABLE]: 20_000 };
/** Milliseconds after which a start counts as failed. */
const STARTS_WITHIN = 60_000;
/** Milliseconds without confirmation by service or device after which the mode counts as ended. */
const SILENT_FOR = 60_000;

/** Reasons for a refused start, with their messages and the names of their log events. */
const REFUSALS: Partial<Record<string, { title: TextKey; message: TextKey; event?: string }>> = {
  REFRESH_NOT_ONLINE: {
    title: 'quick_refresh_tips_6',
    message: 'quick_refresh_tips_7',
    event: 'speed_mode_offline',
  },
  REFRESH_DEVICE_BUSY: {
    title: 'quick_refresh_tips_6',
    message: 'quick_refresh_tips_8',
    event: 'speed_mode_conflict',
  },
  REFRESH_USER_LIMIT: { title: 'quick_refresh_tips_9', message: 'quick_refresh_tips_10' },
};

export interface QuickRefreshOptions {
  houseId: HouseId | null;
  /** Without a device the mode applies to the whole house. */
  device?: { deviceId: HouseId; deviceSn?: string | null; productId?: string | null };
  /** Must be a stable function for the same house and device. */
  askState(): Promise<Result<{ status: QuickRefreshState | null }> | null>;
}

/** Starts the quick mode of a house or a device and follows it until it ends. */
export function useQuickRefresh({ houseId, device, askState }: QuickRefreshOptions) {
  const subject = device ? 'device' : 'house';
  const { deviceId, ...logged } = device ?? {};
  const ask = useAsk(`${houseId} ${deviceId}`);
  const { postLogPoint, updatePageStartTime } = useLogPoint({ logScene: `${subject}SpeedMode`, ...logged });
  const [state, setState] = useState<QuickRefreshState | null>(null);
  /** Null until the first answer. */
  const current = useRef(state);
  const confirmedAt = useRef(0);
  /** When the last start request was answered; infinite while one is running. */
  const answeredAt = useRef(0);

  const change = useCallback(
    (next: QuickRefreshState | null) => {
      confirmedAt.current = Date.now();
      const last = current.current;
      if (next === last) return;
      current.current = next;
      setState(next);
      if (isOffered(next) && !isOffered(last)) postLogPoint({ eventName: `${subject}_speed_mode_enable` });
      if (next === ENABLE) postLogPoint({ eventName: `${subject}_speed_mode_success` });
      updatePageStartTime(`view_${subject}_speed_mode`, next === ENABLE ? Date.now() : 0);
    },
    [subject, postLogPoint, updatePageStartTime],
  );
  const fail = useCallback(() => {
    change(NOT_START);
    HudUtil.showToast(i18nt('quick_refresh_tips_11'));
  }, [change]);

  const [failedAt, setFailedAt] = useState<number | null>(null);
  /** Resolves to true if the service has answered. */
  const requestState = useCallback(async () => {
    const asked = current.current;
    const askedAt = Date.now();
    const answer = await askState();
    if (answer) setFailedAt(answer.isSuccess ? null : Date.now());
    const status = answer?.isSuccess && answer.data.status;
    // Ignore the answer if the state has changed since the question was sent.
    if (!status && asked === ENABLE && getElapsed(confirmedAt.current) > SILENT_FOR) change(NOT_START);
    if (answer && !status && asked === null) change(NOT_SUPPORT);
    if (status && current.current === asked) {
      if (asked !== STARTING || status !== NOT_START) change(status);
      // Before the start request is answered, "not started" is no news, and must not end the attempt.
      else if (askedAt >= answeredAt.current) fail();
    }
    return answer?.isSuccess ?? false;
  }, [askState, change, fail]);

  useEffect(() => {
    change(null);
    void requestState();
  }, [change, requestState]);
  useRetry(failedAt, requestState);

  useEffect(() => {
    const every = state && ASK_EVERY[state];
    if (!every) return;
    const poll = setInterval(() => void requestState(), every);
    let isOver = false;
    const giveUp = async () => {
      // Phones stop timers in the background, so the last answer may be old. Another check would cancel this one.
      clearInterval(poll);
      const isAnswered = await requestState();
      if (isOver || current.current !== STARTING) return;
      if (isAnswered) fail();
      // Without a network nobody knows. It is asked again once the network is back.
      else change(NOT_START);
    };
    const end = state === STARTING ? setTimeout(giveUp, STARTS_WITHIN) : undefined;
    return () => {
      isOver = true;
      clearInterval(poll);
      clearTimeout(end);
    };
  }, [state, requestState, change, fail]);

  /** Resolves to true if the mode is certainly starting. */
  const startQuickRefresh = async (): Promise<boolean> => {
    if (current.current !== NOT_START || houseId === null) return false;
    postLogPoint({ eventName: `click_${subject}_speed_mode` });
    change(STARTING);
    let code: string | undefined;
    answeredAt.current = Number.POSITIVE_INFINITY;
    const answer = await ask(EffectActions.REQUEST_START_QUICK_REFRESH, {
      houseId,
      deviceId,
      errorHandler(status, name) {
        code = name;
        return isLeftToPage(status);
      },
    });
    answeredAt.current = Date.now();
    // A push may have changed the state meanwhile, or the time to start has run out.
    const isStarting = (current.current as QuickRefreshState) === STARTING;
    if (!answer || !isStarting) return false;
    if (answer.isSuccess) {
      const results = answer.data;
      const isRefused = results.length > 0 && results.every(({ status }) => status === 'ERROR');
      if (isRefused) fail();
      return !isRefused;
    }
    // It may have started all the same: its state will tell.
    if (answer.isLost) return false;
    const refusal = REFUSALS[code ?? ''];
    if (refusal) {
      const { title, message, event } = refusal;
      change(NOT_START);
      if (event) postLogPoint({ eventName: `${subject}_${event}` });
      void HudUtil.tell({ title: i18nt(title), message: i18nt(message), confirmText: i18nt('close') });
    } else if (code === 'REFRESH_STATION_IN') {
      // Someone else has started it.
      change(NOT_START);
      void requestState();
    } else if (code === 'REFRESH_NOT_SUPPORT') {
      // Without a message: all of them ask people to try again.
      change(NOT_SUPPORT);
    } else {
      fail();
    }
    return false;
  };

  /** Applies the state from a pushed record. */
  const applyPushedState = useCallback(
    (isOn: boolean) => {
      if (isOn) change(ENABLE);
      else if (current.current === ENABLE) change(NOT_START);
    },
    [change],
  );

  return { quickRefreshState: state, requestState, startQuickRefresh, applyPushedState, postLogPoint };
}
