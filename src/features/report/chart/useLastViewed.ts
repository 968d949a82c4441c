import { useAppSelector } from '../../../store/hooks';
import { useLastViewedMark } from '../../../ui/charts/useLastViewedMark';
import type { ReportParameterEntry } from '../model';

/** Says that the chart shows what the user chose before. */
export function useLastViewed(parameters: ReportParameterEntry[]) {
  const isLastChoice = useAppSelector(({ report }) => report.isLastChoice);
  const { isDue, close } = useLastViewedMark('house');
  return {
    isShown: isDue && isLastChoice && parameters.some(({ isDefaultSelected }) => !isDefaultSelected),
    close,
  };
}
