import { StyleSheet, View } from 'react-native';
import { i18nt, type TextKey } from '@/core/i18n';
import { returnTo } from '@/core/navigation/navigation';
import { space } from '@/core/theme/layout';
import { openWifiSettings } from '@/domain/device/nearby/phone';
import { SubmitButton } from '@/ui/controls/buttons';
import { Card } from '@/ui/page/Card';
import { CommonHeaderView } from '@/ui/page/CommonHeaderView';
import { PageView } from '@/ui/page/PageView';
import { useAssets } from '@/ui/pictures/assets';
import { SubImage } from '@/ui/pictures/SubImage';
import { SubText } from '@/ui/text/SubText';
import { NeedRow } from '../checks/DeviceConfigWifiBleModalView';
import { getLocationNeed } from '../checks/needs';
import { describeFailure, getFailure } from '../failures';
import { NextSteps } from '../NextSteps';
import { SetUpHead } from '../SetUpHead';
import { LateNote, LogView, Stage, StageList, StageNote } from '../Stage';
import { AccessPointSteps } from './AccessPointSteps';
import { DeviceConfigStatus, useDeviceConfigMainPage } from './useDeviceConfigMainPage';

type Page = ReturnType<typeof useDeviceConfigMainPage>;
const { NONE, ING, VERIFY, SUCCESS, ERROR } = DeviceConfigStatus;

/** Connects a device to the home's Wi-Fi through the device's own one. */
export function DeviceConfigMainPage() {
  const page = useDeviceConfigMainPage();
  const { deviceInfo, configInfo, status, accessPoint, isOverBluetooth, result } = page;
  const isDone = status === SUCCESS || status === ERROR;
  // Without location access the app cannot see that the phone has joined the device's Wi-Fi.
  const locationNeed = page.phone && getLocationNeed(page.phone);
  return (
    <PageView header={<CommonHeaderView onBackPress={page.leave} />} footer={<Buttons page={page} />}>
      <SubText preset="title" role="heading">
        {i18nt('add_device_net_config_2')}
      </SubText>
      <SetUpHead deviceInfo={deviceInfo} configInfo={configInfo} />
      {status === NONE && !isOverBluetooth && !locationNeed && <AccessPointSteps name={accessPoint} />}
      {status === NONE && locationNeed && (
        <Card>
          <NeedRow need={locationNeed} isFirst />
        </Card>
      )}
      {(status === ING || status === VERIFY) && <Progress page={page} />}
      {status === SUCCESS && <Success />}
      {status === ERROR && <Failure page={page} />}
      {isDone && <LogView logList={result?.logList} />}
    </PageView>
  );
}

function Buttons({ page }: { page: Page }) {
  const { status, isOverBluetooth, deviceInfo, configInfo, result, leave } = page;
  if (status === NONE && !isOverBluetooth)
    return (
      <View style={styles.buttons}>
        <SubmitButton title={i18nt('cancel')} preset="secondary" onPress={leave} style={styles.button} />
        <SubmitButton
          title={i18nt('device_config_ap_tips_4')}
          onPress={openWifiSettings}
          style={styles.button}
        />
      </View>
    );
  if (status === SUCCESS) return <SubmitButton title={i18nt('confirm')} onPress={() => returnTo('Device')} />;
  return status === ERROR ? (
    <NextSteps code={result?.code ?? null} deviceInfo={deviceInfo} configInfo={configInfo} />
  ) : null;
}

function Progress({ page: { status, isOverBluetooth, isLate, giveUp } }: { page: Page }) {
  const { device_config_ing } = useAssets();
  const title = status === ING ? 'device_config_ap_tips_6' : 'device_config_ap_tips_10';
  return (
    <Stage
      picture={<SubImage source={device_config_ing} style={styles.picture} resizeMode="contain" />}
      title={i18nt(title)}
    >
      <StageNote>{i18nt('device_config_ap_tips_5')}</StageNote>
      {isOverBluetooth && <StageNote>{i18nt('device_config_ble_tips_1')}</StageNote>}
      {isLate && <LateNote onStop={giveUp} />}
    </Stage>
  );
}

function Success() {
  const { icon_success } = useAssets();
  return (
    <Stage
      picture={<SubImage source={icon_success} style={styles.sign} />}
      title={i18nt('device_config_ap_tips_7')}
    />
  );
}

const AP_HINTS: TextKey[] = [
  'devce_config_ap_error_1',
  'devce_config_ap_error_2',
  'devce_config_ap_error_3',
  'devce_config_ap_error_4',
  'devce_config_ap_error_5',
  'devce_config_ap_error_6',
];
const BLE_HINTS: TextKey[] = [
  'devce_config_ble_error_1',
  'devce_config_ble_error_2',
  'devce_config_ble_error_3',
  'devce_config_ble_error_4',
  'devce_config_ble_error_5',
  'devce_config_ble_error_6',
  'devce_config_ble_error_7',
];

function Failure({ page: { isOverBluetooth, result } }: { page: Page }) {
  const { device_config_failed } = useAssets();
  const code = result?.code ?? null;
  return (
    <Stage
      picture={<SubImage source={device_config_failed} style={styles.picture} resizeMode="contain" />}
      title={i18nt('device_config_ap_tips_8')}
    >
      {code && <StageNote>{describeFailure(code)}</StageNote>}
      {/* Where the reason is certain nobody has to guess. */}
      {getFailure(code).next === 'retry' && (
        <>
          <StageNote>{i18nt('devce_config_ap_error_0')}</StageNote>
          <StageList items={(isOverBluetooth ? BLE_HINTS : AP_HINTS).map((hint) => i18nt(hint))} />
        </>
      )}
    </Stage>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: space.m },
  button: { flexGrow: 1, minWidth: 120, maxWidth: '100%' },
  picture: { width: '100%', maxWidth: 300, height: 112 },
  sign: { width: 72, height: 72 },
});
