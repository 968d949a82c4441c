import { StyleSheet, View } from 'react-native';
import { i18nt } from '@/core/i18n';
import { scaleSize } from '@/core/metrics';
import { useUserInterfaceStyle } from '@/core/theme';
import { space } from '@/core/theme/layout';
import { getFlowStateStr } from '@/domain/device/meter/flow';
import { FLOW_DIRECTION, type FlowDirection } from '@/domain/device/meter/model';
import { type AssetKey, useAssets } from '@/ui/pictures/assets';
import { SubImage } from '@/ui/pictures/SubImage';
import { SubText } from '@/ui/text/SubText';
import { AnimatedElecDotStreamView } from './AnimatedElecDotStreamView';

const { GRID, PURCHASING, UNKNOW } = FLOW_DIRECTION;
const METER_WIDTH = 40;
const CLAMP = { width: 16, height: 21 };

/** The wires with their clamps: height above the bottom, and position of the clamp. */
const WIRES = [
  { label: 'L1', bottom: 76, clampLeft: METER_WIDTH - CLAMP.width / 2 - 2.5 },
  { label: 'L2', bottom: 38, clampLeft: (METER_WIDTH - CLAMP.width) / 2 },
  { label: 'L3', bottom: 0, clampLeft: -2 },
];
const LOOKS: Record<'one' | 'three', { height: number; picture: AssetKey; pictureHeight: number }> = {
  one: { height: 204, picture: 'deviceSmartMeter', pictureHeight: 188 },
  three: { height: 284, picture: 'deviceBrimwickMeter', pictureHeight: 270 },
};

interface SmartMeterInfoViewProps {
  isThreePhaseMeter: boolean;
  /** One for each wire. */
  directions: FlowDirection[];
}

/** The meter with its clamps and the flow through them. Power to the right leaves the house. */
export function SmartMeterInfoView({ isThreePhaseMeter, directions }: SmartMeterInfoViewProps) {
  const assets = useAssets();
  const { height, picture, pictureHeight } = LOOKS[isThreePhaseMeter ? 'three' : 'one'];
  const wires = isThreePhaseMeter ? WIRES : [{ ...WIRES[0]!, bottom: 0 }];
  return (
    <View style={{ height: scaleSize(height) }}>
      <SubImage
        source={assets[picture]}
        resizeMode="stretch"
        style={[styles.meter, { width: scaleSize(METER_WIDTH), height: scaleSize(pictureHeight) }]}
      />
      {wires.map(({ label, bottom, clampLeft }, index) => (
        <View key={label} style={[styles.wire, { bottom: scaleSize(bottom) }]}>
          <FlowLine label={label} direction={directions[index] ?? UNKNOW} />
          {isThreePhaseMeter && (
            <View style={[styles.clampPlace, { width: scaleSize(METER_WIDTH) }]}>
              <SubImage
                source={assets.deviceMeterTransformer}
                style={[styles.clamp, { left: scaleSize(clampLeft) }]}
              />
            </View>
          )}
        </View>
      ))}
    </View>
  );
}

function FlowLine({ label, direction }: { label: string; direction: FlowDirection }) {
  const { appColor } = useUserInterfaceStyle();
  const state = getFlowStateStr(direction);
  return (
    <>
      <View style={styles.texts}>
        <SubText preset="caption">{label}</SubText>
        <SubText preset="caption">{state && i18nt(state)}</SubText>
      </View>
      <AnimatedElecDotStreamView
        dotColor={direction === PURCHASING ? appColor.status_warning : appColor.status_success}
        reverse={direction === PURCHASING}
        enable={direction === GRID || direction === PURCHASING}
        isUnknown={direction === UNKNOW}
      />
    </>
  );
}

const styles = StyleSheet.create({
  meter: { position: 'absolute', bottom: 0, alignSelf: 'center' },
  wire: { position: 'absolute', left: space.l, right: space.l, gap: 3 },
  texts: { flexDirection: 'row', justifyContent: 'space-between' },
  clampPlace: { position: 'absolute', bottom: -6, alignSelf: 'center', height: scaleSize(CLAMP.height) },
  clamp: { position: 'absolute', width: scaleSize(CLAMP.width), height: scaleSize(CLAMP.height) },
});
