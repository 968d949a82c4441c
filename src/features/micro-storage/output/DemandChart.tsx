import { useUserInterfaceStyle } from '@/core/theme';
import {
  type DemandChartSegment,
  parseDayHourLabelList4Chart,
  parsePeriodLabelList4Chart,
} from '@/domain/micro-storage/plans/demand';
import { BlockChart } from '@/domain/micro-storage/views/BlockChart';
import { LEVEL_COLORS, LEVELS } from './levels';

/** Shows the demand of the house over a day in three levels. */
export function DemandChart({ segments }: { segments: DemandChartSegment[] }) {
  const { appColor } = useUserInterfaceStyle();
  return (
    <BlockChart
      dataList={segments.map((segment) => ({ ...segment, color: appColor[LEVEL_COLORS[segment.type]] }))}
      xMax={24}
      yMax={LEVELS.length}
      xLabelList={parseDayHourLabelList4Chart()}
      yLabelList={parsePeriodLabelList4Chart()}
    />
  );
}
