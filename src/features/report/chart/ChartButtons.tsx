import { i18nt } from '../../../core/i18n';
import { TouchableIconFont } from '../../../ui/controls/buttons';
import type { Report } from '../useReport';

interface ChartButtonsProps {
  report: Report;
  onPickPress(): void;
  /** The chart has the whole screen, and the other button leaves it. */
  isFullScreen?: boolean;
  onTurnPress(): void;
}

/** Choose what the chart shows, and turn it between its page and the whole screen. */
export const ChartButtons = ({ report, onPickPress, isFullScreen, onTurnPress }: ChartButtonsProps) => (
  <>
    <TouchableIconFont
      name="parameter"
      size={22}
      label={i18nt('device_chart_param_1')}
      disabled={report.offeredParameters.length === 0}
      onPress={onPickPress}
    />
    <TouchableIconFont
      name={isFullScreen ? 'exit_screen' : 'side-screen'}
      size={22}
      label={i18nt(isFullScreen ? 'report_horizontal1' : 'report_horizontal0')}
      disabled={!isFullScreen && !report.house}
      onPress={onTurnPress}
    />
  </>
);
