/*
 * Shows a fixed guide of numbered steps, each with a text and a picture in its own card. The page
 * loads and stores nothing, and the button in the footer simply goes back.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { i18nt, type TextKey } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { radius, space } from '@/core/theme/layout';
import { SubmitButton } from '@/ui/controls/buttons';
import { Card } from '@/ui/page/Card';
import { PageView } from '@/ui/page/PageView';
import { type AssetKey, useAssets } from '@/ui/pictures/assets';
import { SubImage } from '@/ui/pictures/SubImage';
import { SubText } from '@/ui/text/SubText';

/**
 * The order of the entries gives the numbers on the page, starting at 1. The text key also serves
 * as the React key, so no two steps may share a text.
 */
const STEPS: { text: TextKey; picture: AssetKey }[] = [
  { text: 'device_micro_storage_22', picture: 'outdoor_portable' },
  { text: 'device_micro_storage_23', picture: 'emergency_power' },
];

/** Explains what to do in a power cut. */
export function EmergencyElectricityPage() {
  const { appColor } = useUserInterfaceStyle();
  const navigation = useNavigation();
  // Steps name their picture by key, and the image itself is looked up here during rendering.
  const assets = useAssets();
  return (
    <PageView footer={<SubmitButton title={i18nt('confirm')} onPress={() => navigation.goBack()} />}>
      <SubText preset="title" role="heading">
        {i18nt('device_micro_storage_21')}
      </SubText>
      {STEPS.map(({ text, picture }, index) => (
        <Card key={text} style={styles.step}>
          <View style={styles.row}>
            <View style={[styles.number, { backgroundColor: appColor.themeColor_10 }]}>
              <SubText preset="figureSmall" tone="accent">
                {index + 1}
              </SubText>
            </View>
            <SubText style={styles.text}>{i18nt(text)}</SubText>
          </View>
          <SubImage source={assets[picture]} resizeMode="contain" style={styles.picture} />
        </Card>
      ))}
    </PageView>
  );
}

/**
 * The number has a fixed height but only a minimum width, so wider digits stretch the badge
 * sideways instead of being cut. The text takes the rest of the row and wraps beside the number;
 * its small top padding moves the first line down towards the middle of the badge.
 */
const styles = StyleSheet.create({
  step: { gap: space.m },
  row: { flexDirection: 'row', gap: space.m },
  number: {
    minWidth: 28,
    height: 28,
    borderRadius: radius.round,
    alignItems: 'center',
    justifyContent: 'center',
  },
  text: { flex: 1, paddingTop: 3 },
  picture: { width: '100%', height: 150 },
});
