import { StyleSheet, View } from 'react-native';
import { AppConfig } from '@/config/AppConfig';
import { i18nt } from '@/core/i18n';
import { space } from '@/core/theme/layout';
import { checkDeviceIsBrimwickMicroStorage } from '@/domain/device/model/brands';
import { getSetUpPictures, parseConfigIngImageResByServer } from '@/domain/device/nearby/pictures';
import { checkIsSuccessByCode } from '@/domain/device/nearby/resultCodes';
import { CancelButton, SubmitButton } from '@/ui/controls/buttons';
import { CommonHeaderView } from '@/ui/page/CommonHeaderView';
import { PageView } from '@/ui/page/PageView';
import { useAssets } from '@/ui/pictures/assets';
import { SubImage } from '@/ui/pictures/SubImage';
import { PhoneCannotView } from '../checks/PhoneCannotView';
import { describeFailure } from '../failures';
import { NextSteps } from '../NextSteps';
import { SetUpHead } from '../SetUpHead';
import { LateNote, LogView, Stage, StageList, StageNote } from '../Stage';
import { getModel } from '../setUpDevice';
import { useDeviceConfigBlePage } from './useDeviceConfigBlePage';

type Page = ReturnType<typeof useDeviceConfigBlePage>;

/** Runs one operation on a device over Bluetooth, while people hold the phone close to it. */
export function DeviceConfigBlePage() {
  const page = useDeviceConfigBlePage();
  const { deviceInfo, configInfo, canSetUp, outcome } = page;
  const isDone = checkIsSuccessByCode(outcome?.result);
  return (
    <PageView
      header={<CommonHeaderView onBackPress={page.leave} />}
      footer={
        isDone ? (
          <SubmitButton title={i18nt('confirm')} onPress={page.confirm} />
        ) : (
          outcome && (
            <NextSteps code={outcome.result} deviceInfo={deviceInfo} configInfo={configInfo}>
              {canUseMobileData(page) && (
                <CancelButton title={i18nt('device_config_ble_10')} onPress={page.offerMobileData} />
              )}
            </NextSteps>
          )
        )
      }
    >
      <SetUpHead deviceInfo={deviceInfo} configInfo={configInfo} />
      {!canSetUp && <PhoneCannotView />}
      {canSetUp && !outcome && <Progress page={page} />}
      {outcome && (isDone ? <Success page={page} /> : <Failed page={page} />)}
      <LogView logList={outcome?.logList} />
    </PageView>
  );
}

function Progress({ page }: { page: Page }) {
  const { deviceInfo, configInfo, operation, secondsLeft, isLate, giveUp } = page;
  const assets = useAssets();
  const { connect } = getSetUpPictures(
    deviceInfo.deviceType,
    deviceInfo.deviceBrand,
    getModel(deviceInfo, configInfo),
  );
  const known = configInfo.childAutoDiscoveryInfo ?? configInfo.autoDiscoveryInfo;
  return (
    <Stage
      picture={
        <View style={styles.pictures}>
          <SubImage
            source={parseConfigIngImageResByServer(known) ?? assets[connect]}
            defaultSource={assets[connect]}
            style={styles.device}
            resizeMode="contain"
          />
          <SubImage source={assets.deviceConnectIng} style={styles.connecting} resizeMode="contain" />
          <SubImage source={assets.deviceConnectPhone} style={styles.device} resizeMode="contain" />
        </View>
      }
      title={i18nt(operation.waiting)}
      secondsLeft={operation.hasCount ? secondsLeft : undefined}
    >
      <StageNote>{i18nt('device_config_ble_2')}</StageNote>
      {isLate && <LateNote onStop={giveUp} />}
    </Stage>
  );
}

function Success({ page: { operation } }: { page: Page }) {
  const { icon_success } = useAssets();
  const { title, text } = operation.success;
  return (
    <Stage picture={<SubImage source={icon_success} style={styles.sign} />} title={i18nt(title)}>
      {text && <StageNote>{i18nt(text)}</StageNote>}
    </Stage>
  );
}

/** Battery units can use the mobile network until they are connected to Wi-Fi. */
const canUseMobileData = ({ operateType, deviceInfo }: Page) =>
  operateType === AppConfig.DEVICE_OPERATION_ACTION.CONFIG &&
  checkDeviceIsBrimwickMicroStorage(deviceInfo.deviceType, deviceInfo.deviceBrand);

function Failed({ page }: { page: Page }) {
  const { icon_failed } = useAssets();
  const { title, otherwise } = page.operation.failure;
  const reason = describeFailure(page.outcome?.result ?? null, otherwise);
  return (
    <Stage picture={<SubImage source={icon_failed} style={styles.sign} />} title={i18nt(title)}>
      {canUseMobileData(page) ? (
        <StageList items={[reason, i18nt('mobile_data_mode_1')]} />
      ) : (
        <StageNote>{reason}</StageNote>
      )}
    </Stage>
  );
}

const styles = StyleSheet.create({
  pictures: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: space.m },
  device: { width: 72, height: 96 },
  connecting: { width: 96, height: 64 },
  sign: { width: 72, height: 72 },
});
