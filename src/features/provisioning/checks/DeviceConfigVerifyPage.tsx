import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { i18nt, type TextKey } from '@/core/i18n';
import { returnTo } from '@/core/navigation/navigation';
import { useParams } from '@/core/navigation/params';
import { space } from '@/core/theme/layout';
import type { SetUpDevice } from '@/domain/device/setup/model';
import { SubmitButton } from '@/ui/controls/buttons';
import { useWayBackGuard } from '@/ui/leaving/useWayBackGuard';
import { CoverModalView, ModalViewPostion } from '@/ui/overlays/CoverModalView';
import { DialogCard } from '@/ui/overlays/DialogCard';
import { CommonHeaderView } from '@/ui/page/CommonHeaderView';
import { PageView } from '@/ui/page/PageView';
import { type AssetKey, useAssets } from '@/ui/pictures/assets';
import { SubImage } from '@/ui/pictures/SubImage';
import { CommonLoadingView } from '@/ui/states/loading';
import { SubText } from '@/ui/text/SubText';
import { SetUpHead } from '../SetUpHead';
import { Stage } from '../Stage';
import { CheckCommStatus, useDeviceReport } from './useDeviceReport';

declare module '@/core/navigation/params' {
  interface RouteParams {
    DeviceConfigVerifyPage: SetUpDevice & { backTo?: AnyRoute };
  }
}

const { ING, SUCCESS, TIMEOUT, ERROR } = CheckCommStatus;
const SHOWN: Record<CheckCommStatus, { text: TextKey; picture: AssetKey }> = {
  [ING]: { text: 'add_device_config_after_4', picture: 'ic_check_comm_ing' },
  [SUCCESS]: { text: 'add_device_config_after_5', picture: 'ic_check_comm_success' },
  [TIMEOUT]: { text: 'add_device_config_after_6', picture: 'ic_check_comm_timeout' },
  [ERROR]: { text: 'add_device_config_after_7', picture: 'ic_check_comm_error' },
};

/** Waits for the first report of a device that was just set up, and shows the result. */
export function DeviceConfigVerifyPage() {
  const device = useParams('DeviceConfigVerifyPage');
  const navigation = useNavigation();
  const status = useDeviceReport(device.deviceSn);
  const { text, picture } = SHOWN[status];
  const [isTold, setTold] = useState(false);
  useEffect(() => setTold(status !== ING), [status]);
  useWayBackGuard(status === ING);

  const image = <Picture name={picture} />;
  return (
    <PageView
      header={<CommonHeaderView />}
      footer={
        <SubmitButton
          title={i18nt('confirm')}
          preset={status === SUCCESS ? 'primary' : 'secondary'}
          onPress={() => (status === ING ? setTold(true) : navigation.goBack())}
        />
      }
    >
      <SubText preset="title" role="heading">
        {i18nt('add_device_config_after_1')}
      </SubText>
      <SetUpHead deviceInfo={device} configInfo={{}} />
      <Stage picture={image} title={i18nt(text)}>
        {status === ING && <CommonLoadingView />}
      </Stage>
      <CoverModalView visible={isTold} position={ModalViewPostion.Center}>
        <View style={styles.place}>
          <DialogCard
            head={status !== ING && image}
            message={i18nt(status === ING ? 'add_device_config_after_8' : text)}
            buttons={[{ title: i18nt('confirm'), onPress: () => returnTo('Device') }]}
          />
        </View>
      </CoverModalView>
    </PageView>
  );
}

const Picture = ({ name }: { name: AssetKey }) => (
  <SubImage source={useAssets()[name]} style={styles.picture} resizeMode="contain" />
);

const styles = StyleSheet.create({
  place: { paddingHorizontal: space.xl },
  picture: { width: 220, height: 110 },
});
