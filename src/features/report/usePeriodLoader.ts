import { useEffect, useRef } from 'react';
import { EffectActions } from '@/config/EffectActions';
import { HouseBarChartParameterType, HouseDayChartParameterType } from '@/domain/charts/houseParameters';
import { silent } from '@/net/client';
import { useAppDispatch, useAppSelector, useAsk } from '@/store/hooks';
import { useAnswer } from '@/store/useAnswer';
import { updateStoreChartData } from './slice';
import type { Report } from './useReport';

const DAY_PARAMETERS = Object.values(HouseDayChartParameterType);
const BAR_PARAMETERS = Object.values(HouseBarChartParameterType);

/**
 * Loads the chart and the energy distribution of the shown period, for the page and for full screen: after each
 * change, and each time the house is loaded.
 */
export function usePeriodLoader({ house, period, date, question }: Report) {
  const dispatch = useAppDispatch();
  const loads = useAppSelector(({ report }) => report.loads);
  const ask = useAsk(`${question} ${loads}`);
  const periodKey = period.key;

  const load = async () => {
    if (!house || !date) return;
    const answer = await ask(EffectActions.REQUEST_HOUSE_CHART, {
      houseId: house.houseId,
      periodKey,
      ...date,
      ...silent,
      timezone: house.timezone,
      parameterList: periodKey === 'DAY' ? DAY_PARAMETERS : BAR_PARAMETERS,
    });
    if (!answer) return;
    dispatch(updateStoreChartData({ question, periodKey, answer: answer.isSuccess ? answer.data : {} }));
  };
  const latestLoad = useRef(load);
  latestLoad.current = load;
  // biome-ignore lint/correctness/useExhaustiveDependencies: these two say when to ask
  useEffect(() => void latestLoad.current(), [question, loads]);

  return useAnswer(
    question || null,
    (askQuietly) =>
      askQuietly(EffectActions.REQUEST_POWER_ANALYSIS_DATA, { houseId: house!.houseId, periodKey, ...date! }),
    { isKept: true, revision: loads },
  );
}
