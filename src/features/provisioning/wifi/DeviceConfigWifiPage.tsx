import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { addFirebaseLogEvent } from '@/core/analytics';
import { getDeviceConfigGuideDocByLocal } from '@/core/documents';
import { i18nt, interpolate } from '@/core/i18n';
import { useUserInterfaceStyle } from '@/core/theme';
import { space } from '@/core/theme/layout';
import { DeviceProtocolModalView } from '@/domain/device/consent/DeviceProtocolModalView';
import { checkDeviceIsAccessory } from '@/domain/device/model/brands';
import { checkDeviceWifiIsSupport5G } from '@/domain/device/model/gateways';
import { CancelButton, SubmitButton } from '@/ui/controls/buttons';
import { Icon } from '@/ui/icons/Icon';
import { CommonHeaderView } from '@/ui/page/CommonHeaderView';
import { PageView } from '@/ui/page/PageView';
import { SubText } from '@/ui/text/SubText';
import { openLink } from '@/ui/web/openLink';
import { DeviceConfigNetworkCheckModalView } from '../checks/DeviceConfigNetworkCheckModalView';
import { DeviceConfigWifiBleModalView } from '../checks/DeviceConfigWifiBleModalView';
import { PhoneCannotView } from '../checks/PhoneCannotView';
import { SetUpHead } from '../SetUpHead';
import { DeviceConfigWifiView } from './DeviceConfigWifiView';
import { useDeviceConfigWifiPage } from './useDeviceConfigWifiPage';

/** Connects a device to Wi-Fi: checks the requirements and opens the page for the device's way of connecting. */
export function DeviceConfigWifiPage() {
  const page = useDeviceConfigWifiPage();
  const { configInfo, deviceInfo, isFromAdd, canSetUp } = page;

  // Devices that still have to be linked are useless before that, so the set-up cannot be postponed.
  const canWait = isFromAdd && !checkDeviceIsAccessory(deviceInfo.deviceType, deviceInfo.deviceBrand);
  const bandText = i18nt(
    checkDeviceWifiIsSupport5G(configInfo.wifiFrequency) ? 'device_config_tips_7' : 'device_config_tips_6',
  );
  const canNot = canSetUp === false;
  return (
    <PageView
      header={<CommonHeaderView onBackPress={page.leave} />}
      footer={
        <View style={styles.buttons}>
          {(canWait || canNot) && (
            <SubmitButton
              title={i18nt(canWait ? 'add_device_net_config_7' : 'back')}
              preset="secondary"
              onPress={page.setUpLater}
              style={styles.button}
            />
          )}
          {!canNot && (
            <SubmitButton
              title={i18nt('add_device_net_config_8')}
              enable={page.canStart}
              onPress={page.start}
              style={styles.button}
            />
          )}
        </View>
      }
    >
      {isFromAdd && <AddedLine houseName={deviceInfo.houseName} />}
      <SubText preset="title" role="heading">
        {i18nt('add_device_net_config_2')}
      </SubText>
      <SetUpHead deviceInfo={deviceInfo} configInfo={configInfo} />
      {canNot && <PhoneCannotView />}
      {canSetUp && page.hasOwnScreens && (
        <DeviceConfigWifiView wifi={page.wifi} bandText={bandText} onSubmit={page.start} />
      )}
      {canSetUp !== null && <GuideLink />}
      {canWait && canSetUp && <SubText preset="caption">{i18nt('add_device_net_config_9')}</SubText>}

      <DeviceConfigWifiBleModalView
        isOpen={page.areNeedsShown}
        needs={page.needs}
        bandText={bandText}
        onClose={page.closeNeeds}
      />
      <DeviceProtocolModalView {...page.consent.sheet} />
      <DeviceConfigNetworkCheckModalView
        visible={page.isCheckingNetwork}
        onCancel={page.cancelNetworkCheck}
        onPass={page.openSetUp}
      />
    </PageView>
  );
}

function AddedLine({ houseName }: { houseName?: string | null }) {
  const { appColor } = useUserInterfaceStyle();
  return (
    <View style={styles.line}>
      <Icon name="Subtract" color={appColor.status_success} />
      <SubText style={styles.lineText}>{interpolate(i18nt('add_device_net_config_1'), houseName)}</SubText>
    </View>
  );
}

function GuideLink() {
  const navigation = useNavigation();
  const url = getDeviceConfigGuideDocByLocal();
  const title = i18nt('text_guide');
  const open = () => {
    addFirebaseLogEvent('device_writing_btn');
    void openLink({ url, navigation, title });
  };
  return url ? <CancelButton title={title} icon="question" onPress={open} style={styles.guide} /> : null;
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: space.m },
  button: { flexGrow: 1, flexBasis: 120 },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  lineText: { flex: 1 },
  // Aligns the text with the others, ignoring the padding.
  guide: { alignSelf: 'flex-start', marginLeft: -space.l },
});
