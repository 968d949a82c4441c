/*
 * Lets the user choose the battery reserve with a slider and sends it to the unit on submit. The
 * value from the route params is only the starting point; after that the local state drives the
 * number, the slider and the request alike. Leaving without submitting drops the choice.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { EffectActions } from '@/config/EffectActions';
import { i18nt } from '@/core/i18n';
import { useParams } from '@/core/navigation/params';
import { space } from '@/core/theme/layout';
import { useOrder } from '@/domain/device/orders/sendOrder';
import { Slider } from '@/ui/controls/Slider';
import { FormPage } from '@/ui/forms/FormPage';
import { Card } from '@/ui/page/Card';
import { useAssets } from '@/ui/pictures/assets';
import { SubImage } from '@/ui/pictures/SubImage';
import { SubText } from '@/ui/text/SubText';
import { ValueText } from '@/ui/text/ValueText';

/** Minimum reserve of the unit in percent. */
const LEAST_RESERVE = 5;

/** Sets the part of the battery that is reserved for power cuts. */
export function EmergencyPowerSettingPage() {
  const { houseId, deviceId, ratio } = useParams('EmergencyPowerSettingPage');
  const navigation = useNavigation();
  const publish = useOrder(deviceId);
  const assets = useAssets();
  // The param is read on the first render only, so a later change of it does not move the slider.
  const [powerRatio, setPowerRatio] = useState(ratio);
  async function save(): Promise<void> {
    // The hooks come from the order helper and are spread last, so they win over fields of the
    // same name.
    const isSent = await publish((ask, hooks) =>
      ask(EffectActions.REQUEST_UPDATE_MICRO_STORAGE_EMERGENCY_POWER, {
        houseId,
        deviceId,
        powerRatio,
        ...hooks,
      }),
    );
    // Only a successful order closes the page. After a failure it stays open with the chosen
    // value, so the user can submit again.
    if (isSent) navigation.goBack();
  }
  // The slider's range is wider than the allowed one, so each move is raised to the minimum: 3
  // becomes 5, while 40 stays 40. The slider is controlled by the stored value and therefore shows
  // the raised number too.
  return (
    <FormPage onSubmit={save}>
      <Card style={styles.card}>
        <SubText preset="headline">{i18nt('device_micro_storage_24')}</SubText>
        <View style={styles.reserve}>
          <SubImage source={assets.microStorageFlowBattery} resizeMode="contain" style={styles.picture} />
          <ValueText preset="display" value={{ value: powerRatio, unit: '%' }} />
        </View>
        <Slider
          label={i18nt('device_micro_storage_24')}
          valueText={`${powerRatio}%`}
          value={powerRatio}
          max={100}
          onChange={(next) => setPowerRatio(Math.max(LEAST_RESERVE, next))}
        />
        <SubText preset="note">{i18nt('device_micro_storage_25')}</SubText>
      </Card>
    </FormPage>
  );
}

const styles = StyleSheet.create({
  card: { gap: space.m },
  reserve: { alignItems: 'center', gap: space.s },
  picture: { width: 96, height: 96 },
});
