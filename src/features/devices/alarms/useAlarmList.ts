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

/** What to load: the pages after those in `from`, up to a number. */
interface Task {
  from: AlarmPages;
  upTo: number;
}

/** The alarms that match a filter. Remount it for another filter. */
export function useAlarmList(firstFilter: AlarmFilter) {
  const ask = useAsk();
  const [filter] = useState(firstFilter);
  const [read, setRead] = useState(NOTHING_READ);
  const [refreshState, setRefreshState] = useState<RefreshStateType>(HeaderRefreshing);
  const [failed, setFailed] = useState<(Task & { at: number }) | null>(null);
  const readAt = useRef(0);
  const shown = useRef({ page: 0, upTo: 1, refreshState });
  // People may wait at the end for a page that has failed.
  shown.current = { page: read.page, upTo: failed?.upTo ?? Math.max(read.page, 1), refreshState };

  const load = useCallback(
    /** Without `busy` it loads by itself, without any visible sign. */
    async ({ from, upTo }: Task, busy?: RefreshStateType) => {
      if (busy) {
        setRefreshState(busy);
        // Its repetition would replace what people have asked for.
        setFailed(null);
      }
      const answer = await readOn(from, askForPage(ask, filter, busy ? undefined : silent), upTo);
      if (!answer) return;
      if (answer.isSuccess) {
        readAt.current = Date.now();
        setFailed(null);
        // Without news, cards stay as people have left them.
        setRead((known) => (JSON.stringify(known) === JSON.stringify(answer.data) ? known : answer.data));
        setRefreshState(isReadToEnd(answer.data) ? NoMoreData : Idle);
      } else {
        // In a shorter list people would lose their place.
        setFailed({ at: Date.now(), from, upTo: Math.max(upTo, shown.current.page) });
        setRefreshState(Failure);
      }
      return answer;
    },
    [ask, filter],
  );
  useOnShow(
    useCallback(
      (byItself: boolean) => {
        const { page, upTo, refreshState: state } = shown.current;
        // New alarms push down the cards of those who are reading on, and each of their pages is a request.
        const isReadingOn = page > 1 && getElapsed(readAt.current) < AppConfig.FETCH_INTERVAL_TIME;
        if (isReadingOn || state === FooterRefreshing) return;
        void load({ from: NOTHING_READ, upTo }, byItself || page ? undefined : HeaderRefreshing);
      },
      [load],
    ),
  );
  useRetry(failed?.at ?? null, () => failed && load(failed));

  const refresh = async () => {
    const answer = await load({ from: NOTHING_READ, upTo: 1 }, HeaderRefreshing);
    // The former list stays on screen.
    if (answer?.isSuccess === false && read.alarms.length) HudUtil.showToast(i18nt('network_error_tips'));
  };
  const loadMore = () => load({ from: failed?.from ?? read, upTo: read.page + 1 }, FooterRefreshing);
  return { alarms: read.alarms, refreshState, refresh, loadMore };
}
