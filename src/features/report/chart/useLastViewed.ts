import { useAppSelector } from '@/store/hooks';
import { useLastViewedMark } from '@/ui/charts/useLastViewedMark';
import type { ReportParameterEntry } from '../model';

/** Whether to show that the chart uses the user's last selection. */
export function useLastViewed(parameters: ReportParameterEntry[]) {
  const isLastChoice = useAppSelector(({ report }) => report.isLastChoice);
  const { isDue, close } = useLastViewedMark('house');
  return {
    isShown: isDue && isLastChoice && parameters.some(({ isDefaultSelected }) => !isDefaultSelected),
    close,
  };
}
