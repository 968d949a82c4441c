import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { i18nt, type TextKey } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { space, TOUCH_SIZE } from '@/core/theme/layout';
import { UnitType, unitConvert } from '@/core/values/units';
import { SubTouchableOpacity } from '@/ui/controls/SubTouchableOpacity';
import { Icon } from '@/ui/icons/Icon';
import { Card } from '@/ui/page/Card';
import { SubText } from '@/ui/text/SubText';
import { ValueText } from '@/ui/text/ValueText';

type Name = 'power' | 'buy' | 'sell' | 'current' | 'voltage';
interface MeterPhaseInfoViewProps extends Record<Name, number | null> {
  title: TextKey;
}

const { POWER, ENERGY, ELECTRIC_CURRENT, VOLTAGE } = UnitType;
const ROWS = [
  { name: 'power', title: 'report_wire_power', type: POWER },
  { name: 'buy', title: 'daily_purchased_electricity', type: ENERGY },
  { name: 'sell', title: 'daily_grid_connection_volume', type: ENERGY },
  { name: 'current', title: 'device_home_12', type: ELECTRIC_CURRENT },
  { name: 'voltage', title: 'device_home_11', type: VOLTAGE },
] as const;
/** The other rows show when the card is expanded. */
const FIRST_ROWS = 3;

/** The values of one phase. */
export function MeterPhaseInfoView({ title, ...values }: MeterPhaseInfoViewProps) {
  const { appColor } = useUserInterfaceStyle();
  const [isExpanded, setExpanded] = useState(false);
  return (
    <Card style={styles.card}>
      <SubTouchableOpacity
        interval={0}
        aria-expanded={isExpanded}
        onPress={() => setExpanded((is) => !is)}
        style={styles.head}
      >
        <SubText preset="headline" style={styles.title}>
          {i18nt(title)}
        </SubText>
        <Icon
          name="spinner1zhankai"
          size={14}
          color={appColor.text_supplementary}
          style={isExpanded && styles.turned}
        />
      </SubTouchableOpacity>
      {ROWS.slice(0, isExpanded ? undefined : FIRST_ROWS).map(({ name, title: label, type }) => (
        <View key={name} style={styles.row}>
          <SubText preset="note" style={styles.title}>
            {i18nt(label)}
          </SubText>
          <ValueText preset="figureSmall" value={unitConvert({ value: values[name], type })} />
        </View>
      ))}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { paddingTop: 0, gap: space.s },
  head: { minHeight: TOUCH_SIZE, flexDirection: 'row', alignItems: 'center' },
  title: { flex: 1 },
  turned: { transform: [{ rotate: '180deg' }] },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m },
});
