import { useEffect, useRef, useState } from 'react';
import { EffectActions } from '../../config/EffectActions';
import { HouseBarChartParameterType, HouseDayChartParameterType } from '../../domain/charts/houseParameters';
import type { HousePowerAnalysisRecord } from '../../domain/charts/powerAnalysis';
import { silent } from '../../net/client';
import { useAppDispatch, useAppSelector, useAsk } from '../../store/hooks';
import type { PeriodKey } from './model';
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
  const [analysis, setAnalysis] = useState<{ question: string; record: HousePowerAnalysisRecord } | null>(
    null,
  );
  const ask = useAsk(`${question} ${loads}`);

  const load = async () => {
    if (!house || !date) return;
    const periodKey = period.key as PeriodKey;
    const asked = { houseId: house.houseId, periodKey, ...date };
    // The chart already shows the failure.
    void ask(EffectActions.REQUEST_POWER_ANALYSIS_DATA, { ...asked, ...silent }).then((answer) => {
      if (answer?.isSuccess) setAnalysis({ question, record: answer.data });
      else if (answer) setAnalysis((known) => (known?.question === question ? known : null));
    });
    const answer = await ask(EffectActions.REQUEST_HOUSE_CHART, {
      ...asked,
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

  return analysis;
}
