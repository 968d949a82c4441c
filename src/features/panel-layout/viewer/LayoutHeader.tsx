import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppConfig } from '@/config/AppConfig';
import type { PeriodType } from '@/config/enums';
import { i18nt } from '@/core/i18n';
import { wayTo } from '@/core/navigation/navigation';
import { useUserInterfaceStyle } from '@/core/theme';
import { space } from '@/core/theme/layout';
import type { HouseId } from '@/domain/house/model/records';
import { PlantGenerationType, PlantSystemLayoutType } from '@/domain/panel-layout/model';
import { useAppSelector } from '@/store/hooks';
import { TouchableIconFont } from '@/ui/controls/buttons';
import { HeaderFrame } from '@/ui/page/CommonHeaderView';
import { NavigationBack } from '@/ui/page/NavigationBack';
import { Chooser } from './Chooser';
import { PERIODS } from './useSystemLayoutMainView';

interface LayoutHeaderProps {
  houseId: HouseId;
  /** Loggers with an optimizer network. With at least one, a plan can be made from drawings. */
  opCollectorList: readonly unknown[];
  layoutType: PlantSystemLayoutType;
  onLayoutTypeChange(next: PlantSystemLayoutType): void;
}

/** The house's name, the choice of view, and the buttons that open the editors. */
export const LayoutHeader = memo(function LayoutHeader({
  houseId,
  opCollectorList,
  layoutType,
  onLayoutTypeChange,
}: LayoutHeaderProps) {
  const { appColor } = useUserInterfaceStyle();
  const houseName = useAppSelector(({ house }) => house.houseName);
  const mayEdit = useAppSelector(({ house }) => house.permission?.isEditHouseEnable);
  const edit = mayEdit && wayTo('SystemLayoutEditPage', { plantId: houseId });
  const draw =
    mayEdit && opCollectorList.length > 0 && wayTo('SystemLayoutTemplateGuidePage', { plantId: houseId });
  return (
    <HeaderFrame
      title={houseName || AppConfig.NO_DATA_SHOW}
      bgColor={appColor.systemLayoutBgColor}
      left={<NavigationBack />}
      right={
        (edit || draw) && (
          <View style={styles.signs}>
            {draw && (
              <TouchableIconFont name="mode-scan" label={i18nt('system_layout_text_10')} onPress={draw} />
            )}
            {edit && (
              <TouchableIconFont name="redact" label={i18nt('system_layout_edit_page')} onPress={edit} />
            )}
          </View>
        )
      }
    >
      <Chooser
        isPlain
        rows={Object.values(PlantSystemLayoutType)}
        chosen={layoutType}
        onChoose={onLayoutTypeChange}
      />
    </HeaderFrame>
  );
});

interface SystemLayoutDateBarProps {
  generationType: PlantGenerationType;
  period: PeriodType;
  onGenerationTypeChanged(next: PlantGenerationType): void;
  onPeriodTypeChanged(next: PeriodType): void;
}

/** Chooses the values that colour the devices, and their period. */
export const SystemLayoutDateBar = memo(function SystemLayoutDateBar({
  generationType,
  period,
  onGenerationTypeChanged,
  onPeriodTypeChanged,
}: SystemLayoutDateBarProps) {
  return (
    <View style={styles.row}>
      <Chooser
        rows={Object.values(PlantGenerationType)}
        chosen={generationType}
        onChoose={onGenerationTypeChanged}
        style={styles.wide}
      />
      <Chooser
        rows={PERIODS[generationType.key]}
        chosen={period}
        onChoose={onPeriodTypeChanged}
        style={styles.narrow}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  signs: { flexDirection: 'row' },
  row: { flexDirection: 'row', gap: space.s },
  wide: { flex: 3 },
  narrow: { flex: 2 },
});
