import { StyleSheet, View } from 'react-native';
import { i18nt } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { space } from '@/core/theme/layout';
import { Card } from '@/ui/page/Card';
import { useAssets } from '@/ui/pictures/assets';
import { SubImage } from '@/ui/pictures/SubImage';
import { SubText } from '@/ui/text/SubText';

/** Explains how to join the device's own Wi-Fi. The picture shows its name as the phone does. */
export function AccessPointSteps({ name }: { name: string }) {
  const { device_ap_connect_tips } = useAssets();
  const { appColor } = useUserInterfaceStyle();
  return (
    <Card style={styles.steps}>
      <SubText>{`1. ${i18nt('device_config_ap_tips_1')}`}</SubText>
      <View style={styles.frame}>
        <SubImage source={device_ap_connect_tips} style={styles.picture} resizeMode="contain" />
        <View style={styles.entry}>
          <SubText selectable style={[styles.name, { color: appColor.mainTheme }]}>
            {name}
          </SubText>
        </View>
      </View>
      <SubText>{`2. ${i18nt('device_config_ap_tips_2')}`}</SubText>
      <SubText>{`3. ${i18nt('device_config_ap_tips_3')}`}</SubText>
    </Card>
  );
}

const styles = StyleSheet.create({
  steps: { gap: space.m },
  frame: { width: '100%', aspectRatio: 2 },
  picture: { width: '100%', height: '100%' },
  entry: { position: 'absolute', left: '24%', top: '35%', height: '23%', justifyContent: 'center' },
  // Fixed size, because the picture does not grow with the text.
  name: { fontSize: 14, lineHeight: 18, fontWeight: '600' },
});
