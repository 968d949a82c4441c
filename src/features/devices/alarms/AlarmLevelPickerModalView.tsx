import { StyleSheet } from 'react-native';
import { AlarmLevelType } from '@/config/enums';
import { i18nt } from '@/core/i18n';
import { space } from '@/core/theme/layout';
import { getAlertLevelList, parseAlertLevel } from '@/domain/device/alarms/levels';
import { ChoiceRows } from '@/ui/controls/ChoiceRows';
import { DropDownPopModalView } from '@/ui/overlays/CoverModalView';
import { DialogView } from '@/ui/overlays/DialogView';

export const getLevelTitle = (level: AlarmLevelType): string =>
  i18nt(level === AlarmLevelType.ALL ? 'device_alarm_monitor_3' : level.title);

export interface AlarmLevelPickerModalViewProps {
  visible: boolean;
  topMargin: number;
  /** The key of an `AlarmLevelType`. */
  level: number;
  onItemPress(level: AlarmLevelType): void;
  onCancel(): void;
}

export const AlarmLevelPickerModalView = ({
  level,
  onItemPress,
  ...cover
}: AlarmLevelPickerModalViewProps) => (
  <DropDownPopModalView {...cover}>
    <DialogView label={i18nt('device_alarm_monitor_3')} style={styles.place}>
      <ChoiceRows
        rows={getAlertLevelList()}
        getTitle={getLevelTitle}
        isSelected={(row) => row === parseAlertLevel(level)}
        onSelect={onItemPress}
      />
    </DialogView>
  </DropDownPopModalView>
);

const styles = StyleSheet.create({ place: { paddingHorizontal: space.l } });
