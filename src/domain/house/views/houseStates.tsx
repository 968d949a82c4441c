import { StyleSheet, View } from 'react-native';
import { i18nt } from '../../../core/i18n';
import { space, TOUCH_SIZE } from '../../../core/theme/layout';
import { SubmitButton } from '../../../ui/controls/buttons';
import { SubTouchableOpacity } from '../../../ui/controls/SubTouchableOpacity';
import { Float } from '../../../ui/motion/Float';
import { useAssets } from '../../../ui/pictures/assets';
import { SubImage } from '../../../ui/pictures/SubImage';
import { NoCardView } from '../../../ui/states/NoCardView';
import { SubText } from '../../../ui/text/SubText';

/** Views of a tab without a house, with one that was deleted or is no longer shared, and with a house that has no devices. */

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
    </View>
  );
}

export function HouseDeletedView() {
  const assets = useAssets();
  return <NoCardView image={assets.plantListEmpyt} tips={i18nt('own_house_gone')} />;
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
        <SubTouchableOpacity role="link" onPress={onLocal} style={styles.link}>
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
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: space.xl, gap: space.l },
  house: { width: 200, height: 150 },
  shadow: { width: 200, height: 20 },
  picture: { width: 240, height: 160 },
  text: { textAlign: 'center' },
  button: { minWidth: 180 },
  link: { minHeight: TOUCH_SIZE, justifyContent: 'center' },
});
