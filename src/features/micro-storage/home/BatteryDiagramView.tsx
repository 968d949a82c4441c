import { StyleSheet, View } from 'react-native';
import { i18nt } from '@/core/i18n';
import { setFontSize } from '@/core/metrics';
import { useUserInterfaceStyle } from '@/core/theme';
import { addAlphaToColor } from '@/core/theme/colors';
import { radius, space } from '@/core/theme/layout';
import { unitConvert } from '@/core/values/units';
import type { DeviceStatusRow } from '@/domain/device/model/statuses';
import { TouchableIconFont } from '@/ui/controls/buttons';
import { AnimatedDisplayView } from '@/ui/motion/AnimatedDisplayView';
import { Card } from '@/ui/page/Card';
import { useAssets } from '@/ui/pictures/assets';
import { SubImage } from '@/ui/pictures/SubImage';
import { CommonLoadingView } from '@/ui/states/loading';
import { useIsStale } from '@/ui/states/staleness';
import { SubText } from '@/ui/text/SubText';
import { ValueText } from '@/ui/text/ValueText';

export interface BatteryDiagramViewProps {
  /** Percent. */
  soc: number | null;
  workState?: DeviceStatusRow;
  isHeating: boolean;
  /** True while the unit is in its quick mode. */
  refreshIsOpen: boolean;
  /** True while the quick mode is starting. */
  refreshIsLoading: boolean;
  /** Undefined while the unit is offline. */
  refreshSwitchPress?(): void;
  refreshTipsPress(): void;
  onHeatingPress(): void;
  updateTime?: number;
}

const MARKS = [1, 2, 3, 4, 5];
/** Number of filled marks. Each of the five stands for a fifth, and is filled from its half on. */
const getFullMarks = (soc: number | null): number => Math.min(5, Math.round((soc ?? 0) / 20));

/** Shows the level of the battery. */
export function BatteryDiagramView({
  soc,
  workState,
  isHeating,
  refreshIsOpen,
  refreshIsLoading,
  refreshSwitchPress,
  refreshTipsPress,
  onHeatingPress,
  updateTime,
}: BatteryDiagramViewProps) {
  const { appColor } = useUserInterfaceStyle();
  const assets = useAssets();
  const isStale = useIsStale();
  const isFast = refreshIsOpen && !isStale;
  const level = (
    <ValueText
      preset="display"
      value={unitConvert({ value: soc, defaultUnit: '%' })}
      style={{ fontSize: setFontSize(34), lineHeight: setFontSize(40) }}
    />
  );
  return (
    <Card style={styles.card}>
      <SubImage source={assets.microStorageFlowBattery} resizeMode="contain" style={styles.picture} />
      <View style={styles.level}>
        <SubText preset="note">{i18nt((!isStale && workState?.title) || 'device_type_4')}</SubText>
        <AnimatedDisplayView triggerKey={updateTime} maxSize={1.15} origin="left" childComponent={level} />
        <View style={styles.marks}>
          {MARKS.map((mark) => (
            <View
              key={mark}
              style={[
                styles.mark,
                {
                  backgroundColor: addAlphaToColor(
                    appColor.chart_green_5,
                    mark <= getFullMarks(soc) ? 100 : 24,
                  ),
                },
              ]}
            />
          ))}
        </View>
      </View>
      <View>
        {refreshIsLoading ? (
          <View style={styles.loading}>
            <CommonLoadingView size={22} />
          </View>
        ) : (
          <TouchableIconFont
            name="fast"
            label={i18nt('micro_storage_quick_refresh')}
            isOn={isFast}
            size={22}
            color={isFast ? appColor.status_warning : appColor.text_body}
            disabled={!refreshSwitchPress}
            onPress={refreshSwitchPress}
            style={[styles.round, { backgroundColor: appColor.card_bg_2 }]}
          />
        )}
        <TouchableIconFont
          name="Question"
          label={i18nt('quick_refresh_tips_16')}
          size={20}
          onPress={refreshTipsPress}
        />
        {isHeating && !isStale && (
          <TouchableIconFont
            name="heat-power"
            label={i18nt('device_micro_storage_38')}
            size={20}
            color={appColor.status_warning}
            onPress={onHeatingPress}
          />
        )}
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.l,
    paddingVertical: space.s,
    paddingRight: space.s,
  },
  picture: { width: 84, height: 84 },
  level: { flex: 1, alignItems: 'flex-start', gap: space.xs },
  marks: { flexDirection: 'row', gap: 3 },
  mark: { width: 20, height: 7, borderRadius: 3 },
  round: { borderRadius: radius.round },
  loading: { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
});
