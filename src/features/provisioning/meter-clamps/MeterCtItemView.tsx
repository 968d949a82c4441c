import { StyleSheet, View } from 'react-native';
import { i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { radius, space, TOUCH_SIZE } from '@/core/theme/layout';
import { normalizePositiveNumber } from '@/core/values/numbers';
import { labelled, withRemark } from '@/core/values/texts';
import { type MeterCtData, MeterDirectionType } from '@/domain/device/meter/model';
import { SubTouchableOpacity } from '@/ui/controls/SubTouchableOpacity';
import { Field } from '@/ui/forms/Field';
import { SelectField } from '@/ui/forms/SelectField';
import { SubTextInput } from '@/ui/forms/SubTextInput';
import { Card } from '@/ui/page/Card';
import { useAssets } from '@/ui/pictures/assets';
import { SubImage } from '@/ui/pictures/SubImage';
import { SubText } from '@/ui/text/SubText';
import { ClampFlow } from './ClampFlow';
import { type ClampEdit, type ClampFault, getQuotient, turnAround } from './clamps';

interface MeterCtItemViewProps {
  clamp: MeterCtData;
  /** Fault to correct before saving. */
  fault: ClampFault | null;
  onPositionPress(): void;
  onChange(edit: ClampEdit): void;
}

const getErrorAt = (field: ClampFault['field'], fault: ClampFault | null) =>
  fault?.field === field ? i18nt(fault.text) : undefined;

/** Settings of one clamp, or of a group of three. Clamps that measure nothing have neither direction nor ratio. */
export function MeterCtItemView({ clamp, fault, onPositionPress, onChange }: MeterCtItemViewProps) {
  const { name, position, currentRatio } = clamp;
  return (
    <Card style={styles.card}>
      <SubText preset="headline">{name}</SubText>
      <SelectField
        title={i18nt('meter_config_6')}
        value={i18nt(position.title)}
        errorText={getErrorAt('position', fault)}
        onPress={onPositionPress}
      />
      {position.key !== '' && (
        <Field title={withRemark(i18nt('meter_config_7'), i18nt('meter_config_8'))}>
          <DirectionArrow clamp={clamp} onPress={() => onChange(turnAround(clamp))} />
          <ClampFlow position={position.key} />
        </Field>
      )}
      {position.key !== '' && currentRatio && (
        <MeterCtCurrentRatioView clamp={clamp} fault={fault} onChange={onChange} />
      )}
    </Card>
  );
}

function DirectionArrow({ clamp, onPress }: { clamp: MeterCtData; onPress(): void }) {
  const { appColor } = useUserInterfaceStyle();
  const { direction } = clamp.position;
  const isBackward = direction.key === MeterDirectionType.BACKWARD.key;
  return (
    <SubTouchableOpacity
      aria-label={labelled(clamp.name, direction.title && i18nt(direction.title))}
      onPress={onPress}
      style={[styles.arrow, { backgroundColor: appColor.button_grey }]}
    >
      <SubImage
        source={useAssets().ic_meter_config_right}
        style={[styles.arrowPicture, isBackward && styles.turned]}
      />
    </SubTouchableOpacity>
  );
}

function MeterCtCurrentRatioView({ clamp, fault, onChange }: Omit<MeterCtItemViewProps, 'onPositionPress'>) {
  const ratio = { in: null, out: null, ...clamp.currentRatio };
  const title = withRemark(i18nt('meter_config_9'), 'A/A');
  const input = (side: 'in' | 'out') => (
    <SubTextInput
      value={String(ratio[side] ?? '')}
      aria-label={title}
      errorText={getErrorAt(side, fault)}
      clearVisible={false}
      keyboardType="decimal-pad"
      onChangeText={(text) => onChange({ currentRatio: { ...ratio, [side]: normalizePositiveNumber(text) } })}
      style={styles.input}
    />
  );
  return (
    <Field title={title}>
      <View style={styles.ratio}>
        {input('in')}
        <SubText style={styles.sign}>/</SubText>
        {input('out')}
        <SubText style={[styles.sign, styles.quotient]}>{`= ${getQuotient(ratio.in, ratio.out)}`}</SubText>
      </View>
    </Field>
  );
}

const styles = StyleSheet.create({
  card: { gap: space.m },
  arrow: {
    minHeight: TOUCH_SIZE,
    minWidth: TOUCH_SIZE * 2,
    borderRadius: radius.round,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
  },
  arrowPicture: { width: 21, height: 15 },
  turned: { transform: [{ rotate: '180deg' }] },
  // Aligned at the top, because faults are shown below a single field.
  ratio: { flexDirection: 'row', alignItems: 'flex-start', gap: space.s },
  sign: { paddingVertical: space.m },
  input: { flex: 1 },
  quotient: { minWidth: 56 },
});
