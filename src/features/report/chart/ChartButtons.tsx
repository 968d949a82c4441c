import { i18nt } from '@/core/i18n';
import { TouchableIconFont } from '@/ui/controls/buttons';
import type { Report } from '../useReport';

interface ChartButtonsProps {
  report: Report;
  onPickPress(): void;
  /** True in full screen, where the second button returns to the page. */
  isFullScreen?: boolean;
  onTurnPress(): void;
}

/** Buttons for choosing the chart's values and for switching to full screen. */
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
