import { useCallback, useState } from 'react';
import type { HighlightEvent } from '../../ui/charts';
import type { HouseMoment } from '../charts/houseChartTransforms';
import type { Report } from './useReport';

/** The touched time and what was measured then; gone with the chart that it belongs to. */
export function useHighlight({ chart }: Report) {
  const [timeStamp, setTimeStamp] = useState<number | string>('');
  const onHighlightChanged = useCallback(
    ({ nativeEvent }: HighlightEvent) => setTimeStamp(nativeEvent.highlight.timeStamp),
    [],
  );
  const moment: HouseMoment | undefined = chart?.xValueData?.[timeStamp];
  return { moment, onHighlightChanged };
}
