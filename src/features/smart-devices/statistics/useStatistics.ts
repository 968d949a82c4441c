import { useMemo } from 'react';
import { EffectActions } from '@/config/EffectActions';
import { PeriodType } from '@/config/enums';
import { i18nt } from '@/core/i18n';
import { UnitType, unitConvert } from '@/core/values/units';
import type { DeviceId } from '@/domain/device/model/records';
import { addUp, type Statistics, toChartParameters } from '@/domain/device/statistics/cards';
import { useAppSelector } from '@/store/hooks';
import { useAnswer } from '@/store/useAnswer';
import type { PeriodChartProps } from '@/ui/charts';
import { useDateBar } from '@/ui/dates/useDateBar';

/** Powers of a day, or energies of a week, month or year. Keep `statistics` while it does not change. */
export function useStatistics(deviceId: DeviceId, statistics: Statistics, initialPeriod?: PeriodType) {
  const { cards, dayKeys, hasDaySums = false, readDay } = statistics;
  const houseZone = useAppSelector(({ house }) => house.info.timezone);
  const dates = useDateBar({ timezone: houseZone || undefined, initialPeriod });
  const { period, date, timezone } = dates.shown;
  const isDay = period.key === PeriodType.Day.key;

  const sumKeys = useMemo(() => cards.flatMap(({ energies }) => energies.map(({ key }) => key)), [cards]);
  const answer = useAnswer(date && `${deviceId} ${dates.question}`, (ask) =>
    ask(EffectActions.REQUEST_MS_DEVICE_CHART, {
      deviceId,
      period,
      ...date!,
      timezone,
      parameterList: isDay ? dayKeys : sumKeys,
      daySumList: hasDaySums ? sumKeys : [],
      dataTransfer: readDay,
    }),
  );

  const { data, state, retry } = answer;
  const frames = useMemo(
    () =>
      cards.map(({ title, powers, energies, sums }) => ({
        title: title && i18nt(title),
        parameters: toChartParameters(isDay ? powers : energies),
        sums: isDay && !hasDaySums ? [] : sums,
      })),
    [cards, isDay, hasDaySums],
  );
  const charts = useMemo(
    () =>
      frames.map(
        ({ sums, ...frame }): PeriodChartProps => ({
          ...frame,
          period,
          date,
          timezone,
          series: data,
          state,
          onRetry: retry,
          sums: sums.map(({ key, title }) => ({
            title: i18nt(title),
            value: unitConvert({ value: addUp(data?.[key]), type: UnitType.ENERGY }),
          })),
        }),
      ),
    [frames, period, date, timezone, data, state, retry],
  );
  return { bar: dates.bar, charts, isRefreshing: answer.isRefreshing, refresh: answer.refresh };
}
