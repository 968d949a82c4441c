import { useCallback, useRef, useState } from 'react';
import { AppConfig } from '@/config/AppConfig';
import { EffectActions } from '@/config/EffectActions';
import { AlarmLevelType, RefreshStateType } from '@/config/enums';
import { getElapsed } from '@/core/clock';
import { HudUtil } from '@/core/hud';
import { i18nt } from '@/core/i18n';
import { useOnShow } from '@/core/useOnShow';
import { addDays, getTodayComponent, parseDateComponent } from '@/core/values/dates';
import type { AlarmQuery } from '@/domain/device/alarms/api';
import { type AlarmPages, isReadToEnd, NOTHING_READ, readOn } from '@/domain/device/alarms/pages';
import { silent } from '@/net/client';
import { useRetry } from '@/net/useRetry';
import type { FailureHooks } from '@/store/effects';
import { type Asker, useAsk } from '@/store/hooks';
import type { AlarmFilter } from './filter';

/** Today and the six days before it, in the time zone that is sent along. */
function toQuery({ status, level, timeZone }: AlarmFilter): AlarmQuery {
  const today = getTodayComponent(timeZone);
  const toText = (day: typeof today) => parseDateComponent(day, 'YYYY-MM-DD');
  return {
    timeZone,
    alarmStatus: status,
    levelList: level === AlarmLevelType.ALL.key ? null : [level],
    startDay: toText(addDays(today, -6)),
    endDay: toText(today),
  };
}

const askForPage = (ask: Asker, filter: AlarmFilter, hooks?: FailureHooks) => (page: number) => {
  const asked = { ...toQuery(filter), page, ...hooks };
  const { houseId, deviceId } = filter;
  return deviceId
    ? ask(EffectActions.REQUEST_DEVICE_ALARM_LIST, { ...asked, deviceId })
    : ask(EffectActions.REQUEST_HOUSE_ALARM_LIST, { ...asked, houseId });
};

const { Idle, HeaderRefreshing, FooterRefreshing, NoMoreData, Failure } = RefreshStateType;

/** The alarms that match a filter. Remount it for another filter. */
export function useAlarmList(firstFilter: AlarmFilter) {
  const ask = useAsk();
  const [filter] = useState(firstFilter);
  const [read, setRead] = useState(NOTHING_READ);
  const [refreshState, setRefreshState] = useState<RefreshStateType>(HeaderRefreshing);

  /** `from` says what to repeat: the next page, or the whole list. */
  const [failed, setFailed] = useState<{ at: number; from: AlarmPages } | null>(null);
  const shown = useRef({ page: 0, refreshState });
  shown.current = { page: read.page, refreshState };
  const readAt = useRef(0);
  const load = useCallback(
    /** Without `busy` it loads by itself, without any visible sign. */
    async (from: AlarmPages, busy?: RefreshStateType) => {
      const { page, refreshState: state } = shown.current;
      if (busy) setRefreshState(busy);
      const sign = busy ?? state;
      // In a shorter list people would lose their place. After a failure they may wait at its end for the next page.
      const isEnd = sign === FooterRefreshing || sign === Failure;
      const upTo = busy === HeaderRefreshing ? 1 : page + Number(isEnd);
      const answer = await readOn(from, askForPage(ask, filter, busy ? undefined : silent), upTo);
      if (!answer) return;
      setFailed(answer.isSuccess ? null : { at: Date.now(), from });
      if (answer.isSuccess) readAt.current = Date.now();
      // Without news, cards stay as people have left them.
      if (answer.isSuccess)
        setRead((known) => (JSON.stringify(known) === JSON.stringify(answer.data) ? known : answer.data));
      const end = answer.isSuccess && isReadToEnd(answer.data) ? NoMoreData : Idle;
      setRefreshState(answer.isSuccess ? end : Failure);
      return answer;
    },
    [ask, filter],
  );
  useOnShow(
    useCallback(
      (byItself: boolean) => {
        const { page, refreshState: state } = shown.current;
        // New alarms push down the cards of those who are reading on, and each of their pages is a request.
        const isReadingOn = page > 1 && getElapsed(readAt.current) < AppConfig.FETCH_INTERVAL_TIME;
        if (isReadingOn || state === FooterRefreshing) return;
        void load(NOTHING_READ, byItself || page ? undefined : HeaderRefreshing);
      },
      [load],
    ),
  );
  const next = failed?.from ?? read;
  useRetry(failed?.at ?? null, () => load(next));

  const refresh = async () => {
    const answer = await load(NOTHING_READ, HeaderRefreshing);
    // The former list stays on screen.
    if (answer?.isSuccess === false && read.alarms.length) HudUtil.showToast(i18nt('network_error_tips'));
  };
  return { alarms: read.alarms, refreshState, refresh, loadMore: () => load(next, FooterRefreshing) };
}
