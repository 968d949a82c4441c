import { useEffect, useState } from 'react';
import {
  checkIsFirstShowHouseChartByLocal,
  checkIsShowHouseChartParamsLastViewedByLocal,
  saveShowHouseChartParamsLastViewedByLocal,
} from '../../../core/localFlags';
import { useAppSelector } from '../../../store/hooks';
import type { ReportParameterEntry } from '../model';

/** Says from the second start on, until it is closed, that the chart shows what the user chose before. */
export function useLastViewed(parameters: ReportParameterEntry[]) {
  const isLastChoice = useAppSelector(({ report }) => report.isLastChoice);
  const [isDue, setDue] = useState(false);
  useEffect(() => {
    let isHere = true;
    (async () => {
      const isFirst = await checkIsFirstShowHouseChartByLocal();
      await saveShowHouseChartParamsLastViewedByLocal();
      const isWanted = !isFirst && (await checkIsShowHouseChartParamsLastViewedByLocal());
      if (isHere) setDue(isWanted);
    })().catch(() => {});
    return () => {
      isHere = false;
    };
  }, []);
  return {
    isShown: isDue && isLastChoice && parameters.some(({ isDefaultSelected }) => !isDefaultSelected),
    close() {
      setDue(false);
      void saveShowHouseChartParamsLastViewedByLocal(true);
    },
  };
}
