import { useCallback, useLayoutEffect, useState } from 'react';
import { EffectActions } from '@/config/EffectActions';
import type { AlarmDetail, AlarmInfo } from '@/domain/device/alarms/model';
import { request, useAppDispatch } from '@/store/hooks';

/** Whether an alarm's card is expanded, and the details loaded for it. */
export interface AlarmReading {
  isOpen: boolean;
  /** True if the card has expanded by itself. */
  isUnasked?: boolean;
  state: 'loading' | 'failed' | 'done';
  detail?: AlarmDetail;
}
type Readings = Record<string, AlarmReading | undefined>;

/** Remembers which cards are expanded, as the cards themselves unmount while the list scrolls. */
export function useAlarmDetails(timeZone: string | null, alarms: AlarmInfo[]) {
  const dispatch = useAppDispatch();
  const [readings, setReadings] = useState<Readings>({});

  const change = useCallback(
    (id: string, part: Partial<AlarmReading>) =>
      setReadings((all) => ({ ...all, [id]: { isOpen: true, state: 'loading', ...all[id], ...part } })),
    [],
  );
  const load = useCallback(
    async ({ id, timezone }: AlarmInfo) => {
      if (id === null) return;
      change(String(id), { state: 'loading' });
      const answer = await request(dispatch, EffectActions.REQUEST_DEVICE_ALARM_IFNO, {
        alertId: id,
        timeZone: timeZone ?? timezone,
        isShowLoading: false,
      });
      change(String(id), answer.isSuccess ? { state: 'done', detail: answer.data } : { state: 'failed' });
    },
    [dispatch, timeZone, change],
  );
  const toggle = useCallback(
    (alarm: AlarmInfo, isOpen: boolean) => {
      change(String(alarm.id), { isOpen });
      if (isOpen) void load(alarm);
    },
    [change, load],
  );

  // A single alarm expands by itself.
  const only = alarms.length === 1 ? alarms[0] : undefined;
  useLayoutEffect(() => {
    if (!only) return;
    change(String(only.id), { isUnasked: true });
    toggle(only, true);
  }, [only, change, toggle]);
  return { readings, toggle, load };
}
