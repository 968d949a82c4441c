import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useUserInterfaceStyle } from '@/core/theme';
import { space } from '@/core/theme/layout';
import { UnitType, unitConvert } from '@/core/values/units';
import { OptionBoxes } from '@/ui/controls/OptionBoxes';
import { FlowCard } from '@/ui/flow/FlowCard';
import { FlowDisc } from '@/ui/flow/FlowDisc';
import { FlowLine, type FlowLineProps } from '@/ui/flow/FlowLine';
import { bend } from '@/ui/flow/path';
import { useAssets } from '@/ui/pictures/assets';
import { Part } from './Part';

const FLOWS: FlowLineProps['flow'][] = ['onward', 'back', 'still', 'unknown'];
const DISC = 60;
const SUN = { x: 34, y: 34 };
const BATTERY = { x: 254, y: 34 };
/** From disc to disc, and around two corners down to the card. */
const ACROSS = bend([
  { x: SUN.x + DISC / 2, y: 34 },
  { x: BATTERY.x - DISC / 2, y: 34 },
]);
const DOWN = bend([
  { x: BATTERY.x, y: 64 },
  { x: BATTERY.x, y: 84 },
  { x: 80, y: 84 },
  { x: 80, y: 112 },
]);

const power = (value: number | null) => unitConvert({ value, type: UnitType.POWER });

export function Flows() {
  const { appColor } = useUserInterfaceStyle();
  const assets = useAssets();
  const [flow, setFlow] = useState(FLOWS[0] ?? 'onward');
  return (
    <Part title="Energy flow">
      <OptionBoxes
        label="Flow"
        options={FLOWS.map((value) => ({ value, title: value }))}
        isSelected={(value) => value === flow}
        onSelect={setFlow}
      />
      <View style={{ backgroundColor: appColor.background_default }}>
        <FlowLine path={ACROSS} flow={flow} color={appColor.generationPower} power={3000} />
        <FlowLine path={DOWN} flow={flow} color={appColor.chargingPower} power={300} />
        <FlowDisc picture={assets.flowSolarImg} color={appColor.generationPower} center={SUN} size={DISC} />
        <FlowDisc
          picture={assets.flowBatteryImg}
          color={appColor.chargingPower}
          level={72}
          sign={assets.flowSolarImg}
          signColor={appColor.generationPower}
          center={BATTERY}
          size={DISC}
        />
        <View style={styles.cards}>
          <FlowCard
            title="Grid"
            value={power(615)}
            note="L3"
            picture={assets.flowGridImg}
            style={styles.card}
          />
          <FlowCard
            title="Plugs"
            value={power(0)}
            count={2}
            picture={assets.flowLoad1Img}
            style={styles.card}
          />
        </View>
      </View>
    </Part>
  );
}

const styles = StyleSheet.create({
  cards: { flexDirection: 'row', gap: space.m, marginTop: 112 },
  card: { flex: 1 },
});
