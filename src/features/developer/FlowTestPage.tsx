/*
 * Draws one energy-flow diagram per kind of house from fixed sample readings, so that layouts can
 * be compared on one page. Two buttons drive the samples: one changes how many extra items are
 * passed, the other scales the power values and raises the update counter. On each render the
 * samples pass through grow, then getFlowRows, then FlowDiagram. The constants themselves are
 * never changed.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { FlowDiagram } from '@/domain/house/flow/FlowDiagram';
import { getFlowRows } from '@/domain/house/flow/items';
import type { HouseFlowItem, HouseRealtimeInfo } from '@/domain/house/live/model';
import type { HouseKind } from '@/domain/house/model/kinds';
import { SubmitButton } from '@/ui/controls/buttons';
import { SectionTitle } from '@/ui/page/Card';
import { PageView } from '@/ui/page/PageView';

/**
 * The Record type makes the compiler demand a sample for each HouseKind, so a new kind has to be
 * added here too. Fields left out of a sample stay absent after scaling.
 */
const KINDS: Record<HouseKind, HouseRealtimeInfo> = {
  BATTERY: {
    usePower: 640,
    dischargePower: 640,
    batteryPower: 640,
    batterySoc: 43,
    batteryStatus: 'DISCHARGE',
    wirePower: 0,
    wireStatus: 'STATIC',
  },
  GRID_ONLY: { usePower: 12_340, buyPower: 12_340, wireStatus: 'PURCHASE' },
  SOLAR_BATTERY: {
    generationPower: 5420,
    usePower: 1460,
    gridPower: 860,
    wireStatus: 'GRID_CONNECTED',
    batteryPower: 3100,
    batterySoc: 72,
    batteryStatus: 'CHARGE',
  },
  SOLAR: { generationPower: 318, usePower: 2250, buyPower: 1932, wireStatus: 'PURCHASE' },
  SOLAR_SALE: { generationPower: 102_480, gridPower: 102_480, wireStatus: 'GRID_CONNECTED' },
  OWN_SOLAR_BATTERY: {
    generationPower: 0,
    usePower: 240,
    batteryPower: 240,
    batterySoc: 9,
    batteryStatus: 'DISCHARGE',
    wirePower: 0,
    wireStatus: 'STATIC',
  },
  OWN_SOLAR: { generationPower: 900, usePower: 900, wirePower: 0, wireStatus: 'STATIC' },
  GENERATOR: { dynamoGenPower: 1500, usePower: 1500 },
  OFF_GRID: {
    generationPower: 1204,
    usePower: 90,
    batteryPower: 1114,
    batterySoc: 100,
    batteryStatus: 'CHARGE',
  },
};

/**
 * Taken from the front by slice, so the order here is the order in which presses add them. The
 * last one has a null value, to show an item without a reading.
 */
const EXTRAS: HouseFlowItem[] = [
  { displayType: 'GEN', displayVal: 0, displayFlg: 1 },
  { displayType: 'MICRO', displayVal: 612, displayFlg: 1 },
  { displayType: 'UPS', displayVal: 85, displayFlg: 1 },
  { displayType: 'SMARTLOAD', displayVal: null, displayFlg: 1 },
];

/** Energy flows of all kinds of houses. Each press adds items and power. */
export function FlowTestPage() {
  // Runs from 0 to 4 and back to 0. The modulus 5 is the length of EXTRAS plus one, so change both
  // together.
  const [extraCount, setExtraCount] = useState(0);
  const [factor, setFactor] = useState(1);
  const [updateTime, setUpdateTime] = useState(1);
  // Scales by field name: a key ending in "Power" is multiplied, while the charge level and the
  // statuses pass through. With factor 1.7, usePower 640 becomes 1088 and batterySoc 43 stays 43.
  const grow = (live: HouseRealtimeInfo): HouseRealtimeInfo =>
    Object.fromEntries(
      Object.entries(live).map(([name, value]) => [
        name,
        name.endsWith('Power') ? Number(value) * factor : value,
      ]),
    );
  const change = () => {
    // Grows 1, 1.7, 2.89, 4.91, 8.35, 14.2, and then drops to 0.1, so small values get their turn
    // as well.
    setFactor(factor > 10 ? 0.1 : factor * 1.7);
    setUpdateTime(updateTime + 1);
  };
  // SOLAR_BATTERY is drawn a second time with an empty record, to show a house without readings.
  // That kind therefore occurs twice, and the index is the key because the kind would not be
  // unique.
  return (
    <PageView>
      <SubmitButton
        title={`Extra items: ${extraCount}`}
        onPress={() => setExtraCount((extraCount + 1) % 5)}
      />
      <SubmitButton title="New values" preset="secondary" onPress={change} />
      {[...Object.entries(KINDS), ['SOLAR_BATTERY', {}] as const].map(([kind, live], index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a fixed list
        <View key={index}>
          <SectionTitle>{kind}</SectionTitle>
          <FlowDiagram
            rows={getFlowRows({
              kind: kind as HouseKind,
              live: grow(live),
              extras: EXTRAS.slice(0, extraCount),
            })}
            updateTime={updateTime}
          />
        </View>
      ))}
    </PageView>
  );
}
