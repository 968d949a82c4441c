import { StyleSheet, View } from 'react-native';
import { i18nt } from '@/core/i18n';
import { WINDOW_HEIGHT } from '@/core/metrics';
import { space, TOUCH_SIZE } from '@/core/theme/layout';
import { SubmitButton } from '@/ui/controls/buttons';
import { SubTouchableOpacity } from '@/ui/controls/SubTouchableOpacity';
import { Float } from '@/ui/motion/Float';
import { useAssets } from '@/ui/pictures/assets';
import { SubImage } from '@/ui/pictures/SubImage';
import { NoCardView } from '@/ui/states/NoCardView';
import { SubText } from '@/ui/text/SubText';

/** Views of a tab without a house, with one that was deleted or is no longer shared, and with a house that has no devices. */

/**
 * Centres a view on all tabs alike, however high their headers are: only their lower edge is the same. `used` is
 * the height of the view, a header and the tab bar.
 */
const roomBelow = (used: number) => Math.max(0, (WINDOW_HEIGHT - used) / 2);

export interface NoFamilyViewProps {
  onStartPress?(): void;
}

export function NoFamilyView({ onStartPress }: NoFamilyViewProps) {
  const assets = useAssets();
  return (
    <View style={styles.page}>
      <View>
        <Float>
          <SubImage source={assets.noFamilyContentHouse} resizeMode="contain" style={styles.house} />
        </Float>
        <SubImage source={assets.noFamilyContentShadow} resizeMode="contain" style={styles.shadow} />
      </View>
      <SubText preset="headline" style={styles.text}>
        {i18nt('start_create_my_family')}
      </SubText>
      {onStartPress && <SubmitButton title={i18nt('start')} onPress={onStartPress} style={styles.button} />}
      <View style={[styles.below, { maxHeight: roomBelow(380) }]} />
    </View>
  );
}

export function HouseDeletedView() {
  const assets = useAssets();
  const tips = `${i18nt('own_house_gone')}\n${i18nt('own_house_switch')}`;
  return <NoCardView image={assets.plantListEmpyt} tips={tips} />;
}

export interface DeviceEmptyAddViewProps {
  onAdd?(): void;
  /** Opens the local connection, which works without a network. */
  onLocal?(): void;
}

export function DeviceEmptyAddView({ onAdd, onLocal }: DeviceEmptyAddViewProps) {
  const assets = useAssets();
  const link = i18nt('local_mode_tite');
  const [before, after] = i18nt('device_empty_2').split('XX');
  return (
    <View style={styles.page}>
      <SubImage source={assets.device_list_empty} resizeMode="contain" style={styles.picture} />
      <SubText preset="headline" style={styles.text}>
        {i18nt('device_empty_1')}
      </SubText>
      {onAdd && (
        <SubmitButton icon="Add-shebei" title={i18nt('start')} onPress={onAdd} style={styles.button} />
      )}
      {onLocal && (
        <SubTouchableOpacity onPress={onLocal} style={styles.link}>
          <SubText preset="note" style={styles.text}>
            {before}
            {after !== undefined && (
              <SubText preset="note" tone="accent">
                {link}
              </SubText>
            )}
            {after}
          </SubText>
        </SubTouchableOpacity>
      )}
      <View style={[styles.below, { maxHeight: roomBelow(540) }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'flex-end', padding: space.xl, gap: space.l },
  below: { flexGrow: 1 },
  house: { width: 200, height: 150 },
  shadow: { width: 200, height: 20 },
  picture: { width: 240, height: 160 },
  text: { textAlign: 'center' },
  button: { minWidth: 180 },
  link: { minHeight: TOUCH_SIZE, justifyContent: 'center' },
});
