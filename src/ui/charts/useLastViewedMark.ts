import { useCallback, useEffect, useState } from 'react';
import {
  checkIsFirstShowChartByLocal,
  checkIsShowChartParamsLastViewedByLocal,
  saveShowChartParamsLastViewedByLocal,
} from './lastViewedMarks';

/**
 * Whether to show that the chart's parameters are those viewed last. True from the second visit until people
 * close the hint.
 */
export function useLastViewedMark(kind: 'house' | 'device') {
  const [isDue, setDue] = useState(false);
  useEffect(() => {
    let isHere = true;
    (async () => {
      const isFirst = await checkIsFirstShowChartByLocal(kind);
      await saveShowChartParamsLastViewedByLocal(kind);
      const isWanted = !isFirst && (await checkIsShowChartParamsLastViewedByLocal(kind));
      if (isHere) setDue(isWanted);
    })().catch(() => {});
    return () => {
      isHere = false;
    };
  }, [kind]);
  const close = useCallback(() => {
    setDue(false);
    void saveShowChartParamsLastViewedByLocal(kind, true);
  }, [kind]);
  return { isDue, close };
}
