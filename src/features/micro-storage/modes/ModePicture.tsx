import { StyleSheet, View } from 'react-native';
import { useUserInterfaceStyle } from '@/core/theme';
import { space } from '@/core/theme/layout';
import { Icon } from '@/ui/icons/Icon';
import type { IconName } from '@/ui/icons/icons';
import { TriangleView } from '@/ui/overlays/TriangleView';
import { useAssets } from '@/ui/pictures/assets';
import { SubImage } from '@/ui/pictures/SubImage';

type Battery = 'iconBatteryCharge' | 'iconbatteryDischarge';
interface Way {
  sign: IconName;
  battery: Battery;
  /** True if the energy flows from the battery to the icon. */
  isOutward?: boolean;
}
const WAYS: Record<string, Way[]> = {
  ELEC_COST: [
    { sign: 'timegray', battery: 'iconbatteryDischarge' },
    { sign: 'timegray', battery: 'iconBatteryCharge' },
  ],
  PORTABLE_OUTDOOR: [
    { sign: 'socket-x', battery: 'iconBatteryCharge' },
    { sign: 'appliance', battery: 'iconbatteryDischarge', isOutward: true },
  ],
};

/** Shows where the energy goes in a mode. */
export function ModePicture({ mode }: { mode: string }) {
  const { appColor } = useUserInterfaceStyle();
  const assets = useAssets();
  const ways = WAYS[mode];
  if (!ways)
    return (
      <View style={styles.wide}>
        <SubImage source={assets.energyModePersonalUse} style={styles.filling} resizeMode="contain" />
      </View>
    );
  return (
    <View aria-hidden style={styles.ways}>
      {ways.map(({ sign, battery, isOutward }) => (
        <View key={battery} style={styles.way}>
          <Icon name={sign} size={22} color={appColor.text_supplementary} />
          <View style={[styles.arrow, isOutward && styles.outward]}>
            <View style={[styles.line, { borderColor: appColor.text_tips }]} />
            <TriangleView direction="right" color={appColor.text_tips} />
          </View>
          <SubImage source={assets[battery]} style={styles.battery} resizeMode="contain" />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  wide: { aspectRatio: 1 / 0.399 },
  filling: { width: '100%', height: '100%' },
  ways: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-around', gap: space.m },
  way: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  arrow: { flexDirection: 'row', alignItems: 'center' },
  outward: { transform: [{ scaleX: -1 }] },
  line: { width: 28, borderTopWidth: 2, borderStyle: 'dashed' },
  battery: { width: 40, height: 40 },
});
