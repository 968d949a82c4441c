import { Image, StyleSheet, View } from 'react-native';
import { scaleSize } from '@/core/metrics';
import { useUserInterfaceStyle } from '@/core/theme';
import { radius, space } from '@/core/theme/layout';
import { ChargingState } from '@/domain/device/model/statuses';
import { FlowLine } from '@/ui/flow/FlowLine';
import { bend } from '@/ui/flow/path';
import { Icon } from '@/ui/icons/Icon';
import { Spin } from '@/ui/motion/Spin';
import { useAssets } from '@/ui/pictures/assets';
import { ValueText } from '@/ui/text/ValueText';

export type ChargingStateRow = (typeof ChargingState)[keyof typeof ChargingState];

const { CHARGING, NOT_CHARGING, ERROR } = ChargingState;
const WIDTH = scaleSize(332);
/** Converts positions in a picture 332 wide. */
const at = (x: number, y: number) => ({ x: (x * WIDTH) / 332, y: (y * WIDTH) / 332 });
const CABLE = bend([at(50, 134), at(50, 146), at(217, 146), at(217, 134)]);
const DISC = at(50, 120);
const DISC_SIZE = at(26, 0).x;

/** Shows charger and car, and the state of charging. */
export function ChargingPicture({ state }: { state: ChargingStateRow }) {
  const { appColor } = useUserInterfaceStyle();
  const { charging_run, charging_stop } = useAssets();
  const isCharging = state.key === CHARGING.key;
  const isPluggedIn = isCharging || state.key === NOT_CHARGING.key;
  const color = isCharging ? appColor.c8FFF93 : state.key === ERROR.key ? appColor.cFF866F : appColor.cF2F5FE;
  const sign = <Icon name={isCharging ? 'loading1' : 'shandian'} size={14} color={color} />;
  return (
    <View style={styles.picture}>
      <Image source={isPluggedIn ? charging_run : charging_stop} style={styles.image} />
      {isPluggedIn && (
        <FlowLine path={CABLE} flow={isCharging ? 'onward' : 'still'} color={appColor.c44B779} />
      )}
      <View style={styles.disc}>{isCharging ? <Spin turnMs={5000}>{sign}</Spin> : sign}</View>
      {isCharging && (
        <View style={[styles.bubble, { backgroundColor: appColor.c71BB72 }]}>
          <ValueText preset="figureSmall" value={null} color={appColor.basic_black} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { width: WIDTH, height: (WIDTH * 157) / 332, alignSelf: 'center' },
  image: { width: '100%', height: '100%' },
  disc: {
    position: 'absolute',
    left: DISC.x - DISC_SIZE / 2,
    top: DISC.y - DISC_SIZE / 2,
    width: DISC_SIZE,
    height: DISC_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
  },
  bubble: {
    position: 'absolute',
    right: at(70, 0).x,
    top: at(0, 36).y,
    paddingHorizontal: space.m,
    paddingVertical: space.xs,
    borderRadius: radius.control,
  },
});
