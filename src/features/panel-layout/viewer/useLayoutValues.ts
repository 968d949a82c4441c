import { startTransition, useCallback, useMemo, useRef, useState } from 'react';
import { EffectActions } from '@/config/EffectActions';
import { PeriodType } from '@/config/enums';
import { compareYearMonthDay, type DateComponent, type ZoneName } from '@/core/values/dates';
import type { HouseId } from '@/domain/house/model/records';
import {
  getLayoutGenerationData,
  getLayoutPowerDayData,
  type LayoutDay,
  type LayoutPeriod,
  readBarStamp,
} from '@/domain/panel-layout/charts';
import { createDayCache } from '@/domain/panel-layout/dayCache';
import type { DeviceGenerationValue } from '@/domain/panel-layout/readPlan';
import { silent } from '@/net/client';
import { type Result, success } from '@/store/effects';
import { useAsk } from '@/store/hooks';
import { useAnswer } from '@/store/useAnswer';

/** Milliseconds between two colourings while a finger moves the slider. */
const COLOUR_EVERY = 60;

interface Shown {
  houseId: HouseId;
  period: PeriodType;
  date: DateComponent;
  timezone?: ZoneName;
  /** The day of the house's last report. */
  newestDay: DateComponent;
  /** Identifies all of the above, so that late answers to earlier questions are ignored. */
  question: string;
}

/** The devices' values at the touched time. */
export type LayoutValues =
  { seq: string | number | null; day: LayoutDay } | { generationList: DeviceGenerationValue[] };

/** `values` is null if they could not be loaded. */
interface Touched {
  question: string;
  timeStamp: string;
  values: LayoutValues | null;
}

/** Only one of the two is set. */
interface Loaded {
  day?: LayoutDay;
  bars?: LayoutPeriod;
}

/**
 * Loads the chart of a period, and the devices' values at the touched point, at first the newest. New values come
 * by themselves while the roof is shown.
 */
export function useLayoutValues({ houseId, period, date, timezone, newestDay, question }: Shown) {
  const ask = useAsk(question);
  const [touched, setTouchedNow] = useState<Touched | null>(null);
  const getDay = useMemo(
    () =>
      createDayCache((day) => getLayoutPowerDayData({ plantId: houseId, date: day, timezone, ...silent })),
    [houseId, timezone],
  );
  const isDay = period.key === PeriodType.Day.key;
  const isNewestDay = compareYearMonthDay(date, newestDay) >= 0;

  const { data, state, retry } = useAnswer(question, async (): Promise<Result<Loaded>> => {
    if (isDay) {
      const answer = await getDay(date, isNewestDay);
      return answer.isSuccess ? success({ day: answer.data }) : answer;
    }
    const asked = { plantId: houseId, periodType: period, date, timezone, ...silent };
    const answer = await getLayoutGenerationData(asked);
    return answer.isSuccess ? success({ bars: answer.data }) : answer;
  });
  const { day, bars } = data ?? {};
  const newest = useMemo((): { timeStamp: string; values: LayoutValues } | null => {
    const last = day?.chartDataList.at(-1);
    if (day && last) return { timeStamp: String(last.timeStamp), values: { seq: last.seqId, day } };
    if (!bars?.lastTimeStamp) return null;
    return { timeStamp: bars.lastTimeStamp, values: { generationList: bars.generationList } };
  }, [day, bars]);

  const latest = useRef({ day, newest, period, question });
  latest.current = { day, newest, period, question };
  const wanted = useRef({ timeStamp: '', question });
  // As a transition, so that the slider stays smooth however many modules are coloured.
  const setTouched = useCallback((next: Touched | null) => startTransition(() => setTouchedNow(next)), []);
  const showWanted = useCallback(async () => {
    const { timeStamp, question: askedFor } = wanted.current;
    const now = latest.current;
    // People have chosen another day meanwhile.
    if (askedFor !== now.question) return;
    if (timeStamp === now.newest?.timeStamp) return setTouched(null);
    if (now.day) {
      const moment = now.day.chartDataList.find((each) => String(each.timeStamp) === timeStamp);
      return setTouched({
        question: now.question,
        timeStamp,
        values: { seq: moment?.seqId ?? null, day: now.day },
      });
    }
    const answer = await ask(EffectActions.REQUEST_PLANT_SYSTEM_LAYOUT_DEVICE_GENERATION, {
      plantId: houseId,
      periodType: now.period,
      ...readBarStamp(timeStamp),
    });
    if (!answer || wanted.current.timeStamp !== timeStamp) return;
    setTouched({
      question: now.question,
      timeStamp,
      values: answer.isSuccess ? { generationList: answer.data } : null,
    });
  }, [ask, houseId, setTouched]);
  const isWaiting = useRef(false);
  /** Called when the finger reaches another point of the chart. */
  const touch = useCallback(
    (time: string | number) => {
      wanted.current = { timeStamp: String(time), question: latest.current.question };
      if (isWaiting.current) return;
      isWaiting.current = true;
      setTimeout(() => {
        isWaiting.current = false;
        void showWanted();
      }, COLOUR_EVERY);
    },
    [showWanted],
  );

  const isTouched = touched?.question === question;
  return {
    state,
    series: day?.chartData ?? bars?.chartData ?? null,
    values: isTouched ? touched.values : (newest?.values ?? null),
    /** The time that these values belong to, as the chart names it. */
    timeStamp: (isTouched ? touched : newest)?.timeStamp ?? null,
    /** False while loading and after a failure, when missing values mean nothing. */
    isKnown: Boolean(day || bars) && !(isTouched && touched.values === null),
    /** The values shown are current, so live ones can go with them. */
    isNewest: isDay && !isTouched && isNewestDay,
    touch,
    retry,
  } as const;
}
