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

interface Touched {
  question: string;
  timeStamp: string;
}

/** Past days start at their strongest moment: in the last light there is nothing to compare. */
const findStrongest = ({ chartData }: LayoutDay) =>
  chartData['generationPower']?.datas.reduce((best, point) => (point.y > best.y ? point : best));

const toTimeStamp = (moment?: { timeStamp: number | string }): string | null =>
  moment ? String(moment.timeStamp) : null;

/** Only one of the two is set. */
interface Loaded {
  day?: LayoutDay;
  bars?: LayoutPeriod;
}

/**
 * Loads the chart of a period, and the devices' values at the touched point, at first the newest or, on past days, the
 * strongest. New values come by themselves while the roof is shown.
 */
export function useLayoutValues({ houseId, period, date, timezone, newestDay, question }: Shown) {
  const [touched, setTouched] = useState<Touched | null>(null);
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
  const strongest = day && !isNewestDay ? findStrongest(day) : undefined;
  const first = day ? toTimeStamp(strongest ?? day.chartDataList.at(-1)) : (bars?.lastTimeStamp ?? null);

  const isTouched = touched?.question === question;
  const timeStamp = isTouched ? touched.timeStamp : first;
  const bar = isTouched && !isDay ? touched.timeStamp : null;
  const { data: barValues } = useAnswer(bar && `${question} ${bar}`, (ask) =>
    ask(EffectActions.REQUEST_PLANT_SYSTEM_LAYOUT_DEVICE_GENERATION, {
      plantId: houseId,
      periodType: period,
      ...readBarStamp(bar!),
    }),
  );
  const values = useMemo((): LayoutValues | null => {
    if (timeStamp === null) return null;
    if (day) {
      const moment = day.chartDataList.find((each) => toTimeStamp(each) === timeStamp);
      return { seq: moment?.seqId ?? null, day };
    }
    const generationList = bar ? barValues : bars?.generationList;
    return generationList ? { generationList } : null;
  }, [timeStamp, day, bars, bar, barValues]);

  const isComing = isTouched && values === null;

  const latest = useRef({ first, question });
  latest.current = { first, question };
  const wanted = useRef({ timeStamp: '', question });
  const showWanted = useCallback(() => {
    const { first, question } = latest.current;
    // People have chosen another day meanwhile.
    if (wanted.current.question !== question) return;
    const next = wanted.current.timeStamp === first ? null : wanted.current;
    // As a transition, so that the slider stays smooth however many modules are coloured.
    startTransition(() => setTouched(next));
  }, []);
  const isWaiting = useRef(false);
  /** Called when the finger reaches another point of the chart. */
  const touch = useCallback(
    (time: string | number) => {
      wanted.current = { timeStamp: String(time), question: latest.current.question };
      if (isWaiting.current) return;
      isWaiting.current = true;
      setTimeout(() => {
        isWaiting.current = false;
        showWanted();
      }, COLOUR_EVERY);
    },
    [showWanted],
  );

  return {
    state,
    series: day?.chartData ?? bars?.chartData ?? null,
    /** Where the chart's mark starts instead of at the newest point. */
    markedFirst: strongest?.x,
    values,
    /** The time that these values belong to, as the chart names it. */
    timeStamp,
    /** False while loading and after a failure, when missing values mean nothing. */
    isKnown: Boolean(day || bars) && !isComing,
    /** The chart is there, but not yet the values of the touched bar. */
    isComing,
    /** The values shown are current, so live ones can go with them. */
    isNewest: isDay && !isTouched && isNewestDay,
    touch,
    retry,
  } as const;
}
