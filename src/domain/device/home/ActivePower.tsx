import { StyleSheet } from 'react-native';
import { i18nt } from '@/core/i18n';
import { space } from '@/core/theme/layout';
import { parseJson, toNumber, toRecord } from '@/core/values/json';
import { UnitType, unitConvert } from '@/core/values/units';
import { Card } from '@/ui/page/Card';
import { useAssets } from '@/ui/pictures/assets';
import { SubImage } from '@/ui/pictures/SubImage';
import { SubText } from '@/ui/text/SubText';
import { ValueText } from '@/ui/text/ValueText';
import { TABLE_KEY } from '../meter/model';

/** Shows the power that a meter measures. The value comes with the house's device list. */
export function ActivePower({ featureData, isFresh }: { featureData?: string | null; isFresh: boolean }) {
  const assets = useAssets();
  const power = toNumber(toRecord(parseJson(featureData))[TABLE_KEY.GRID_POWER]);
  return (
    <Card style={styles.power}>
      <SubImage source={assets.ic_device_home_active_power} resizeMode="contain" style={styles.picture} />
      <SubText style={styles.name}>{i18nt('device_home_2')}</SubText>
      <ValueText value={isFresh ? unitConvert({ value: power, type: UnitType.POWER }) : null} />
    </Card>
  );
}

const styles = StyleSheet.create({
  power: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  picture: { width: 32, height: 32 },
  name: { flex: 1 },
});
