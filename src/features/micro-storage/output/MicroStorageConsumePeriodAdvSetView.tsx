import { StyleSheet, View } from 'react-native';
import { i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { radius, space } from '@/core/theme/layout';
import { ConsumeDemandPeriodType } from '@/domain/micro-storage/model';
import { TouchableIconFont } from '@/ui/controls/buttons';
import { SubText } from '@/ui/text/SubText';
import { LEVELS, type Level } from './levels';

const STEP = 100;

interface PeriodSettingViewProps {
  title: string;
  /** W */
  value: number;
  onValueChanged(value: number): void;
  minPower?: number;
  maxPower?: number;
}

function PeriodSettingView({
  title,
  value,
  onValueChanged,
  minPower = 0,
  maxPower = 800,
}: PeriodSettingViewProps) {
  const { appColor } = useUserInterfaceStyle();
  const stepper = (name: 'decrease' | 'augment', next: number, isDisabled: boolean) => (
    <TouchableIconFont
      name={name}
      label={`${title} ${next} W`}
      interval={200}
      disabled={isDisabled}
      onPress={() => onValueChanged(next)}
    />
  );
  return (
    <View style={styles.setting}>
      <SubText style={styles.title}>{title}</SubText>
      <View style={[styles.stepper, { backgroundColor: appColor.card_bg_2 }]}>
        {stepper('decrease', Math.max(minPower, value - STEP), value <= minPower)}
        <SubText preset="figureSmall" style={styles.value}>{`${value} W`}</SubText>
        {stepper('augment', Math.min(maxPower, value + STEP), value >= maxPower)}
      </View>
    </View>
  );
}

/** Edits the power of each level. */
export const MicroStorageConsumePeriodAdvSetView = ({
  powers,
  onPeriodPowerChange,
}: {
  powers: Record<Level, number>;
  onPeriodPowerChange(level: Level, power: number): void;
}) => (
  <View style={styles.settings}>
    <SubText preset="note" tone="quiet">
      {i18nt('use_power_range_tip')}
    </SubText>
    {LEVELS.map((level) => (
      <PeriodSettingView
        key={level}
        title={i18nt(ConsumeDemandPeriodType[level].title)}
        value={powers[level]}
        onValueChanged={(power) => onPeriodPowerChange(level, power)}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({
  settings: { gap: space.s, paddingHorizontal: space.l, paddingBottom: space.l },
  setting: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.s },
  title: { flexGrow: 1 },
  stepper: { flexDirection: 'row', alignItems: 'center', borderRadius: radius.card },
  value: { minWidth: 64, textAlign: 'center' },
});
